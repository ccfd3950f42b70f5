import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useFormState } from 'react-hook-form';

import { useTranslation } from '../../../i18n/useTranslation';
import type { WebMessage } from '../../../platform/webView/contract';
import type { EAddCreditCardField } from '../../../ui/forms/fieldNames';
import { useEnclosingForm } from '../../../ui/forms/useEnclosingForm';
import { readHostedReport } from '../hostedCard/hostedFieldEvents';
import { EMessageType } from '../hostedCard/pageMessages';
import { useHostedPage } from '../hostedCard/useHostedPage';
import { afterDigits, afterField, emptyCode, findCodeError, isWholeCode } from './hostedCvvState';

export type VerifiedCode = { securityCode: string };

type HPCICVVFieldOptions = {
  creditCardType: string | undefined;
  /** The form field that receives HPCI's token for the code. */
  name: EAddCreditCardField.CVV;
  onSubmit: (values: VerifiedCode) => void;
};

export const useHPCICVVField = ({ creditCardType, name, onSubmit }: HPCICVVFieldOptions) => {
  const { t } = useTranslation();
  const { control, setValue } = useEnclosingForm<VerifiedCode>();
  const { submitCount } = useFormState({ control });
  const [state, setState] = useState(emptyCode);
  // The current state, because several messages may arrive before the next render.
  const latest = useRef(state);
  const change = (next: typeof state) => {
    latest.current = next;
    setState(next);
  };

  const page = useHostedPage(() => {
    setValue(name, '');
    change(emptyCode);
  });

  const handleMessage = (posted: WebMessage) => {
    const message = page.receive(posted);
    if (!message) return;
    const report = readHostedReport(message.data);
    switch (message.type) {
      case EMessageType.ON_CVV_DIGITS_SUCCESS:
        setValue(name, '');
        change(afterDigits(report));
        if (isWholeCode(report.cvvDigits, creditCardType)) page.leaveFields();
        break;
      case EMessageType.ON_CVV_PRELIMINARY_SUCCESS:
        change(afterField(report));
        break;
      case EMessageType.ON_SUCCESS:
        if (!latest.current.isMapping) break;
        setValue(name, report.mappedCvv, { shouldValidate: true });
        // If the customer has already pressed the button, the form is sent now.
        if (submitCount > 0) onSubmit({ [name]: report.mappedCvv });
        break;
      default:
    }
  };

  const error = findCodeError(state, submitCount > 0);
  const { status } = page;
  const markField = useEffectEvent(() =>
    page.callPage(
      'sendHPCIChangeClassMsg',
      'ccCVV',
      error ? 'cvv-input error-input-border' : 'cvv-input',
    ),
  );
  useEffect(() => markField(), [error, status]);

  const leaveField = () => {
    page.leaveFields();
    change({ ...latest.current, cvvFieldTouched: true });
  };
  const followPress = useEffectEvent(() => {
    if (submitCount > 0) leaveField();
  });
  useEffect(() => followPress(), [submitCount]);

  return {
    ...page,
    handleMessage,
    cvvValidationError: error && t(error),
    handleClickOutside() {
      if (state.cvvFieldTouched) leaveField();
    },
  };
};
