/*
 * Draws up to three blocks, each only if its data is present. The two addresses share one
 * component and differ in title and test IDs, and the carrier is a plain heading with text. The
 * blocks have no wrapper, so the parent's gap spaces them.
 */
import { useTranslation } from '../../../i18n/useTranslation';
import { appTestIDs } from '../../../ui/testIDs';
import { DetailsEntry } from './DetailsEntry';
import type { OrderActionsProps } from './OrderActions';
import { type OrderAddress, OrderAddressDetails } from './OrderAddressDetails';

/**
 * `delivery` takes its type from `OrderActions`, because `OrderDetailsItem` hands the same object
 * to both components.
 */
export type ParcelDetailsProps = Pick<OrderActionsProps, 'delivery'> & {
  billingAddress?: OrderAddress | null;
  shippingAddress?: OrderAddress | null;
};

const ids = appTestIDs.OrderDetailsScreen;

/** "SWIFT PARCEL" gives "Swift parcel". */
const capitalise = (text: string) => text.slice(0, 1).toUpperCase() + text.slice(1).toLowerCase();

/** The billing address, the shipping address and the carrier. */
export function ParcelDetails({ billingAddress, shippingAddress, delivery }: ParcelDetailsProps) {
  const { t } = useTranslation();
  // A null or undefined address leaves out its whole block, heading included. A delivery without a
  // carrier name is different: its heading still appears, above an empty text.
  return (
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
}
