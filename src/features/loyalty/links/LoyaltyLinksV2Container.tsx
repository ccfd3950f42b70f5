import { useTranslation } from '../../../i18n/useTranslation';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys } from '../../../telemetry/engagement/brazeNames';
import { ESvg } from '../../../ui/icons/svgNames';
import { useGetLoyaltyProfileV2 } from '../profile/loyaltyProfileQueries';
import { ListItem as LinkList } from './LinkList';
import { ListItem as LinkRow } from './LinkRow';

/** The ids of the links whose presses the app reports. */
const LinkId = {
  TermsAndConditions: 'terms-and-conditions',
  LoyaltyFAQ: 'loyalty-korvel-plus-faq',
  LoyaltyPsFAQ: 'loyalty-ps-faq',
  LoyaltyProgramInfo: 'loyalty-korvel-plus-program-info',
  LoyaltyPsProgramInfo: 'loyalty-ps-program-info',
} as const;

const terms = [EventType.KorvelPlusTermsClicked, BrazeEventName.korvelPlusTermsClicked] as const;
const faq = [EventType.KorvelPlusFAQClicked, BrazeEventName.korvelPlusFAQClicked] as const;
const programInfo = [
  EventType.KorvelPlusProgramInfoClicked,
  BrazeEventName.korvelPlusProgramInfoClicked,
] as const;

type LinkEvents = typeof terms | typeof faq | typeof programInfo;

/** For each link, the names of its event in analytics and in the engagement platform. */
const linkEvents: ReadonlyMap<string, LinkEvents> = new Map<string, LinkEvents>([
  [LinkId.TermsAndConditions, terms],
  [LinkId.LoyaltyFAQ, faq],
  [LinkId.LoyaltyPsFAQ, faq],
  [LinkId.LoyaltyProgramInfo, programInfo],
  [LinkId.LoyaltyPsProgramInfo, programInfo],
]);

const useLoyaltyLinksV2 = () => {
  const { loyaltyProfile } = useGetLoyaltyProfileV2();
  const { sendBrazeEvent } = useBraze();
  return {
    links: loyaltyProfile?.links ?? [],
    reportPress: ({ id, url }: { id: string; url: string }) => {
      const [event, name] = linkEvents.get(id) ?? [];
      if (event) void logAppEvent(event, url);
      if (name) sendBrazeEvent({ name, properties: { [BrazePropertyKeys.PageLocation]: id } });
    },
  };
};

type LoyaltyLinksV2ContainerProps = { openWebview: (url: string) => void };

/** The links from the customer's loyalty profile. */
export function LoyaltyLinksV2Container({ openWebview }: LoyaltyLinksV2ContainerProps) {
  const { t } = useTranslation();
  const { links, reportPress } = useLoyaltyLinksV2();
  return (
    <LinkList title={t('loyaltyLinksSection.learnMore')}>
      {links.map((link) => (
        <LinkRow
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
