import type { ProductSummary } from '../../../data/products/productSummary';
import { useTranslation } from '../../../i18n/useTranslation';
import { appTestIDs } from '../../../ui/testIDs';
import type { ProductInfo } from '../productInfo';
import { ProductWidget } from './ProductWidget';
import { getWidgets } from './productWidgets';
import { useRelatedProducts } from './useRelatedProducts';

const testIDs = appTestIDs.PDP;

type ProductWidgetsProps = {
  product: ProductSummary;
  info: ProductInfo;
  styledWith: readonly ProductSummary[];
  othersHaveViewed: readonly ProductSummary[];
  onPressBrand: () => void;
  onPressCategory: () => void;
};

/** The rows of suggested products at the end of the product page. */
export function ProductWidgets({
  product,
  info,
  styledWith,
  othersHaveViewed,
  onPressBrand,
  onPressCategory,
}: ProductWidgetsProps) {
  const { t } = useTranslation();
  const related = useRelatedProducts({
    gender: product.gender,
    brandId: product.brandId,
    categoryId: info.categoryId,
  });
  const shown = getWidgets(product.id, [
    { id: 'styledWith', title: t('productInfo.styledWith'), products: styledWith },
    {
      id: 'relatedBrand',
      title: info.brandName,
      products: related?.sameBrandProducts ?? [],
    },
    {
      id: 'relatedCategory',
      title: info.categoryName,
      products: related?.sameCategoryProducts ?? [],
    },
    {
      id: 'othersHaveViewed',
      title: t('productInfo.othersHaveViewed'),
      products: othersHaveViewed,
    },
  ]);
  const presses = { relatedBrand: onPressBrand, relatedCategory: onPressCategory };
  return shown.map((widget, widgetIndex) => (
    <ProductWidget
      key={widget.id}
      widget={widget}
      widgetIndex={widgetIndex}
      availableWidgets={shown.map(({ id }) => id).join()}
      sku={info.sizeDetails[0]?.sku ?? ''}
      onPressHeader={
        widget.id === 'relatedBrand' || widget.id === 'relatedCategory'
          ? presses[widget.id]
          : undefined
      }
      {...rowTestIDs[widget.id]}
    />
  ));
}

const rowTestIDs = {
  styledWith: { testID: testIDs.styledWithWidget, titleTestID: testIDs.styledWithText },
  relatedBrand: { testID: testIDs.brandWidget },
  relatedCategory: { testID: testIDs.categoryWidget },
  othersHaveViewed: {
    testID: testIDs.otherHaveViewedWidget,
    titleTestID: testIDs.otherHaveViewedText,
  },
};
