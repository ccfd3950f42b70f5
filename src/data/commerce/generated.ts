/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
import { fragment, mutation, query } from '../documentNodes';
export type AdTrackingInput = {
  rakuten?: RakutenInput | null | undefined;
};

export const AddressFieldType = {
  Address1: 'address1',
  City: 'city',
  Company: 'company',
  CountryCode: 'countryCode',
  FirstName: 'firstName',
  LastName: 'lastName',
  Phone: 'phone',
  PostalCode: 'postalCode',
  PostalCodeLookupLink: 'postalCodeLookupLink',
  StateCode: 'stateCode'
} as const;

export type AddressFieldType = typeof AddressFieldType[keyof typeof AddressFieldType];
export type AddressInput = {
  address1: string;
  address2?: string | null | undefined;
  address3?: string | null | undefined;
  city: string;
  countryCode: string;
  defaultBilling?: boolean | null | undefined;
  defaultShipping?: boolean | null | undefined;
  firstName: string;
  lastName: string;
  phone?: string | null | undefined;
  postCode: string;
  stateCode?: string | null | undefined;
};

export type AffiliateInput = {
  referralToken: string;
};

export type ConfirmAlipayParams = {
  /** The name of the member that carries the parameters: stripeParams or worldpayParams. */
  path: string;
  stripeParams?: TokenizerParams | null | undefined;
  worldpayParams?: Record<string, unknown> | null | undefined;
};

export type ConfirmKlarnaParams = {
  path: string;
  stripeParams?: TokenizerParams | null | undefined;
};

export type ConfirmOrderBaseParams = {
  isSuccess: boolean;
  languageCode: string;
  paymentMethod: string;
  uuid: string;
};

export type ConfirmOrderInput = {
  alipayParams?: ConfirmAlipayParams | null | undefined;
  baseParams: ConfirmOrderBaseParams;
  klarnaParams?: ConfirmKlarnaParams | null | undefined;
  paypalParams?: ConfirmPayPalParams | null | undefined;
};

export type ConfirmPayPalParams = {
  payerId?: string | null | undefined;
  token?: string | null | undefined;
};

export type CustomerPreferences = {
  gender?: string | null | undefined;
};

/** Before an address is chosen, only the country is known. */
export type DraftOrderAddress = {
  address?: string | null | undefined;
  city?: string | null | undefined;
  company?: string | null | undefined;
  countryCode: string;
  firstName?: string | null | undefined;
  id?: number | null | undefined;
  lastName?: string | null | undefined;
  phoneNumber?: string | null | undefined;
  postalCode?: string | null | undefined;
  stateCode?: string | null | undefined;
};

export type DraftOrderInput = {
  countryCode?: string | null | undefined;
  coupon?: string | null | undefined;
  languageCode: string;
  selectedShippingKeyName?: string | null | undefined;
  shippingAddress: DraftOrderAddress;
  skus: Array<string>;
};

export type HostedCardInput = {
  cardHolderName: string;
  cardNumber: string;
  expiryMonth: string;
  expiryYear: string;
  saveCard?: boolean | null | undefined;
  savedCardId?: string | null | undefined;
  securityCode?: string | null | undefined;
};

export const PerkWidgetId = {
  ExclusiveContent: 'EXCLUSIVE_CONTENT',
  ExclusiveDiscounts: 'EXCLUSIVE_DISCOUNTS',
  ExclusiveOffers: 'EXCLUSIVE_OFFERS',
  ExclusiveProductAccess: 'EXCLUSIVE_PRODUCT_ACCESS',
  FirstToKnowUpdates: 'FIRST_TO_KNOW_UPDATES',
  FreePriorityShipping: 'FREE_PRIORITY_SHIPPING',
  PersonalStyling: 'PERSONAL_STYLING',
  PriorityCustomerSupport: 'PRIORITY_CUSTOMER_SUPPORT',
  PriorityOrderProcessing: 'PRIORITY_ORDER_PROCESSING',
  PrivateSale: 'PRIVATE_SALE',
  PrivateSaleEarlyAccess: 'PRIVATE_SALE_EARLY_ACCESS',
  VipPrivateSale: 'VIP_PRIVATE_SALE'
} as const;

export type PerkWidgetId = typeof PerkWidgetId[keyof typeof PerkWidgetId];
export const PerkWidgetType = {
  CopyCode: 'copy_code',
  ShopNow: 'shop_now',
  ViewCollection: 'view_collection'
} as const;

export type PerkWidgetType = typeof PerkWidgetType[keyof typeof PerkWidgetType];
export type PlaceOrderAlipayInput = {
  baseParams: PlaceOrderBaseParams;
  stripe?: StripePaymentInput | null | undefined;
  tokenizer?: string | null | undefined;
};

export type PlaceOrderApplePayInput = {
  baseParams: PlaceOrderBaseParams;
  billingAddress: PlaceOrderBillingAddress;
  /** The whole answer of the payment sheet. */
  hpci?: Record<string, unknown> | null | undefined;
  stripe?: StripePaymentInput | null | undefined;
  tokenizer?: string | null | undefined;
};

export type PlaceOrderBaseParams = {
  adTracking?: AdTrackingInput | null | undefined;
  affiliate?: AffiliateInput | null | undefined;
  cartToken?: string | null | undefined;
  draftOrderId: string;
  languageCode: string;
  sessionId: string;
};

export type PlaceOrderBillingAddress = {
  address: string;
  city: string;
  company?: string | null | undefined;
  countryCode: string;
  firstName: string;
  id?: number | null | undefined;
  lastName: string;
  phone?: string | null | undefined;
  postalCode: string;
  stateCode?: string | null | undefined;
};

export type PlaceOrderCreditInput = {
  baseParams: PlaceOrderBaseParams;
  billingAddress: PlaceOrderBillingAddress;
  creditCard?: HostedCardInput | null | undefined;
  paymentProcessor?: string | null | undefined;
  stripe?: StripeCardInput | null | undefined;
  tokenizer?: string | null | undefined;
};

export type PlaceOrderKlarnaInput = {
  baseParams: PlaceOrderBaseParams;
  stripe?: StripePaymentInput | null | undefined;
  tokenizer?: string | null | undefined;
};

export type PlaceOrderPayPalInput = {
  baseParams: PlaceOrderBaseParams;
};

export const PointsHistoryOrderType = {
  Store: 'STORE',
  Web: 'WEB'
} as const;

export type PointsHistoryOrderType = typeof PointsHistoryOrderType[keyof typeof PointsHistoryOrderType];
export type RakutenInput = {
  siteId: string;
  timeEntered: string;
};

export type ReturnItemInput = {
  id: number;
  /** An order's id as number or text: the two order services differ. */
  originalOrderId: string | number;
  reasonId: number;
  sku: string;
};

export const ReturnStatus = {
  Completed: 'completed',
  Created: 'created',
  Documented: 'documented',
  Processed: 'processed',
  Received: 'received',
  Refunded: 'refunded',
  RefundedPartially: 'refundedPartially'
} as const;

export type ReturnStatus = typeof ReturnStatus[keyof typeof ReturnStatus];
export const SaleType = {
  All: 'all',
  Markdown: 'markdown',
  None: 'none',
  Private: 'private'
} as const;

export type SaleType = typeof SaleType[keyof typeof SaleType];
export type StripeCardInput = {
  paymentMethodId: string;
  saveCard?: boolean | null | undefined;
  savedCardId?: string | null | undefined;
};

export type StripePaymentInput = {
  paymentMethodId: string;
};

export type TokenizerParams = {
  tokenizer?: string | null | undefined;
};

export type AddressFragment = { id: number, firstName: string, lastName: string, address1: string, address2: string | null, address3: string | null, countryCode: string, stateCode: string | null, city: string, postCode: string, phone: string | null, defaultBilling: boolean | null, defaultShipping: boolean | null, isValidAddress: boolean | null };

export type LoginMutationVariables = Exact<{
  email: string;
  password: string;
}>;


export type LoginMutation = { doLogin: { customerId: number, email: string, expireAt: string | null, token: string } | null };

export type LogoutMutationVariables = Exact<{
  token: string;
}>;


export type LogoutMutation = { doLogout: boolean | null };

export type RegisterMutationVariables = Exact<{
  email: string;
  password: string;
  confirmPassword: string;
  gender: string;
  languageCode: string;
  countryCode?: string | null | undefined;
}>;


export type RegisterMutation = { createAccount: { customerId: number, email: string, expireAt: string | null, token: string } | null };

export type ResetPasswordMutationVariables = Exact<{
  email: string;
}>;


export type ResetPasswordMutation = { resetPassword: boolean | null };

export type SetPreferencesMutationVariables = Exact<{
  preferences: CustomerPreferences;
}>;


export type SetPreferencesMutation = { setPreferences: boolean | null };

export type GetCustomerQueryVariables = Exact<{
  customerId: number;
}>;


export type GetCustomerQuery = { getCustomer: { salesEligibilityTags: Array<string> | null, email: string | null, listAddress: { total: number | null, collection: Array<AddressFragment | null> | null } | null } | null };

export type CreateAddressMutationVariables = Exact<{
  customerId: number;
  address: AddressInput;
}>;


export type CreateAddressMutation = { createAddress: AddressFragment | null };

export type UpdateAddressMutationVariables = Exact<{
  customerId: number;
  addressId: number;
  addressParam: AddressInput;
}>;


export type UpdateAddressMutation = { updateAddress: AddressFragment | null };

export type DeleteAddressMutationVariables = Exact<{
  customerId: number;
  addressId: number;
}>;


export type DeleteAddressMutation = { deleteAddress: boolean | null };

export type GetCountryStatesQueryVariables = Exact<{
  country: string;
  languageCode: string;
}>;


export type GetCountryStatesQuery = { getCountryStates: Array<{ code: string, name: string, isStateRequired: boolean | null, state: Array<{ code: string | null, name: string | null }> | null }> | null };

export type GetMaintenanceStatusQueryVariables = Exact<{ [key: string]: never; }>;


export type GetMaintenanceStatusQuery = { getMaintenanceStatus: { status: boolean | null, timeInterval: number | null } | null };

export type CartFragment = { dateUpdated: string, token: string, total: number, quantity: number, formatTotal: string, formatFinalTotal: string, currency: string, fullFormatFinalTotal: string, sanitizedItems: Array<string> | null, totalSale: number | null, finalTotal: number, importantNotice: { message: string | null, link: { text: string, url: string } | null } | null, items: Array<ProductWithSizeFragment | null>, coupon: { couponCode: string | null, message: string | null, validated: boolean | null } | null };

export type WishListFragment = { customerId: number, items: Array<{ id: number, code: string, name: string, images: Array<string>, gender: string, discountPercentage: number | null, discountPercentageInteger: number | null, isSale: boolean, isFinalSale: boolean, isPrivateSale: boolean, isNotAvailable: boolean, price: ItemPriceFragment, brand: BrandFragment | null, category: { id: number, name: string } | null, size: SizeFragment } | null> };

export type GetCartQueryVariables = Exact<{
  token?: string | null | undefined;
  languageCode: string;
  country: string;
  customerId?: number | null | undefined;
  shippingTotal: number;
  stateCode?: string | null | undefined;
  addressId?: number | null | undefined;
  coupon?: string | null | undefined;
}>;


export type GetCartQuery = { getCart: CartFragment | null };

export type AddItemsToCartMutationVariables = Exact<{
  token: string;
  skus: Array<string> | string;
  languageCode: string;
  countryCode: string;
  customerId?: number | null | undefined;
  shippingTotal: number;
  stateCode?: string | null | undefined;
  addressId?: number | null | undefined;
}>;


export type AddItemsToCartMutation = { addItemsToCartV2: CartFragment | null };

export type DeleteItemsFromCartMutationVariables = Exact<{
  token: string;
  skus: Array<string> | string;
  languageCode: string;
  countryCode: string;
  customerId?: number | null | undefined;
  shippingTotal: number;
  stateCode?: string | null | undefined;
  addressId?: number | null | undefined;
}>;


export type DeleteItemsFromCartMutation = { deleteItemsFromCartV2: CartFragment | null };

export type GetWishListQueryVariables = Exact<{
  country: string;
  languageCode: string;
  customerId: number;
}>;


export type GetWishListQuery = { getWishList: WishListFragment | null };

export type AddToWishlistMutationVariables = Exact<{
  skus: Array<string> | string;
  languageCode: string;
  countryCode: string;
  customerId: number;
}>;


export type AddToWishlistMutation = { addItemsToWishList: WishListFragment | null };

export type DeleteItemsFromWishListMutationVariables = Exact<{
  countryCode: string;
  languageCode: string;
  customerId: number;
  skus: Array<string> | string;
}>;


export type DeleteItemsFromWishListMutation = { deleteItemsFromWishList: { customerId: number, items: Array<ProductWithSizeFragment | null> } | null };

export type MoveItemsFromCartToWishListMutationVariables = Exact<{
  customerId: number;
  countryCode: string;
  languageCode: string;
  skus: Array<string> | string;
  cartToken: string;
}>;


export type MoveItemsFromCartToWishListMutation = { moveItemsFromCartToWishList: WishListFragment | null };

export type MoveItemsFromWishListToCartMutationVariables = Exact<{
  customerId: number;
  countryCode: string;
  languageCode: string;
  skus: Array<string> | string;
  cartToken: string;
}>;


export type MoveItemsFromWishListToCartMutation = { moveItemsFromWishListToCart: WishListFragment | null };

export type DraftOrderPriceFragment = { tax: number | null, taxFormatted: string | null, taxMessage: string | null, isTaxIncluded: boolean | null, duty: number | null, dutyFormatted: string | null, dutyMessage: string | null, isDutyIncluded: boolean | null, shipping: number | null, shippingFormatted: string | null, subTotal: number | null, subTotalFormatted: string | null, discount: number | null, discountFormatted: string | null, total: number | null, totalMinorUnits: number | null, totalFormatted: string | null, totalMessage: string | null };

export type DraftOrderResponseFragment = { id: string, shouldShowVatDutyExclusionWarning: boolean | null, vatDutyExclusionWarning: string | null, prices: DraftOrderPriceFragment, subOrders: Array<{ fulfillmentLocation: string | null, items: Array<{ id: number, sku: string, name: string, code: string, brandId: string, brandName: string, sizeId: string | null, sizeName: string, allCategoryIds: Array<number> | null, isLowInStock: boolean, lowStockLevel: number | null, categoryName: string, isFinalSale: boolean, imageUrl: string, prices: { subTotal: number, subTotalFormatted: string, discount: number, discountFormatted: string | null, priceSource: string, fullPrice: number, fullPriceFormatted: string, discountPercentage: number, discountPercentageFormatted: string | null } }>, shippingOffer: { minShipTime: string | null, maxShipTime: string | null, deliveryPromiseLower: string | null, deliveryPromiseUpper: string | null } | null, prices: DraftOrderPriceFragment | null }> | null, currency: { code: string, format: string | null, fullFormat: string | null, formatWithDecimals: string | null }, shipping: { message: string | null, selectedOfferKeyName: string | null, offers: Array<{ minShipTime: string | null, maxShipTime: string | null, name: string | null, price: number | null, priceFormatted: string | null, deliveryPromiseLower: string | null, deliveryPromiseUpper: string | null, methodKeyName: string, formattedLine1: string | null, formattedLine2: string | null, formattedLine3: string | null, formattedSelectedLine1: string | null, formattedSelectedLine2: string | null, formattedSelectedLine3: string | null }> | null }, legalEntity: { address: string | null, companyName: string | null, legalMessage: string | null, legalLinks: Array<{ text: string, url: string }> | null, placeOrderButton: { text: string | null } | null } | null, importantNotice: { message: string | null, link: { text: string, url: string } | null } | null, coupon: { applied: boolean | null, unappliedReason: string | null, isAutoApply: boolean | null, shouldShowCouponBox: boolean | null, message: string | null } | null, loyalty: { pointsPreview: number | null } | null };

export type PlaceOrderAddressFragment = { id: number | null, firstName: string | null, lastName: string | null, company: string | null, address: string | null, city: string | null, postalCode: string | null, stateCode: string | null, countryCode: string | null, phoneNumber: string | null };

export type PlaceOrderSuccessOrderFragment = { legacyId: number | null, uuid: string, id: string, date: string, orderOrigin: string | null, isBillingSameAsShipping: boolean | null, shippingAddress: PlaceOrderAddressFragment | null, billingAddress: PlaceOrderAddressFragment | null, currency: { code: string, format: string | null, fullFormat: string | null }, payment: { method: string | null, card: { brand: string | null, numberFormatted: string | null } | null } | null, subOrders: Array<{ id: string, fulfillmentLocation: string | null, items: Array<{ id: number, brandId: number, brand: string, sku: string, name: string, size: string, imageUrl: string, isFinalSale: boolean, isDiscounted: boolean, fullPrice: number, fullPriceFormatted: string, displayPrice: number, displayPriceFormatted: string, price: number }>, shippingEstimate: { lowerBound: string | null, upperBound: string | null } | null }>, shipping: { methodName: string | null } | null, totals: { subTotal: number | null, subTotalFormatted: string | null, discount: number | null, discountFormatted: string | null, shipping: number | null, shippingFormatted: string | null, isDutyIncluded: boolean | null, isTaxAndDutyIncluded: boolean | null, total: number | null, totalFormatted: string | null, taxes: Array<{ rate: number | null, amount: number | null, amountFormatted: string | null, name: string | null }> | null }, loyalty: { pointsPreview: number | null, checkoutFootnote: string | null } | null };

export type DraftOrderMutationVariables = Exact<{
  draftOrderInput: DraftOrderInput;
}>;


export type DraftOrderMutation = { draftOrder: DraftOrderResponseFragment | null };

export type UpdateOrderMutationVariables = Exact<{
  id: string;
  languageCode: string;
  shippingAddress: DraftOrderAddress;
  coupon?: string | null | undefined;
  selectedShippingKeyName?: string | null | undefined;
  countryCode?: string | null | undefined;
}>;


export type UpdateOrderMutation = { updateOrder: DraftOrderResponseFragment | null };

export type PlaceOrderCreditMutationVariables = Exact<{
  placeOrderCreditRequestParam: PlaceOrderCreditInput;
}>;


export type PlaceOrderCreditMutation = { placeOrderCredit: { status: string | null, successResponse: { status: string | null, order: PlaceOrderSuccessOrderFragment | null } | null, requiresActionResponse: { status: string | null, data: { orderUuid: string | null, action: string | null, stripe: { clientSecret: string | null } | null } | null } | null } | null };

export type PlaceOrderApplePayMutationVariables = Exact<{
  placeOrderApplePayRequestParam: PlaceOrderApplePayInput;
}>;


export type PlaceOrderApplePayMutation = { placeOrderApplePay: { status: string | null, successResponse: { status: string | null, data: { action: string | null, orderUuid: string | null, stripe: { clientSecret: string | null } | null } | null, order: PlaceOrderSuccessOrderFragment | null } | null } | null };

export type PlaceOrderPayPalMutationVariables = Exact<{
  placeOrderPayPalRequestParam: PlaceOrderPayPalInput;
}>;


export type PlaceOrderPayPalMutation = { placeOrderPayPal: { status: string | null, redirectResponse: { status: string | null, isRedirect: boolean | null, redirectUrl: string | null, ppxToken: string | null, orderUuid: string | null } | null } | null };

export type PlaceOrderKlarnaMutationVariables = Exact<{
  placeOrderKlarnaRequestParam: PlaceOrderKlarnaInput;
}>;


export type PlaceOrderKlarnaMutation = { placeOrderKlarna: { status: string | null, requiresPostResponse: { status: string | null, data: { orderUuid: string | null, payload: { returnUrl: string | null, stripe: { clientSecret: string | null } | null } | null } | null } | null } | null };

export type PlaceOrderAlipayMutationVariables = Exact<{
  placeOrderAlipayRequestParam: PlaceOrderAlipayInput;
}>;


export type PlaceOrderAlipayMutation = { placeOrderAlipay: { status: string | null, redirectResponse: { status: string | null, data: { action: string | null, url: string | null, orderUuid: string | null, payload: { txntype: string | null, timezone: string | null, txndatetime: string | null, hashAlgorithm: string | null, hash: string | null, storename: string | null, paymentMethod: string | null, chargetotal: string | null, currency: string | null, bname: string | null, bcountry: string | null, responseSuccessURL: string | null, responseFailURL: string | null, transactionNotificationURL: string | null, oid: string | null, returnUrl: string | null, stripe: { clientSecret: string | null } | null } | null } | null } | null } | null };

export type ConfirmOrderMutationVariables = Exact<{
  confirmOrderRequestParam: ConfirmOrderInput;
}>;


export type ConfirmOrderMutation = { confirmOrder: { status: string | null, successResponse: { status: string | null, order: PlaceOrderSuccessOrderFragment | null } | null } | null };

export type GetCheckoutPageLayoutQueryVariables = Exact<{
  countryCode: string;
  languageCode: string;
}>;


export type GetCheckoutPageLayoutQuery = { getCheckoutPageLayout: { addressForm: Array<{ type: AddressFieldType, label: string | null, value: string | null }> | null } | null };

export type HomeWidgetBannerFragment = { widgetId: string, title: string | null, layout: string | null, gender: string | null, destination: string | null, sizes: Array<string> | null, sort: string | null, query: string | null, bundle: string | null, showCollectionCount: boolean | null, fullCollectionCount: number | null, allowFiltering: boolean | null, salesOnly: boolean | null, saleType: SaleType | null, type: string | null, brands: Array<BrandFragment> | null, categories: Array<CategoryNameFragment> | null, collection: Array<{ type: string | null, titleText: string | null, buttonText: string | null, imageUrl: string | null, bgColor: string | null, linkUrl: string | null, linkTitle: string | null }> | null };

export type HomeWidgetHeroFragment = { widgetId: string, title: string | null, layout: string | null, gender: string | null, destination: string | null, sizes: Array<string> | null, sort: string | null, query: string | null, bundle: string | null, showCollectionCount: boolean | null, fullCollectionCount: number | null, allowFiltering: boolean | null, salesOnly: boolean | null, saleType: SaleType | null, type: string | null, brands: Array<BrandFragment> | null, categories: Array<CategoryNameFragment> | null, collection: Array<{ text: string | null, secondLineText: string | null }> | null };

export type HomeWidgetBrandFragment = { widgetId: string, title: string | null, layout: string | null, gender: string | null, destination: string | null, sizes: Array<string> | null, sort: string | null, query: string | null, bundle: string | null, showCollectionCount: boolean | null, fullCollectionCount: number | null, allowFiltering: boolean | null, salesOnly: boolean | null, saleType: SaleType | null, type: string | null, brands: Array<BrandFragment> | null, categories: Array<CategoryNameFragment> | null, collection: Array<BrandFragment> | null };

export type HomeWidgetProductFragment = { widgetId: string, title: string | null, layout: string | null, gender: string | null, destination: string | null, sizes: Array<string> | null, sort: string | null, query: string | null, bundle: string | null, showCollectionCount: boolean | null, fullCollectionCount: number | null, allowFiltering: boolean | null, salesOnly: boolean | null, saleType: SaleType | null, type: string | null, brands: Array<BrandFragment> | null, categories: Array<CategoryNameFragment> | null, collection: Array<{ id: number, name: string, gender: string, code: string, images: Array<string>, discountPercentage: number | null, discountPercentageInteger: number | null, isSale: boolean, isPrivateSale: boolean, isFinalSale: boolean, isNotAvailable: boolean, brand: BrandFragment | null, category: { id: number, name: string } | null, price: { sale: number | null, regular: number, formatSale: string, fullFormatSale: string, formatRegular: string, fullFormatRegular: string } }> | null };

export type HomeWidgetRecentFragment = { widgetId: string, title: string | null, layout: string | null, gender: string | null, destination: string | null, sizes: Array<string> | null, sort: string | null, query: string | null, bundle: string | null, showCollectionCount: boolean | null, fullCollectionCount: number | null, allowFiltering: boolean | null, salesOnly: boolean | null, saleType: SaleType | null, type: string | null, brands: Array<BrandFragment> | null, categories: Array<CategoryNameFragment> | null, collection: Array<{ id: number, name: string, gender: string, code: string, images: Array<string>, discountPercentage: number | null, discountPercentageInteger: number | null, isSale: boolean, isPrivateSale: boolean, isFinalSale: boolean, isNotAvailable: boolean, brand: BrandFragment | null, category: { id: number, name: string } | null, price: { sale: number | null, regular: number, formatSale: string, fullFormatSale: string, formatRegular: string, fullFormatRegular: string } }> | null };

export type HomeWidgetWishListFragment = { widgetId: string, title: string | null, layout: string | null, gender: string | null, salesOnly: boolean | null, saleType: SaleType | null, destination: string | null, sizes: Array<string> | null, sort: string | null, query: string | null, bundle: string | null, showCollectionCount: boolean | null, fullCollectionCount: number | null, allowFiltering: boolean | null, type: string | null, brands: Array<BrandFragment> | null, categories: Array<CategoryNameFragment> | null, collection: Array<{ id: number, name: string, gender: string, code: string, images: Array<string>, discountPercentage: number | null, discountPercentageInteger: number | null, isSale: boolean, isPrivateSale: boolean, isFinalSale: boolean, isNotAvailable: boolean, brand: BrandFragment | null, category: { id: number, name: string } | null, price: { sale: number | null, regular: number, formatSale: string, fullFormatSale: string, formatRegular: string, fullFormatRegular: string }, size: { sequence: number | null, sku: string, stock: number, isLowStock: boolean, isOutOfStock: boolean, displaySizeName: string } }> | null };

export type HomeWidgetsFragment = { homeWidgets: Array<
    | (
      { __typename: 'HomeWidgetBanner' }
      & HomeWidgetBannerFragment
    )
    | (
      { __typename: 'HomeWidgetBrand' }
      & HomeWidgetBrandFragment
    )
    | (
      { __typename: 'HomeWidgetHero' }
      & HomeWidgetHeroFragment
    )
    | (
      { __typename: 'HomeWidgetProduct' }
      & HomeWidgetProductFragment
    )
    | (
      { __typename: 'HomeWidgetRecent' }
      & HomeWidgetRecentFragment
    )
    | (
      { __typename: 'HomeWidgetWishList' }
      & HomeWidgetWishListFragment
    )
  > };

export type GetHomeWidgetsQueryVariables = Exact<{
  countryCode: string;
  gender: string;
  languageCode: string;
  recentlyViewedProductsIds?: Array<number> | number | null | undefined;
  isHomePersonalizedEnabled?: boolean | null | undefined;
  isBrandGenderCategoryPersonalizationEnabled?: boolean | null | undefined;
}>;


export type GetHomeWidgetsQuery = { getHomeWidgets: HomeWidgetsFragment | null };

export type GetRecentViewedProductsQueryVariables = Exact<{
  country: string;
  customerId?: number | null | undefined;
  gender: string;
  languageCode: string;
  recentlyViewedProductsIds?: Array<number> | number | null | undefined;
  isHomePersonalizedEnabled?: boolean | null | undefined;
  isBrandGenderCategoryPersonalizationEnabled?: boolean | null | undefined;
}>;


export type GetRecentViewedProductsQuery = { getHomeWidgets: { homeWidgets: Array<
      | { __typename: 'HomeWidgetBanner' }
      | { __typename: 'HomeWidgetBrand' }
      | { __typename: 'HomeWidgetHero' }
      | { __typename: 'HomeWidgetProduct' }
      | (
        { __typename: 'HomeWidgetRecent' }
        & HomeWidgetRecentFragment
      )
      | { __typename: 'HomeWidgetWishList' }
    > } | null };

export type OrderLoyaltyPointsFragment = { type: PointsHistoryOrderType | null, id: string, invoiceId: string | null, orderCreationDate: string | null, points: number | null, isPending: boolean | null, pendingStatusText: string | null, inStorePurchaseText: string | null };

export type LoyaltyPointsHistoryFragment = { pointsHistoryHeader: string | null, history: Array<OrderLoyaltyPointsFragment> | null };

export type LoyaltyProfileResponseFragment = { levelId: string | null, points: { active: number | null, pending: number | null, toNextLevel: number | null } | null, perkWidgets: Array<{ id: PerkWidgetId, type: PerkWidgetType | null, title: string | null, description: string | null, actionCaption: string | null }> | null, translations: { currentLevel: string | null, pendingPoints: string | null, accumulatedPointsFooter: string | null, perksGridHeader: string | null, recommendedForYouHeader: string | null, activeServicesHeader: string | null } | null, availablePerksGrid: { levels: Array<{ id: string, name: string, description: string | null }>, perks: Array<{ id: string, name: string, applicableLevels: Array<string>, activeLevels: Array<string>, inviteOnly: boolean }> } | null, progressBar: { activeBar: number | null, pendingBar: number | null } | null, pointsHistory: LoyaltyPointsHistoryFragment | null };

export type LoyaltyProfileResponseV2Fragment = { levelId: string | null, programType: string | null, points: { active: number | null, pending: number | null, toNextLevel: number | null } | null, perkWidgets: Array<{ id: PerkWidgetId, type: PerkWidgetType | null, title: string | null, description: string | null, actionCaption: string | null }> | null, progressBar: { activeBar: number | null, pendingBar: number | null } | null, translations: { currentLevel: string | null, pendingPoints: string | null, accumulatedPointsFooter: string | null, perksGridHeader: string | null, activeServicesHeader: string | null, programName: string | null, programLevel: string | null, programDescription: string | null } | null, availablePerksGrid: { levels: Array<{ id: string, name: string, description: string | null }>, perks: Array<{ id: string, name: string, activeLevels: Array<string>, applicableLevels: Array<string>, inviteOnly: boolean }> } | null, pointsHistory: LoyaltyPointsHistoryFragment | null, detailsOfService: { pageTitle: string | null, sections: Array<{ header: string | null, paragraphs: Array<{ title: string | null, content: string | null }> | null }> | null } | null, links: Array<{ id: string, text: string, url: string }> | null };

export type GetLoyaltyProfileQueryVariables = Exact<{
  customerId: number;
  languageCode: string;
  countryCode: string;
}>;


export type GetLoyaltyProfileQuery = { getLoyaltyProfile: LoyaltyProfileResponseFragment | null };

export type GetLoyaltyProfileV2QueryVariables = Exact<{
  customerId: number;
  languageCode: string;
  countryCode: string;
}>;


export type GetLoyaltyProfileV2Query = { getLoyaltyProfileV2: LoyaltyProfileResponseV2Fragment | null };

export type GetLoyaltyPointsHistoryQueryVariables = Exact<{
  customerId: number;
  languageCode: string;
}>;


export type GetLoyaltyPointsHistoryQuery = { getLoyaltyPointsHistory: LoyaltyPointsHistoryFragment | null };

export type GetLoyaltyStaticContentQueryVariables = Exact<{
  languageCode: string;
  countryCode: string;
}>;


export type GetLoyaltyStaticContentQuery = { getStaticContent: { loyalty: { detailsOfService: Array<{ header: string | null, paragraphs: Array<{ title: string | null, content: string | null }> | null }> | null } | null } | null };

export type OrderSummaryItemFragment = { id: number, imageUrl: string, itemId: string, sku: string, hasBeenReturned: boolean | null };

export type OrderDetailsItemFragment = (
  { brand: string, brandId: number | null, displayPrice: string | null, formattedPrice: string | null, fullPrice: string | null, gender: string | null, isDiscounted: boolean | null, isFinalSale: boolean, name: string, size: string, discountRate: number | null, isReturnable: boolean | null, authorizationNumber: string | null }
  & OrderSummaryItemFragment
);

export type ShipmentFragment = { trackingUrl: string | null, categoryText: string | null, carrierName: string | null, methodName: string | null };

export type OrderSummaryFragment = { id: number, orderId: string, invoiceId: string | null, totalFormatted: string | null, status: string | null, orderDate: string | null, items: Array<OrderSummaryItemFragment> };

export type OrderDetailsFragment = (
  { customerId: number | null, shortFormattedOrderDate: string | null, longFormattedOrderDate: string | null, isStoreOrder: boolean | null, isOnHoldAllowed: boolean | null, isReturnable: boolean | null, isDisabled: boolean | null, items: Array<OrderDetailsItemFragment>, shippingAddress: { id: number | null, firstName: string | null, lastName: string | null, company: string | null, address: string | null, countryName: string | null, countryCode: string | null, stateCode: string | null, city: string | null, postCode: string | null, phone: string | null } | null, billingAddress: { id: number | null, firstName: string | null, lastName: string | null, company: string | null, address: string | null, countryName: string | null, countryCode: string | null, stateCode: string | null, city: string | null, postCode: string | null, phone: string | null } | null, payment: { currency: string | null, areDutiesIncluded: boolean | null, areDutiesAndTaxesIncluded: boolean | null, methodName: string | null, network: string | null, lastFourDigits: string | null, totals: { totalFormatted: string | null, subtotalFormatted: string | null, shippingFormatted: string | null, returnFeeFormatted: string | null, total: number | null, subtotal: number | null, returnFee: number | null, shipping: number | null } | null, taxes: { gst: { rate: number | null, amount: string | null, amountValue: number | null } | null, pst: { rate: number | null, amount: string | null, amountValue: number | null } | null, hst: { rate: number | null, amount: string | null, amountValue: number | null } | null, taxes: { rate: number | null, amount: string | null, amountValue: number | null } | null } | null } | null, shipment: ShipmentFragment | null, orderModificationOptions: Array<{ id: number, name: string, category: string | null, description: string | null, active: boolean | null, sequence: number, hideInContact: boolean | null }> | null }
  & OrderSummaryFragment
);

export type OrderDetailFragment = { orderId: string, invoiceId: string | null, totalFormatted: string | null, status: string | null, orderDate: string | null, customerId: number | null, shortFormattedOrderDate: string | null, longFormattedOrderDate: string | null, isStoreOrder: boolean | null, isOnHoldAllowed: boolean | null, isReturnable: boolean | null, isDisabled: boolean | null, items: Array<OrderDetailsItemFragment>, shippingAddress: { id: number | null, firstName: string | null, lastName: string | null, company: string | null, address: string | null, countryName: string | null, countryCode: string | null, stateCode: string | null, city: string | null, postCode: string | null, phone: string | null } | null, billingAddress: { id: number | null, firstName: string | null, lastName: string | null, company: string | null, address: string | null, countryName: string | null, countryCode: string | null, stateCode: string | null, city: string | null, postCode: string | null, phone: string | null } | null, payment: { currency: string | null, areDutiesIncluded: boolean | null, areDutiesAndTaxesIncluded: boolean | null, methodName: string | null, network: string | null, lastFourDigits: string | null, totals: { totalFormatted: string | null, subtotalFormatted: string | null, shippingFormatted: string | null, returnFeeFormatted: string | null, total: number | null, subtotal: number | null, returnFee: number | null, shipping: number | null } | null, taxes: { gst: { rate: number | null, amount: string | null, amountValue: number | null } | null, pst: { rate: number | null, amount: string | null, amountValue: number | null } | null, hst: { rate: number | null, amount: string | null, amountValue: number | null } | null, taxes: { rate: number | null, amount: string | null, amountValue: number | null } | null } | null } | null, shipment: ShipmentFragment | null, orderModificationOptions: Array<{ id: number, name: string, category: string | null, description: string | null, active: boolean | null, sequence: number, hideInContact: boolean | null }> | null };

export type OrderItemFragment = { itemId: string, imageUrl: string | null };

export type OrderFragment = { id: string, invoiceId: string | null, totalFormatted: string | null, status: string | null, orderDate: string | null, items: Array<OrderItemFragment> };

export type GetOrderHistoryQueryVariables = Exact<{
  languageCode: string;
  customerId: number;
  page?: number | null | undefined;
}>;


export type GetOrderHistoryQuery = { getOrderHistory: { collection: Array<OrderSummaryFragment>, meta: { total: number, page: number, totalPages: number, count: number } } | null };

export type GetOrdersQueryVariables = Exact<{
  languageCode: string;
  customerId: number;
  page?: number | null | undefined;
}>;


export type GetOrdersQuery = { getOrders: { collection: Array<OrderFragment>, meta: { total: number, page: number, totalPages: number, count: number } } | null };

export type GetOrderDetailsQueryVariables = Exact<{
  customerId: number;
  languageCode: string;
  orderId: number;
}>;


export type GetOrderDetailsQuery = { getOrderDetails: OrderDetailsFragment | null };

export type GetOrderQueryVariables = Exact<{
  customerId: number;
  languageCode: string;
  orderId: string;
}>;


export type GetOrderQuery = { getOrder: OrderDetailFragment | null };

export type CancelOrderByIdMutationVariables = Exact<{
  customerId: number;
  orderId: string;
  reasonId: number;
  languageCode: string;
}>;


export type CancelOrderByIdMutation = { cancelOrderById: boolean | null };

export type PutOrderOnHoldByIdMutationVariables = Exact<{
  customerId: number;
  orderId: string;
  reasonId: number;
  comment: string;
  translatedReasonText: string;
  languageCode: string;
}>;


export type PutOrderOnHoldByIdMutation = { putOrderOnHoldById: boolean | null };

export type PaymentMethodFragment = { name: string, priority: number, brands: Array<{ name: string, numberLengths: Array<number>, cvvLength: number }> | null, tokenizer: { name: string, publishableKey: string | null, accountId: string | null, apiUrl: string | null, dataClientId: string | null, supportedLocales: { en: string | null, fr: string | null, zh: string | null, ja: string | null, ko: string | null } | null } | null, processor: { id: string | null } | null };

export type SavedCardFragment = { id: string, brand: string, cardHolderName: string, obfuscatedCardNumber: string, billingAddressId: string | null, tokens: Array<{ id: string, token: string, tokenizer: string, created: string | null, lastUsed: string | null, scope: string | null }>, expiration: { month: string, year: string } };

export type GetPaymentMethodsQueryVariables = Exact<{
  country: string;
}>;


export type GetPaymentMethodsQuery = { getPaymentMethods: Array<PaymentMethodFragment> | null };

export type GetSavedCardsQueryVariables = Exact<{
  customerId: number;
}>;


export type GetSavedCardsQuery = { getSavedCards: Array<SavedCardFragment> | null };

export type DeleteSavedCardMutationVariables = Exact<{
  savedCardId: string;
}>;


export type DeleteSavedCardMutation = { deleteSavedCard: boolean | null };

export type ItemPriceFragment = { formatRegular: string, formatSale: string, fullFormatRegular: string, fullFormatSale: string, regular: number, sale: number | null, currency: string | null };

export type SizeFragment = { isLowStock: boolean, displaySizeName: string, sku: string, stock: number, isOutOfStock: boolean };

export type SeoLocaleStringsFragment = { en: string | null, fr: string | null };

export type BrandFragment = { id: number, name: string, seoKeyword: SeoLocaleStringsFragment | null };

export type CategoryNameFragment = { id: number, name: string };

export type ProductWithSizeFragment = { id: number, code: string, name: string, images: Array<string>, gender: string, discountPercentage: number | null, discountPercentageInteger: number | null, isSale: boolean, isFinalSale: boolean, isPrivateSale: boolean, isNotAvailable: boolean, category: { id: number, name: string } | null, price: ItemPriceFragment, brand: BrandFragment | null, size: SizeFragment };

export type ProductFragment = { id: number, name: string, gender: string, code: string, images: Array<string>, discountPercentage: number | null, discountPercentageInteger: number | null, isSale: boolean, isPrivateSale: boolean, isFinalSale: boolean, isNotAvailable: boolean, brand: BrandFragment | null, category: { id: number, name: string } | null, price: ItemPriceFragment };

export type StockBySizeFragment = { sku: string, stock: number, isLowStock: boolean, isOutOfStock: boolean };

export type CategoryFragment = { id: number, name: string, seoKeyword: SeoLocaleStringsFragment | null, children: Array<SubCategoryLevel1Fragment> | null };

export type SubCategoryLevel1Fragment = { id: number, name: string, seoKeyword: SeoLocaleStringsFragment | null, children: Array<SubCategoryLevel2Fragment> | null };

export type SubCategoryLevel2Fragment = { id: number, name: string, seoKeyword: SeoLocaleStringsFragment | null, children: Array<SubCategoryLevel3Fragment> | null };

export type SubCategoryLevel3Fragment = { id: number, name: string, seoKeyword: SeoLocaleStringsFragment | null };

export type GetProductsQueryVariables = Exact<{
  country: string;
  language: string;
  gender: string;
  brand?: Array<number> | number | null | undefined;
  category?: Array<number> | number | null | undefined;
  page?: number | null | undefined;
  query?: string | null | undefined;
  salesOnly?: boolean | null | undefined;
  size?: Array<string> | string | null | undefined;
  colors?: Array<string> | string | null | undefined;
  sort?: string | null | undefined;
  customerId?: number | null | undefined;
  privateSalesOnly?: boolean | null | undefined;
  saleType?: SaleType | null | undefined;
}>;


export type GetProductsQuery = { getProducts: { collection: Array<ProductFragment>, meta: { total: number, count: number, page: number, totalPages: number, nextPage: number | null, previousPage: number | null } } | null };

export type GetProductStockQueryVariables = Exact<{
  productCode: string;
}>;


export type GetProductStockQuery = { getProductStock: { stockBySize: Array<StockBySizeFragment> | null } | null };

export type GetProductCarouselQueryVariables = Exact<{
  productId: number;
  country: string;
  languageCode: string;
  customerId?: number | null | undefined;
}>;


export type GetProductCarouselQuery = { getProductCarousel: { name: string, products: Array<ProductFragment> } | null };

export type GetProductWidgetsQueryVariables = Exact<{
  productId: number;
  country: string;
  languageCode: string;
  customerId?: number | null | undefined;
}>;


export type GetProductWidgetsQuery = { getProductWidgets: Array<{ name: string, products: Array<ProductFragment> }> | null };

export type GetProductShippingDutiesQueryVariables = Exact<{
  productId: number;
  country: string;
  languageCode: string;
}>;


export type GetProductShippingDutiesQuery = { getProductDetail: { showShippingDutiesMessage: boolean, shippingDutiesMessage: string | null } | null };

export type GetProductSizeChartQueryVariables = Exact<{
  id: number;
  country: string;
  languageCode: string;
}>;


export type GetProductSizeChartQuery = { getProductSizeChart: { guideImage: string | null, modelInfo: { id: number | null, photoshootedSize: string | null, sizes: Array<{ name: string, inch: number | null, cm: number | null }> | null } | null, measurements: Array<{ name: string, position: { x: number, y: number } | null, sizes: Array<{ name: string, inch: number | null, cm: number | null }> | null }> | null, sizeSystem: { categoryReferenceName: string | null, productReferenceName: string | null, matches: Array<{ name: string, sizes: Array<{ name: string | null, value: string | null }> | null }> | null } | null } | null };

export type GetSearchSuggestionQueryVariables = Exact<{
  country: string;
  language: string;
  gender: string;
  size?: number | null | undefined;
  salesOnly?: boolean | null | undefined;
}>;


export type GetSearchSuggestionQuery = { getSearchSuggestion: { brandsNames: Array<{ id: number, name: string }> | null, categoryNames: Array<{ id: number, name: string }> | null } | null };

export type GetSalesInfoQueryVariables = Exact<{
  customerId?: number | null | undefined;
}>;


export type GetSalesInfoQuery = { getSalesInfo: { salesEnabled: boolean | null, startAt: string | null, endAt: string | null, privateSaleStartAt: string | null, privateSaleEndAt: string | null } | null };

export type ReturnItemFragment = { id: number, imageUrl: string | null };

export type ReturnFragment = { returnAuthorizationNumber: string, totalFormatted: string | null, status: string | null, dateRequestedFormatted: string | null, dateProcessedFormatted: string | null, supportText: string | null, items: Array<ReturnItemFragment> };

export type ReturnMethodFragment = { title: string | null, description: string | null };

export type ReturnableItemsFragment = { orderId: string, invoiceId: string | null, orderDate: string | null, formattedOrderDate: string | null, items: Array<OrderDetailsItemFragment> };

export type GetReturnsQueryVariables = Exact<{
  languageCode: string;
  customerId: number;
  page?: number | null | undefined;
}>;


export type GetReturnsQuery = { getReturns: { collection: Array<ReturnFragment>, meta: { total: number, page: number, totalPages: number, count: number } } | null };

export type GetReturnQueryVariables = Exact<{
  customerId: number;
  languageCode: string;
  returnAuthorization: string;
}>;


export type GetReturnQuery = { getReturn: { authorizationNumber: string, customerId: number | null, creationDate: string | null, status: ReturnStatus | null, currency: string | null, details: Array<{ status: ReturnStatus | null, dateProcessed: string | null, refundInvoice: string | null, items: Array<{ id: number, brand: string, brandId: number | null, formattedFullPrice: string | null, formattedDiscountedPrice: string | null, imageUrl: string | null, name: string | null, size: string | null, sku: string | null }> | null, payment: { subtotalFormatted: string | null, returnFeeFormatted: string | null, totalFormatted: string | null, methodName: string | null, network: string | null, lastFourDigits: string | null, tax: Array<{ label: string | null, amountFormatted: string | null, rate: number | null }> | null } | null }> | null } | null };

export type GetReturnableItemsQueryVariables = Exact<{
  languageCode: string;
  orderId: string;
  page?: number | null | undefined;
}>;


export type GetReturnableItemsQuery = { getReturnableItems: { collection: Array<ReturnableItemsFragment>, meta: { total: number, page: number, totalPages: number, count: number } } | null };

export type GetReturnMethodsQueryVariables = Exact<{
  languageCode: string;
  countryCode: string;
  currencyCode: string;
  orderDate: string;
}>;


export type GetReturnMethodsQuery = { getReturnMethods: Array<ReturnMethodFragment> | null };

export type ReturnItemsByOrderIdMutationVariables = Exact<{
  customerId: number;
  addressId: number;
  items: Array<ReturnItemInput> | ReturnItemInput;
}>;


export type ReturnItemsByOrderIdMutation = { returnItemsByOrderId: { authorizationNumber: string | null, isFreeShipping: boolean | null, items: Array<{ id: number | null, originalId: number | null }> | null } | null };

export const possibleTypes = { HomeWidget: ['HomeWidgetBanner', 'HomeWidgetBrand', 'HomeWidgetHero', 'HomeWidgetProduct', 'HomeWidgetRecent', 'HomeWidgetWishList'] };
export const AddressFragmentDoc = fragment<AddressFragment>('Address', 'Address', "id firstName lastName address1 address2 address3 countryCode stateCode city postCode phone defaultBilling defaultShipping isValidAddress");
export const ItemPriceFragmentDoc = fragment<ItemPriceFragment>('ItemPrice', 'ItemPrice', "formatRegular formatSale fullFormatRegular fullFormatSale regular sale currency");
export const SeoLocaleStringsFragmentDoc = fragment<SeoLocaleStringsFragment>('SeoLocaleStrings', 'SeoKeyword', "en fr");
export const BrandFragmentDoc = fragment<BrandFragment>('Brand', 'Brand', "id name", ["seoKeyword", SeoLocaleStringsFragmentDoc]);
export const SizeFragmentDoc = fragment<SizeFragment>('Size', 'Size', "isLowStock displaySizeName sku stock isOutOfStock");
export const ProductWithSizeFragmentDoc = fragment<ProductWithSizeFragment>('ProductWithSize', 'ProductWithSize', "id code name", ["category", "id name"], "images gender", ["price", ItemPriceFragmentDoc], ["brand", BrandFragmentDoc], "discountPercentage discountPercentageInteger isSale isFinalSale isPrivateSale isNotAvailable", ["size", SizeFragmentDoc]);
export const CartFragmentDoc = fragment<CartFragment>('Cart', 'Cart', "dateUpdated token total quantity formatTotal formatFinalTotal currency fullFormatFinalTotal", ["importantNotice", ["link", "text url"], "message"], ["items", ProductWithSizeFragmentDoc], ["coupon", "couponCode message validated"], "sanitizedItems totalSale finalTotal");
export const WishListFragmentDoc = fragment<WishListFragment>('WishList', 'WishList', "customerId", ["items", "id code name images gender", ["price", ItemPriceFragmentDoc], ["brand", BrandFragmentDoc], ["category", "id name"], "discountPercentage discountPercentageInteger isSale isFinalSale isPrivateSale isNotAvailable", ["size", SizeFragmentDoc]]);
export const DraftOrderPriceFragmentDoc = fragment<DraftOrderPriceFragment>('DraftOrderPrice', 'DraftOrderPrice', "tax taxFormatted taxMessage isTaxIncluded duty dutyFormatted dutyMessage isDutyIncluded shipping shippingFormatted subTotal subTotalFormatted discount discountFormatted total totalMinorUnits totalFormatted totalMessage");
export const DraftOrderResponseFragmentDoc = fragment<DraftOrderResponseFragment>('DraftOrderResponse', 'DraftOrderResponse', "id", ["prices", DraftOrderPriceFragmentDoc], ["subOrders", ["items", "id sku name code brandId brandName sizeId sizeName allCategoryIds isLowInStock lowStockLevel categoryName isFinalSale imageUrl", ["prices", "subTotal subTotalFormatted discount discountFormatted priceSource fullPrice fullPriceFormatted discountPercentage discountPercentageFormatted"]], "fulfillmentLocation", ["shippingOffer", "minShipTime maxShipTime deliveryPromiseLower deliveryPromiseUpper"], ["prices", DraftOrderPriceFragmentDoc]], ["currency", "code format fullFormat formatWithDecimals"], ["shipping", "message selectedOfferKeyName", ["offers", "minShipTime maxShipTime name price priceFormatted deliveryPromiseLower deliveryPromiseUpper methodKeyName formattedLine1 formattedLine2 formattedLine3 formattedSelectedLine1 formattedSelectedLine2 formattedSelectedLine3"]], ["legalEntity", "address companyName", ["legalLinks", "text url"], "legalMessage", ["placeOrderButton", "text"]], "shouldShowVatDutyExclusionWarning vatDutyExclusionWarning", ["importantNotice", "message", ["link", "text url"]], ["coupon", "applied unappliedReason isAutoApply shouldShowCouponBox message"], ["loyalty", "pointsPreview"]);
export const PlaceOrderAddressFragmentDoc = fragment<PlaceOrderAddressFragment>('PlaceOrderAddress', 'PlaceOrderResponseAddress', "id firstName lastName company address city postalCode stateCode countryCode phoneNumber");
export const PlaceOrderSuccessOrderFragmentDoc = fragment<PlaceOrderSuccessOrderFragment>('PlaceOrderSuccessOrder', 'PlaceOrderSuccessResponseOrder', "legacyId uuid id date orderOrigin", ["shippingAddress", PlaceOrderAddressFragmentDoc], ["billingAddress", PlaceOrderAddressFragmentDoc], "isBillingSameAsShipping", ["currency", "code format fullFormat"], ["payment", "method", ["card", "brand numberFormatted"]], ["subOrders", "id fulfillmentLocation", ["items", "id brandId brand sku name size imageUrl isFinalSale isDiscounted fullPrice fullPriceFormatted displayPrice displayPriceFormatted price"], ["shippingEstimate", "lowerBound upperBound"]], ["shipping", "methodName"], ["totals", "subTotal subTotalFormatted discount discountFormatted shipping shippingFormatted isDutyIncluded isTaxAndDutyIncluded", ["taxes", "rate amount amountFormatted name"], "total totalFormatted"], ["loyalty", "pointsPreview checkoutFootnote"]);
export const CategoryNameFragmentDoc = fragment<CategoryNameFragment>('CategoryName', 'Category', "id name");
export const HomeWidgetBannerFragmentDoc = fragment<HomeWidgetBannerFragment>('HomeWidgetBanner', 'HomeWidgetBanner', "widgetId title layout gender destination", ["brands", BrandFragmentDoc], ["categories", CategoryNameFragmentDoc], "sizes sort query bundle showCollectionCount fullCollectionCount allowFiltering salesOnly saleType", ["collection", "type titleText buttonText imageUrl bgColor linkUrl linkTitle"], "type");
export const HomeWidgetHeroFragmentDoc = fragment<HomeWidgetHeroFragment>('HomeWidgetHero', 'HomeWidgetHero', "widgetId title layout gender destination", ["brands", BrandFragmentDoc], ["categories", CategoryNameFragmentDoc], "sizes sort query bundle showCollectionCount fullCollectionCount allowFiltering salesOnly saleType", ["collection", "text secondLineText"], "type");
export const HomeWidgetBrandFragmentDoc = fragment<HomeWidgetBrandFragment>('HomeWidgetBrand', 'HomeWidgetBrand', "widgetId title layout gender destination", ["brands", BrandFragmentDoc], ["categories", CategoryNameFragmentDoc], "sizes sort query bundle showCollectionCount fullCollectionCount allowFiltering salesOnly saleType", ["collection", BrandFragmentDoc], "type");
export const HomeWidgetProductFragmentDoc = fragment<HomeWidgetProductFragment>('HomeWidgetProduct', 'HomeWidgetProduct', "widgetId title layout gender destination", ["brands", BrandFragmentDoc], ["categories", CategoryNameFragmentDoc], "sizes sort query bundle showCollectionCount fullCollectionCount allowFiltering salesOnly saleType", ["collection", "id name gender code", ["brand", BrandFragmentDoc], ["category", "id name"], "images", ["price", "sale regular formatSale fullFormatSale formatRegular fullFormatRegular"], "discountPercentage discountPercentageInteger isSale isPrivateSale isFinalSale isNotAvailable"], "type");
export const HomeWidgetRecentFragmentDoc = fragment<HomeWidgetRecentFragment>('HomeWidgetRecent', 'HomeWidgetRecent', "widgetId title layout gender destination", ["brands", BrandFragmentDoc], ["categories", CategoryNameFragmentDoc], "sizes sort query bundle showCollectionCount fullCollectionCount allowFiltering salesOnly saleType", ["collection", "id name gender code", ["brand", BrandFragmentDoc], ["category", "id name"], "images", ["price", "sale regular formatSale fullFormatSale formatRegular fullFormatRegular"], "discountPercentage discountPercentageInteger isSale isPrivateSale isFinalSale isNotAvailable"], "type");
export const HomeWidgetWishListFragmentDoc = fragment<HomeWidgetWishListFragment>('HomeWidgetWishList', 'HomeWidgetWishList', "widgetId title layout gender salesOnly saleType destination", ["brands", BrandFragmentDoc], ["categories", CategoryNameFragmentDoc], "sizes sort query bundle showCollectionCount fullCollectionCount allowFiltering", ["collection", "id name gender code", ["brand", BrandFragmentDoc], ["category", "id name"], "images", ["price", "sale regular formatSale fullFormatSale formatRegular fullFormatRegular"], "discountPercentage discountPercentageInteger isSale isPrivateSale isFinalSale isNotAvailable", ["size", "sequence sku stock isLowStock isOutOfStock displaySizeName"]], "type");
export const HomeWidgetsFragmentDoc = fragment<HomeWidgetsFragment>('HomeWidgets', 'HomeWidgets', ["homeWidgets", "__typename", HomeWidgetBannerFragmentDoc, HomeWidgetHeroFragmentDoc, HomeWidgetBrandFragmentDoc, HomeWidgetProductFragmentDoc, HomeWidgetRecentFragmentDoc, HomeWidgetWishListFragmentDoc]);
export const OrderLoyaltyPointsFragmentDoc = fragment<OrderLoyaltyPointsFragment>('OrderLoyaltyPoints', 'OrderLoyaltyPoints', "type id invoiceId orderCreationDate points isPending pendingStatusText inStorePurchaseText");
export const LoyaltyPointsHistoryFragmentDoc = fragment<LoyaltyPointsHistoryFragment>('LoyaltyPointsHistory', 'LoyaltyPointsHistory', "pointsHistoryHeader", ["history", OrderLoyaltyPointsFragmentDoc]);
export const LoyaltyProfileResponseFragmentDoc = fragment<LoyaltyProfileResponseFragment>('LoyaltyProfileResponse', 'LoyaltyProfileResponse', ["points", "active pending toNextLevel"], "levelId", ["perkWidgets", "id type title description actionCaption"], ["translations", "currentLevel pendingPoints accumulatedPointsFooter perksGridHeader recommendedForYouHeader activeServicesHeader"], ["availablePerksGrid", ["levels", "id name description"], ["perks", "id name applicableLevels activeLevels inviteOnly"]], ["progressBar", "activeBar pendingBar"], ["pointsHistory", LoyaltyPointsHistoryFragmentDoc]);
export const LoyaltyProfileResponseV2FragmentDoc = fragment<LoyaltyProfileResponseV2Fragment>('LoyaltyProfileResponseV2', 'LoyaltyProfileResponseV2', ["points", "active pending toNextLevel"], "levelId programType", ["perkWidgets", "id type title description actionCaption"], ["progressBar", "activeBar pendingBar"], ["translations", "currentLevel pendingPoints accumulatedPointsFooter perksGridHeader activeServicesHeader programName programLevel programDescription"], ["availablePerksGrid", ["levels", "id name description"], ["perks", "id name activeLevels applicableLevels inviteOnly"]], ["pointsHistory", LoyaltyPointsHistoryFragmentDoc], ["detailsOfService", "pageTitle", ["sections", "header", ["paragraphs", "title content"]]], ["links", "id text url"]);
export const OrderSummaryItemFragmentDoc = fragment<OrderSummaryItemFragment>('OrderSummaryItem', 'OrderDetailsItem', "id imageUrl itemId sku hasBeenReturned");
export const OrderDetailsItemFragmentDoc = fragment<OrderDetailsItemFragment>('OrderDetailsItem', 'OrderDetailsItem', OrderSummaryItemFragmentDoc, "brand brandId displayPrice formattedPrice fullPrice gender isDiscounted isFinalSale name size discountRate isReturnable authorizationNumber");
export const ShipmentFragmentDoc = fragment<ShipmentFragment>('Shipment', 'Shipment', "trackingUrl categoryText carrierName methodName");
export const OrderSummaryFragmentDoc = fragment<OrderSummaryFragment>('OrderSummary', 'OrderDetails', "id orderId invoiceId", ["items", OrderSummaryItemFragmentDoc], "totalFormatted status orderDate");
export const OrderDetailsFragmentDoc = fragment<OrderDetailsFragment>('OrderDetails', 'OrderDetails', OrderSummaryFragmentDoc, "customerId", ["items", OrderDetailsItemFragmentDoc], "shortFormattedOrderDate longFormattedOrderDate", ["shippingAddress", "id firstName lastName company address countryName countryCode stateCode city postCode phone"], ["billingAddress", "id firstName lastName company address countryName countryCode stateCode city postCode phone"], ["payment", "currency areDutiesIncluded areDutiesAndTaxesIncluded", ["totals", "totalFormatted subtotalFormatted shippingFormatted returnFeeFormatted total subtotal returnFee shipping"], ["taxes", ["gst", "rate amount amountValue"], ["pst", "rate amount amountValue"], ["hst", "rate amount amountValue"], ["taxes", "rate amount amountValue"]], "methodName network lastFourDigits"], ["shipment", ShipmentFragmentDoc], "isStoreOrder isOnHoldAllowed isReturnable isDisabled", ["orderModificationOptions", "id name category description active sequence hideInContact"]);
export const OrderDetailFragmentDoc = fragment<OrderDetailFragment>('OrderDetail', 'OrderDetail', "orderId invoiceId totalFormatted status orderDate customerId", ["items", OrderDetailsItemFragmentDoc], "shortFormattedOrderDate longFormattedOrderDate", ["shippingAddress", "id firstName lastName company address countryName countryCode stateCode city postCode phone"], ["billingAddress", "id firstName lastName company address countryName countryCode stateCode city postCode phone"], ["payment", "currency areDutiesIncluded areDutiesAndTaxesIncluded", ["totals", "totalFormatted subtotalFormatted shippingFormatted returnFeeFormatted total subtotal returnFee shipping"], ["taxes", ["gst", "rate amount amountValue"], ["pst", "rate amount amountValue"], ["hst", "rate amount amountValue"], ["taxes", "rate amount amountValue"]], "methodName network lastFourDigits"], ["shipment", ShipmentFragmentDoc], "isStoreOrder isOnHoldAllowed isReturnable isDisabled", ["orderModificationOptions", "id name category description active sequence hideInContact"]);
export const OrderItemFragmentDoc = fragment<OrderItemFragment>('OrderItem', 'OrderItem', "itemId imageUrl");
export const OrderFragmentDoc = fragment<OrderFragment>('Order', 'Order', "id invoiceId", ["items", OrderItemFragmentDoc], "totalFormatted status orderDate");
export const PaymentMethodFragmentDoc = fragment<PaymentMethodFragment>('PaymentMethod', 'PaymentMethod', "name", ["brands", "name numberLengths cvvLength"], "priority", ["tokenizer", "name publishableKey accountId apiUrl dataClientId", ["supportedLocales", "en fr zh ja ko"]], ["processor", "id"]);
export const SavedCardFragmentDoc = fragment<SavedCardFragment>('SavedCard', 'SavedCard', "id brand cardHolderName obfuscatedCardNumber billingAddressId", ["tokens", "id token tokenizer created lastUsed scope"], ["expiration", "month year"]);
export const ProductFragmentDoc = fragment<ProductFragment>('Product', 'Product', "id name gender code", ["brand", BrandFragmentDoc], ["category", "id name"], "images", ["price", ItemPriceFragmentDoc], "discountPercentage discountPercentageInteger isSale isPrivateSale isFinalSale isNotAvailable");
export const StockBySizeFragmentDoc = fragment<StockBySizeFragment>('StockBySize', 'StockBySize', "sku stock isLowStock isOutOfStock");
export const SubCategoryLevel3FragmentDoc = fragment<SubCategoryLevel3Fragment>('SubCategoryLevel3', 'SubCategoryLevel3', "id name", ["seoKeyword", SeoLocaleStringsFragmentDoc]);
export const SubCategoryLevel2FragmentDoc = fragment<SubCategoryLevel2Fragment>('SubCategoryLevel2', 'SubCategoryLevel2', "id name", ["seoKeyword", SeoLocaleStringsFragmentDoc], ["children", SubCategoryLevel3FragmentDoc]);
export const SubCategoryLevel1FragmentDoc = fragment<SubCategoryLevel1Fragment>('SubCategoryLevel1', 'SubCategoryLevel1', "id name", ["seoKeyword", SeoLocaleStringsFragmentDoc], ["children", SubCategoryLevel2FragmentDoc]);
export const CategoryFragmentDoc = fragment<CategoryFragment>('Category', 'RootCategory', "id name", ["seoKeyword", SeoLocaleStringsFragmentDoc], ["children", SubCategoryLevel1FragmentDoc]);
export const ReturnItemFragmentDoc = fragment<ReturnItemFragment>('ReturnItem', 'ReturnedItem', "id imageUrl");
export const ReturnFragmentDoc = fragment<ReturnFragment>('Return', 'Return', "returnAuthorizationNumber", ["items", ReturnItemFragmentDoc], "totalFormatted status dateRequestedFormatted dateProcessedFormatted supportText");
export const ReturnMethodFragmentDoc = fragment<ReturnMethodFragment>('ReturnMethod', 'ReturnMethod', "title description");
export const ReturnableItemsFragmentDoc = fragment<ReturnableItemsFragment>('ReturnableItems', 'ReturnableItems', "orderId invoiceId orderDate formattedOrderDate", ["items", OrderDetailsItemFragmentDoc]);
export const LoginDocument = mutation<LoginMutation, LoginMutationVariables>('login', { email: "String!", password: "String!" }, [{ name: "doLogin", args: { email: "$email", password: "$password" } }, "customerId email expireAt token"]);
export const LogoutDocument = mutation<LogoutMutation, LogoutMutationVariables>('logout', { token: "String!" }, [{ name: "doLogout", args: { token: "$token" } }]);
export const RegisterDocument = mutation<RegisterMutation, RegisterMutationVariables>('register', { email: "String!", password: "String!", confirmPassword: "String!", gender: "String!", languageCode: "String!", countryCode: "String" }, [{ name: "createAccount", args: { email: "$email", password: "$password", confirmPassword: "$confirmPassword", gender: "$gender", languageCode: "$languageCode", countryCode: "$countryCode" } }, "customerId email expireAt token"]);
export const ResetPasswordDocument = mutation<ResetPasswordMutation, ResetPasswordMutationVariables>('resetPassword', { email: "String!" }, [{ name: "resetPassword", args: { email: "$email" } }]);
export const SetPreferencesDocument = mutation<SetPreferencesMutation, SetPreferencesMutationVariables>('setPreferences', { preferences: "CustomerPreferences!" }, [{ name: "setPreferences", args: { preferences: "$preferences" } }]);
export const GetCustomerDocument = query<GetCustomerQuery, GetCustomerQueryVariables>('getCustomer', { customerId: "Int!" }, [{ name: "getCustomer", args: { customerId: "$customerId" } }, "salesEligibilityTags", ["listAddress", ["collection", AddressFragmentDoc], "total"], "email"]);
export const CreateAddressDocument = mutation<CreateAddressMutation, CreateAddressMutationVariables>('createAddress', { customerId: "Int!", address: "AddressInput!" }, [{ name: "createAddress", args: { customerId: "$customerId", addressParam: "$address" } }, AddressFragmentDoc]);
export const UpdateAddressDocument = mutation<UpdateAddressMutation, UpdateAddressMutationVariables>('updateAddress', { customerId: "Int!", addressId: "Int!", addressParam: "AddressInput!" }, [{ name: "updateAddress", args: { customerId: "$customerId", addressId: "$addressId", addressParam: "$addressParam" } }, AddressFragmentDoc]);
export const DeleteAddressDocument = mutation<DeleteAddressMutation, DeleteAddressMutationVariables>('deleteAddress', { customerId: "Int!", addressId: "Int!" }, [{ name: "deleteAddress", args: { customerId: "$customerId", addressId: "$addressId" } }]);
export const GetCountryStatesDocument = query<GetCountryStatesQuery, GetCountryStatesQueryVariables>('GetCountryStates', { country: "String!", languageCode: "String!" }, [{ name: "getCountryStates", args: { countryCode: "$country", languageCode: "$languageCode" } }, "code name isStateRequired", ["state", "code name"]]);
export const GetMaintenanceStatusDocument = query<GetMaintenanceStatusQuery, GetMaintenanceStatusQueryVariables>('GetMaintenanceStatus', {  }, ["getMaintenanceStatus", "status timeInterval"]);
export const GetCartDocument = query<GetCartQuery, GetCartQueryVariables>('GetCart', { token: "String", languageCode: "String!", country: "String!", customerId: "Int", shippingTotal: "Float!", stateCode: "String", addressId: "Int", coupon: "String" }, [{ name: "getCart", args: { token: "$token", languageCode: "$languageCode", countryCode: "$country", customerId: "$customerId", shippingTotal: "$shippingTotal", stateCode: "$stateCode", addressId: "$addressId", coupon: "$coupon" } }, CartFragmentDoc]);
export const AddItemsToCartDocument = mutation<AddItemsToCartMutation, AddItemsToCartMutationVariables>('addItemsToCart', { token: "String!", skus: "[String!]!", languageCode: "String!", countryCode: "String!", customerId: "Int", shippingTotal: "Float!", stateCode: "String", addressId: "Int" }, [{ name: "addItemsToCartV2", args: { token: "$token", skus: "$skus", languageCode: "$languageCode", countryCode: "$countryCode", customerId: "$customerId", shippingTotal: "$shippingTotal", stateCode: "$stateCode", addressId: "$addressId" } }, CartFragmentDoc]);
export const DeleteItemsFromCartDocument = mutation<DeleteItemsFromCartMutation, DeleteItemsFromCartMutationVariables>('deleteItemsFromCart', { token: "String!", skus: "[String!]!", languageCode: "String!", countryCode: "String!", customerId: "Int", shippingTotal: "Float!", stateCode: "String", addressId: "Int" }, [{ name: "deleteItemsFromCartV2", args: { token: "$token", skus: "$skus", languageCode: "$languageCode", countryCode: "$countryCode", customerId: "$customerId", shippingTotal: "$shippingTotal", stateCode: "$stateCode", addressId: "$addressId" } }, CartFragmentDoc]);
export const GetWishListDocument = query<GetWishListQuery, GetWishListQueryVariables>('GetWishList', { country: "String!", languageCode: "String!", customerId: "Int!" }, [{ name: "getWishList", args: { customerId: "$customerId", countryCode: "$country", languageCode: "$languageCode" } }, WishListFragmentDoc]);
export const AddToWishlistDocument = mutation<AddToWishlistMutation, AddToWishlistMutationVariables>('AddToWishlist', { skus: "[String!]!", languageCode: "String!", countryCode: "String!", customerId: "Int!" }, [{ name: "addItemsToWishList", args: { skus: "$skus", languageCode: "$languageCode", countryCode: "$countryCode", customerId: "$customerId" } }, WishListFragmentDoc]);
export const DeleteItemsFromWishListDocument = mutation<DeleteItemsFromWishListMutation, DeleteItemsFromWishListMutationVariables>('deleteItemsFromWishList', { countryCode: "String!", languageCode: "String!", customerId: "Int!", skus: "[String!]!" }, [{ name: "deleteItemsFromWishList", args: { customerId: "$customerId", countryCode: "$countryCode", languageCode: "$languageCode", skus: "$skus" } }, "customerId", ["items", ProductWithSizeFragmentDoc]]);
export const MoveItemsFromCartToWishListDocument = mutation<MoveItemsFromCartToWishListMutation, MoveItemsFromCartToWishListMutationVariables>('moveItemsFromCartToWishList', { customerId: "Int!", countryCode: "String!", languageCode: "String!", skus: "[String!]!", cartToken: "String!" }, [{ name: "moveItemsFromCartToWishList", args: { customerId: "$customerId", countryCode: "$countryCode", languageCode: "$languageCode", skus: "$skus", cartToken: "$cartToken" } }, WishListFragmentDoc]);
export const MoveItemsFromWishListToCartDocument = mutation<MoveItemsFromWishListToCartMutation, MoveItemsFromWishListToCartMutationVariables>('moveItemsFromWishListToCart', { customerId: "Int!", countryCode: "String!", languageCode: "String!", skus: "[String!]!", cartToken: "String!" }, [{ name: "moveItemsFromWishListToCart", args: { customerId: "$customerId", countryCode: "$countryCode", languageCode: "$languageCode", skus: "$skus", cartToken: "$cartToken" } }, WishListFragmentDoc]);
export const DraftOrderDocument = mutation<DraftOrderMutation, DraftOrderMutationVariables>('DraftOrder', { draftOrderInput: "DraftOrderInput!" }, [{ name: "draftOrder", args: { draftOrderRequestParam: "$draftOrderInput" } }, DraftOrderResponseFragmentDoc]);
export const UpdateOrderDocument = mutation<UpdateOrderMutation, UpdateOrderMutationVariables>('UpdateOrder', { id: "String!", languageCode: "String!", shippingAddress: "DraftOrderAddress!", coupon: "String", selectedShippingKeyName: "String", countryCode: "String" }, [{ name: "updateOrder", args: { id: "$id", languageCode: "$languageCode", shippingAddress: "$shippingAddress", coupon: "$coupon", selectedShippingKeyName: "$selectedShippingKeyName", countryCode: "$countryCode" } }, DraftOrderResponseFragmentDoc]);
export const PlaceOrderCreditDocument = mutation<PlaceOrderCreditMutation, PlaceOrderCreditMutationVariables>('PlaceOrderCredit', { placeOrderCreditRequestParam: "PlaceOrderCreditInput!" }, [{ name: "placeOrderCredit", args: { placeOrderCreditRequestParam: "$placeOrderCreditRequestParam" } }, "status", ["successResponse", "status", ["order", PlaceOrderSuccessOrderFragmentDoc]], ["requiresActionResponse", "status", ["data", "orderUuid action", ["stripe", "clientSecret"]]]]);
export const PlaceOrderApplePayDocument = mutation<PlaceOrderApplePayMutation, PlaceOrderApplePayMutationVariables>('PlaceOrderApplePay', { placeOrderApplePayRequestParam: "PlaceOrderApplePayInput!" }, [{ name: "placeOrderApplePay", args: { placeOrderApplePayRequestParam: "$placeOrderApplePayRequestParam" } }, "status", ["successResponse", "status", ["data", "action orderUuid", ["stripe", "clientSecret"]], ["order", PlaceOrderSuccessOrderFragmentDoc]]]);
export const PlaceOrderPayPalDocument = mutation<PlaceOrderPayPalMutation, PlaceOrderPayPalMutationVariables>('PlaceOrderPayPal', { placeOrderPayPalRequestParam: "PlaceOrderPayPalInput!" }, [{ name: "placeOrderPayPal", args: { placeOrderPayPalRequestParam: "$placeOrderPayPalRequestParam" } }, "status", ["redirectResponse", "status isRedirect redirectUrl ppxToken orderUuid"]]);
export const PlaceOrderKlarnaDocument = mutation<PlaceOrderKlarnaMutation, PlaceOrderKlarnaMutationVariables>('PlaceOrderKlarna', { placeOrderKlarnaRequestParam: "PlaceOrderKlarnaInput!" }, [{ name: "placeOrderKlarna", args: { placeOrderKlarnaRequestParam: "$placeOrderKlarnaRequestParam" } }, "status", ["requiresPostResponse", "status", ["data", "orderUuid", ["payload", "returnUrl", ["stripe", "clientSecret"]]]]]);
export const PlaceOrderAlipayDocument = mutation<PlaceOrderAlipayMutation, PlaceOrderAlipayMutationVariables>('PlaceOrderAlipay', { placeOrderAlipayRequestParam: "PlaceOrderAlipayInput!" }, [{ name: "placeOrderAlipay", args: { placeOrderAlipayRequestParam: "$placeOrderAlipayRequestParam" } }, "status", ["redirectResponse", "status", ["data", "action url orderUuid", ["payload", "txntype timezone txndatetime hashAlgorithm hash storename paymentMethod chargetotal currency bname bcountry responseSuccessURL responseFailURL transactionNotificationURL oid returnUrl", ["stripe", "clientSecret"]]]]]);
export const ConfirmOrderDocument = mutation<ConfirmOrderMutation, ConfirmOrderMutationVariables>('ConfirmOrder', { confirmOrderRequestParam: "ConfirmOrderInput!" }, [{ name: "confirmOrder", args: { confirmOrderRequestParam: "$confirmOrderRequestParam" } }, "status", ["successResponse", "status", ["order", PlaceOrderSuccessOrderFragmentDoc]]]);
export const GetCheckoutPageLayoutDocument = query<GetCheckoutPageLayoutQuery, GetCheckoutPageLayoutQueryVariables>('getCheckoutPageLayout', { countryCode: "String!", languageCode: "String!" }, [{ name: "getCheckoutPageLayout", args: { countryCode: "$countryCode", languageCode: "$languageCode" } }, ["addressForm", "type label value"]]);
export const GetHomeWidgetsDocument = query<GetHomeWidgetsQuery, GetHomeWidgetsQueryVariables>('GetHomeWidgets', { countryCode: "String!", gender: "String!", languageCode: "String!", recentlyViewedProductsIds: "[Int!]", isHomePersonalizedEnabled: "Boolean", isBrandGenderCategoryPersonalizationEnabled: "Boolean" }, [{ name: "getHomeWidgets", args: { countryCode: "$countryCode", gender: "$gender", isBrandGenderCategoryPersonalizationEnabled: "$isBrandGenderCategoryPersonalizationEnabled", isHomePersonalizedEnabled: "$isHomePersonalizedEnabled", languageCode: "$languageCode", recentlyViewedProductsIds: "$recentlyViewedProductsIds" } }, HomeWidgetsFragmentDoc]);
export const GetRecentViewedProductsDocument = query<GetRecentViewedProductsQuery, GetRecentViewedProductsQueryVariables>('GetRecentViewedProducts', { country: "String!", customerId: "Int", gender: "String!", languageCode: "String!", recentlyViewedProductsIds: "[Int!]", isHomePersonalizedEnabled: "Boolean", isBrandGenderCategoryPersonalizationEnabled: "Boolean" }, [{ name: "getHomeWidgets", args: { countryCode: "$country", customerId: "$customerId", gender: "$gender", isBrandGenderCategoryPersonalizationEnabled: "$isBrandGenderCategoryPersonalizationEnabled", isHomePersonalizedEnabled: "$isHomePersonalizedEnabled", languageCode: "$languageCode", recentlyViewedProductsIds: "$recentlyViewedProductsIds" } }, ["homeWidgets", "__typename", HomeWidgetRecentFragmentDoc]]);
export const GetLoyaltyProfileDocument = query<GetLoyaltyProfileQuery, GetLoyaltyProfileQueryVariables>('GetLoyaltyProfile', { customerId: "Int!", languageCode: "String!", countryCode: "String!" }, [{ name: "getLoyaltyProfile", args: { customerId: "$customerId", languageCode: "$languageCode", countryCode: "$countryCode" } }, LoyaltyProfileResponseFragmentDoc]);
export const GetLoyaltyProfileV2Document = query<GetLoyaltyProfileV2Query, GetLoyaltyProfileV2QueryVariables>('GetLoyaltyProfileV2', { customerId: "Int!", languageCode: "String!", countryCode: "String!" }, [{ name: "getLoyaltyProfileV2", args: { customerId: "$customerId", languageCode: "$languageCode", countryCode: "$countryCode" } }, LoyaltyProfileResponseV2FragmentDoc]);
export const GetLoyaltyPointsHistoryDocument = query<GetLoyaltyPointsHistoryQuery, GetLoyaltyPointsHistoryQueryVariables>('GetLoyaltyPointsHistory', { customerId: "Int!", languageCode: "String!" }, [{ name: "getLoyaltyPointsHistory", args: { customerId: "$customerId", languageCode: "$languageCode" } }, LoyaltyPointsHistoryFragmentDoc]);
export const GetLoyaltyStaticContentDocument = query<GetLoyaltyStaticContentQuery, GetLoyaltyStaticContentQueryVariables>('GetLoyaltyStaticContent', { languageCode: "String!", countryCode: "String!" }, [{ name: "getStaticContent", args: { languageCode: "$languageCode", countryCode: "$countryCode" } }, ["loyalty", ["detailsOfService", "header", ["paragraphs", "title content"]]]]);
export const GetOrderHistoryDocument = query<GetOrderHistoryQuery, GetOrderHistoryQueryVariables>('GetOrderHistory', { languageCode: "String!", customerId: "Int!", page: "Int" }, [{ name: "getOrderHistory", args: { languageCode: "$languageCode", customerId: "$customerId", page: "$page" } }, ["collection", OrderSummaryFragmentDoc], ["meta", "total page totalPages count"]]);
export const GetOrdersDocument = query<GetOrdersQuery, GetOrdersQueryVariables>('GetOrders', { languageCode: "String!", customerId: "Int!", page: "Int" }, [{ name: "getOrders", args: { languageCode: "$languageCode", customerId: "$customerId", page: "$page" } }, ["collection", OrderFragmentDoc], ["meta", "total page totalPages count"]]);
export const GetOrderDetailsDocument = query<GetOrderDetailsQuery, GetOrderDetailsQueryVariables>('getOrderDetails', { customerId: "Int!", languageCode: "String!", orderId: "Int!" }, [{ name: "getOrderDetails", args: { customerId: "$customerId", languageCode: "$languageCode", orderId: "$orderId" } }, OrderDetailsFragmentDoc]);
export const GetOrderDocument = query<GetOrderQuery, GetOrderQueryVariables>('GetOrder', { customerId: "Int!", languageCode: "String!", orderId: "String!" }, [{ name: "getOrder", args: { customerId: "$customerId", languageCode: "$languageCode", orderId: "$orderId" } }, OrderDetailFragmentDoc]);
export const CancelOrderByIdDocument = mutation<CancelOrderByIdMutation, CancelOrderByIdMutationVariables>('CancelOrderById', { customerId: "Int!", orderId: "String!", reasonId: "Int!", languageCode: "String!" }, [{ name: "cancelOrderById", args: { customerId: "$customerId", orderId: "$orderId", reasonId: "$reasonId", languageCode: "$languageCode" } }]);
export const PutOrderOnHoldByIdDocument = mutation<PutOrderOnHoldByIdMutation, PutOrderOnHoldByIdMutationVariables>('putOrderOnHoldById', { customerId: "Int!", orderId: "String!", reasonId: "Int!", comment: "String!", translatedReasonText: "String!", languageCode: "String!" }, [{ name: "putOrderOnHoldById", args: { customerId: "$customerId", orderId: "$orderId", reasonId: "$reasonId", comment: "$comment", translatedReasonText: "$translatedReasonText", languageCode: "$languageCode" } }]);
export const GetPaymentMethodsDocument = query<GetPaymentMethodsQuery, GetPaymentMethodsQueryVariables>('GetPaymentMethods', { country: "String!" }, [{ name: "getPaymentMethods", args: { countryCode: "$country" } }, PaymentMethodFragmentDoc]);
export const GetSavedCardsDocument = query<GetSavedCardsQuery, GetSavedCardsQueryVariables>('GetSavedCards', { customerId: "Int!" }, [{ name: "getSavedCards", args: { customerId: "$customerId" } }, SavedCardFragmentDoc]);
export const DeleteSavedCardDocument = mutation<DeleteSavedCardMutation, DeleteSavedCardMutationVariables>('deleteSavedCard', { savedCardId: "String!" }, [{ name: "deleteSavedCard", args: { savedCardId: "$savedCardId" } }]);
export const GetProductsDocument = query<GetProductsQuery, GetProductsQueryVariables>('GetProducts', { country: "String!", language: "String!", gender: "String!", brand: "[Int!]", category: "[Int!]", page: "Int", query: "String", salesOnly: "Boolean", size: "[String!]", colors: "[String!]", sort: "String", customerId: "Int", privateSalesOnly: "Boolean", saleType: "SaleType" }, [{ name: "getProducts", args: { brand: "$brand", category: "$category", countryCode: "$country", customerId: "$customerId", gender: "$gender", languageCode: "$language", page: "$page", query: "$query", salesOnly: "$salesOnly", size: "$size", colors: "$colors", sort: "$sort", privateSalesOnly: "$privateSalesOnly", saleType: "$saleType" } }, ["collection", ProductFragmentDoc], ["meta", "total count page totalPages nextPage previousPage"]]);
export const GetProductStockDocument = query<GetProductStockQuery, GetProductStockQueryVariables>('getProductStock', { productCode: "String!" }, [{ name: "getProductStock", args: { productCode: "$productCode" } }, ["stockBySize", StockBySizeFragmentDoc]]);
export const GetProductCarouselDocument = query<GetProductCarouselQuery, GetProductCarouselQueryVariables>('getProductCarousel', { productId: "Int!", country: "String!", languageCode: "String!", customerId: "Int" }, [{ name: "getProductCarousel", args: { productId: "$productId", countryCode: "$country", languageCode: "$languageCode", customerId: "$customerId" } }, "name", ["products", ProductFragmentDoc]]);
export const GetProductWidgetsDocument = query<GetProductWidgetsQuery, GetProductWidgetsQueryVariables>('getProductWidgets', { productId: "Int!", country: "String!", languageCode: "String!", customerId: "Int" }, [{ name: "getProductWidgets", args: { productId: "$productId", countryCode: "$country", languageCode: "$languageCode", customerId: "$customerId" } }, "name", ["products", ProductFragmentDoc]]);
export const GetProductShippingDutiesDocument = query<GetProductShippingDutiesQuery, GetProductShippingDutiesQueryVariables>('getProductShippingDuties', { productId: "Int!", country: "String!", languageCode: "String!" }, [{ name: "getProductDetail", args: { productId: "$productId", countryCode: "$country", languageCode: "$languageCode" } }, "showShippingDutiesMessage shippingDutiesMessage"]);
export const GetProductSizeChartDocument = query<GetProductSizeChartQuery, GetProductSizeChartQueryVariables>('getProductSizeChart', { id: "Int!", country: "String!", languageCode: "String!" }, [{ name: "getProductSizeChart", args: { productId: "$id", countryCode: "$country", languageCode: "$languageCode" } }, ["modelInfo", "id photoshootedSize", ["sizes", "name inch cm"]], "guideImage", ["measurements", "name", ["position", "x y"], ["sizes", "name inch cm"]], ["sizeSystem", "categoryReferenceName productReferenceName", ["matches", "name", ["sizes", "name value"]]]]);
export const GetSearchSuggestionDocument = query<GetSearchSuggestionQuery, GetSearchSuggestionQueryVariables>('getSearchSuggestion', { country: "String!", language: "String!", gender: "String!", size: "Int", salesOnly: "Boolean" }, [{ name: "getSearchSuggestion", args: { countryCode: "$country", languageCode: "$language", gender: "$gender", size: "$size", salesOnly: "$salesOnly" } }, ["brandsNames", "id name"], ["categoryNames", "id name"]]);
export const GetSalesInfoDocument = query<GetSalesInfoQuery, GetSalesInfoQueryVariables>('getSalesInfo', { customerId: "Int" }, [{ name: "getSalesInfo", args: { customerId: "$customerId" } }, "salesEnabled startAt endAt privateSaleStartAt privateSaleEndAt"]);
export const GetReturnsDocument = query<GetReturnsQuery, GetReturnsQueryVariables>('GetReturns', { languageCode: "String!", customerId: "Int!", page: "Int" }, [{ name: "getReturns", args: { languageCode: "$languageCode", customerId: "$customerId", page: "$page" } }, ["collection", ReturnFragmentDoc], ["meta", "total page totalPages count"]]);
export const GetReturnDocument = query<GetReturnQuery, GetReturnQueryVariables>('GetReturn', { customerId: "Int!", languageCode: "String!", returnAuthorization: "String!" }, [{ name: "getReturn", args: { customerId: "$customerId", languageCode: "$languageCode", returnAuthorization: "$returnAuthorization" } }, "authorizationNumber customerId creationDate status currency", ["details", "status dateProcessed refundInvoice", ["items", "id brand brandId formattedFullPrice formattedDiscountedPrice imageUrl name size sku"], ["payment", "subtotalFormatted returnFeeFormatted totalFormatted methodName network lastFourDigits", ["tax", "label amountFormatted rate"]]]]);
export const GetReturnableItemsDocument = query<GetReturnableItemsQuery, GetReturnableItemsQueryVariables>('GetReturnableItems', { languageCode: "String!", orderId: "String!", page: "Int" }, [{ name: "getReturnableItems", args: { languageCode: "$languageCode", orderId: "$orderId", page: "$page" } }, ["collection", ReturnableItemsFragmentDoc], ["meta", "total page totalPages count"]]);
export const GetReturnMethodsDocument = query<GetReturnMethodsQuery, GetReturnMethodsQueryVariables>('getReturnMethods', { languageCode: "String!", countryCode: "String!", currencyCode: "String!", orderDate: "String!" }, [{ name: "getReturnMethods", args: { languageCode: "$languageCode", countryCode: "$countryCode", currencyCode: "$currencyCode", orderDate: "$orderDate" } }, ReturnMethodFragmentDoc]);
export const ReturnItemsByOrderIdDocument = mutation<ReturnItemsByOrderIdMutation, ReturnItemsByOrderIdMutationVariables>('returnItemsByOrderId', { customerId: "Int!", addressId: "Int!", items: "[ReturnItemInput!]!" }, [{ name: "returnItemsByOrderId", args: { customerId: "$customerId", addressId: "$addressId", items: "$items" } }, "authorizationNumber", ["items", "id originalId"], "isFreeShipping"]);
export type RequestField = 'adTracking' | 'address' | 'address1' | 'address2' | 'address3' | 'addressId' | 'addressParam' | 'affiliate' | 'alipayParams' | 'baseParams' | 'billingAddress' | 'brand' | 'cardHolderName' | 'cardNumber' | 'cartToken' | 'category' | 'city' | 'colors' | 'comment' | 'company' | 'confirmOrderRequestParam' | 'confirmPassword' | 'country' | 'countryCode' | 'coupon' | 'creditCard' | 'currencyCode' | 'customerId' | 'defaultBilling' | 'defaultShipping' | 'draftOrderId' | 'draftOrderInput' | 'email' | 'expiryMonth' | 'expiryYear' | 'firstName' | 'gender' | 'hpci' | 'id' | 'isBrandGenderCategoryPersonalizationEnabled' | 'isHomePersonalizedEnabled' | 'isSuccess' | 'items' | 'klarnaParams' | 'language' | 'languageCode' | 'lastName' | 'orderDate' | 'orderId' | 'originalOrderId' | 'page' | 'password' | 'path' | 'payerId' | 'paymentMethod' | 'paymentMethodId' | 'paymentProcessor' | 'paypalParams' | 'phone' | 'phoneNumber' | 'placeOrderAlipayRequestParam' | 'placeOrderApplePayRequestParam' | 'placeOrderCreditRequestParam' | 'placeOrderKlarnaRequestParam' | 'placeOrderPayPalRequestParam' | 'postCode' | 'postalCode' | 'preferences' | 'privateSalesOnly' | 'productCode' | 'productId' | 'query' | 'rakuten' | 'reasonId' | 'recentlyViewedProductsIds' | 'referralToken' | 'returnAuthorization' | 'saleType' | 'salesOnly' | 'saveCard' | 'savedCardId' | 'securityCode' | 'selectedShippingKeyName' | 'sessionId' | 'shippingAddress' | 'shippingTotal' | 'siteId' | 'size' | 'sku' | 'skus' | 'sort' | 'stateCode' | 'stripe' | 'stripeParams' | 'timeEntered' | 'token' | 'tokenizer' | 'translatedReasonText' | 'uuid' | 'worldpayParams';