import type { ProductListingParams } from '../../data/catalogue/listingParams';
import { Gender } from '../enums';
import type { UserCredentials } from './credentials';
import { ELocalStorageKey, type SavedFiltersKey } from './storageKeys';

type AnalyticsSalesParams = {
  isDeprecateGetSaleInfoEnabled: boolean;
  is_sale: 0 | 1;
  is_private_sale: 0 | 1;
};

export type AppReviewState = {
  previousAppReviewPrompts: { appVersion: string; dateUnixTime: number }[];
  counterAddToWishlistPerVersion: Record<string, number>;
};

export type EngagementTime = { timeInSeconds: number; numberOfSessions: number };

export type RecentSearch = { label: string; gender: Gender; params: ProductListingParams };

type Check<Value> = (json: unknown) => json is Value;

const text = (json: unknown): json is string => typeof json === 'string';
const department = (json: unknown): json is Gender =>
  Object.values(Gender).some((gender) => gender === json);
const number = (json: unknown): json is number => typeof json === 'number';
const flag = (json: unknown): json is boolean => typeof json === 'boolean';
const listOf =
  <Item>(isItem: Check<Item>): Check<Item[]> =>
  (json): json is Item[] =>
    Array.isArray(json) && json.every(isItem);
const record =
  <Shape extends object>(): Check<Shape> =>
  (json): json is Shape =>
    typeof json === 'object' && json !== null && !Array.isArray(json);
const recordOf =
  <Shape extends object>(members: { [Name in keyof Shape]-?: Check<Shape[Name]> }): Check<Shape> =>
  (json): json is Shape =>
    record<Record<string, unknown>>()(json) &&
    Object.entries<Check<unknown>>(members).every(([name, isMember]) => isMember(json[name]));

const optional =
  <Value>(isValue: Check<Value>): Check<Value | undefined> =>
  (json): json is Value | undefined =>
    json === undefined || isValue(json);
const mapOf =
  <Value>(isMember: Check<Value>): Check<Record<string, Value>> =>
  (json): json is Record<string, Value> =>
    record()(json) && Object.values(json).every(isMember);

/** Checks the type of each key's value when it is read. */
const checks = {
  [ELocalStorageKey.ANALYTICS_SALES_PARAMS]: record<AnalyticsSalesParams>(),
  [ELocalStorageKey.APP_FIRST_TIME_OPEN]: flag,
  [ELocalStorageKey.APP_LAUNCH_START_TIME]: number,
  [ELocalStorageKey.APP_REVIEW_STATE]: recordOf<Partial<AppReviewState>>({
    previousAppReviewPrompts: optional(
      listOf(recordOf({ appVersion: text, dateUnixTime: number })),
    ),
    counterAddToWishlistPerVersion: optional(mapOf(number)),
  }),
  [ELocalStorageKey.CART_TOKEN]: text,
  [ELocalStorageKey.COUNTRY]: text,
  [ELocalStorageKey.CRASHED_APP_VERSIONS]: listOf(text),
  [ELocalStorageKey.CUSTOMER_EMAIL]: text,
  [ELocalStorageKey.CUSTOMER_ID]: number,
  [ELocalStorageKey.CUSTOMER_PRIVATE_SALE_TAGS]: listOf(text),
  [ELocalStorageKey.CUSTOMER_TOKEN]: text,
  [ELocalStorageKey.DISMISSED_HOME_BANNERS]: listOf(text),
  [ELocalStorageKey.ENGAGEMENT_TIME_IN_SECONDS]: record<EngagementTime>(),
  [ELocalStorageKey.LAST_USED_PAYMENT_METHOD]: text,
  [ELocalStorageKey.PREFERRED_GENDER]: department,
  [ELocalStorageKey.PRODUCTS_VIEWED]: listOf(number),
  [ELocalStorageKey.RECENT_SEARCH]: listOf(
    recordOf<RecentSearch>({ label: text, gender: department, params: record() }),
  ),
  [ELocalStorageKey.SPLASH_VIDEO_VIEWED]: flag,
  // Its reader checks each entry by itself, because a damaged one must not hide the others.
  [ELocalStorageKey.STARTED_PAYMENTS]: listOf((json): json is unknown => true),
  [ELocalStorageKey.TRACKING_PERMISSION_ASKED]: flag,
  [ELocalStorageKey.USER_CREDENTIALS]: recordOf<UserCredentials>({ email: text, password: text }),
};

type Checks = typeof checks;
type TableKey = keyof Checks;

export type StoredKey = TableKey | SavedFiltersKey;

export type StoredValue<Key extends StoredKey> = Key extends TableKey
  ? Checks[Key] extends Check<infer Value>
    ? Value
    : never
  : Record<string, unknown>;

const isTableKey = (key: StoredKey): key is TableKey => key in checks;

export const isStoredValue = <Key extends StoredKey>(
  key: Key,
  json: unknown,
): json is StoredValue<Key> => (isTableKey(key) ? checks[key](json) : record()(json));
