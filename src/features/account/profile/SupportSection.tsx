import { View } from 'react-native';

import type { MessageKey } from '../../../i18n/messageKeys';
import { useTranslation } from '../../../i18n/useTranslation';
import { deviceInfo } from '../../../platform/deviceInfo';
import { createStyles } from '../../../ui/createStyles';
import { ESvg } from '../../../ui/icons/svgNames';
import { SectionActionItem } from '../../../ui/SectionActionItem';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { useLocalizeLink } from '../../website/useLocalizeLink';
import { ELinks } from '../../website/websiteLinks';
import { ProfileSection } from '../ProfileSection';

const ids = appTestIDs.Profile;

type Page = { label: MessageKey; testID: string; link: ELinks; script?: string };

const pages: readonly Page[] = [
  { label: 'profile.contactUs', testID: ids.contactUsOption, link: ELinks.CONTACT_US },
  {
    label: 'profile.helpAndInformation',
    testID: ids.helpAndInformationOption,
    link: ELinks.HELP_INFORMATION,
  },
  {
    label: 'profile.privacyPolicy',
    testID: ids.privacyPolicyText,
    link: ELinks.PRIVACY_POLICY,
    // Lets the customer scroll sideways, because the page's tables are wider than a phone.
    script: "document.body.style.overflowX = 'scroll';",
  },
  {
    label: 'profile.termsAndConditions',
    testID: ids.termsAndConditionsOption,
    link: ELinks.TERMS_CONDITIONS,
  },
];

const AppVersion = () => {
  const { t } = useTranslation();
  return (
    <Typography size="sm" uppercase testID={appTestIDs.Profile.appVersion}>
      {t('profile.version', { version: deviceInfo.version })}
    </Typography>
  );
};

export function SupportSection() {
  const { t } = useTranslation();
  const { navigateToLocalizeLink } = useLocalizeLink();
  return (
    <ProfileSection label={t('profile.support')} testID={ids.supportOptionHeading}>
      {pages.map(({ label, testID, link, script }) => (
        <SectionActionItem
          key={link}
          label={t(label)}
          icon={ESvg.WEBLINK}
          testID={testID}
          onPress={() => navigateToLocalizeLink(link, undefined, script)}
        />
      ))}
      <View style={styles.version}>
        <AppVersion />
      </View>
    </ProfileSection>
  );
}

const styles = createStyles({ version: { padding: '$unit * 2', marginBottom: '$unit * 2' } });
