import { useLanguage } from '../../../i18n/useLanguage';
import { locales } from '../../../platform/locales';
import { isReturn, type OrderTileItem } from '../returnOrOrder';

/** Called with an order's id or a return's authorization number; the other one is null. */
export type OpenEntry = (
  orderId: number | string | null,
  returnAuthorization: string | null,
) => void;

export const useOrderTileContainer = (item: OrderTileItem, onPress?: OpenEntry) => {
  const { localizeDate } = useLanguage();
  if (isReturn(item)) {
    const { returnAuthorizationNumber, dateRequestedFormatted, supportText } = item;
    return {
      formattedItem: {
        formattedDate: dateRequestedFormatted ?? '',
        returnAuthorizationNumber,
        supportText: supportText ?? undefined,
      },
      handlePress: onPress && (() => onPress(null, returnAuthorizationNumber)),
    };
  }
  return {
    formattedItem: {
      formattedDate: localizeDate({
        date: item.orderDate ?? '',
        hideSeconds: true,
        use24Hour: locales.uses24HourClock(),
      }),
      orderNumber: `#${item.invoiceId ?? ''}`,
    },
    handlePress: onPress && (() => onPress('id' in item ? item.id : item.orderId, null)),
  };
};
