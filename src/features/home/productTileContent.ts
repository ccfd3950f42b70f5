import type { Texts } from '../../i18n/localeSetup';
import { getShownSize } from '../../data/sizes/sortSizes';
import type { HomeProduct } from './homeProduct';

type ProductTileContent = {
  heading?: string;
  title?: string;
  subtitle?: string;
  caption?: string;
};

const getCaption = ({ isNotAvailable, size }: HomeProduct, t: Texts['t']): string | undefined => {
  if (isNotAvailable) return t('productInfo.itemNotAvailable');
  if (size?.isOutOfStock) return t('productInfo.sizeNotAvailable');
  return size?.isLowStock ? t('productInfo.labelItemsLeft', { count: size.stock }) : undefined;
};

/** The texts of a product tile. Without `fullDetail`, only the designer's name. */
export const parseProductTileContent = (
  product: HomeProduct,
  fullDetail: boolean,
  t: Texts['t'],
): ProductTileContent => {
  const brandName = product.brand?.name;
  if (!fullDetail) return { title: brandName };
  const size = getShownSize(product.size?.displaySizeName);
  return {
    heading: brandName,
    title: product.name,
    subtitle: size && t('productInfo.labelSize', { size }),
    caption: getCaption(product, t),
  };
};
