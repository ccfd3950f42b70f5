import { precisionRound } from '../../../base/numbers';
import { withStoreTimeout } from '../../../base/storage/storedTexts';
import type { PlaceOrderSuccessOrderFragment } from '../../../data/commerce/generated';
import { ignoreErrors } from '../../../platform/ignoreErrors';
import { clearCommissionIds, getOrderInputCommissionIds } from '../../../telemetry/affiliate';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../../telemetry/analytics/parameterValues';
import { BrazeEventName, BrazePropertyKeys as Key } from '../../../telemetry/engagement/brazeNames';
import type { OrderFormValues } from '../orderFormValues';
import type { CheckoutServices } from './services';

/**
 * Reports a placed order, and stores what the app needs later, such as the payment method. If one step fails,
 * the others still run, because the order exists.
 */
export async function recordPurchase(
  order: PlaceOrderSuccessOrderFragment,
  { coupon = '' }: OrderFormValues,
  services: CheckoutServices,
): Promise<void> {
  const { timers, appReview } = services;
  const ids = getOrderInputCommissionIds().catch(() => undefined);
  void ignoreErrors(() => services.setLastUsedPaymentMethod(order.payment?.method ?? ''));
  void ignoreErrors(() => {
    void logAppEvent(EventType.CheckoutTimespentSuccess, {
      ...timers.getCheckoutTimesSpent(),
      totalAttempts: timers.totalAttempts,
    });
    timers.setTotalAttempts(0);
    timers.resetCheckoutTimes();
    timers.resetBackgroundTimes();
  });

  const { affiliate = '' } = (await ids) ?? {};
  void ignoreErrors(clearCommissionIds);
  // The app store's review dialog may take the customer out of the app, so report the purchase first.
  await withStoreTimeout(ignoreErrors(() => reportPurchase(order, coupon, affiliate, services)));
  void ignoreErrors(() => {
    if (appReview.isUserEligibleForReview()) appReview.promptReview();
  });
}

/** Resolves once analytics has the order. */
function reportPurchase(
  order: PlaceOrderSuccessOrderFragment,
  coupon: string,
  affiliation: string,
  { sendBrazeEvent }: CheckoutServices,
): Promise<void> {
  const items = order.subOrders?.flatMap((subOrder) => subOrder.items) ?? [];
  const values = items.map(({ displayPrice }) => Number(displayPrice) || 0).join('|');
  const skus = items.map(({ sku }) => sku).join(',');
  const brandIds = items.map(({ brandId }) => brandId ?? 0).join(',');
  const currency = order.currency?.code ?? '';
  const country = order.shippingAddress?.countryCode ?? '';
  const { subTotal, shipping, taxes } = order.totals ?? {};
  const tax = precisionRound(
    (taxes ?? []).reduce((sum, { amount }) => sum + (amount ?? 0), 0),
    2,
  );

  const reported = logAppEvent(EventType.Purchase, {
    orderId: order.id,
    success: SuccessState.SUCCESS,
    itemCount: items.length,
    subtotal: subTotal,
    itemPrices: values,
    currency,
    paymentMethod: order.payment?.card?.brand ?? order.payment?.method,
    shippingTotal: shipping,
    shippingCountry: country,
    taxes: tax,
    skus,
    brandIds,
    itemCategory: '',
    couponCode: coupon,
    affiliateReferral: affiliation,
  });
  sendBrazeEvent({
    name: BrazeEventName.purchase,
    properties: {
      [Key.TransactionId]: order.id,
      [Key.Success]: true,
      [Key.Quantity]: items.length,
      [Key.Value]: subTotal,
      [Key.ItemValues]: values,
      [Key.Currency]: currency,
      [Key.ShippingAmount]: shipping,
      [Key.ShippingLocation]: country,
      [Key.Tax]: tax,
      [Key.ItemBrandIds]: brandIds,
      [Key.ItemBrandNames]: items.map(({ brand }) => brand ?? '').join(','),
      [Key.ItemIds]: items.map(({ id }) => id).join(','),
      [Key.ItemVariants]: skus,
      [Key.ItemSizes]: items.map(({ size }) => size).join(','),
      [Key.CouponCode]: coupon,
      [Key.Affiliation]: affiliation,
    },
  });
  return reported;
}
