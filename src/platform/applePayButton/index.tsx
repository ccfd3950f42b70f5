import { lazy, Suspense } from 'react';
import { View } from 'react-native';

import type { ApplePayButtonComponent } from './contract';

const size = { width: '100%', height: 47 } as const;

// Loaded only for customers who pay, because the payment provider's library is large.
const PlatformButton = lazy(async () => {
  const { PlatformPay, PlatformPayButton } = await import('@stripe/stripe-react-native');
  const Button: ApplePayButtonComponent = (props) => (
    <PlatformPayButton
      {...props}
      type={PlatformPay.ButtonType.InStore}
      appearance={PlatformPay.ButtonStyle.Black}
      borderRadius={0}
      style={size}
    />
  );
  return { default: Button };
});

export const ApplePayButton: ApplePayButtonComponent = (props) => (
  <Suspense fallback={<View style={size} />}>
    <PlatformButton {...props} />
  </Suspense>
);
