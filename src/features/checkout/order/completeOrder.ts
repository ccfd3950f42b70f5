import { ENativeEvent } from '../../../base/nativeEventNames';
import { openOrderConfirmation } from '../../../navigation/openOrderConfirmation';
import { nativeEvents } from '../../../platform/nativeEvents';
import { quietly } from '../../../platform/quietly';
import type { DeliveryOffer, SuccessResponse } from '../checkoutState';

/** Tells the bag that it has been ordered, and thanks the customer. */
export function handlePlaceOrderPressResponse(
  response: SuccessResponse | null | undefined,
  delivery: DeliveryOffer | undefined,
) {
  if (!response) return;
  void quietly(() => nativeEvents.emit(ENativeEvent.REFRESH_CART));
  const { status, order } = response;
  void quietly(() =>
    openOrderConfirmation({ status: status ?? '', order: order ?? undefined, delivery }),
  );
}
