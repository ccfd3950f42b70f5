/*
 * Describes the checkout events for choosing a payment method and for picking, adding, editing or
 * deleting addresses. The functions only rename fields and have no checks, so a press with absent
 * values still gives a parameter object. The new and edit address events share one mapping, and
 * the three address prediction events share another, which leaves the event name as their only
 * difference.
 */
import { bareEvent, defineEvent, type MaybeString } from '../defineEvent';
import { orNull } from '../parameterValues';

/**
 * The flags are texts, and '0' is truthy in JavaScript, so compare them with '1' instead of using
 * them as conditions.
 */
type OneOrZeroText = '1' | '0';

/**
 * All three keys are mandatory though their values may be absent: a caller has to pass
 * errorMessage even when saving succeeded. The billing form below is looser and lets it be left
 * out.
 */
const addressSaveClicked = (press: {
  button: MaybeString;
  shippingCountry: MaybeString;
  errorMessage: MaybeString;
}) => ({
  button: press.button,
  shipping_country: press.shippingCountry,
  error_message: press.errorMessage,
});

/** The countries that the search is limited to, joined with ";". */
const addressSearch = (countries: MaybeString) => ({ shipping_country: countries });

/**
 * The cancel events for the payment services carry no parameters, so the name alone tells which
 * one was left.
 */
export const paymentAndAddressEvents = {
  CheckoutPaymentClicked: defineEvent(
    'checkout_payment_clicked',
    (payment: {
      paymentMethod: MaybeString;
      /**
       * Goes out unchanged, while the shipping country passes through orNull first. That treatment
       * is limited to this event and the selection event below; other events here send the country
       * as it came.
       */
      savedPaymentAvailable: OneOrZeroText;
      shippingCountry: MaybeString;
    }) => ({
      payment_method: payment.paymentMethod,
      saved_payment_available: payment.savedPaymentAvailable,
      shipping_country: orNull(payment.shippingCountry),
    }),
  ),
  CheckoutSelectPaymentMethodViewed: bareEvent('checkout_select_payment_method_viewed'),
  CheckoutSelectPaymentMethodClicked: defineEvent(
    'checkout_select_payment_method_clicked',
    (choice: {
      /**
       * Reported as payment_method_option, not as payment_method like in CheckoutPaymentClicked.
       * CheckoutAddCreditCard puts its card type under the same payment_method_option.
       */
      option: MaybeString;
      savedPaymentAvailable: OneOrZeroText;
      shippingCountry: MaybeString;
    }) => ({
      payment_method_option: choice.option,
      saved_payment_available: choice.savedPaymentAvailable,
      shipping_country: orNull(choice.shippingCountry),
    }),
  ),
  CheckoutAddCreditCard: defineEvent(
    'checkout_add_credit_card',
    (card: { cardType: MaybeString; saved: OneOrZeroText }) => ({
      payment_method_option: card.cardType,
      saved: card.saved,
    }),
  ),
  SelectPaymentLearnMoreClicked: defineEvent(
    'select_payment_learn_more_clicked',
    (paymentMethod: MaybeString) => ({ payment_method: paymentMethod }),
  ),
  CancelPaypal: bareEvent('cancel_paypal'),
  CancelAlipay: bareEvent('cancel_alipay'),
  UserCancelledApplePay: bareEvent('user_cancelled_applepay'),
  CancelApplePay: bareEvent('cancel_applepay'),
  CheckoutSelectShippingAddressViewed: defineEvent(
    'checkout_select_shipping_address_viewed',
    (saved: { savedAddressesCount?: number; savedAddressesCountries?: string }) => ({
      saved_addresses_count: saved.savedAddressesCount,
      saved_addresses_countries: saved.savedAddressesCountries,
    }),
  ),
  ShippingCountrySelected: defineEvent('shipping_country_selected', (country: MaybeString) => ({
    shipping_country: country,
  })),
  CheckoutAddNewAddressClicked: bareEvent('checkout_add_new_address_clicked'),
  CheckoutDeleteAddressClicked: defineEvent(
    'checkout_delete_address_clicked',
    (button: MaybeString) => ({
      button,
    }),
  ),
  NewShippingAddressViewed: bareEvent('new_shipping_address_viewed'),
  CheckoutNewShippingAddressClicked: defineEvent(
    'checkout_new_shipping_address_clicked',
    addressSaveClicked,
  ),
  EditShippingAddressViewed: bareEvent('edit_shipping_address_viewed'),
  CheckoutEditShippingAddressClicked: defineEvent(
    'checkout_edit_shipping_address_clicked',
    addressSaveClicked,
  ),
  CheckoutNewBillingAddressSaveClicked: defineEvent(
    'checkout_new_billing_address_saved',
    (form: { billingCountry?: MaybeString; errorMessage?: MaybeString }) => ({
      billing_country: form.billingCountry,
      error_message: form.errorMessage,
    }),
  ),
  AddressPredictionOpened: defineEvent('address_prediction_opened', addressSearch),
  AddressPredictionClicked: defineEvent('address_prediction_clicked', addressSearch),
  AddressPredictionCancelClicked: defineEvent('address_prediction_cancel_clicked', addressSearch),
};
