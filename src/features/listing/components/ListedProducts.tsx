import { type ComponentProps, useDeferredValue, useEffectEvent, useLayoutEffect } from 'react';
import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { LoadFailure } from '../../../ui/feedback/LoadFailure';
import { LoadingIndicator } from '../../../ui/feedback/LoadingIndicator';
import { usePreloadImages } from '../../../ui/images/usePreloadImages';
import { Container } from '../../../ui/layout/Container';
import { LiveText } from '../../../ui/LiveText';
import { Typography } from '../../../ui/Typography';
import { countFirstProducts, listMarginRight, useProductGrid } from '../useProductGrid';
import type { NextPage } from '../useProductPages';
import { ProductListingGrid } from './ProductListingGrid';

type ListedProductsProps = Omit<
  ComponentProps<typeof ProductListingGrid>,
  'header' | 'footer' | 'products'
> & {
  products: ComponentProps<typeof ProductListingGrid>['products'] | undefined;
  isLoading: boolean;
  /** Set if no products could be loaded. An empty result is no failure. */
  failure: unknown;
  onRetry: () => void;
  nextPage: NextPage | undefined;
  onRetryPage: () => void;
  noProductsMessage: string | undefined;
  /** Shown above the first row. */
  heading: string;
  /** Called when another list starts at its top, or when a message replaces the list. */
  onBegin: () => void;
};

/** Starts to load the first pictures of a new list before its products are rendered. */
const usePreloadFirstPictures = ({ products = [], isTwoColumnEnabled }: ListedProductsProps) => {
  const first = products.slice(0, countFirstProducts(isTwoColumnEnabled));
  const { imageVariant } = useProductGrid(isTwoColumnEnabled);
  usePreloadImages(
    first.map(({ images }) => images[0]),
    imageVariant,
  );
};

/** The products of the listing, or the reason why there are none. */
export function ListedProducts(newest: ListedProductsProps) {
  const { t } = useTranslation();
  usePreloadFirstPictures(newest);
  // Deferred, so that a press on a filter or sort option shows before the new products are rendered. The next
  // press can interrupt this rendering.
  const {
    products,
    isLoading,
    failure,
    onRetry,
    nextPage,
    onRetryPage,
    noProductsMessage,
    heading,
    onBegin,
    ...grid
  } = useDeferredValue(newest);
  const { listKey, isTwoColumnEnabled } = grid;
  const isListShown = !isLoading && !failure && Boolean(products?.length);
  const begin = useEffectEvent(onBegin);
  useLayoutEffect(() => begin(), [listKey, isTwoColumnEnabled, isListShown]);

  if (isLoading) {
    return <LoadingIndicator label={t('activityIndicator.loadingItems')} />;
  }
  if (failure) {
    return <LoadFailure error={failure} onRetry={onRetry} />;
  }
  if (!products?.length) {
    return (
      <LiveText size="sm" uppercase accessibilityLiveRegion="polite" style={styles.noProducts}>
        {noProductsMessage}
      </LiveText>
    );
  }
  return (
    <View style={styles.body}>
      <Container style={styles.fill}>
        <ProductListingGrid
          {...grid}
          products={products}
          header={
            <View style={[styles.listHeader, { height: grid.headerHeight }]}>
              <Typography size="sm" uppercase>
                {heading}
              </Typography>
            </View>
          }
          footer={
            // The footer has a fixed height, so that an error message doesn't make the list longer.
            nextPage && (
              <View style={styles.nextPage}>
                {nextPage.isMissing &&
                  (nextPage.error ? (
                    <LoadFailure error={nextPage.error} onRetry={onRetryPage} />
                  ) : (
                    <LoadingIndicator label={t('activityIndicator.loadingItems')} />
                  ))}
              </View>
            )
          }
        />
      </Container>
    </View>
  );
}

const styles = createStyles({
  body: { flexGrow: 1, flexShrink: 1, flexBasis: 0, marginRight: listMarginRight },
  fill: { flex: 1 },
  listHeader: { justifyContent: 'flex-end', marginBottom: '$unit * 2' },
  nextPage: { height: '$unit * 24' },
  noProducts: {
    marginTop: '$unit * 24',
    paddingHorizontal: '$unit * 6',
    paddingVertical: '$unit * 20',
    textAlign: 'center',
    color: '$textColorPrimary',
  },
});
