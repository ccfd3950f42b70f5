import type { PlaceOrderAlipayMutation } from '../../../data/commerce/generated';

export type AlipayRedirectResponse = NonNullable<
  NonNullable<PlaceOrderAlipayMutation['placeOrderAlipay']>['redirectResponse']
>;

/** The form that opens the hosted Alipay page, as the shop has prepared it. */
export function getAlipayRequestData({ data }: AlipayRedirectResponse): Record<string, string> {
  const payload = data?.payload;
  const form = {
    paymentMethod: payload?.paymentMethod,
    responseSuccessURL: payload?.responseSuccessURL,
    responseFailURL: payload?.responseFailURL,
    transactionNotificationURL: payload?.transactionNotificationURL,
    txntype: payload?.txntype,
    timezone: payload?.timezone,
    txndatetime: payload?.txndatetime,
    hash_algorithm: payload?.hashAlgorithm,
    hash: payload?.hash,
    storename: payload?.storename,
    chargetotal: payload?.chargetotal,
    currency: payload?.currency,
    bcountry: payload?.bcountry,
    bname: payload?.bname,
    oid: payload?.oid,
    mobileMode: 'true',
  };
  return Object.fromEntries(Object.entries(form).map(([name, value]) => [name, value ?? '']));
}
