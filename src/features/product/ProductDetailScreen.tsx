import { type RouteProp, useRoute } from '@react-navigation/native';
import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import type { ShopStackParams } from '../../navigation/routeParams';
import type { ERoute } from '../../navigation/routes';
import { createStyles } from '../../ui/createStyles';
import { LoadFailure } from '../../ui/feedback/LoadFailure';
import { LoadingOverlay } from '../../ui/feedback/LoadingOverlay';
import { Header } from '../../ui/headers/Header';
import { appTestIDs } from '../../ui/testIDs';
import { ProductDetails } from './ProductDetails';
import { usePrefetchProduct } from './useProductData';
import { useProductDetailScreen } from './useProductDetailScreen';

/** Renders nothing. Prefetches the product while its screen is still being rendered. */
export const ScreenPrefetch = () => {
  const { params } = useRoute<RouteProp<ShopStackParams, typeof ERoute.PRODUCT_DETAIL>>();
  usePrefetchProduct(params);
  return null;
};

export const ProductDetailScreen = () => {
  const { t } = useTranslation();
  const { isRendered, product, ...screen } = useProductDetailScreen();
  if (!isRendered) return <LoadingOverlay />;
  if (product) return <ProductDetails {...screen} product={product} />;
  return (
    <View style={styles.screen}>
      <Header
        borderless
        leftButton={{
          label: t('header.back'),
          onPress: screen.handleBack,
          testID: appTestIDs.PDP.backButton,
        }}
      />
      <View style={styles.screen}>
        {screen.failure ? (
          <LoadFailure error={screen.failure} onRetry={screen.retry} />
        ) : (
          <LoadingOverlay />
        )}
      </View>
    </View>
  );
};

const styles = createStyles({ screen: { flex: 1, backgroundColor: '$backgroundColorDefault' } });
