import type { Texts } from '../../i18n/localeSetup';
import { UNI_SIZE } from '../../data/sizes/sortSizes';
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

/** The texts of a product's tile: its designer alone, or all that a wish needs. */
export const parseProductTileContent = (
  product: HomeProduct,
  fullDetail: boolean,
  t: Texts['t'],
): ProductTileContent => {
  const brandName = product.brand?.name;
  if (!fullDetail) return { title: brandName };
  const sizeName = product.size?.displaySizeName;
  return {
    heading: brandName,
    title: product.name,
    subtitle:
      sizeName && sizeName !== UNI_SIZE
        ? t('productInfo.labelSize', { size: sizeName })
        : undefined,
    caption: getCaption(product, t),
  };
};
