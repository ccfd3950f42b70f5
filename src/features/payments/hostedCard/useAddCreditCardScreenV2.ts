/*
 * Drives the screen for adding a card: it provides the payment method to show, holds the choice to
 * save the card, and on submit hands the card to checkout before it logs the event and closes.
 * Checkout owns the selected method; the hook remembers the last one, so that the screen can still
 * render while it closes.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useBackKey } from '../../../ui/useBackKey';
import { useCloseForNextCustomer } from '../../account/useCloseForNextCustomer';
import { useCheckout } from '../../checkout/checkout';
import { useCheckoutTime } from '../../checkout/checkoutTime';
import type { AddCreditCardFormValues } from '../addCreditCardFormValues';

export const useAddCreditCardScreenV2 = () => {
  const navigation = useNavigation();
  useCloseForNextCustomer();
  const { isCardSavingAvailable, ...checkout } = useCheckout();
  const { setPaymentTimeEnded } = useCheckoutTime();
  const [shouldSaveCard, setShouldSaveCard] = useState(false);
  // Going back clears the selected method, but the closing screen still needs it.
  const [lastMethod, setLastMethod] = useState(checkout.selectedPaymentMethod);
  const selectedPaymentMethod = checkout.selectedPaymentMethod ?? lastMethod;
  // React allows a component to set its own state while rendering. The condition ends the
  // repetition once both values agree, and a cleared method leaves lastMethod unchanged.
  if (selectedPaymentMethod !== lastMethod) setLastMethod(selectedPaymentMethod);
  const isStripe = selectedPaymentMethod?.tokenizer?.name === 'stripe';

  // The back key and the returned handler share this, so both ways out clear the method before
  // leaving.
  const handleBack = () => {
    checkout.setPaymentMethod();
    navigation.goBack();
  };
  useBackKey(handleBack);

  return {
    selectedPaymentMethod,
    isStripe,
    isAmexSupported: Boolean(selectedPaymentMethod?.brands?.some(({ name }) => name === 'amex')),
    isCardSavingAvailable,
    shouldSaveCard,
    handleBack,
    handleChangeShouldSaveCard: setShouldSaveCard,
    handleSubmit(card: AddCreditCardFormValues) {
      // The screen is already closing: this is a second press, or a late answer to the first one.
      if (!navigation.isFocused()) return;
      // The customer's choice counts only while checkout offers to save cards.
      const isSaved = isCardSavingAvailable && shouldSaveCard;
      // The stripe call isn't awaited, so the screen closes without waiting for its result.
      if (isStripe) void checkout.setCreditCardStripePayment(card);
      else checkout.setHPCICreditCardPayment(card, isSaved);
      const { cardType } = card.paymentMethodParams;
      void logAppEvent(EventType.CheckoutAddCreditCard, {
        cardType: cardType ?? undefined,
        saved: isSaved ? '1' : '0',
      });
      setPaymentTimeEnded();
      // Closes this screen and the list of payment methods below it.
      navigation.dispatch(StackActions.pop(2));
    },
  };
};
