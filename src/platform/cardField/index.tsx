import { lazy, Suspense } from 'react';
import { View } from 'react-native';

import type { CardFieldComponent } from './contract';

const twoDigits = (value: number | null | undefined) =>
  value ? String(value % 100).padStart(2, '0') : '';

// The card payments' library is large, and only a customer who adds a card needs it.
const ProviderField = lazy(async () => {
  const { CardField: Field } = await import('@stripe/stripe-react-native');
  const Drawn: CardFieldComponent = ({ cardStyle, onCardChange, ...props }) => (
    <Field
      {...props}
      postalCodeEnabled={false}
      cardStyle={{ ...cardStyle, borderWidth: 0, borderRadius: 0 }}
      // The shell leaves out what isn't known yet.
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
  return { default: Drawn };
});

export const CardField: CardFieldComponent = (props) => (
  <Suspense fallback={<View style={props.style} />}>
    <ProviderField {...props} />
  </Suspense>
);
