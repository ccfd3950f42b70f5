import { useEffect, useState } from 'react';

import { EPaymentMethod } from '../../../base/enums';
import { errorSummary } from '../../../base/logs/errorText';
import { ELogsEndpoint, ELogsPath, ELogsPhase } from '../../../base/logs/logNames';
import { logDDError, logDDWarn } from '../../../base/logs/logs';
import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { useLanguage } from '../../../i18n/useLanguage';
import { externalUrl } from '../../../platform/externalUrl';
import { useCheckout } from '../../checkout/checkout';
import { isCompleteMessage, readKlarnaMessage, type KlarnaMessage } from './readKlarnaMessage';

type Request = { apiUrl: string; clientId: string; locale: string; amount: number };

const context = {
  phase: ELogsPhase.CART,
  path: ELogsPath.KlarnaOnSiteMessaging,
  endpoint: ELogsEndpoint.KLARNA_API,
};

/** The message is optional: if it is missing or incomplete, the app shows nothing, not even an error. */
async function fetchKlarnaMessage({ apiUrl, clientId, locale, amount }: Request) {
  if (amount === 0) return undefined;
  const query = [
    `client_id=${clientId}`,
    `locale=${locale}`,
    `purchase_amount=${amount}`,
    'placement_key=credit-promotion-auto-size',
    'channel=app',
  ].join('&');
  try {
    const answer = await fetch(externalUrl(`${apiUrl}?${query}`));
    if (answer.status > 200) return undefined;
    const message = readKlarnaMessage(await answer.json());
    if (isCompleteMessage(message)) return message;
    const errorType = String(answer.status);
    const extra = { parsedData: message };
    logDDWarn('Klarna On-Site Messaging missing data', { ...context, errorType, extra });
  } catch (error) {
    const errorType = errorSummary(error);
    const extra = { apiUrl, locale, amount };
    const message = `Klarna On-Site Messaging unknown error: ${errorType}`;
    logDDError(message, { ...context, errorType, extra });
  }
  return undefined;
}

/** Fetches Klarna's message for the total of this order. */
export const useKlarnaOnSiteMessaging = () => {
  const { isMobileKlarnaOSMEnabled } = useFeatureFlag();
  const { language } = useLanguage();
  const { paymentMethods, order } = useCheckout();
  const [klarnaOnSiteMessagingData, setMessage] = useState<KlarnaMessage>();

  const klarna = paymentMethods.find(({ name }) => name === EPaymentMethod.KLARNA)?.tokenizer;
  const { apiUrl, dataClientId: clientId } = klarna ?? {};
  const locale = klarna?.supportedLocales?.[language];
  const amount = order?.prices.totalMinorUnits;

  useEffect(() => {
    if (!isMobileKlarnaOSMEnabled || !apiUrl || !clientId || !locale) return undefined;
    if (typeof amount !== 'number') return undefined;
    let isNewest = true;
    // The old message stays until this answer. Without a new message it goes, because it names another amount.
    void fetchKlarnaMessage({ apiUrl, clientId, locale, amount }).then((message) => {
      if (isNewest) setMessage(message);
    });
    return () => {
      isNewest = false;
    };
  }, [isMobileKlarnaOSMEnabled, apiUrl, clientId, locale, amount]);

  return { klarnaOnSiteMessagingData };
};
