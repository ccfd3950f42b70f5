import { findCountry, isPublicSaleOn, lowestPrice, percentBelow, priceIn } from '../data/prices';
import { sizeLabel } from '../data/sizes';
import type {
  LocalDepartment,
  LocalLanguage,
  LocalProduct,
  LocalShop,
  LocalVariant,
} from '../data/types';
import { formatMoney, formatWithCode } from './money';

export type Shopper = {
  country: string;
  language: LocalLanguage;
  /** The names of the private sales that are open to the customer. */
  privateSales?: readonly string[];
};

/** Sizes with this many pieces or fewer are low in stock. */
export const LOW_STOCK = 2;

export const commerceGender = (department: LocalDepartment) =>
  department === 'everything-else' ? 'everythingElse' : department;

export const toDepartment = (gender: string): LocalDepartment =>
  gender === 'men' || gender === 'women' ? gender : 'everything-else';

/** A product as the commerce API returns it, with the current price for this customer. */
export function toCommerceProduct(shop: LocalShop, product: LocalProduct, shopper: Shopper) {
  const country = findCountry(shop, shopper.country);
  const price = priceIn(product, country);
  const lowest = lowestPrice(
    shop,
    isPublicSaleOn(shop) ? price : { ...price, sale: undefined },
    shopper.privateSales ?? [],
  );
  const isReduced = lowest.source !== 'full_price';
  const discount = percentBelow(shop, price.regular, lowest.amount);
  const { currency } = country;
  const category = product.categoryPath.at(-1);

  return {
    __typename: 'Product' as const,
    id: product.id,
    code: product.code,
    name: product.name[shopper.language],
    gender: commerceGender(product.department),
    brand: { __typename: 'Brand' as const, ...product.brand },
    category: category && {
      __typename: 'Category' as const,
      id: category.id,
      name: category.name[shopper.language],
    },
    images: product.images,
    price: {
      __typename: 'ItemPrice' as const,
      regular: price.regular,
      sale: isReduced ? lowest.amount : 0,
      formatRegular: formatMoney(price.regular, currency),
      fullFormatRegular: formatWithCode(price.regular, currency),
      formatSale: isReduced ? formatMoney(lowest.amount, currency) : '',
      fullFormatSale: isReduced ? formatWithCode(lowest.amount, currency) : '',
      currency: currency.code,
    },
    discountPercentage: discount,
    discountPercentageInteger: Math.round(discount),
    isSale: isReduced,
    isPrivateSale: lowest.source === 'private_sale',
    isFinalSale: isReduced && product.isFinalSale,
    isNotAvailable: !product.isDisplayed || product.excludedCountries.includes(country.code),
  };
}

export function toCommerceSize(
  shop: LocalShop,
  variant: LocalVariant,
  { country }: Pick<Shopper, 'country'>,
) {
  return {
    __typename: 'Size' as const,
    sku: variant.sku,
    stock: variant.stock,
    sequence: variant.size.displayOrder,
    displaySizeName: sizeLabel(variant.size, findCountry(shop, country)),
    isLowStock: variant.stock > 0 && variant.stock <= LOW_STOCK,
    isOutOfStock: variant.stock <= 0,
  };
}
