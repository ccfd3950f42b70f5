/*
 * Renders the pay button once per row, with the same `label` each time: Klarna must show that
 * label, while Apple Pay must show the text of its own button instead.
 */
import { render, screen } from '@testing-library/react-native';

import { EPaymentMethod } from '../../base/enums';
import { FeatureFlagsProvider } from '../../base/settings/featureFlags';
import { CheckoutPlaceOrderButton } from './CheckoutPlaceOrderButton';

test.each([
  ['the legal text on a pay button', EPaymentMethod.KLARNA, 'Order and pay'],
  ["Apple's own pay button without it", EPaymentMethod.APPLE_PAY, 'Pay with Apple Pay'],
])('the checkout shows %s', async (_name, type, text) => {
  render(<CheckoutPlaceOrderButton type={type} label="Order and pay" onPress={() => {}} />, {
    wrapper: FeatureFlagsProvider,
  });
  expect(await screen.findByText(text)).toBeTruthy();
});
