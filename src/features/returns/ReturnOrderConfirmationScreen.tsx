import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import type { ReturnStackParams } from '../../navigation/routeParams';
import { ERoute } from '../../navigation/routes';
import { haptics } from '../../platform/haptics';
import { mailInbox } from '../../platform/mailInbox';
import { createStyles } from '../../ui/createStyles';
import { Header } from '../../ui/headers/Header';
import { layoutShifts } from '../../ui/layoutShifts';
import { Confirmation } from '../checkout/Confirmation';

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

const useReturnOrderConfirmationScreen = () => {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    haptics.trigger('impactLight');
    // This screen may open between two taps on the request button: the second tap must press nothing here.
    layoutShifts.reportMove();
  }, []);

  const handleClose = () =>
    navigation.navigate(
      ERoute.TABS,
      { screen: ERoute.TAB_PROFILE, params: { screen: ERoute.PROFILE, pop: true } },
      { pop: true },
    );

  // The return has already been sent, so going back closes all of its screens.
  const close = useEffectEvent(handleClose);
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (event.data.action.type !== 'GO_BACK') return;
        event.preventDefault();
        close();
      }),
    [navigation],
  );

  return { handleClose, handleOpenMail: () => void mailInbox.open().catch(() => {}) };
};

/** Confirms the return, and explains how to send the parcel. */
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
