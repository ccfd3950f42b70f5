import { padSingleDigit } from '../../../base/numbers';
import { genderToLabel } from '../../../data/products/genders';
import { Language, toLanguage } from '../../../i18n/languages';
import { useTranslation } from '../../../i18n/useTranslation';
import { SearchWidgetId } from '../../../telemetry/analytics/events/home';
import { useSearch } from '../search';
import { useSearchScreenContext } from '../searchScreenContext';
import type { DepartmentRedirect } from '../useSearchCategoryRedirect';
import { SearchProductsWidget } from './SearchProductsWidget';

/** The products that other departments have for the same search text. */
export function SearchCategoryRedirect() {
  const { t, language } = useTranslation();
  const preposition = toLanguage(language) === Language.en ? 'in ' : '';
  const {
    unmatched: { query = '' },
    secondaryDepartmentRedirect,
    tertiaryDepartmentRedirect,
  } = useSearch();
  const { navigatePLPWithAnalytics } = useSearchScreenContext();

  const handlePressHeader = ({ gender }: DepartmentRedirect) => {
    if (query) {
      navigatePLPWithAnalytics(
        { gender, query },
        {
          gender,
          search_term: query,
          search_widget_id: SearchWidgetId.BRAND_CATEGORY,
          order_of_widget: 0,
          order_of_click: 0,
        },
      );
    }
  };

  return [secondaryDepartmentRedirect, tertiaryDepartmentRedirect]
    .filter((redirect) => redirect !== undefined)
    .map((redirect, order_of_widget) => (
      <SearchProductsWidget
        key={redirect.gender}
        title={`"${query}"`}
        subtitle={preposition + genderToLabel(redirect.gender, t)}
        products={redirect.products}
        onPressHeader={() => handlePressHeader(redirect)}
        showAllLabel={t('search.shopAll', { value: padSingleDigit(redirect.total) })}
        widgetSearchAnalyticsParams={{
          search_widget_id: SearchWidgetId.BRAND_CATEGORY,
          order_of_widget,
        }}
      />
    ));
}
