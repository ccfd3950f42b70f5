import { FlatList, View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { EDataSource } from '../../../base/enums';
import type { ProductSummary } from '../../../data/products/productSummary';
import { openProduct } from '../../../navigation/openProduct';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { accessibilityLabels } from '../../../ui/accessibilityLabels';
import { createStyles } from '../../../ui/createStyles';
import { Icon } from '../../../ui/Icon';
import { ESvg } from '../../../ui/icons/svgNames';
import { EImageVariant, PORTRAIT_RATIO } from '../../../ui/images/imageVariants';
import { Container } from '../../../ui/layout/Container';
import { ScrollPriority } from '../../../ui/layout/ScrollPriority';
import { ProductTile } from '../../../ui/products/ProductTile';
import { styleVariables } from '../../../ui/styleVariables';
import { Touchable } from '../../../ui/Touchable';
import { TouchableRow } from '../../../ui/TouchableRow';
import { Typography } from '../../../ui/Typography';
import type { ProductWidgetRecord } from './productWidgets';

const { $unit, $containerPadding } = styleVariables;
const VISIBLE_PRODUCTS = 3.5;
const HEADER_MARGIN = { top: 7 };

/** Room for three products and half of a fourth, which shows that there are more. */
const getWidgetLayout = (windowWidth: number) => {
  const imageWidth = (windowWidth - $unit * 3 - $containerPadding) / VISIBLE_PRODUCTS;
  return {
    imageWidth,
    minHeight: Math.ceil(imageWidth * PORTRAIT_RATIO) + $unit * 6,
  };
};

type ProductWidgetProps = {
  widget: ProductWidgetRecord;
  /** The position of this row among all rows on the page. */
  widgetIndex: number;
  /** The ids of all rows on the page. */
  availableWidgets: string;
  /** A sku of the product whose page this is. */
  sku: string;
  /** Opens the whole list. Without it, the title isn't a link. */
  onPressHeader?: () => void;
  testID?: string;
  titleTestID?: string;
};

/** A row of suggested products under a title. */
export function ProductWidget({
  widget,
  widgetIndex,
  availableWidgets,
  sku,
  onPressHeader,
  testID,
  titleTestID,
}: ProductWidgetProps) {
  const { width } = useSafeAreaFrame();
  const { imageWidth, minHeight } = getWidgetLayout(width);
  const { id, title, products } = widget;

  const header = (
    <Container style={styles.header}>
      <Typography uppercase testID={titleTestID}>
        {title}
      </Typography>
      {onPressHeader ? <Icon svg={ESvg.CHEVRON} size="sm" /> : null}
    </Container>
  );
  const handlePressHeader = () => {
    void logAppEvent(EventType.ProductDetailsPageWidgetSuggestionClicked, {
      widgetId: id,
      currentSku: sku,
      widgetPosition: widgetIndex,
      linksTo: 'plp',
      listedWidgets: availableWidgets,
      clickedSku: sku,
    });
    onPressHeader?.();
  };

  return (
    <View style={styles.widget}>
      {onPressHeader ? (
        <Touchable hitSlop={HEADER_MARGIN} onPress={handlePressHeader} testID={testID}>
          {header}
        </Touchable>
      ) : (
        <View testID={testID}>{header}</View>
      )}
      <ScrollPriority direction="horizontal" canScroll={products.length > VISIBLE_PRODUCTS}>
        <FlatList
          horizontal
          data={products}
          keyExtractor={(product, index) => `${product.id}-${index}`}
          renderItem={({ item, index }) => (
            <ProductWidgetItem
              product={item}
              index={index}
              widgetId={id}
              widgetIndex={widgetIndex}
              availableWidgets={availableWidgets}
              width={imageWidth}
            />
          )}
          removeClippedSubviews
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={[styles.list, { minHeight }]}
        />
      </ScrollPriority>
    </View>
  );
}

type ProductWidgetItemProps = {
  product: ProductSummary;
  index: number;
  widgetId: string;
  widgetIndex: number;
  availableWidgets: string;
  width: number;
};

function ProductWidgetItem({
  product,
  index,
  widgetId,
  widgetIndex,
  availableWidgets,
  width,
}: ProductWidgetItemProps) {
  const { id, name, brandName, images, price, productCode } = product;
  const open = () => {
    void logAppEvent(EventType.ProductDetailsPageWidgetSuggestionClicked, {
      widgetId,
      currentSku: productCode,
      widgetPosition: widgetIndex,
      linksTo: 'pdp',
      listedWidgets: availableWidgets,
      clickedSku: productCode,
      productPosition: index,
    });
    openProduct({ product, id: String(id), dataSource: EDataSource.HALCYRA });
  };
  return (
    <TouchableRow
      accessibilityRole="link"
      accessibilityLabel={accessibilityLabels.productGridItem(
        name,
        price.currentPrice,
        price.regularPrice,
      )}
      accessibilityDetails={[brandName]}
      onPress={open}
      testID={`productGridItem_${widgetIndex}`}
    >
      <ProductTile
        image={images[0]}
        imageVariant={EImageVariant.MEDIUM_PRODUCT_CARD}
        title={brandName}
        price={price}
        widgetIndex={widgetIndex}
        width={width}
      />
    </TouchableRow>
  );
}

const styles = createStyles({
  // The negative margin cancels the drawer's padding, so that the row is as wide as the screen.
  widget: { marginTop: '$unit * 6', marginHorizontal: '0 - $containerPadding' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: '$unit',
    marginBottom: '$unit * 2',
  },
  list: {
    paddingLeft: '$containerPadding',
    paddingRight: '$unit',
    columnGap: '$unit',
  },
});
