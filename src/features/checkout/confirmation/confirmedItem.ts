import { UNI_SIZE } from '../../../data/sizes/sortSizes';
import type { Translate } from '../../../i18n/localeSetup';

/** A piece of an order, or one that is sent back. */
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

/** Returns come without formatted prices. */
export const getFullPriceText = (item: ConfirmedItem, isReturnConfirmation: boolean): string =>
  isReturnConfirmation
    ? String(item.fullPrice || item.displayPrice || '')
    : (item.fullPriceFormatted ?? '');

export const parsePrice = (item: ConfirmedItem, fullPrice: string) =>
  item.isDiscounted
    ? { currentPrice: item.displayPriceFormatted ?? '', regularPrice: fullPrice }
    : { currentPrice: fullPrice };

export const parseProductTileContent = (
  { brand, name, size }: ConfirmedItem,
  fullDetail: boolean,
  t: Translate,
) =>
  fullDetail
    ? {
        heading: brand ?? undefined,
        title: name ?? undefined,
        subtitle: size && size !== UNI_SIZE ? t('productInfo.labelSize', { size }) : undefined,
      }
    : { title: brand ?? undefined };
