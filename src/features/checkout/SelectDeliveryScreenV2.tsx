/*
 * Lets the customer choose one of the order's delivery offers, shown as a group of radio buttons.
 * The hook reads the offers and the current choice from the checkout; choosing one hands it to the
 * checkout and then closes the screen in the same way as the back button.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { ModalWrapper } from '../../ui/ModalWrapper';
import { useCheckout } from './checkout';
import { useCheckoutTime } from './checkoutTime';
import { DeliveryMethodItemV2 } from './delivery/DeliveryMethodItemV2';

const useSelectDeliveryScreenV2 = () => {
  const navigation = useNavigation();
  const { order, values, updateDeliveryMethod } = useCheckout();
  const { setDeliveryTimeEnded } = useCheckoutTime();
  const handleBack = () => {
    setDeliveryTimeEnded();
    navigation.goBack();
  };
  // Without an order, the list of offers is empty, and the screen shows its header above an empty
  // group.
  return {
    handleBack,
    deliveryMethods: order?.shipping.offers ?? [],
    selected: values.shippingMethodKeyName,
    handleSelectDeliveryMethod(methodKeyName: string, price: number) {
      // The choice is handed over before the screen goes back, and `setDeliveryTimeEnded` runs on
      // this path too.
      updateDeliveryMethod(methodKeyName, price);
      handleBack();
    },
  };
};

export const SelectDeliveryScreenV2 = () => {
  const { t } = useTranslation();
  const { handleBack, deliveryMethods, selected, handleSelectDeliveryMethod } =
    useSelectDeliveryScreenV2();
  const title = t('selectDeliveryView.navigationTitle');
  return (
    <ModalWrapper
      title={title}
      headerProps={{ leftButton: { label: t('header.back'), onPress: handleBack } }}
    >
      <View role="radiogroup" aria-label={title}>
        {deliveryMethods.map((method) => (
          <DeliveryMethodItemV2
            key={method.methodKeyName}
            method={method}
            active={method.methodKeyName === selected}
            onPress={handleSelectDeliveryMethod}
          />
        ))}
      </View>
    </ModalWrapper>
  );
};
