import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { openCheckoutStep } from '../../../navigation/openCheckoutStep';
import { ERoute } from '../../../navigation/routes';
import { createStyles } from '../../../ui/createStyles';
import { Icon } from '../../../ui/Icon';
import { ESvg } from '../../../ui/icons/svgNames';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { toPlaceLine } from '../../addresses/placeLine';
import { useGetCountries } from '../../addresses/useGetCountries';
import { useCheckout } from '../../checkout/checkout';
import type { CheckoutAddress } from '../../checkout/orderFormValues';

/** The address in three lines. The country is left out until its name has loaded. */
const describeBillingAddress = (
  address: CheckoutAddress,
  getCountryNameByCode: (code: string) => string | undefined,
): string[] => [
  `${address.firstName} ${address.lastName}`,
  [address.address1, address.address2, address.address3].filter(Boolean).join(', '),
  toPlaceLine([address.city, getCountryNameByCode(address.countryCode)], address.postCode),
];

const useBillingAddress = () => {
  const { billingAddress, shippingAddress } = useCheckout().values;
  const { getCountryNameByCode } = useGetCountries();
  const address = billingAddress ?? shippingAddress;
  return {
    address: address && describeBillingAddress(address, getCountryNameByCode),
    isSameAsShipping: !billingAddress || billingAddress.id === shippingAddress?.id,
    handleSelectAddress: () => openCheckoutStep(ERoute.SELECT_BILLING_ADDRESS),
  };
};

/** Shows the card's billing address. A press opens the list of addresses. */
export function BillingAddress() {
  const { t } = useTranslation();
  const { address, isSameAsShipping, handleSelectAddress } = useBillingAddress();
  if (!address) return null;
  return (
    <>
      <View style={styles.header}>
        <Typography size="sm" uppercase accessibilityRole="header">
          {t('billingAddress.title')}
        </Typography>
      </View>
      <Touchable onPress={handleSelectAddress} style={styles.address}>
        <GridRow style={styles.line}>
          <GridColumn size={11}>
            {address.map((line, at) => (
              <Typography key={at}>{line}</Typography>
            ))}
            {isSameAsShipping ? (
              <Typography size="sm" uppercase style={styles.same}>
                {t('billingAddress.sameAsShipping')}
              </Typography>
            ) : null}
          </GridColumn>
          <GridColumn size={1} style={styles.end}>
            <Icon svg={ESvg.CHEVRON} size="sm" />
          </GridColumn>
        </GridRow>
      </Touchable>
    </>
  );
}

const styles = createStyles({
  // `header` and `address` extend over the form's padding, to the edges of the screen.
  header: {
    height: '$unit * 6',
    justifyContent: 'center',
    marginHorizontal: '0 - $containerPadding',
    paddingHorizontal: '$containerPadding',
    borderBottomWidth: 1,
    borderColor: '$dividerColor',
  },
  address: {
    marginHorizontal: '0 - $containerPadding',
    paddingHorizontal: '$containerPadding',
    paddingVertical: '$unit * 3.3',
    borderBottomWidth: 1,
    borderColor: '$dividerColor',
  },
  line: { alignItems: 'center' },
  same: { marginTop: '$unit', color: '$textColorSecondary' },
  end: { alignItems: 'flex-end' },
});
