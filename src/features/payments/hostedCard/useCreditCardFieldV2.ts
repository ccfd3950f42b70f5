/*
 * Connects the card page in the web view with the form around it. The view's state gives the
 * errors on each render; tokens go into the form, and visible errors go back into the page as
 * element classes. A press may come before the tokens do, so the hook remembers it and submits
 * once they arrive. The order of the effects matters: React runs them as declared, so new tokens
 * are in the form, and edits have cancelled a waiting press, before followReport runs.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { useFormState, useWatch } from 'react-hook-form';

import { useTranslation } from '../../../i18n/useTranslation';
import { EAddCreditCardField } from '../../../ui/forms/fieldNames';
import { useEnclosingForm } from '../../../ui/forms/useEnclosingForm';
import { useCheckout } from '../../checkout/checkout';
import type { AddCreditCardFormValues } from '../addCreditCardFormValues';
import { findCvvError, findNumberError } from './hostedCardState';
import { useHPCIView } from './useHPCIView';

type FrameLook = { cardType: string; hasNumberError: boolean; hasCvvError: boolean };

/** Marks errors and shows the card's brand inside the hosted page. */
const useFrameLook = (
  { status, callPage, changeWebViewElementClasses }: ReturnType<typeof useHPCIView>,
  { cardType, hasNumberError, hasCvvError }: FrameLook,
) => {
  // The type last passed to the page, which changeCardType needs in order to hide the right image.
  const shownType = useRef('');
  const isLoaded = status === 'loaded';
  const markNumber = useEffectEvent(() =>
    changeWebViewElementClasses('ccNum', hasNumberError ? 'error' : ''),
  );
  const markCvv = useEffectEvent(() =>
    changeWebViewElementClasses('ccCVV', hasCvvError ? 'error' : ''),
  );
  const showType = useEffectEvent(() => {
    callPage('changeCardType', shownType.current, cardType);
    shownType.current = cardType;
  });
  // The three effects also depend on isLoaded, so that a page that has just loaded gets the
  // current look even if no error or type has changed since.
  useEffect(() => markNumber(), [isLoaded, hasNumberError]);
  useEffect(() => markCvv(), [isLoaded, hasCvvError]);
  useEffect(() => showType(), [isLoaded, cardType]);
};

const typedInApp = ['cardHolderName', 'expirationDate'] as const;

/**
 * Writes HPCI's tokens for the card number and the code into the form. If the input is invalid, they are
 * empty.
 */
export const useCreditCardFieldV2 = (
  name: EAddCreditCardField.PAYMENT_METHOD_PARAMS,
  onSubmit: (values: AddCreditCardFormValues) => void,
) => {
  const { t } = useTranslation();
  const { selectedPaymentMethod } = useCheckout();
  const { control, setValue, handleSubmit } = useEnclosingForm<AddCreditCardFormValues>();
  const { submitCount, errors } = useFormState({ control });
  // Compared as text, because a new array with the same values would otherwise count as an edit
  // and cancel a waiting press.
  const typedBeside = JSON.stringify(useWatch({ control, name: typedInApp }));
  const view = useHPCIView();
  const { hpciState, blurCount } = view;

  const brands = selectedPaymentMethod?.brands ?? null;
  const numberError = findNumberError(hpciState, brands);
  const cvvError = findCvvError(hpciState, brands);
  // An untouched field hides its error, but the error still keeps the token out of the form.
  const shownNumberError = hpciState.cardNumberFieldTouched ? numberError : undefined;
  const shownCvvError = hpciState.cvvFieldTouched ? cvvError : undefined;
  useFrameLook(view, {
    cardType: hpciState.cardType,
    hasNumberError: Boolean(shownNumberError),
    hasCvvError: Boolean(shownCvvError),
  });

  const { cardType, lastFourDigits: lastDigits } = hpciState;
  const cardNumber = numberError ? '' : hpciState.cardNumber;
  const securityCode = cvvError ? '' : hpciState.cvv;
  useEffect(() => {
    setValue(name, { lastDigits, cardType, cardNumber, securityCode });
  }, [setValue, name, lastDigits, cardType, cardNumber, securityCode]);

  /** True if the customer pressed the button before HPCI had read the card. The form is then sent later. */
  const isPressWaiting = useRef(false);
  const { cardNumberLength, cvvLength } = hpciState;
  useEffect(() => {
    // If the customer edits the form meanwhile, it isn't sent until the next press.
    isPressWaiting.current = false;
  }, [typedBeside, cardNumberLength, cvvLength]);

  const followReport = useEffectEvent(() => {
    // Waiting can't help with wrong input, so the customer has to correct it and press again.
    if (numberError || cvvError) isPressWaiting.current = false;
    // An empty token without an error means that the digits pass the checks but their token hasn't
    // arrived, so the press keeps waiting.
    if (!isPressWaiting.current || !cardNumber || !securityCode) return;
    // Cleared before submitting, so that another report can't send the form a second time for the
    // same press.
    isPressWaiting.current = false;
    void handleSubmit(onSubmit)();
  });
  const followPress = useEffectEvent(() => {
    // Effects also run on mount, when nothing has been pressed yet.
    if (submitCount === 0) return;
    view.touchAllFields();
    // An error on this field means that the press came without usable tokens. Otherwise there is
    // nothing left to send later.
    isPressWaiting.current = errors[name] !== undefined;
    view.leaveFields();
    // HPCI may have answered while the form was being validated.
    followReport();
  });
  // The count rises with each attempt, so a second press is followed even if the errors stay the
  // same.
  useEffect(() => followPress(), [submitCount]);
  useEffect(() => followReport(), [blurCount]);

  return {
    ...view,
    creditCardNumberValidationError: shownNumberError && t(shownNumberError),
    cvvValidationError: shownCvvError && t(shownCvvError),
  };
};
