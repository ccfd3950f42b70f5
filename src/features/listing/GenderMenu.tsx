import { Gender } from '../../base/enums';
import { useTranslation } from '../../i18n/useTranslation';
import { Menu } from '../../ui/Menu';
import { appTestIDs } from '../../ui/testIDs';

type GenderMenuProps = {
  value: Gender;
  onChange: (gender: Gender) => void;
  womenswearTestID?: string;
  menswearTestID?: string;
  everythingelseTestID?: string;
};

export function GenderMenu({
  value,
  onChange,
  womenswearTestID = appTestIDs.PLP.womenswearButton,
  menswearTestID = appTestIDs.PLP.menswearButton,
  everythingelseTestID = appTestIDs.PLP.everythingelseButton,
}: GenderMenuProps) {
  const { t } = useTranslation();
  return (
    <Menu
      value={value}
      onPressItem={onChange}
      items={[
        { title: t('gender.womenswear'), value: Gender.Women, testID: womenswearTestID },
        { title: t('gender.menswear'), value: Gender.Men, testID: menswearTestID },
        {
          title: t('gender.everythingElse'),
          value: Gender.EverythingElse,
          testID: everythingelseTestID,
        },
      ]}
    />
  );
}
