import {
  clearCommissionIds,
  getOrderInputCommissionIdsV2,
  setCommissionIds,
} from '../../telemetry/affiliate';
import { mapPaymentMethodToAnalytics } from './orderForAnalytics';
import type { CheckoutAddress } from './orderFormValues';
import { OrderInputBuilder } from './orderInputBuilder';

const address: CheckoutAddress = {
  ...{ id: 7, firstName: 'Mina', lastName: 'Okafor', address1: '12 Pier Road', address2: '' },
  ...{ countryCode: 'ca', stateCode: null, city: 'Montreal', postCode: 'H2Y 1C6', phone: '514' },
  ...{ defaultBilling: false, defaultShipping: true },
};
const values = {
  ...{ sessionId: 's', cartToken: 'c', draftOrderId: 'd', languageCode: 'en' },
  shippingAddress: address,
};
const baseParams = { sessionId: 's', cartToken: 'c', draftOrderId: 'd', languageCode: 'en' };
const billingAddress = {
  ...{ id: 7, firstName: 'Mina', lastName: 'Okafor', address: '12 Pier Road', company: '' },
  ...{ countryCode: 'ca', city: 'Montreal', postalCode: 'H2Y 1C6', phone: '514' },
};

test('each payment method has its own input', () => {
  const build = (more: object) => new OrderInputBuilder({ ...values, ...more }, {});
  const stripeToken = '{"paymentMethodId":"pm"}';

  expect(build({}).buildFirstDataCreditOrderInput()).toEqual({
    ...{ baseParams, billingAddress, tokenizer: 'hostedpci' },
  });
  const hosted = build({ token: '{"cardNumber":"4"}', savedCardId: 'x', tokenizer: '' });
  expect(hosted.buildFirstDataCreditOrderInput()).toEqual({
    ...{ baseParams, billingAddress, tokenizer: '' },
    creditCard: { cardNumber: '4', savedCardId: 'x', saveCard: false },
  });
  expect(build({ token: stripeToken, saveCard: true }).buildStripeCreditOrderInput()).toEqual({
    ...{ baseParams, billingAddress, tokenizer: 'stripe' },
    stripe: { paymentMethodId: 'pm', saveCard: true },
  });
  expect(build({ token: stripeToken }).buildStripeApplePayOrderInput()).toEqual({
    ...{ baseParams, billingAddress, tokenizer: '', stripe: { paymentMethodId: 'pm' } },
  });
  expect(build({ token: '{"data":1}' }).buildFirstDataApplePayOrderInput()).toEqual({
    ...{ baseParams, billingAddress, tokenizer: '', hpci: { data: 1 } },
  });
  expect(() => build({}).buildFirstDataApplePayOrderInput()).toThrow(SyntaxError);
  expect(build({}).buildPayPalInput()).toEqual({ baseParams });
  expect(build({ tokenizer: 'worldpay' }).buildFirstDataAlipayOrderInput()).toEqual({
    ...{ baseParams, tokenizer: 'worldpay' },
  });
  const provider = build({ token: 'pm', tokenizer: 'stripe' });
  const byId = { baseParams, tokenizer: 'stripe', stripe: { paymentMethodId: 'pm' } };
  expect(provider.buildStripeAlipayOrderInput()).toEqual(byId);
  expect(provider.buildStripeKlarnaOrderInput()).toEqual(byId);
});

test('the input of an order has the referral token and the billing address', async () => {
  await setCommissionIds({ partnerize: 'p1' });
  const billed = { ...values, billingAddress: { ...address, id: 9 } };
  const builder = new OrderInputBuilder(billed, await getOrderInputCommissionIdsV2());
  expect(builder.buildBasePlaceOrderParams()).toEqual({
    ...baseParams,
    affiliate: { referralToken: 'p1' },
  });
  expect(builder.buildBillingAddress().id).toBe(9);
  await clearCommissionIds();
});

test.each([
  ['credit', 'visa', 'visa'],
  ['credit', 'discover', 'creditcard'],
  ['applePay', 'visa', 'applepay'],
  ['barter', undefined, 'unknown'],
  ['', undefined, undefined],
])('analytics call %s with the card %s %s', (method, cardType, name) => {
  expect(mapPaymentMethodToAnalytics(method, cardType)).toBe(name);
});
