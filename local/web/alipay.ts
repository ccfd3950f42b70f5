/*
 * Shows a payment page whose buttons lead back to the shop with the result of the payment. The
 * posted form supplies both the return addresses and the values that are sent back, so it is
 * checked first, and a page naming the gaps replaces the buttons if it is incomplete.
 */
import { outcomeButtons } from './outcomeButtons';
import type { WebHost } from './webContent';
import { toHtml, webPage } from './webPage';

const NEEDED = [
  ...['paymentMethod', 'responseSuccessURL', 'responseFailURL', 'transactionNotificationURL'],
  ...['txntype', 'timezone', 'txndatetime', 'hash_algorithm', 'hash', 'storename', 'chargetotal'],
  ...['currency', 'bcountry', 'bname', 'oid', 'mobileMode'],
];

/** The payment processor's page for Alipay. The app opens it with the form that the shop has prepared. */
export const alipay: WebHost = ({ form }) => {
  // A field that is present but empty counts as missing too.
  const missing = NEEDED.filter((name) => !form.get(name));
  if (missing.length > 0) return webPage('Alipay', `<p>The form lacks ${missing.join(', ')}.</p>`);

  const of = (name: string) => form.get(name) ?? '';
  // Adds the result to a return address. `set` replaces parameters of the same name and keeps the
  // others that the address already has.
  const back = (address: string, paymentStatus: string) => {
    const url = new URL(address);
    // AUTHORISED gives the outcome "success", and any other status "failure". For the `oid` 123
    // the key is LOCAL^KORVEL^123.
    const result = {
      outcome: paymentStatus === 'AUTHORISED' ? 'success' : 'failure',
      orderKey: `LOCAL^KORVEL^${of('oid')}`,
      paymentAmount: of('chargetotal'),
      paymentCurrency: of('currency'),
      paymentStatus,
      mac2: of('hash'),
    };
    Object.entries(result).forEach(([name, value]) => url.searchParams.set(name, value));
    return url.href;
  };
  const paid = back(of('responseSuccessURL'), 'AUTHORISED');
  return webPage(
    'Alipay',
    `<p>${toHtml(`${of('currency')} ${of('chargetotal')} for order ${of('oid')}`)}</p>
${outcomeButtons([
  { text: 'Pay now', address: paid },
  { text: 'Pay, and return twice', address: paid, isTwice: true },
  { text: 'Let Alipay refuse', address: back(of('responseFailURL'), 'REFUSED') },
])}`,
  );
};
