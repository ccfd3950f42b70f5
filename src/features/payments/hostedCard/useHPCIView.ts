import { useState } from 'react';

import type { WebMessage } from '../../../platform/webView/contract';
import * as card from './hostedCardState';
import { readHostedReport } from './hostedFieldEvents';
import { EMessageType } from './pageMessages';
import { useHostedPage } from './useHostedPage';

const changes: { readonly [messageType: string]: typeof card.afterNumber | undefined } = {
  [EMessageType.ON_CC_DIGITS_SUCCESS]: card.afterNumberDigits,
  [EMessageType.ON_CVV_DIGITS_SUCCESS]: card.afterCvvDigits,
  [EMessageType.ON_CC_PRELIMINARY_SUCCESS]: card.afterNumber,
  [EMessageType.ON_CVV_PRELIMINARY_SUCCESS]: card.afterCvv,
};

/** The hosted page for a new card, and the data that it has reported. */
export const useHPCIView = () => {
  const [hpciState, setHpciState] = useState(card.emptyCard);
  /** How often the customer has left a field. HPCI returns tokens only after that. */
  const [blurCount, setBlurCount] = useState(0);

  const page = useHostedPage(() => setHpciState(card.emptyCard));

  const handleMessage = (posted: WebMessage) => {
    const message = page.receive(posted);
    const change = message && changes[message.type];
    if (!change) return;
    const report = readHostedReport(message.data);
    setHpciState((current) => change(current, report));
    if (change === card.afterNumber || change === card.afterCvv) {
      setBlurCount((times) => times + 1);
    }
  };

  return {
    ...page,
    handleMessage,
    hpciState,
    blurCount,
    touchAllFields: () =>
      setHpciState((current) => ({
        ...current,
        cardNumberFieldTouched: true,
        cvvFieldTouched: true,
      })),
    changeWebViewElementClasses: (element: 'ccNum' | 'ccCVV', classes: string) =>
      page.callPage('sendHPCIChangeClassMsg', element, classes),
  };
};
