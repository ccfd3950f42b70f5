import { appTestIDs } from '../../../ui/testIDs';
import { ListItem } from './list/ListItem';
import { ListLinkItem } from './ListLinkItem';
import { useLoyaltyLinksSection } from './useLoyaltyLinksSection';

const ids = appTestIDs.LoyaltyLinksSection;

/** The website's pages about the programme, for a profile without links of its own. */
export function LoyaltyLinksSection() {
  const section = useLoyaltyLinksSection();
  const { t } = section;
  return (
    <ListItem title={t('loyaltyLinksSection.learnMore')}>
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
    </ListItem>
  );
}
