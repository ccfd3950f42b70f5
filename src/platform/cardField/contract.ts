import type { ComponentType, RefCallback } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type CardPartState = 'Valid' | 'Invalid' | 'Incomplete' | 'Unknown';

/** What the field reports about the card. The provider keeps the number and the code to itself. */
export type CardDetails = {
  /**
   * The provider's name for the card's brand, such as "AmericanExpress". "Unknown" until the field recognises
   * the brand.
   */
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
  /** Called with the part that has the focus: "CardNumber", "ExpiryDate" or "Cvc". */
  onFocus: (part: string | null) => void;
  onBlur: () => void;
  /** The style of the field's texts. */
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

/** One line for a card's number, expiry date and code. The app gets only `CardDetails`. */
export type CardFieldComponent = ComponentType<CardFieldProps>;
