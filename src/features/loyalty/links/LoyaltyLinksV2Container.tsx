import { useTranslation } from '../../../i18n/useTranslation';
import { ESvg } from '../../../ui/icons/svgNames';
import { ListItem as LinkList } from './list/ListItem';
import { ListItem } from './row/ListItem';
import { useLoyaltyLinksV2 } from './useLoyaltyLinksV2';

type LoyaltyLinksV2ContainerProps = { openWebview: (url: string) => void };

/** The pages that the customer's own programme points to. */
export function LoyaltyLinksV2Container({ openWebview }: LoyaltyLinksV2ContainerProps) {
  const { t } = useTranslation();
  const { links, reportPress } = useLoyaltyLinksV2();
  return (
    <LinkList title={t('loyaltyLinksSection.learnMore')}>
      {links.map((link) => (
        <ListItem
          key={link.id}
          text={link.text}
          iconSvg={ESvg.WEBLINK}
          onPress={() => {
            reportPress(link);
            openWebview(link.url);
          }}
        />
      ))}
    </LinkList>
  );
}
