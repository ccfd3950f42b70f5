import { FlatList, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import type { ProductSummary } from '../../../data/products/productSummary';
import { useTranslation } from '../../../i18n/useTranslation';
import { deviceInfo } from '../../../platform/deviceInfo';
import { createStyles } from '../../../ui/createStyles';
import { getImageDimensions } from '../../../ui/products/getImageDimensions';
import { ProductGridItem } from '../../../ui/products/ProductGridItem';
import { ViewAll } from '../../../ui/products/ViewAll';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { useSearch } from '../search';
import { useSearchScreenContext } from '../searchScreenContext';
import type { WidgetSearchAnalyticsParams } from '../useSearchScreen';
import { SearchProductsWidgetTitles } from './SearchProductsWidgetTitles';

const VISIBLE_CARDS = 4.5;
/** With fewer products, the row already shows everything, and needs no "View all". */
const PRODUCTS_BEFORE_VIEW_ALL = 9;

type SearchProductsWidgetProps = {
  products: readonly ProductSummary[];
  title: string;
  subtitle?: string;
  onPressHeader?: () => void;
  /** Shown at the right end of the heading, if `onPressHeader` is given. */
  showAllLabel?: string;
  onPressViewAll?: () => void;
  widgetSearchAnalyticsParams: WidgetSearchAnalyticsParams;
  testID?: string;
};

/** A row of products to swipe through. */
export function SearchProductsWidget({
  products,
  title,
  subtitle,
  onPressHeader,
  showAllLabel,
  onPressViewAll,
  widgetSearchAnalyticsParams,
  testID,
}: SearchProductsWidgetProps) {
  const { t } = useTranslation();
  const { query } = useSearch();
  const { selectedGender, dismissKeyboard, navigateToProductWithAnalytics } =
    useSearchScreenContext();
  const { width: windowWidth } = useSafeAreaFrame();
  const { width } = getImageDimensions({
    horizontalStack: true,
    visibleItems: VISIBLE_CARDS,
    windowWidth,
  });

  const handleProductPress = (id: string, _sku: string, index: number) =>
    navigateToProductWithAnalytics(products, id, {
      ...widgetSearchAnalyticsParams,
      gender: selectedGender,
      search_term: query ?? '',
      order_of_click: index,
    });

  const hasViewAll = onPressViewAll && products.length >= PRODUCTS_BEFORE_VIEW_ALL;
  return (
    <View style={styles.widget}>
      {onPressHeader ? (
        <Touchable
          accessibilityLabel={[title, subtitle, showAllLabel].filter(Boolean).join(', ')}
          onPress={onPressHeader}
          style={styles.heading}
        >
          <SearchProductsWidgetTitles title={title} subtitle={subtitle} style={styles.titles} />
          {showAllLabel ? (
            <Typography size="sm" uppercase underline>
              {showAllLabel}
            </Typography>
          ) : null}
        </Touchable>
      ) : (
        <View style={styles.heading}>
          <SearchProductsWidgetTitles title={title} subtitle={subtitle} />
        </View>
      )}
      <FlatList
        horizontal
        data={products}
        keyExtractor={({ id }) => String(id)}
        keyboardShouldPersistTaps="always"
        onScroll={deviceInfo.platform === 'android' ? dismissKeyboard : undefined}
        showsHorizontalScrollIndicator={false}
        testID={testID && `${testID}-flatlist`}
        contentContainerStyle={styles.list}
        renderItem={({ item, index }) => (
          <ProductGridItem
            id={String(item.id)}
            index={index}
            sku={item.productCode}
            brandName={item.brandName ?? ''}
            spokenName={item.name}
            price={item.price}
            image={item.images[0] ?? ''}
            onPress={handleProductPress}
            width={width}
            style={styles.card}
          />
        )}
        ListFooterComponent={
          hasViewAll ? (
            <ViewAll
              bold
              size="sm"
              label={t('search.viewAll')}
              onPress={onPressViewAll}
              visibleItemsOnParent={VISIBLE_CARDS}
            />
          ) : null
        }
      />
    </View>
  );
}

const styles = createStyles({
  // Extends the row to the edges of the screen, beyond the padding of the content around it.
  widget: { marginHorizontal: '0 - $containerPadding', marginBottom: '$unit * 6' },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: '$unit * 6',
    marginBottom: '$unit * 2',
    paddingHorizontal: '$containerPadding',
  },
  titles: { flex: 1 },
  list: { paddingLeft: '$containerPadding', paddingRight: '$containerPadding - $unit' },
  card: { marginRight: '$unit' },
});
