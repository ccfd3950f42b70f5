import { useFormState } from 'react-hook-form';

import { useTranslation } from '../../../i18n/useTranslation';
import { openCheckoutStep } from '../../../navigation/openCheckoutStep';
import { ERoute } from '../../../navigation/routes';
import { clock } from '../../../platform/clock';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { useCheckoutTime } from '../checkoutTime';
import { useCheckout } from '../draftOrder';
import { CheckoutSectionItem } from './CheckoutSectionItem';

const useCheckoutDeliverySectionItem = () => {
  const { form, shippingAddress, deliveryMethod, order } = useCheckout();
  const { errors } = useFormState({ control: form.control, name: 'shippingAddress' });
  const { setDeliveryTimeStarted } = useCheckoutTime();
  return {
    // Offers depend on where the order goes, and come with its prices.
    active: Boolean(shippingAddress?.id && order?.shipping.offers?.length),
    hasError: Boolean(errors.shippingAddress?.id),
    offer: deliveryMethod?.name ? deliveryMethod : undefined,
    handleOpenDeliveryMethod() {
      setDeliveryTimeStarted(clock.now());
      openCheckoutStep(ERoute.SELECT_DELIVERY_METHOD);
    },
  };
};

/** How the order gets there, and when. */
export function CheckoutDeliverySectionItem() {
  const { t } = useTranslation();
  const { active, hasError, offer, handleOpenDeliveryMethod } = useCheckoutDeliverySectionItem();
  const ids = appTestIDs.Checkout;
  return (
    <CheckoutSectionItem
      label={t('checkout.delivery')}
      placeholder={t('checkout.deliveryPlaceholder')}
      hasError={hasError}
      onPress={active ? handleOpenDeliveryMethod : undefined}
      testID={ids.deliveryOption}
      labelTestID={ids.deliveryLabel}
      iconTestId={ids.deliveryIcon}
    >
      {offer ? (
        <>
          <Typography>{offer.formattedSelectedLine1}</Typography>
          <Typography testID={ids.deliveryText}>{offer.formattedSelectedLine2}</Typography>
        </>
      ) : null}
    </CheckoutSectionItem>
  );
}
