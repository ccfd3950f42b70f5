import { lazy, Suspense } from 'react';
import { View } from 'react-native';

import type { CardFieldComponent } from './contract';

const twoDigits = (value: number | null | undefined) =>
  value ? String(value % 100).padStart(2, '0') : '';

// Loaded only for customers who add a card, because the payment provider's library is large.
const ProviderField = lazy(async () => {
  const { CardField: NativeField } = await import('@stripe/stripe-react-native');
  const Field: CardFieldComponent = ({ cardStyle, onCardChange, ...props }) => (
    <NativeField
      {...props}
      postalCodeEnabled={false}
      cardStyle={{ ...cardStyle, borderWidth: 0, borderRadius: 0 }}
      // The native field omits values that it doesn't know yet.
      onCardChange={({ brand, last4, expiryMonth, expiryYear, ...card }) =>
        onCardChange({
          brand: brand ? String(brand) : 'Unknown',
          last4: last4 ?? '',
          expiryMonth: twoDigits(expiryMonth),
          expiryYear: twoDigits(expiryYear),
          validNumber: card.validNumber,
          validExpiryDate: card.validExpiryDate,
          validCVC: card.validCVC,
        })
      }
    />
  );
  return { default: Field };
});

export const CardField: CardFieldComponent = (props) => (
  <Suspense fallback={<View style={props.style} />}>
    <ProviderField {...props} />
  </Suspense>
);
