import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { appTestIDs } from '../../../ui/testIDs';
import { createStyles } from '../../../ui/createStyles';
import { Button } from '../../../ui/Button';
import { Container } from '../../../ui/layout/Container';
import { Typography } from '../../../ui/Typography';
import { BagOrder } from '../../bag/BagOrder';
import { BagOrderHeader } from '../../bag/BagOrderHeader';
import type { LineItem } from '../../bag/lineItems';
import { getOrderDisplayName } from '../getOrderDisplayName';
import { isStopped } from '../isStopped';
import { EOrderStatus, EReturnStatus } from '../orderEnumerations';
import type { PaymentMethodDisplay } from '../paymentMethodDisplay';
import { DetailsEntry } from './DetailsEntry';
import { DetailsSection } from './DetailsSection';
import { OrderAddressDetails, type OrderAddress } from './OrderAddressDetails';
import { PaymentDetails } from './PaymentDetails';

export type DetailsTotals = {
  /** Beside the way of paying. */
  totalFormatted?: string;
  /** The last line under the pieces. */
  finalTotalFormatted?: string;
  subtotalFormatted?: string;
  shippingFormatted?: string;
  returnFeeFormatted?: string;
};

export type OrderDetailsItemProps = {
  /** The displayed number. */
  id: string;
  /** The place among the parts of a return. */
  index?: number;
  status: string;
  isOrderAReturn: boolean;
  /** A record of its own, whose statuses have texts of their own. */
  isV2Return?: boolean;
  formattedDate: string;
  /** Whether the order can still be changed and cancelled. */
  shouldDisplayCTAs?: boolean;
  isReturnable?: boolean;
  returnInvoice?: string;
  refundDate?: string;
  shouldDisplayPaymentInfo?: boolean;
  totals: DetailsTotals;
  paymentMethod?: PaymentMethodDisplay;
  billingAddress?: OrderAddress | null;
  shippingAddress?: OrderAddress | null;
  delivery?: { carrierName: string | null; trackingUrl: string | null } | null;
  products: readonly LineItem[];
  taxes: Parameters<typeof BagOrder>[0]['taxes'];
  currency: string;
  onModifyOrderPress?: () => void;
  onCancelOrderPress?: () => void;
  onTrackOrderPress?: () => void;
  onReturnItemsPress?: () => void;
  onNavigateToProduct: (item: LineItem) => void;
};

const ids = appTestIDs.OrderDetailsScreen;

/** "SWIFT PARCEL" gives "Swift parcel". */
const capitalise = (text: string) => text.slice(0, 1).toUpperCase() + text.slice(1).toLowerCase();

/** One order, or one part of a return. */
export function OrderDetailsItem({
  index = 0,
  status,
  isOrderAReturn,
  shouldDisplayPaymentInfo = true,
  totals,
  billingAddress,
  shippingAddress,
  delivery,
  products,
  ...item
}: OrderDetailsItemProps) {
  const { t } = useTranslation();

  const drawAddresses = () => (
    <>
      {billingAddress ? (
        <OrderAddressDetails
          title={t('orderDetailsViewController.billingAddressCellTitle')}
          address={billingAddress}
          testIDs={{
            heading: ids.billingAddressHeader,
            firstLine: ids.billingAddressFirstLine,
            secondLine: ids.billingAddressSecondLine,
            thirdLine: ids.billingAddressThirdLine,
          }}
        />
      ) : null}
      {shippingAddress ? (
        <OrderAddressDetails
          title={t('orderDetailsViewController.shippingAddressCellTitle')}
          address={shippingAddress}
          testIDs={{
            heading: ids.shippingAddressHeader,
            firstLine: ids.shippingAddressFirstLine,
            secondLine: ids.shippingAddressSecondLine,
            thirdLine: ids.shippingAddressThirdLine,
          }}
        />
      ) : null}
      {delivery ? (
        <DetailsEntry
          heading={t('orderDetailsViewController.delivery')}
          headingTestID={ids.deliveryHeader}
          text={capitalise(delivery.carrierName ?? '')}
          testID={ids.deliveryCarrier}
        />
      ) : null}
    </>
  );

  return (
    <View style={index > 0 && styles.following}>
      <DetailsSection>
        <Typography
          size="sm"
          uppercase
          testID={ids.status}
          style={isStopped(status) && styles.stopped}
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
      {item.shouldDisplayCTAs ? (
        <DetailsSection>
          <Button
            title={t('orderDetailsViewController.actionEditOrderTitle')}
            onPress={item.onModifyOrderPress}
            testID={ids.editButton}
          />
          <Button
            variant="secondary"
            title={t('orderDetailsViewController.actionCancelOrderTitle')}
            onPress={item.onCancelOrderPress}
            testID={ids.cancelButton}
            style={styles.secondButton}
          />
        </DetailsSection>
      ) : null}
      {status === EOrderStatus.SHIPPED ? (
        <DetailsSection>
          <Button
            title={t('orderDetailsViewController.trackOrder')}
            disabled={!delivery?.trackingUrl}
            onPress={item.onTrackOrderPress}
            testID={ids.trackButton}
          />
          {item.isReturnable ? (
            <Button
              variant="secondary"
              title={t('orderDetailsViewController.returnItems')}
              onPress={item.onReturnItemsPress}
              testID={ids.returnButton}
              style={styles.secondButton}
            />
          ) : null}
        </DetailsSection>
      ) : null}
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
        {isOrderAReturn ? null : drawAddresses()}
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

const styles = createStyles({
  following: { marginTop: '$unit * 12' },
  stopped: { color: '$textColorError' },
  secondButton: { marginTop: '$unit' },
  details: { gap: '$unit * 4', paddingVertical: '$unit * 3' },
  columns: { marginTop: '$unit * 2' },
});
