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
  /** Points from before the oldest of `orders`. The default is the minimum of the customer's level. */
  earlierPoints?: number;
  addresses: AddressFragment[];
  cards: SavedCardFragment[];
  /** Skus, the newest first. */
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
  /** The number of the return that this line belongs to. */
  returnAuthorization?: string;
  /** Set if this piece is still being checked, but other pieces of its return are already refunded. */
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
  /** Whether a sample customer had this order from the beginning. */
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
  /** Missing in a guest's cart. */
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
  /** The automatic discount code that applied when the draft was created or last updated. */
  automaticCode?: string;
  deliveryKey?: string;
  /** Prices stay as they were when the draft was created, until the country changes. */
  lines: OrderLine[];
  createdAt: number;
};

/** An order whose payment isn't confirmed yet. */
export type PendingOrder = {
  order: Order;
  customer: Customer;
  draftId: string;
  cartToken?: string;
  /** Only set for cards of the hosted card page. */
  card?: HostedCardInput;
};

export type CommerceState = {
  shop: LocalShop;
  customers: Customer[];
  carts: Map<string, Cart>;
  drafts: Map<string, DraftOrder>;
  pending: Map<string, PendingOrder>;
  /** Tokens that customers have used, so that `endSessions` can end them. */
  usedSessions: Set<string>;
  /** Tokens that were logged out before they expired. */
  endedSessions: Set<string>;
  /** A new id for a customer, an address, an order, a card or a return. */
  nextId(): number;
};
