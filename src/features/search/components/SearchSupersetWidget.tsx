import { padSingleDigit } from '../../../base/numbers';
import { localizedName } from '../../../data/catalogue/localizedName';
import { useLanguage } from '../../../i18n/useLanguage';
import { useTranslation } from '../../../i18n/useTranslation';
import { SearchWidgetId } from '../../../telemetry/analytics/events/home';
import { useGetProducts } from '../productQueries';
import { useSearch } from '../search';
import { brandOption, categoryOption } from '../searchOptions';
import { useSearchScreenContext } from '../searchScreenContext';
import type { SearchSuperset } from '../suggestions';
import { SearchProductsWidget } from './SearchProductsWidget';
import type { SearchWidgetProps } from './widgetProps';

type SearchSupersetWidgetProps = SearchWidgetProps & { superset: SearchSuperset };

/** Products of one designer in one category. */
export function SearchSupersetWidget({
  superset: { brand, category },
  widgetOrderOfAppearence,
}: SearchSupersetWidgetProps) {
  const { t } = useTranslation();
  const { language } = useLanguage();
  const { query, gender, sales } = useSearch();
  const { navigatePLPWithAnalytics } = useSearchScreenContext();
  const { products, meta } = useGetProducts({
    gender,
    sales,
    take: 15,
    filters: {
      brandId: { in: [String(brand.id)] },
      allCategoryIds: { in: [String(category.id)] },
    },
  });
  const brandName = localizedName(language, brand.name);
  const categoryName = localizedName(language, category.name);

  const handleOnPressHeader = () =>
    navigatePLPWithAnalytics(
      {
        filters: {
          ...brandOption({ id: brand.id, name: brandName }).params.filters,
          ...categoryOption({ id: category.id, name: categoryName }).params.filters,
        },
      },
      {
        gender,
        search_term: query ?? '',
        search_widget_id: SearchWidgetId.BRAND_CATEGORY,
        order_of_widget: widgetOrderOfAppearence,
        order_of_click: 0,
      },
    );

  return products?.length ? (
    <SearchProductsWidget
      title={brandName}
      subtitle={categoryName}
      products={products}
      onPressHeader={handleOnPressHeader}
      showAllLabel={t('search.shopAll', { value: padSingleDigit(meta?.total ?? 0) })}
      widgetSearchAnalyticsParams={{
        search_widget_id: SearchWidgetId.PRODUCT,
        order_of_widget: widgetOrderOfAppearence,
      }}
    />
  ) : null;
}
