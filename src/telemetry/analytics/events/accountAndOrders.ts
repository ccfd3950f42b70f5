/*
 * Turns logins, order changes and loyalty actions into event parameters. Login and account
 * creation share `loggedIn`; cancelled and edited orders share `orderFacts` and differ in the name
 * of the reason. These builders return undefined if the success state or the order is missing,
 * while the loyalty events send whatever they are given.
 */
import { OrderAnalyticsReason } from '../../orderReasons';
import type { OrderForEvents } from '../../orderForEvents';
import {
  bareEvent,
  defineEvent,
  type Id,
  type Maybe,
  type MaybeNumber,
  type MaybeString,
} from '../defineEvent';
import { getOrderItemIdsAndBrands } from '../joinedItemFields';
import {
  areNumbers,
  areTexts,
  noEntranceOrExit,
  orNull,
  type SuccessState,
} from '../parameterValues';

/**
 * The numbers themselves are sent as `widget_id`, so renumbering would change the reported data.
 */
export enum LoyaltyWidgetID {
  PROGRAM_INFO = 0,
  FAQ = 1,
  TERMS = 2,
}

/**
 * `Partial` makes a lookup possibly undefined, and the profile event then sends ''. Level '2'
 * gives 'level_2'; 'VIP' has no entry and gives ''.
 */
const tierNames: Readonly<Partial<Record<string, string>>> = {
  '1': 'level_1',
  '2': 'level_2',
  '3': 'level_3',
  PS: 'personal_shopping',
};

type LoginAttempt = {
  success: SuccessState;
  errorMessage: MaybeString;
  referringScreen: MaybeString;
};

/**
 * A failed attempt is described too, since its state is the number 0, which `areNumbers` accepts.
 * `sign_up` carries the department of a new account and is undefined for a login without one.
 */
const loggedIn = (attempt: LoginAttempt & { department?: MaybeString }) =>
  areNumbers(attempt.success)
    ? {
        ...noEntranceOrExit,
        success: attempt.success,
        error_message: orNull(attempt.errorMessage),
        location: orNull(attempt.referringScreen),
        sign_up: attempt.department,
      }
    : undefined;

/**
 * `reason` is a key of `OrderAnalyticsReason`. With an unknown one, such as '5000', the order is
 * still described and the reason is undefined.
 */
type OrderChange = { reason: string; order: Maybe<OrderForEvents> };

/**
 * A total of 0 is sent as '0' and a missing one as undefined; missing items count as 0. An empty
 * `network` falls back to the method name because of `||`.
 */
function orderFacts({ orderId, items, payment, shippingAddress }: OrderForEvents) {
  const { skus, brandIds } = getOrderItemIdsAndBrands(items);
  return {
    transaction_id: orderId,
    order_value: payment?.totals?.total?.toString(),
    order_size: items?.length ?? 0,
    currency: orNull(payment?.currency),
    payment_method: payment?.network || orNull(payment?.methodName),
    shipping: payment?.totals?.shipping,
    location: orNull(shippingAddress?.countryCode),
    tax: payment?.taxes?.taxes?.amountValue,
    item_id: skus,
    item_brands: brandIds,
  };
}

/**
 * Called once for each link while the table is built. The returned builder remembers the widget
 * and takes the page's location later.
 */
const linkClicked = (widget: LoyaltyWidgetID) => (pageLocation: MaybeString) => ({
  widget_id: widget,
  page_location: pageLocation,
});

export const accountAndOrderEvents = {
  LoginAppears: defineEvent('login_appears', (referringScreen: MaybeString) =>
    areTexts(referringScreen) ? { location: referringScreen } : undefined,
  ),
  Login: defineEvent('login', (attempt: LoginAttempt) => loggedIn(attempt)),
  AccountCreated: defineEvent('account_created', loggedIn),
  Logout: bareEvent('logout'),
  ForgotPassword: bareEvent('forgot_password'),
  OrderHistoryViewed: defineEvent('order_history_viewed', () => ({})),
  OrderViewed: bareEvent('order_viewed'),
  OrderCancelled: defineEvent('order_cancelled', ({ reason, order }: OrderChange) =>
    order ? { cancel_reason: OrderAnalyticsReason[reason], ...orderFacts(order) } : undefined,
  ),
  OrderEdited: defineEvent('order_edited', ({ reason, order }: OrderChange) =>
    order ? { edit_reason: OrderAnalyticsReason[reason], ...orderFacts(order) } : undefined,
  ),
  ReturnCreated: bareEvent('return_created'),
  KorvelPlusUserProperties: defineEvent(
    'korvel_plus_user_properties',
    (profile: { levelId: MaybeString; activePoints: MaybeNumber; pendingPoints: MaybeNumber }) => ({
      korvel_plus_tier_level: tierNames[profile.levelId ?? ''] ?? '',
      korvel_plus_points: profile.activePoints,
      korvel_plus_points_pending: profile.pendingPoints,
    }),
  ),
  KorvelPlusExclusiveOfferClicked: defineEvent(
    'korvel_plus_exclusive_offer_clicked',
    (offer: { caption: MaybeString; title: MaybeString; perkId: Id }) => ({
      button_message: offer.caption,
      offer: offer.title,
      offer_id: offer.perkId,
    }),
  ),
  KorvelPlusProgramInfoClicked: defineEvent(
    'korvel_plus_program_info_clicked',
    linkClicked(LoyaltyWidgetID.PROGRAM_INFO),
  ),
  KorvelPlusFAQClicked: defineEvent('korvel_plus_faq_clicked', linkClicked(LoyaltyWidgetID.FAQ)),
  KorvelPlusTermsClicked: defineEvent('korvel_plus_terms', linkClicked(LoyaltyWidgetID.TERMS)),
  KorvelPlusDetailsOfServiceClicked: bareEvent('korvel_plus_details_of_service_clicked'),
  KorvelPlusChevronAccountClicked: bareEvent('korvel_plus_chevron_account_clicked'),
};
