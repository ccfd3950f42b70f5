import { getShownSize } from '../../../data/sizes/sortSizes';
import type { Translate } from '../../../i18n/localeSetup';

/** An item of an order or a return. */
export type ConfirmedItem = {
  id?: string | number | null;
  brand?: string | null;
  name?: string | null;
  size?: string | null;
  imageUrl?: string | null;
  isDiscounted?: boolean | null;
  displayPriceFormatted?: string | null;
  fullPriceFormatted?: string | null;
  fullPrice?: string | number | null;
  displayPrice?: string | number | null;
};

/** In a return, `fullPrice` is already formatted. */
export const getFullPriceText = (item: ConfirmedItem, isReturnConfirmation: boolean): string =>
  isReturnConfirmation
    ? String(item.fullPrice || item.displayPrice || '')
    : (item.fullPriceFormatted ?? '');

export const parsePrice = (item: ConfirmedItem, fullPrice: string) =>
  item.isDiscounted
    ? { currentPrice: item.displayPriceFormatted ?? '', regularPrice: fullPrice }
    : { currentPrice: fullPrice };

export const parseProductTileContent = (
  { brand, name, size: sizeName }: ConfirmedItem,
  fullDetail: boolean,
  t: Translate,
) => {
  if (!fullDetail) return { title: brand ?? undefined };
  const size = getShownSize(sizeName);
  return {
    heading: brand ?? undefined,
    title: name ?? undefined,
    subtitle: size && t('productInfo.labelSize', { size }),
  };
};
