import { useTranslation } from '../../../i18n/useTranslation';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys } from '../../../telemetry/engagement/brazeNames';
import { ELinks } from '../../website/websiteLinks';

export const useLoyaltyLinksSection = () => {
  const { t } = useTranslation();
  const { sendBrazeEvent } = useBraze();
  const tellPage = (name: BrazeEventName, link: ELinks) =>
    sendBrazeEvent({ name, properties: { [BrazePropertyKeys.PageLocation]: link } });
  return {
    t,
    programInfoLink: ELinks.LOYALTY_INFO,
    programFAQLink: ELinks.LOYALTY_FAQ,
    programTermsLink: ELinks.TERMS_CONDITIONS,
    handleSelectProgramInfo: () => {
      void logAppEvent(EventType.KorvelPlusProgramInfoClicked, ELinks.LOYALTY_INFO);
      tellPage(BrazeEventName.korvelPlusProgramInfoClicked, ELinks.LOYALTY_INFO);
    },
    handleSelectFAQ: () => {
      void logAppEvent(EventType.KorvelPlusFAQClicked, ELinks.LOYALTY_FAQ);
      tellPage(BrazeEventName.korvelPlusFAQClicked, ELinks.LOYALTY_FAQ);
    },
    handleSelectTerms: () => {
      void logAppEvent(EventType.KorvelPlusTermsClicked, ELinks.TERMS_CONDITIONS);
      tellPage(BrazeEventName.korvelPlusTermsClicked, ELinks.TERMS_CONDITIONS);
    },
  };
};
