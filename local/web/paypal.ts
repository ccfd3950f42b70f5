/*
 * Shows a payment page with a button for each way that a payment can end. The buttons return to
 * one checkout address and differ only in their parameters, while the token and uuid of the
 * request are passed along so that the shop can match the return to its payment.
 */
import { ordinaryPage } from './ordinaryPage';
import { outcomeButtons } from './outcomeButtons';
import type { WebHost } from './webContent';
import { webPage } from './webPage';

const RETURN = 'https://www.korvel.example/checkout/paywithpaypal';

/** PayPal's page for a payment that the shop has started. */
export const paypal: WebHost = (request, state) => {
  const { url } = request;
  // The user agreement's link below has another path, so it ends up here.
  if (url.pathname !== '/checkoutnow') return ordinaryPage(request, state);
  const token = url.searchParams.get('token') ?? '';
  const uuid = url.searchParams.get('uuid') ?? '';
  // Cancelling, for example, adds success=false after the token and uuid. URLSearchParams encodes
  // the values.
  const back = (more: Record<string, string>) =>
    `${RETURN}?${new URLSearchParams({ token, uuid, ...more })}`;
  const paid = back({ success: 'true', PayerID: 'LOCALPAYER' });
  return webPage(
    'PayPal',
    `<p>KORVEL asks for a payment.</p>
${outcomeButtons([
  { text: 'Pay now', address: paid },
  { text: 'Pay, and return twice', address: paid, isTwice: true },
  { text: 'Pay without a payer’s number', address: back({ success: 'true' }) },
  { text: 'Cancel and return to KORVEL', address: back({ success: 'false' }) },
  { text: 'User agreement', address: 'https://paypal.example/legal' },
])}`,
  );
};
