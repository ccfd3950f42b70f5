import type { ReactNode } from 'react';

import { EditAddressScreen } from '../features/addresses/EditAddressScreen';
import { NewAddressScreen } from '../features/addresses/NewAddressScreen';
import { NewBillingAddressScreenV2 } from '../features/addresses/NewBillingAddressScreenV2';
import { SelectBillingAddressScreenV2 } from '../features/addresses/SelectBillingAddressScreenV2';
import { SelectShippingAddressScreen } from '../features/addresses/SelectShippingAddressScreen';
import { AddPromoCodeScreenV2 } from '../features/checkout/AddPromoCodeScreenV2';
import { CheckoutPrefetch, CheckoutScreen } from '../features/checkout/CheckoutScreen';
import { OrderConfirmationScreen } from '../features/checkout/OrderConfirmationScreen';
import { withOrderForm } from '../features/checkout/OrderFormProvider';
import { SelectDeliveryScreenV2 } from '../features/checkout/SelectDeliveryScreenV2';
import { AddCreditCardScreenV2 } from '../features/payments/AddCreditCardScreenV2';
import { ReverifyCVVScreenV2 } from '../features/payments/ReverifyCVVScreenV2';
import { SelectPaymentScreen } from '../features/payments/SelectPaymentScreen';
import { ERoute } from './routes';

export const checkoutSteps = {
  [ERoute.START_CHECKOUT]: withOrderForm(CheckoutScreen),
  [ERoute.ADD_CREDIT_CARD]: withOrderForm(AddCreditCardScreenV2),
  [ERoute.ADD_PROMO_CODE]: withOrderForm(AddPromoCodeScreenV2),
  [ERoute.SELECT_PAYMENT_METHOD]: withOrderForm(SelectPaymentScreen),
  [ERoute.SELECT_DELIVERY_METHOD]: withOrderForm(SelectDeliveryScreenV2),
  [ERoute.REVERIFY_CVV]: withOrderForm(ReverifyCVVScreenV2),
  [ERoute.NEW_BILLING_ADDRESS]: withOrderForm(NewBillingAddressScreenV2),
  [ERoute.NEW_SHIPPING_ADDRESS]: withOrderForm(NewAddressScreen),
  [ERoute.EDIT_ADDRESS]: withOrderForm(EditAddressScreen),
  [ERoute.SELECT_BILLING_ADDRESS]: withOrderForm(SelectBillingAddressScreenV2),
  [ERoute.SELECT_SHIPPING_ADDRESS]: withOrderForm(SelectShippingAddressScreen),
  [ERoute.DRAFT_ORDER_CONFIRMATION]: OrderConfirmationScreen,
};

/** Components that prefetch the data of a step. */
export const stepPrefetches: { readonly [Step in keyof typeof checkoutSteps]?: () => ReactNode } = {
  [ERoute.START_CHECKOUT]: CheckoutPrefetch,
};
