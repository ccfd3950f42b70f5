import { useTranslation } from '../../../i18n/useTranslation';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys } from '../../../telemetry/engagement/brazeNames';
import { ESvg } from '../../../ui/icons/svgNames';
import { appTestIDs } from '../../../ui/testIDs';
import { useLocalizeLink } from '../../website/useLocalizeLink';
import { ELinks } from '../../website/websiteLinks';
import { ListItem as LinkList } from './LinkList';
import { ListItem as LinkRow } from './LinkRow';

const ids = appTestIDs.LoyaltyLinksSection;

const useLoyaltyLinksSection = () => {
  const { t } = useTranslation();
  const { sendBrazeEvent } = useBraze();
  const reportPage = (name: BrazeEventName, link: ELinks) =>
    sendBrazeEvent({ name, properties: { [BrazePropertyKeys.PageLocation]: link } });
  return {
    t,
    programInfoLink: ELinks.LOYALTY_INFO,
    programFAQLink: ELinks.LOYALTY_FAQ,
    programTermsLink: ELinks.TERMS_CONDITIONS,
    handleSelectProgramInfo: () => {
      void logAppEvent(EventType.KorvelPlusProgramInfoClicked, ELinks.LOYALTY_INFO);
      reportPage(BrazeEventName.korvelPlusProgramInfoClicked, ELinks.LOYALTY_INFO);
    },
    handleSelectFAQ: () => {
      void logAppEvent(EventType.KorvelPlusFAQClicked, ELinks.LOYALTY_FAQ);
      reportPage(BrazeEventName.korvelPlusFAQClicked, ELinks.LOYALTY_FAQ);
    },
    handleSelectTerms: () => {
      void logAppEvent(EventType.KorvelPlusTermsClicked, ELinks.TERMS_CONDITIONS);
      reportPage(BrazeEventName.korvelPlusTermsClicked, ELinks.TERMS_CONDITIONS);
    },
  };
};

/** Links to the website's pages about the loyalty programme, for profiles that have no links of their own. */
export function LoyaltyLinksSection() {
  const section = useLoyaltyLinksSection();
  const { t } = section;
  return (
    <LinkList title={t('loyaltyLinksSection.learnMore')}>
      <ListLinkItem
        label={t('loyaltyLinksSection.programInformation')}
        link={section.programInfoLink}
        testId={ids.programInformationLink}
        onSelect={section.handleSelectProgramInfo}
      />
      <ListLinkItem
        label={t('loyaltyLinksSection.programFaq')}
        link={section.programFAQLink}
        testId={ids.programFaqLink}
        onSelect={section.handleSelectFAQ}
      />
      <ListLinkItem
        label={t('loyaltyLinksSection.termsAndConditions')}
        link={section.programTermsLink}
        testId={ids.termsConditionsLink}
        onSelect={section.handleSelectTerms}
      />
    </LinkList>
  );
}

type Link = { link: ELinks; onSelect?: () => void };

const useListLinkItem = ({ link, onSelect }: Link) => {
  const { navigateToLocalizeLink } = useLocalizeLink();
  const handlePress = () => {
    navigateToLocalizeLink(link);
    onSelect?.();
  };
  return { handlePress };
};

/** A row that opens a page of the website. */
function ListLinkItem({ label, link, testId, onSelect }: Link & { label: string; testId: string }) {
  const { handlePress } = useListLinkItem({ link, onSelect });
  return <LinkRow text={label} iconSvg={ESvg.WEBLINK} onPress={handlePress} testID={testId} />;
}
