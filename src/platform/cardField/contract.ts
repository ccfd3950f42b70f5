import type { ComponentType, RefCallback } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type CardPartState = 'Valid' | 'Invalid' | 'Incomplete' | 'Unknown';

/** What the field reports of the card. Number and code stay with the provider. */
export type CardDetails = {
  /** The provider's name, such as "AmericanExpress"; "Unknown" while it isn't recognised. */
  brand: string;
  last4: string;
  /** Two digits each, or empty. */
  expiryMonth: string;
  expiryYear: string;
  validNumber: CardPartState;
  validExpiryDate: CardPartState;
  validCVC: CardPartState;
};

type CardFieldHandle = { focus(): void };

type CardFieldProps = {
  ref?: RefCallback<CardFieldHandle>;
  onCardChange: (details: CardDetails) => void;
  /** "CardNumber", "ExpiryDate" or "Cvc". */
  onFocus: (part: string | null) => void;
  onBlur: () => void;
  /** How the texts inside look, as far as the provider lets anybody choose. */
  cardStyle: {
    fontFamily: string;
    fontSize: number;
    textColor: string;
    placeholderColor: string;
    textErrorColor: string;
  };
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** Number, expiry date and code of a card in one line, read by the card-payment provider alone. */
export type CardFieldComponent = ComponentType<CardFieldProps>;
