import { createFormControl, type FieldErrors, type Resolver } from 'react-hook-form';
import { array, boolean, number, object, string } from 'yup';

import { EPaymentMethod } from '../../../base/enums';
import type { MessageKey } from '../../../i18n/messageKeys';
import { schemaResolver } from '../../../ui/forms/schemaResolver';
import type { OrderFormValues } from '../orderFormValues';

const text = () => string().trim();
const requiredText = () => text().required();

const address = object({
  id: number().required(),
  firstName: requiredText(),
  lastName: requiredText(),
  address1: requiredText(),
  address2: text(),
  address3: text(),
  countryCode: requiredText(),
  stateCode: text().nullable(),
  city: requiredText(),
  postCode: requiredText(),
  phone: requiredText(),
  defaultBilling: boolean().required(),
  defaultShipping: boolean().required(),
});

const checkoutSchema = object({
  draftOrderId: requiredText(),
  skus: array().of(string().required()),
  paymentMethod: requiredText(),
  customerId: number().min(1).required(),
  ip: text(),
  shippingMethodKeyName: requiredText(),
  sessionId: requiredText(),
  languageCode: requiredText(),
  billingAddress: address.default(undefined),
  shippingAddress: address,
  token: text().when('paymentMethod', {
    is: EPaymentMethod.CREDIT_CARD,
    then: (token) => token.required(),
  }),
  coupon: text(),
  cartToken: text(),
  tokenizer: text(),
  paymentProcessor: text(),
  creditCardType: text(),
  creditCardLastDigits: text(),
  savedCardId: text(),
  creditCardNumber: text(),
  saveCard: boolean(),
});

/**
 * Validates the order with React Hook Form, and gives each section its errors. The form follows the order and
 * never changes it.
 */
export function createOrderForm() {
  const { formControl: form } = createFormControl<OrderFormValues>({
    // The schema's type is a complete order; the form may be incomplete.
    resolver: schemaResolver(checkoutSchema) as unknown as Resolver<OrderFormValues>,
  });
  let shown: OrderFormValues = {};
  let wasChecked = false;

  return {
    form,

    follow(values: OrderFormValues) {
      const before = shown;
      shown = values;
      const names = Object.keys({ ...before, ...values }) as (keyof OrderFormValues)[];
      const changed = names.filter((name) => before[name] !== values[name]);
      changed.forEach((name) => form.setValue(name, values[name]));
      // Validates all fields, because `trigger('shippingAddress')` would drop the errors inside the address.
      if (wasChecked && changed.length > 0) void form.trigger();
    },

    clear(values: OrderFormValues) {
      shown = values;
      wasChecked = false;
      form.reset(values);
    },

    /** Returns the errors if the order can't be placed. */
    async check(): Promise<FieldErrors<OrderFormValues> | undefined> {
      let errors: FieldErrors<OrderFormValues> | undefined;
      wasChecked = true;
      await form.handleSubmit(
        () => {},
        (found) => {
          errors = found;
        },
      )();
      return errors;
    },
  };
}

/** The message for an error that no section of the checkout can show. */
export function findHiddenError(errors: FieldErrors<OrderFormValues>): MessageKey | undefined {
  const { shippingAddress, billingAddress, paymentMethod, token, ...others } = errors;
  if (shippingAddress && !shippingAddress.id) {
    return shippingAddress.phone
      ? 'error.pleaseProvidePhoneNumberInShippingAddress'
      : 'selectAddress.errorIncomplete';
  }
  if (shippingAddress || paymentMethod || token) return undefined;
  if (billingAddress) return 'selectAddress.errorIncomplete';
  return others.shippingMethodKeyName ? 'error.noDeliveryMethodError' : 'error.internalError';
}
