import type { Maybe, MaybeString } from './analytics/defineEvent';

type OrderItemForEvents = {
  id: string | number;
  sku?: MaybeString;
  brandId?: Maybe<string | number>;
  brand?: MaybeString;
  size?: MaybeString;
};

type TaxPart = Maybe<{ amountValue?: Maybe<number> }>;
export type OrderTaxes = { taxes?: TaxPart; hst?: TaxPart; gst?: TaxPart; pst?: TaxPart };

/** The parts of an order that events need. The orders of both order services have this shape. */
export type OrderForEvents = {
  orderId?: Maybe<string | number>;
  items?: Maybe<readonly OrderItemForEvents[]>;
  payment?: Maybe<{
    currency?: MaybeString;
    network?: MaybeString;
    methodName?: MaybeString;
    totals?: Maybe<{ total?: Maybe<number>; shipping?: Maybe<number> }>;
    taxes?: Maybe<OrderTaxes>;
  }>;
  shippingAddress?: Maybe<{ countryCode?: MaybeString }>;
};
