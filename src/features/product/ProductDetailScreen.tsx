import { LoadFailure } from '../../ui/feedback/LoadFailure';
import { LoadingOverlay } from '../../ui/feedback/LoadingOverlay';
import { ProductDetails } from './ProductDetails';
import { useProductDetailScreen } from './useProductDetailScreen';

export const ProductDetailScreen = () => {
  const { isDrawn, product, ...screen } = useProductDetailScreen();
  if (!isDrawn) return <LoadingOverlay />;
  if (product) return <ProductDetails {...screen} product={product} />;
  return screen.failure ? (
    <LoadFailure error={screen.failure} onRetry={screen.retry} />
  ) : (
    <LoadingOverlay />
  );
};
