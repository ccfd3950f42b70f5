import type {
  AddressFragment,
  DraftOrderAddress,
  HostedCardInput,
  SavedCardFragment,
} from '../../src/data/commerce/generated';
import type { LocalShop } from '../data/types';

export type Customer = {
  id: number;
  email: string;
  password: string;
  gender: string;
  privateSaleTags: string[];
  /** "1", "2" and "3", or "PS", "VIP" and "CONCIERGE". */
  levelId: string;
  /** From before the orders that are known here; without them, what the level begins with. */
  earlierPoints?: number;
  addresses: AddressFragment[];
  cards: SavedCardFragment[];
  /** Sizes, the newest first. */
  wishlist: string[];
  /** The newest first. */
  orders: Order[];
  returns: OrderReturn[];
};

export type OrderLine = {
  itemId: string;
  productId: number;
  sku: string;
  regular: number;
  paid: number;
  isFinalSale: boolean;
  /** The return that holds this line. */
  returnAuthorization?: string;
  /** Where this piece has got to, when the others of its return are further. */
  returnStatus?: 'received';
};

export type Order = {
  id: number;
  uuid: string;
  placedAt: number;
  status: string;
  country: string;
  lines: OrderLine[];
  shippingAddress: DraftOrderAddress;
  billingAddress: DraftOrderAddress;
  delivery: { name: string; price: number };
  payment: { method: string; network?: string; lastDigits?: string };
  coupon?: string;
  isStoreOrder?: boolean;
  /** Part of the history that a sample customer begins with. */
  isSample?: boolean;
};

export type OrderReturn = {
  authorization: string;
  orderId: number;
  requestedAt: number;
  processedAt?: number;
  status: 'created' | 'processed' | 'refunded' | 'refundedPartially';
};

export type Cart = {
  token: string;
  /** Missing for a guest's. */
  customerId?: number;
  /** One entry for each piece. */
  skus: string[];
  coupon?: string;
  updatedAt: number;
};

export type DraftOrder = {
  id: string;
  country: string;
  languageCode: string;
  address: DraftOrderAddress;
  coupon?: string;
  /** The code that applied by itself when the draft was last answered. */
  automaticCode?: string;
  deliveryKey?: string;
  /** Prices hold from the first draft to the order. */
  lines: OrderLine[];
  createdAt: number;
};

/** An order whose payment is still with somebody else. */
export type PendingOrder = {
  order: Order;
  customer: Customer;
  draftId: string;
  cartToken?: string;
  /** The card that pays, when the hosted page has read it. */
  card?: HostedCardInput;
};

export type CommerceState = {
  shop: LocalShop;
  customers: Customer[];
  carts: Map<string, Cart>;
  drafts: Map<string, DraftOrder>;
  pending: Map<string, PendingOrder>;
  /** Tokens that have come with a request. */
  usedSessions: Set<string>;
  /** Tokens that were logged out before they expired. */
  endedSessions: Set<string>;
  /** Numbers for whatever is new: customers, addresses, orders. */
  nextId(): number;
};
