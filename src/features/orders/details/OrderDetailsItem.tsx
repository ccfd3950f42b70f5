/*
 * Lays out an order or a part of a return from top to bottom: status, number and date, action
 * buttons, refund and payment details, addresses, then the items with their totals. Both detail
 * containers convert their data into this component's props, so it works with formatted texts and
 * needs no knowledge of the source. The status and `isOrderAReturn` decide which blocks appear.
 */
import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { appTestIDs } from '../../../ui/testIDs';
import { createStyles } from '../../../ui/createStyles';
import { Container } from '../../../ui/layout/Container';
import { Typography } from '../../../ui/Typography';
import { BagOrder } from '../../bag/BagOrder';
import { BagOrderHeader } from '../../bag/BagOrderHeader';
import type { LineItem } from '../../bag/lineItems';
import { getOrderDisplayName } from '../getOrderDisplayName';
import { EReturnStatus, isCancelledOrOnHold } from '../orderEnumerations';
import type { PaymentMethodDisplay } from '../paymentMethodDisplay';
import { DetailsEntry } from './DetailsEntry';
import { DetailsSection } from './DetailsSection';
import { OrderActions, type OrderActionsProps } from './OrderActions';
import { ParcelDetails, type ParcelDetailsProps } from './ParcelDetails';
import { PaymentDetails } from './PaymentDetails';

/**
 * The amounts arrive formatted and are not calculated here. A missing subtotal or final total
 * becomes an empty text, while a missing shipping cost or return fee is passed on as undefined.
 */
type DetailsTotals = {
  /** Shown beside the payment method. */
  totalFormatted?: string;
  /** Shown in the last line below the items. */
  finalTotalFormatted?: string;
  subtotalFormatted?: string;
  shippingFormatted?: string;
  returnFeeFormatted?: string;
};

export type OrderDetailsItemProps = OrderActionsProps &
  ParcelDetailsProps & {
    /** The order's or return's number, as the customer sees it. */
    id: string;
    /** The position among the parts of a return. */
    index?: number;
    /**
     * When true, the date is worded as a creation date and the addresses and carrier are left out.
     */
    isOrderAReturn: boolean;
    /** A return from the newer order service, whose statuses have their own texts. */
    isV2Return?: boolean;
    formattedDate: string;
    /**
     * Shown together with `refundDate`, and only when the status is REFUNDED. If either is missing
     * then, its heading stays above an empty text.
     */
    returnInvoice?: string;
    refundDate?: string;
    /**
     * Shown unless this is set to false. `OrderDetailsContainer` doesn't set it, while
     * `ReturnDetailsContainer` works it out from the status.
     */
    shouldDisplayPaymentInfo?: boolean;
    totals: DetailsTotals;
    paymentMethod?: PaymentMethodDisplay;
    /**
     * The header above the items shows this list's length as its count.
     */
    products: readonly LineItem[];
    /**
     * The type is taken from `BagOrder`, which receives the value unchanged, so the two stay in
     * step.
     */
    taxes: Parameters<typeof BagOrder>[0]['taxes'];
    currency: string;
    onNavigateToProduct: (item: LineItem) => void;
  };

const ids = appTestIDs.OrderDetailsScreen;

/** One order, or one part of a return. */
export function OrderDetailsItem({
  index = 0,
  status,
  isOrderAReturn,
  shouldDisplayPaymentInfo = true,
  totals,
  products,
  ...item
}: OrderDetailsItemProps) {
  // `status` was taken out of `item` above, so it has to be passed to `OrderActions` separately.
  const { t } = useTranslation();
  // Only parts after the first get the wide top margin: index 0 gives `false`, which React Native
  // ignores as a style, and index 1 gives 12 units. Further down, the header's prices are switched
  // off while the status is CREATED.
  return (
    <View style={index > 0 && styles.following}>
      <DetailsSection>
        <Typography
          size="sm"
          uppercase
          testID={ids.status}
          style={isCancelledOrOnHold(status) && styles.stopped}
        >
          {getOrderDisplayName(t)(status, item.isV2Return)}
        </Typography>
        <Typography uppercase selectable testID={ids.id}>
          {item.id}
        </Typography>
        <Typography testID={ids.date}>
          {t(`orderDetailsViewController.${isOrderAReturn ? 'orderCreatedOn' : 'orderPlacedOn'}`, {
            date: item.formattedDate,
          })}
        </Typography>
      </DetailsSection>
      <OrderActions {...item} status={status} />
      <Container style={styles.details}>
        {status === EReturnStatus.REFUNDED ? (
          <>
            <DetailsEntry
              heading={t('orderDetailsViewController.returnInvoice')}
              headingTestID={ids.returnInvoiceHeader}
              text={item.returnInvoice ?? ''}
              testID={ids.returnInvoice}
            />
            <DetailsEntry
              heading={t('orderDetailsViewController.refundDate')}
              headingTestID={ids.refundDateHeader}
              text={item.refundDate ?? ''}
              testID={ids.refundDate}
            />
          </>
        ) : null}
        {shouldDisplayPaymentInfo ? (
          <PaymentDetails
            totalFormatted={totals.totalFormatted}
            paymentMethod={item.paymentMethod}
          />
        ) : null}
        {isOrderAReturn ? null : <ParcelDetails {...item} />}
        <BagOrderHeader
          count={products.length}
          displayPrices={status !== EReturnStatus.CREATED}
          style={styles.columns}
        />
      </Container>
      <BagOrder
        items={products}
        currency={item.currency}
        formatTotal={totals.subtotalFormatted ?? ''}
        formatFinalTotal={totals.finalTotalFormatted ?? ''}
        formattedShippingValue={totals.shippingFormatted}
        formattedReturnFee={totals.returnFeeFormatted}
        taxes={item.taxes}
        isOrderAReturn={isOrderAReturn}
        showActions={false}
        onPressItem={item.onNavigateToProduct}
      />
    </View>
  );
}

/**
 * `stopped` colours the status text of a cancelled or held order. `details` spaces its blocks with
 * a gap, so blocks that are left out leave no double space.
 */
const styles = createStyles({
  following: { marginTop: '$unit * 12' },
  stopped: { color: '$textColorError' },
  details: { gap: '$unit * 4', paddingVertical: '$unit * 3' },
  columns: { marginTop: '$unit * 2' },
});
