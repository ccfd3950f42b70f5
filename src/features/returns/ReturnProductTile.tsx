import { View } from 'react-native';

import { getShownSize } from '../../data/sizes/sortSizes';
import { useTranslation } from '../../i18n/useTranslation';
import { accessibilityLabels } from '../../ui/accessibilityLabels';
import { createStyles } from '../../ui/createStyles';
import { CheckboxMark } from '../../ui/forms/CheckboxMark';
import { CloudinaryImage } from '../../ui/images/CloudinaryImage';
import { EImageVariant } from '../../ui/images/imageVariants';
import { GridColumn } from '../../ui/layout/GridColumn';
import { GridRow } from '../../ui/layout/GridRow';
import { appTestIDs } from '../../ui/testIDs';
import { Touchable } from '../../ui/Touchable';
import { Typography } from '../../ui/Typography';
import { canReturn, getDiscount, type ReturnItem } from './returnItem';

type ReturnProductTileProps = {
  item: ReturnItem;
  isItemChecked?: boolean;
  /** Missing if the items can't be selected. */
  onPressItem?: (item: ReturnItem) => void;
};

const ids = appTestIDs.ReturnProductTile;

/** An item of an order, and whether it can be returned. */
export function ReturnProductTile({
  item,
  isItemChecked = false,
  onPressItem,
}: ReturnProductTileProps) {
  const { t } = useTranslation();
  const { sku, brand, name, displayPrice, fullPrice, isDiscounted } = item;
  const size = getShownSize(item.size);
  const isReturnable = canReturn(item);
  const isPressable = isReturnable && onPressItem !== undefined;
  const discount = getDiscount(item);
  const discountText = discount ? t('productInfo.labelDiscount', { value: discount }) : undefined;
  const isIneligible = !item.isFinalSale && !isReturnable && !item.authorizationNumber;
  const colour = !isReturnable && styles.disabled;
  const saleColour = isReturnable ? styles.sale : styles.disabled;

  const content = (
    <GridRow style={styles.row}>
      <GridColumn size={3}>
        {item.imageUrl ? (
          <CloudinaryImage
            imgSrc={item.imageUrl}
            variant={EImageVariant.MEDIUM_PRODUCT_CARD}
            resizeMode="contain"
            testID={ids.image}
            style={[styles.image, !isReturnable && styles.faded]}
          />
        ) : null}
        {isPressable ? (
          <View style={styles.mark}>
            <CheckboxMark isChecked={isItemChecked} testID={ids.image} />
          </View>
        ) : null}
      </GridColumn>
      <GridColumn size={6} style={styles.description}>
        <Typography uppercase testID={ids.brand} style={colour}>
          {brand}
        </Typography>
        <Typography numberOfLines={2} ellipsizeMode="tail" testID={ids.name} style={colour}>
          {name}
        </Typography>
        {size ? (
          <Typography testID={ids.size} style={colour}>
            {t('productInfo.labelSize', { size })}
          </Typography>
        ) : null}
        {isDiscounted && discountText ? (
          <Typography testID={ids.discount} style={saleColour}>
            {discountText}
          </Typography>
        ) : null}
        {item.isFinalSale ? (
          <Typography testID={ids.finalSale} style={saleColour}>
            {t('bag.finalSale')}
          </Typography>
        ) : null}
        {isIneligible ? (
          <Typography testID={ids.noReturnEligible} style={styles.disabled}>
            {t('returnProductTile.notReturnEligible')}
          </Typography>
        ) : null}
        {item.authorizationNumber ? (
          <Typography testID={ids.authorizationNumber} style={styles.disabled}>
            {item.authorizationNumber}
          </Typography>
        ) : null}
      </GridColumn>
      <GridColumn size={3} style={styles.prices}>
        <Typography testID={ids.displayPrice} style={colour}>
          {displayPrice}
        </Typography>
        {isDiscounted ? (
          <Typography testID={ids.fullPrice} style={styles.regularPrice}>
            {fullPrice}
          </Typography>
        ) : null}
      </GridColumn>
    </GridRow>
  );

  const spoken = {
    accessibilityLabel: accessibilityLabels.returnProductTile({
      authorizationNumber: item.authorizationNumber ?? undefined,
      brand,
      name,
      size,
      displayPrice: displayPrice ?? undefined,
      fullPrice: fullPrice ?? undefined,
      discount: discountText,
    }),
    accessibilityHint: item.isFinalSale
      ? t('bag.finalSale')
      : isIneligible
        ? t('returnProductTile.notReturnEligible')
        : undefined,
    testID: ids.container(sku),
  };
  return isPressable ? (
    <Touchable
      {...spoken}
      accessibilityRole="checkbox"
      aria-checked={isItemChecked}
      activeOpacity={1}
      onPress={() => onPressItem(item)}
    >
      {content}
    </Touchable>
  ) : (
    <View {...spoken} accessible role="img">
      {content}
    </View>
  );
}

const styles = createStyles({
  row: {
    paddingVertical: '$unit * 2',
    paddingHorizontal: '$containerPadding',
    marginHorizontal: 0,
  },
  image: { height: 127 },
  faded: { opacity: '$disabledOpacity' },
  mark: { position: 'absolute', top: 0, left: '$gridGutterHalf' },
  description: { gap: 2 },
  prices: { alignItems: 'flex-end' },
  disabled: { color: '$textColorDisabled' },
  sale: { color: '$textColorSale' },
  regularPrice: { color: '$textColorDisabled', textDecorationLine: 'line-through' },
});
