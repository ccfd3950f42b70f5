/*
 * Shows product cards in the widget and in carousels of several sizes, all fed from one list of
 * sample products. The `loading` state belongs to the widget alone, where a button switches it to
 * play the transition. The carousels show their loading and loaded forms one above the other
 * instead.
 */
import { useState } from 'react';

import { Button } from '../Button';
import { EImageVariant } from '../images/imageVariants';
import { useParametrizedImage } from '../images/useParametrizedImage';
import { EProductImageSize } from '../products/cardSizes';
import type { ProductCardItem } from '../products/ProductsCarousel';
import { ProductsCarousel } from '../products/ProductsCarousel';
import { ProductsWidget } from '../products/ProductsWidget';
import { Example } from './Example';
import { sampleProducts } from './sampleProducts';

const nothing = () => undefined;
const { XL, L, M, S, XS } = EProductImageSize;

export function Cards() {
  const { parametrizeImageSource } = useParametrizedImage();
  // Passed to the widget's header and to its products, so that both change at the same moment. It
  // starts as true, so the first press shows the change from blocks to cards.
  const [loading, setLoading] = useState(true);
  // The second card, at position 1, is disabled and marked as sold out, which puts this state
  // beside ordinary cards.
  const cards = sampleProducts(24).map(
    ({ image, brandName, name, price }, position): ProductCardItem => ({
      source: { uri: parametrizeImageSource(image, EImageVariant.WISHLIST_PRODUCT_CARD) },
      info: {
        designer: brandName,
        name,
        size: 'Size M',
        price,
        disabled: position === 1,
        info: position === 1 ? 'Sold out' : undefined,
      },
      onPress: nothing,
    }),
  );
  return (
    <>
      <Example name="ProductsWidget, whose blocks fade into cards">
        <Button title={loading ? 'Loaded' : 'Loading'} onPress={() => setLoading(!loading)} />
        <ProductsWidget
          testID="widget"
          header={{
            size: 'sm',
            headerText: 'Wishlist',
            endButton: { text: 'View all', onPress: nothing },
            loading,
            withLoadingAnimation: true,
          }}
          products={{ size: L, data: cards, loading, withLoadingAnimation: true }}
        />
      </Example>
      {[XL, M, S].map((size) => (
        <Example key={size} name={`ProductsCarousel ${size}: loading, loaded`}>
          <ProductsCarousel loading size={size} />
          <ProductsCarousel data={cards.slice(0, 6)} size={size} onViewAllPress={nothing} />
        </Example>
      ))}
      <Example name="ProductsCarousel XS in two rows">
        <ProductsCarousel data={cards} size={XS} numbRows={2} />
      </Example>
    </>
  );
}
