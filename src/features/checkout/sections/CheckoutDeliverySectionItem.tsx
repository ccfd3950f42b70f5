/*
 * Shows the delivery choice as a row of the checkout and decides where a press on it leads. The
 * hook combines the order, the chosen method and the form's address error into what the row needs,
 * and the component only lays that out. Without an offer it passes null as children, which makes
 * `CheckoutSectionItem` fall back to the placeholder.
 */
import { useFormState } from 'react-hook-form';

import { useTranslation } from '../../../i18n/useTranslation';
import { openCheckoutStep } from '../../../navigation/openCheckoutStep';
import { ERoute } from '../../../navigation/routes';
import { clock } from '../../../platform/clock';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { useCheckout } from '../checkout';
import { useCheckoutTime } from '../checkoutTime';
import { CheckoutSectionItem } from './CheckoutSectionItem';
import { useAskForAddress } from './useAskForAddress';

const useCheckoutDeliverySectionItem = () => {
  const { form, shippingAddress, deliveryMethod, order } = useCheckout();
  const { errors } = useFormState({ control: form.control, name: 'shippingAddress' });
  const { setDeliveryTimeStarted } = useCheckoutTime();
  const askForAddress = useAskForAddress();
  // The start time is taken at the press, before the step opens, so the measured time includes the
  // opening of the screen.
  const openDeliveryMethod = () => {
    setDeliveryTimeStarted(clock.now());
    openCheckoutStep(ERoute.SELECT_DELIVERY_METHOD);
  };
  // The delivery options arrive together with the prices.
  const hasOffers = Boolean(order?.shipping.offers?.length);
  // The address comes first: without an address id, a press asks for one even if offers exist.
  // With an id and two offers, it opens the delivery step. With an id and an empty or missing
  // list, `handlePress` is undefined, which disables the row and hides its chevron.
  return {
    hasError: Boolean(errors.shippingAddress?.id),
    offer: deliveryMethod?.name ? deliveryMethod : undefined,
    handlePress: !shippingAddress?.id ? askForAddress : hasOffers ? openDeliveryMethod : undefined,
  };
};

export function CheckoutDeliverySectionItem() {
  const { t } = useTranslation();
  const { hasError, offer, handlePress } = useCheckoutDeliverySectionItem();
  const ids = appTestIDs.Checkout;
  return (
    <CheckoutSectionItem
      label={t('checkout.delivery')}
      placeholder={t('checkout.deliveryPlaceholder')}
      hasError={hasError}
      onPress={handlePress}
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
