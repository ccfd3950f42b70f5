import { useState } from 'react';

import { useTranslation } from '../../../i18n/useTranslation';
import { monitoring } from '../../../platform/monitoring';
import { consentTargets, markMissing, noConsents, tickConsent } from './consentItems';

/** The consents, and which of them the customer has ticked. All are required. */
export const useConsentFormContainer = (onSuccess: () => void) => {
  const { list } = useTranslation();
  const [consents, setConsents] = useState(noConsents);
  const [refusals, setRefusals] = useState(0);

  const handleCheckedItem = (index: number, isChecked: boolean) => {
    monitoring.addAction(`Consent form item ${isChecked ? 'checked' : 'unchecked'}`, {
      item: `consentForm.items[${index}]`,
    });
    setConsents((current) => tickConsent(current, index, isChecked));
  };

  const labels = list('consentForm.items');
  return {
    items: consents.map(({ checked, error }, index) => ({
      label: labels[index] ?? '',
      target: consentTargets[index],
      checkbox: {
        checked,
        onChange: (isChecked: boolean) => handleCheckedItem(index, isChecked),
      },
      error,
    })),
    /** How often the customer has pressed the button while a consent was missing. */
    refusals,
    handleCTAPress: () => {
      if (consents.every(({ checked }) => checked)) {
        onSuccess();
        return;
      }
      monitoring.addAction('Not all consent form items selected', {
        checkedItems: consents.map(({ checked }) => checked),
      });
      setConsents(markMissing);
      setRefusals(refusals + 1);
    },
  };
};

export type ConsentFormItemState = ReturnType<typeof useConsentFormContainer>['items'][number];
