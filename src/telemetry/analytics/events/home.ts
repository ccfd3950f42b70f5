/*
 * Describes the analytics events of the home page, search, the tabs, notifications and some
 * app-wide prompts. An entry gives the name to send and, unless it is a bareEvent, a function that
 * turns the caller's arguments into reported parameters. Most of these functions first test the
 * required values and return undefined if one fails, so no half-filled record is built.
 * logAppEvent runs them through getParams and adds the sale flags afterwards, since no function
 * here sets is_sale.
 */
import {
  bareEvent,
  defineEvent,
  type Id,
  type MaybeNumber,
  type MaybeString,
} from '../defineEvent';
import { areNumbers, areTexts, noEntranceOrExit } from '../parameterValues';

/**
 * Search reports these numbers as search_widget_id, so renumbering a member changes the meaning of
 * the reported data. NONE is 0 and therefore falsy: compare with it explicitly instead of testing
 * for truth.
 */
export enum SearchWidgetId {
  NONE = 0,
  BRAND = 1,
  PRODUCT = 2,
  BRAND_CATEGORY = 3,
  QUERY = 4,
  RECENT = 5,
  SUGGESTED = 6,
}

/**
 * Takes the flag first, when the table below is built, and the press later. SearchBegin fixes it
 * to '1' and SearchScopeClicked to '0', so callers can't mix them up.
 */
const searchOpened =
  (zeroStateViewed: '0' | '1') =>
  ({ gender, screenType }: { gender: MaybeString; screenType: MaybeString }) =>
    areTexts(gender, screenType)
      ? { gender, screen_type: screenType, zero_state_viewed: zeroStateViewed }
      : undefined;

/**
 * Shared by the three tab events, which differ only in their names; location is the route that was
 * passed in.
 */
const tabClicked = (activeRoute: MaybeString) =>
  areTexts(activeRoute) ? { ...noEntranceOrExit, location: activeRoute } : undefined;

const notificationConsent = (answer: 'Yes' | 'No') =>
  areTexts(answer) ? { softConsent: answer } : undefined;

/**
 * Checks nothing: absent values are passed on as they are, and the result is an object even for an
 * empty push.
 */
const pushOpened = (push: {
  source: MaybeString;
  medium: MaybeString;
  campaign: MaybeString;
  link: MaybeString;
}) => ({
  source: push.source,
  medium: push.medium,
  campaign_id: push.campaign,
  uri: push.link,
});

export const homeEvents = {
  HomePageViewed: bareEvent('home_page_viewed'),
  HomeWidgetProductListPageClicked: defineEvent(
    'home_widget_plp_clicked',
    (press: { widgetPosition: MaybeNumber; widgetId: Id }) =>
      areNumbers(press.widgetPosition) && areTexts(press.widgetId)
        ? { entrance: 1, exit: 0, order_of_widget: press.widgetPosition, widget_id: press.widgetId }
        : undefined,
  ),
  HomeWidgetProductDetailsPageClicked: defineEvent(
    'home_widget_pdp_clicked',
    (press: {
      /**
       * Both positions and both ids must pass. Widget 2 with product 5 gives order_of_widget 2 and
       * order_of_click 5.
       */
      widgetPosition: MaybeNumber;
      widgetId: Id;
      productPosition: MaybeNumber;
      productCode: Id;
    }) =>
      areNumbers(press.widgetPosition, press.productPosition) &&
      areTexts(press.widgetId, press.productCode)
        ? {
            entrance: 1,
            exit: 0,
            order_of_widget: press.widgetPosition,
            widget_id: press.widgetId,
            order_of_click: press.productPosition,
            item_id: press.productCode,
          }
        : undefined,
  ),
  HeroBannerClicked: defineEvent('hero_banner_clicked', (bannerType: MaybeString) =>
    areTexts(bannerType) ? { banner_type: bannerType } : undefined,
  ),
  SearchBegin: defineEvent('search_begin', searchOpened('1')),
  SearchScopeClicked: defineEvent('search_scope_clicked', searchOpened('0')),
  Search: defineEvent(
    'search',
    (choice: {
      /**
       * Only the gender is required; the other values are passed on unchecked. A RECENT choice at
       * position 3 of widget 2 gives search_widget_id 5, order_of_widget 2 and order_of_click 3.
       */
      gender: MaybeString;
      searchTerm: MaybeString;
      widget: SearchWidgetId;
      widgetPosition: MaybeNumber;
      choicePosition: MaybeNumber;
    }) =>
      areTexts(choice.gender)
        ? {
            gender: choice.gender,
            search_term: choice.searchTerm,
            search_widget_id: choice.widget,
            order_of_widget: choice.widgetPosition,
            order_of_click: choice.choicePosition,
          }
        : undefined,
  ),
  SearchCleared: bareEvent('search_cleared'),
  HomeTabClicked: defineEvent('home_tab_clicked', tabClicked),
  ShopTabClicked: defineEvent('shop_tab_clicked', tabClicked),
  ProfileTabClicked: defineEvent('profile_tab_clicked', tabClicked),
  PullToRefresh: bareEvent('pull_to_refresh'),
  forceUpdateViewed: bareEvent('force_update_viewed'),
  forceUpdateClicked: bareEvent('force_update_clicked'),
  AppNotifConsentOnboarding: defineEvent(
    'app_notification_consent_onboarding',
    notificationConsent,
  ),
  AppNotifConsentAlert: defineEvent('app_notification_consent_inapp', notificationConsent),
  BrazeCampaignNotification: defineEvent('braze_campaign_notification', pushOpened),
  BrazeCampaignNotificationAppStart: defineEvent(
    'braze_campaign_notification_app_start',
    pushOpened,
  ),
  CampaignDetails: bareEvent('campaign_details'),
  AffiliateIDSet: defineEvent(
    'affiliate_id_set',
    (referral: { affiliateId: MaybeString; network: MaybeString }) =>
      areTexts(referral.affiliateId, referral.network)
        ? { affiliate_id: referral.affiliateId, affiliate_network: referral.network }
        : undefined,
  ),
  RatingsPrompted: bareEvent('ratings_prompted'),
};
