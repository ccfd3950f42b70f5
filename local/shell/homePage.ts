import { offeredIn } from '../catalogue/productFilter';
import { listProducts } from '../catalogue/productList';
import { parseSort } from '../catalogue/sorting';
import { commerceGender, toCommerceProduct } from '../commerce/commerceProduct';
import type { Shopper } from '../commerce/commerceProduct';
import { toLineItem } from '../commerce/shopper';
import { isPublicSaleOn } from '../data/prices';
import type { LocalDepartment, LocalProduct, LocalShop } from '../data/types';
import { homeText } from './homeTexts';
import type { HomeText } from './homeTexts';
import { heroes, productRows } from './homeWidgets';
import type { ProductRow } from './homeWidgets';
import { createWidget, toBrandRecord } from './widget';

type HomePageOptions = Shopper & {
  department: LocalDepartment;
  /** Product ids, the most recently viewed first. */
  recentlyViewed?: readonly number[];
  /** Skus on the customer's wishlist. */
  wishlist?: readonly string[];
};

function findProducts(
  shop: LocalShop,
  { country, department }: HomePageOptions,
  { sort, categories, salesOnly }: Pick<ProductRow, 'sort' | 'categories' | 'salesOnly'>,
  count: number,
): { products: LocalProduct[]; total: number } {
  const { edges, paginationInfo } = listProducts(shop, {
    first: count,
    sort: parseSort(sort),
    with: { country },
    where: [
      {
        ...offeredIn(country, department),
        allCategoryIds: categories && { in: categories.map(String) },
        salePrice: salesOnly ? { gt: 0 } : null,
      },
    ],
  });
  return { products: edges.map(({ node }) => node), total: paginationInfo.totalProducts };
}

function createProductRow(shop: LocalShop, options: HomePageOptions, row: ProductRow) {
  const length = row.layout.includes('Rows') ? 36 : 18;
  const { products, total } = findProducts(shop, options, row, length);
  return createWidget(
    'HomeWidgetProduct',
    row.title,
    { gender: commerceGender(options.department), language: options.language },
    products.map((product) => toCommerceProduct(shop, product, options)),
    { ...row, title: homeText(row.title)[options.language], count: total, type: 'products' },
  );
}

/** The widgets of the home page, as the commerce API's `getHomeWidgets` returns them. */
export function createHomeWidgets(shop: LocalShop, options: HomePageOptions) {
  const { department, language, recentlyViewed } = options;
  const text = (key: HomeText) => homeText(key)[language];
  const place = { gender: commerceGender(department), language };

  const { title, categories } = heroes[department];
  const hero = {
    __typename: 'HomeWidgetHeroEntry',
    text: text(title),
    secondLineText: text('heroSecond'),
  };
  const banner = {
    __typename: 'HomeWidgetBannerEntry',
    type: 'text',
    titleText: text('bannerText'),
    buttonText: text('dismiss'),
    imageUrl: '/images/logo.svg',
    bgColor: '#f5f5f5',
    linkUrl: 'https://www.korvel.example/en-ca/returns',
    linkTitle: text('bannerLink'),
  };
  const rows = productRows[department]
    .filter(({ salesOnly }) => !salesOnly || isPublicSaleOn(shop))
    .map((row) => createProductRow(shop, options, row));
  const brands = shop.brands.filter(
    (brand, at) => at % 9 === 2 && brand.departments.includes(department),
  );
  const spotlight = brands[2] ?? brands[0];
  const spotlightBanner = {
    __typename: 'HomeWidgetBannerEntry',
    type: 'text',
    titleText: text('spotlightText'),
    buttonText: text('dismiss'),
    imageUrl: '',
    bgColor: '#f5f5f5',
    linkUrl: `https://www.korvel.example/en-${options.country}/${department}/designers/${spotlight?.seoKeyword.en}`,
    linkTitle: spotlight?.name ?? '',
  };
  const wishes = options.wishlist?.flatMap((sku) => toLineItem(shop, sku, options) ?? []) ?? [];
  const viewed = recentlyViewed?.flatMap((id) => shop.productById.get(id) ?? []);

  return [
    createWidget('HomeWidgetHero', 'hero', place, [hero], {
      title: text(title),
      type: 'hero',
      categories,
      sort: 'position-desc',
    }),
    createWidget('HomeWidgetBanner', 'returns-banner', place, [banner], { type: 'banner' }),
    ...rows.slice(0, 3),
    createWidget('HomeWidgetBrand', 'designers', place, brands.map(toBrandRecord), {
      title: text('designers'),
      type: 'brands',
      brands,
    }),
    ...rows.slice(3, 5),
    createWidget('HomeWidgetWishList', 'wishlist', place, wishes, {
      title: text('wishlist'),
      type: 'wishlist',
      destination: 'wishlist',
    }),
    createWidget(
      'HomeWidgetRecent',
      'recent',
      place,
      // If the request doesn't say what the customer has viewed, the widget shows recommended products.
      (viewed ?? findProducts(shop, options, { sort: 'new_arrivals-desc' }, 12).products).map(
        (product) => toCommerceProduct(shop, product, options),
      ),
      {
        title: text(viewed ? 'recent' : 'seenByOthers'),
        layout: 'HomeWidgetProductM',
        type: 'recent',
      },
    ),
    ...rows.slice(5),
    createWidget('HomeWidgetBanner', 'spotlight-banner', place, [spotlightBanner], {
      type: 'banner',
    }),
  ];
}
