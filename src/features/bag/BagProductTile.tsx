/*
 * Draws one piece as a row of three columns: the image, the texts, and the prices with the remove
 * link. The current route picks the test ids and the position of the image. `useNameLines`
 * measures the middle column when it is laid out and then fixes how many lines the name may take.
 * `listDetails` gives much of the same information as a list of texts, separately from the
 * component, so a new mark on the tile has to be added there too.
 */
import { useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import type { ProductWithSizeFragment } from '../../data/commerce/generated';
import { getShownSize } from '../../data/sizes/sortSizes';
import type { Translate } from '../../i18n/localeSetup';
import { useTranslation } from '../../i18n/useTranslation';
import { ERoute } from '../../navigation/routes';
import { createStyles } from '../../ui/createStyles';
import { CloudinaryImage } from '../../ui/images/CloudinaryImage';
import { EImageVariant, imageDimensions } from '../../ui/images/imageVariants';
import { GridColumn } from '../../ui/layout/GridColumn';
import { GridRow } from '../../ui/layout/GridRow';
import { Pill } from '../../ui/products/Pill';
import { styleVariables } from '../../ui/styleVariables';
import { appTestIDs } from '../../ui/testIDs';
import { Touchable } from '../../ui/Touchable';
import { Typography } from '../../ui/Typography';

type BagProductTileProps = {
  /** The route that decides the layout and the test ids. For past orders and returns, it is `ERoute.BAG`. */
  currentScreen: string;
  item: ProductWithSizeFragment;
  /**
   * Without this callback, the remove link isn't drawn, whatever `showActions` says. The same
   * holds for `onMoveToWishlist` and its link.
   */
  onDeleteItem?: (item: ProductWithSizeFragment) => void;
  onMoveToWishlist?: (item: ProductWithSizeFragment) => void;
  /**
   * False hides both links even if their callbacks are passed. Left out, it counts as true.
   */
  showActions?: boolean;
  /** Called with the image's source once it has loaded or failed. */
  onImageLoadedOrError?: (image: string) => void;
};

/**
 * The bag and the checkout call the id of the brand differently, so both are brought under
 * `brand`. For other routes, `group` is undefined and so is each id.
 */
const getTestIDs = (screen: string, id: number) => {
  const group =
    screen === ERoute.BAG
      ? { ...appTestIDs.ShoppingBag, brand: appTestIDs.ShoppingBag.productBrandNameText }
      : screen === ERoute.CHECKOUT
        ? { ...appTestIDs.Checkout, brand: appTestIDs.Checkout.productBrandText }
        : undefined;
  return {
    image: group?.productImage(id),
    brand: group?.brand(id),
    name: group?.productNameText(id),
    size: group?.productSizeText(id),
    itemsLeft: group?.productLowStockText(id),
    price: group?.productPriceText(id),
  };
};

/** All texts of the tile except names and prices, for screen readers. */
export const listDetails = (item: ProductWithSizeFragment, t: Translate) => {
  const { size, discountPercentageInteger, isPrivateSale, isFinalSale } = item;
  const shownSize = getShownSize(size.displaySizeName);
  // Rounding comes before the test for a discount: 0.4 becomes 0 and adds no text, while 12.5
  // becomes 13. A missing percentage counts as 0.
  const discount = Math.round(discountPercentageInteger ?? 0);
  // A detail that doesn't apply leaves a falsy entry in its place, so the caller has to filter the
  // list before joining it.
  return [
    shownSize && t('productInfo.labelSize', { size: shownSize }),
    size.isLowStock && t('productInfo.labelItemsLeft', { count: size.stock }),
    discount > 0 && t('productInfo.labelDiscount', { value: discount }),
    isPrivateSale && t('productDescription.privateSale'),
    isFinalSale && t('bag.finalSale'),
  ];
};

/** One piece in the list of a bag, an order or a return. */
export function BagProductTile({
  currentScreen,
  item,
  onDeleteItem,
  onMoveToWishlist,
  showActions = true,
  onImageLoadedOrError,
}: BagProductTileProps) {
  const { t, language } = useTranslation();
  const nameLines = useNameLines();
  const { brand, name, size, price, images } = item;
  // Rounded as in `listDetails`, so that the tile and the screen reader give the same number.
  const discount = Math.round(item.discountPercentageInteger ?? 0);
  // Only the first image is shown. A piece without images keeps an empty column and never calls
  // `onImageLoadedOrError`.
  const [image] = images;
  const testIDs = getTestIDs(currentScreen, item.id);
  const shownSize = getShownSize(size.displaySizeName);
  // A reduced piece shows its sale price above the regular one, which is then greyed and struck
  // through. A final sale alone doesn't count as a reduction.
  const isReduced = item.isSale || item.isPrivateSale;
  const linkStyle = [styles.link, language === 'ja' && styles.japaneseLink];
  // Added to the accessibility labels of the links, because otherwise the links of all rows would
  // sound the same. The filter drops a missing brand or size, which would leave stray spaces.
  const piece = [brand?.name, name, shownSize].filter(Boolean).join(' ');
  // Used for both loading and failing, so that a caller who waits for the images isn't held up by
  // a broken one.
  const tellImage = () => image && onImageLoadedOrError?.(image);

  return (
    <GridRow>
      <GridColumn size={3} style={currentScreen === ERoute.BAG && styles.imageAtBottom}>
        {image ? (
          <CloudinaryImage
            imgSrc={image}
            variant={EImageVariant.MEDIUM_PRODUCT_CARD}
            resizeMode="contain"
            onLoad={tellImage}
            onError={tellImage}
            testID={testIDs.image}
            style={styles.image}
          />
        ) : null}
      </GridColumn>

      <GridColumn size={6} onLayout={nameLines.decide}>
        <Typography uppercase testID={testIDs.brand}>
          {brand?.name}
        </Typography>
        <Typography numberOfLines={nameLines.count} ellipsizeMode="tail" testID={testIDs.name}>
          {name}
        </Typography>
        <View style={styles.row}>
          {shownSize ? (
            <Typography testID={testIDs.size}>
              {t('productInfo.labelSize', { size: shownSize })}
            </Typography>
          ) : null}
          {size.isLowStock ? (
            <Typography testID={testIDs.itemsLeft} style={styles.itemsLeft}>
              {t('productInfo.labelItemsLeft', { count: size.stock })}
            </Typography>
          ) : null}
        </View>
        {discount || item.isPrivateSale ? (
          <View style={[styles.row, styles.marks]}>
            {discount ? (
              <Typography style={styles.sale}>
                {t('productInfo.labelDiscount', { value: discount })}
              </Typography>
            ) : null}
            {item.isPrivateSale ? <Pill title={t('productDescription.privateSale')} /> : null}
          </View>
        ) : null}
        {item.isFinalSale ? (
          <Typography style={styles.sale}>{t('bag.finalSale')}</Typography>
        ) : null}
        {onMoveToWishlist && showActions ? (
          <Touchable
            accessibilityRole="link"
            accessibilityLabel={`${t('bag.moveToWishlistActionTitle')}, ${piece}`}
            hitSlop={LINK_MARGIN}
            onPress={() => onMoveToWishlist(item)}
            testID={appTestIDs.ShoppingBag.itemMoveToWishlist}
            style={linkStyle}
          >
            <Typography size="sm" uppercase underline>
              {t('bag.moveToWishlistActionTitle')}
            </Typography>
          </Touchable>
        ) : null}
      </GridColumn>

      <GridColumn size={3} style={styles.prices}>
        {isReduced ? <Typography style={styles.price}>{price.formatSale}</Typography> : null}
        <Typography testID={testIDs.price} style={[styles.price, isReduced && styles.formerPrice]}>
          {price.formatRegular}
        </Typography>
        {onDeleteItem && showActions ? (
          <Touchable
            accessibilityRole="link"
            accessibilityLabel={`${t('bag.removeActionTitle')}, ${piece}`}
            hitSlop={LINK_MARGIN}
            onPress={() => onDeleteItem(item)}
            testID={appTestIDs.ShoppingBag.itemRemove}
            style={linkStyle}
          >
            <Typography size="sm" uppercase underline style={styles.price}>
              {t('bag.removeActionTitle')}
            </Typography>
          </Touchable>
        ) : null}
      </GridColumn>
    </GridRow>
  );
}

/**
 * Allows two lines for a name, or one if the tile would be too high for a small phone. The number is chosen
 * only once, so that no text moves later.
 */
const useNameLines = () => {
  const { height: frameHeight } = useSafeAreaFrame();
  const [count, setCount] = useState<1 | 2>();
  const decide = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    // A layout without height says nothing about the tile, but would count as low enough and fix
    // two lines for good.
    if (height <= 0) return;
    // With a frame 600 high, the limit is 100 plus two units: a middle column above that gets a
    // name of one line.
    const isTooHigh = height - styleVariables.$unit * 2 > frameHeight / 6;
    // The first decision wins. Cutting the name to one line lowers the column and causes another
    // layout, whose smaller height could otherwise bring the second line back and make the tile
    // jump between the two.
    setCount((decided) => decided ?? (isTooHigh ? 1 : 2));
  };
  // Two lines apply until the first measurement, so that the column is measured with the longest
  // name it may show.
  return { count: count ?? 2, decide };
};

/**
 * Extends the touch area of the small text links on each side. The component can use this and the
 * constants below because it reads them only when it renders.
 */
const LINK_MARGIN = 11;
/**
 * The proportions of the image variant. They give the image its height before it has loaded, so
 * that the row doesn't grow afterwards. Inside `decide`, `height` is the measured one instead.
 */
const { width, height } = imageDimensions[EImageVariant.MEDIUM_PRODUCT_CARD];

/**
 * The automatic top margin of `link` takes up the free height of the column and so moves the link
 * to its lower end.
 */
const styles = createStyles({
  imageAtBottom: { justifyContent: 'flex-end' },
  image: { width: '100%', aspectRatio: width / height, marginTop: '$unit / 1.5' },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '$unit' },
  marks: { alignItems: 'center' },
  itemsLeft: { color: '$textColorSecondary' },
  sale: { color: '$textColorSale' },
  prices: { alignItems: 'flex-end' },
  // Lets a long amount extend to the left, beside the name of the brand, so that it stays on one line.
  price: { textAlign: 'right', marginLeft: '$unit * -6' },
  formerPrice: { color: '$textColorDisabled', textDecorationLine: 'line-through' },
  link: { marginTop: 'auto', paddingTop: '$unit * 2' },
  japaneseLink: { minHeight: '10%' },
});
