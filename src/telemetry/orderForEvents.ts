import type { Maybe, Text } from './analytics/defineEvent';

type OrderItemForEvents = {
  id: string | number;
  sku?: Text;
  brandId?: Maybe<string | number>;
  brand?: Text;
  size?: Text;
};

type TaxPart = Maybe<{ amountValue?: Maybe<number> }>;
export type OrderTaxes = { taxes?: TaxPart; hst?: TaxPart; gst?: TaxPart; pst?: TaxPart };

/** What events read of an order; the answers of both order services fit. */
export type OrderForEvents = {
  orderId?: Maybe<string | number>;
  items?: Maybe<readonly OrderItemForEvents[]>;
  payment?: Maybe<{
    currency?: Text;
    network?: Text;
    methodName?: Text;
    totals?: Maybe<{ total?: Maybe<number>; shipping?: Maybe<number> }>;
    taxes?: Maybe<OrderTaxes>;
  }>;
  shippingAddress?: Maybe<{ countryCode?: Text }>;
};
