import { type RouteProp, useRoute } from '@react-navigation/native';
import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import type { ReturnStackParams } from '../../navigation/routeParams';
import type { ERoute } from '../../navigation/routes';
import { createStyles } from '../../ui/createStyles';
import { Header } from '../../ui/headers/Header';
import { Confirmation } from '../checkout/Confirmation';
import { useReturnOrderConfirmationScreen } from './useReturnOrderConfirmationScreen';

const shippingTexts = {
  free: {
    shipping: 'returnOrderConfirmationScreen.deliveryFreeDescription',
    instructions: 'returnOrderConfirmationScreen.instructionsDeliveryFreeDescription',
  },
  ofCustomer: {
    shipping: 'returnOrderConfirmationScreen.deliveryCustomerCoveredDescription',
    instructions: 'returnOrderConfirmationScreen.instructionsDeliveryCustomerCoveredDescription',
  },
} as const;

/** The shop has taken the request; how the parcel gets there. */
export const ReturnOrderConfirmationScreen = () => {
  const { t } = useTranslation();
  const { params } =
    useRoute<RouteProp<ReturnStackParams, typeof ERoute.RETURN_ORDER_CONFIRMATION>>();
  const { handleClose, handleOpenMail } = useReturnOrderConfirmationScreen();
  const { isFreeShipping } = params;
  const texts =
    isFreeShipping === undefined
      ? undefined
      : shippingTexts[isFreeShipping ? 'free' : 'ofCustomer'];
  return (
    <View style={styles.screen}>
      <Header borderless rightButton={{ label: t('header.done'), onPress: handleClose }} />
      <Confirmation
        isReturnConfirmation
        title={t('returnOrderConfirmationScreen.navigationTitle')}
        message={t('returnOrderConfirmationScreen.checkEmailInstructionsTitle')}
        products={params.itemsToReturn.map((item) => ({
          ...item,
          displayPriceFormatted: item.displayPrice,
          fullPriceFormatted: item.fullPrice,
        }))}
        confirmationIdLabel={t('returnOrderConfirmationScreen.returnNumberTitle')}
        confirmationId={params.authorizationNumber}
        shipping={texts && t(texts.shipping)}
        instructions={texts && t(texts.instructions)}
        primaryButtonLabel={t('returnOrderConfirmationScreen.mailButton')}
        onPressPrimaryButton={handleOpenMail}
      />
    </View>
  );
};

const styles = createStyles({ screen: { flex: 1, backgroundColor: '$backgroundColorDefault' } });
