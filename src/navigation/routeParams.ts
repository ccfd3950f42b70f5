import type { NavigatorScreenParams } from '@react-navigation/native';

import type { EDataSource, ELoginRedirectType, EMenuLoginRegister, Gender } from '../base/enums';
import type { LoginData } from '../base/storage/credentials';
import type { ToastNotification } from '../base/toast';
import type { ProductListingParams } from '../data/catalogue/listingParams';
import type { PlaceOrderSuccessOrderFragment } from '../data/commerce/generated';
import type { ProductSummary } from '../data/products/productSummary';
import type { SizeChart } from '../data/sizes/sizeChart';
import type { Address } from '../features/addresses/savedAddresses';
import type { DeliveryOffer } from '../features/checkout/draftOrderTypes';
import type { SaleCheckboxes } from '../features/listing/saleCheckboxes';
import type { ReturnItem } from '../features/returns/returnItem';
import type { NotificationsKey } from '../ui/toasts/notificationChannels';
import type { ERoute } from './routes';

/**
 * What the listing shows. `brands` and `categories` come from a link. The listing turns them into filters.
 */
export type FiltersParams = Pick<
  ProductListingParams,
  | 'filters'
  | 'gender'
  | 'orderBy'
  | 'query'
  | 'relatedBrands'
  | 'localization'
  | 'brands'
  | 'categories'
>;

type SearchParams = {
  gender?: Gender;
  sourceScreen?: string;
  sales?: SaleCheckboxes;
};

export type ProductDetailRouteParams = {
  id: string;
  relatedProductIndex?: number;
  product?: ProductSummary;
  dataSource?: EDataSource;
  /** The department as a link names it, in English or French. */
  gender?: string;
  brand?: string;
  localization?: string;
  domain?: string;
};

export type LoginRegisterRouteParams = {
  activeTab?: EMenuLoginRegister;
  referringScreen?: string;
  onLoginRegisterSuccess?: (loginData: LoginData) => void;
  login_redirect?: string;
  type?: ELoginRedirectType;
  banner?: string;
  token?: string;
  email?: string;
  action?: string;
};

export type WebViewRouteParams = {
  uri: string;
  headers?: Record<string, string>;
  method?: string;
  body?: string;
  title?: string;
  backButton?: { label: string };
  /** If set, the customer is asked before leaving the page, and can't swipe it away. */
  cancelMessage?: {
    title: string;
    message: string;
    notification?: { key: NotificationsKey; props: ToastNotification };
    callback?: () => void;
  };
  /** Called after the customer has agreed to leave, before the page closes. */
  onCancel?: () => void;
  allowNavigationUrlRegex?: string;
  isAlipayWorldpayWebview?: boolean;
  injectedScript?: string;
  incognito?: boolean;
};

type SizeGuideRouteParams = SizeChart;

type CheckoutRouteParams = { skus?: string[]; cartToken?: string; method?: string };

export type OrderConfirmationParams = {
  status: string;
  order?: PlaceOrderSuccessOrderFragment;
  delivery?: DeliveryOffer;
};

export type EditAddressRouteParams = {
  /** Contains the names of its country and state, not their codes. */
  address: Address;
  defaultCountryOption: { id: string; title: string };
  defaultStateOption?: { id: string; title: string };
};

export type OrderDetailsRouteParams = {
  orderId: number | string | null;
  returnAuthorization: string | null;
  hasOrderConfirmationReferrer: boolean;
  updateOrderStatus?: string;
};

type OrderIdParams = { orderId: number | string };

type ReturnOrderSelectItemsParams = {
  invoiceId?: number | string;
  orderId: number | string;
  orderDate: string;
  orderCurrency: string;
};

type ReturnOrderDetailsParams = {
  itemsToReturn: readonly ReturnItem[];
  orderId: number | string;
  orderDate: string;
  orderCurrency: string;
};

export type ReturnOrderConfirmationParams = {
  authorizationNumber: string;
  items: readonly { id: number | null; originalId: number | null }[];
  /** Missing if the server hasn't said who pays for the parcel. */
  isFreeShipping?: boolean;
  itemsToReturn: readonly ReturnItem[];
};

export type DraftOrderParams = {
  [ERoute.START_CHECKOUT]: CheckoutRouteParams | undefined;
  [ERoute.ADD_CREDIT_CARD]: undefined;
  [ERoute.ADD_PROMO_CODE]: undefined;
  [ERoute.SELECT_PAYMENT_METHOD]: undefined;
  [ERoute.SELECT_DELIVERY_METHOD]: undefined;
  [ERoute.REVERIFY_CVV]: undefined;
  [ERoute.NEW_BILLING_ADDRESS]: undefined;
  [ERoute.NEW_SHIPPING_ADDRESS]: undefined;
  [ERoute.EDIT_ADDRESS]: EditAddressRouteParams;
  [ERoute.SELECT_BILLING_ADDRESS]: undefined;
  [ERoute.SELECT_SHIPPING_ADDRESS]: undefined;
  [ERoute.WEB_VIEW]: WebViewRouteParams;
};

export type BagCheckoutParams = {
  [ERoute.BAG]: { previousPDPProductId?: string } | undefined;
  [ERoute.DRAFT_ORDER_CHECKOUT_SCREEN]: NavigatorScreenParams<DraftOrderParams> | undefined;
  [ERoute.DRAFT_ORDER_CONFIRMATION]: OrderConfirmationParams;
};

/** The routes that every tab has in its own stack. */
export type ShopStackParams = {
  [ERoute.PRODUCT_LISTING]: ProductListingParams | undefined;
  [ERoute.PRODUCT_DETAIL]: ProductDetailRouteParams;
  [ERoute.WISHLIST_LANDING]: { isEditing?: boolean } | undefined;
  [ERoute.BAG_CHECKOUT]: NavigatorScreenParams<BagCheckoutParams> | undefined;
};

export type HomeStackParams = ShopStackParams & { [ERoute.HOME]: undefined };

export type ProfileStackParams = ShopStackParams & {
  [ERoute.PROFILE]: undefined;
  [ERoute.ORDER_HISTORY]: { tab?: string } | undefined;
  [ERoute.ORDER_DETAILS]: OrderDetailsRouteParams;
  [ERoute.LOYALTY_DASHBOARD]: undefined;
  [ERoute.LOYALTY_POINT_ACTIVITY_SCREEN]: undefined;
};

export type TabParams = {
  [ERoute.TAB_HOME]: NavigatorScreenParams<HomeStackParams> | undefined;
  [ERoute.TAB_SHOP]: NavigatorScreenParams<ShopStackParams> | undefined;
  [ERoute.TAB_PROFILE]: NavigatorScreenParams<ProfileStackParams> | undefined;
};

export type ReturnDetailsStackParams = {
  [ERoute.RETURN_ORDER_DETAILS]: ReturnOrderDetailsParams;
  [ERoute.NEW_SHIPPING_ADDRESS]: undefined;
  [ERoute.SELECT_SHIPPING_ADDRESS]: undefined;
};

export type ReturnStackParams = {
  [ERoute.RETURN_ORDER_SELECT_ITEMS]: ReturnOrderSelectItemsParams;
  [ERoute.RETURN_ORDER_DETAILS]: NavigatorScreenParams<ReturnDetailsStackParams>;
  [ERoute.RETURN_ORDER_CONFIRMATION]: ReturnOrderConfirmationParams;
};

export type RootStackParams = DraftOrderParams & {
  [ERoute.SPLASH_VIDEO]: undefined;
  [ERoute.GENDER_PREFERENCE]: undefined;
  [ERoute.ENABLE_NOTIFICATIONS]: undefined;
  [ERoute.ENABLE_LOCATION_SERVICES]: undefined;
  [ERoute.ENABLE_APP_TRACKING]: undefined;
  [ERoute.ONBOARDING_ACCOUNT]: undefined;
  [ERoute.TABS]: NavigatorScreenParams<TabParams> | undefined;
  [ERoute.FILTERS]: FiltersParams;
  [ERoute.SEARCH]: SearchParams | undefined;
  [ERoute.SIZE_GUIDE]: SizeGuideRouteParams;
  [ERoute.LOGIN_REGISTER]: LoginRegisterRouteParams | undefined;
  [ERoute.FORGOT_PASSWORD]: { email?: string } | undefined;
  [ERoute.BAG_CHECKOUT]: NavigatorScreenParams<BagCheckoutParams> | undefined;
  [ERoute.START_CHECKOUT_MODAL]: CheckoutRouteParams | undefined;
  [ERoute.SHOP_PREFERENCE]: undefined;
  [ERoute.RETURN_ORDER]: NavigatorScreenParams<ReturnStackParams>;
  [ERoute.ORDER_CANCELLATION]: OrderIdParams;
  [ERoute.ORDER_EDIT]: OrderIdParams;
  [ERoute.MAINTENANCE]: undefined;
  [ERoute.QA_DEBUG]: undefined;
  [ERoute.LOYALTY_DETAILS_OF_SERVICE]: undefined;
  [ERoute.CONSENT_FORM]: undefined;
};

/** All routes that a screen can open, in any stack. */
type RouteParams = RootStackParams &
  TabParams &
  HomeStackParams &
  ProfileStackParams &
  BagCheckoutParams;

declare global {
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- React Navigation reads its routes from here
    interface RootParamList extends RouteParams {}
  }
}
