import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../../ui/createStyles';
import { EAddCreditCardField } from '../../ui/forms/fieldNames';
import { Form } from '../../ui/forms/Form';
import { getReverifyCVVSchema } from '../../ui/forms/validationSchemas';
import { ModalWrapper } from '../../ui/ModalWrapper';
import { useCloseForNextCustomer } from '../account/useCloseForNextCustomer';
import { useCheckout } from '../checkout/checkout';
import { BillingAddress } from './billing/BillingAddress';
import { HPCICVVField } from './cvv/HPCICVVField';
import type { VerifiedCode } from './cvv/useHPCICVVField';

const useReverifyCVVScreenV2 = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  useCloseForNextCustomer();
  const { creditCardNumber, creditCardType, setHPCISavedCreditCardCVV } = useCheckout();
  return {
    schema: getReverifyCVVSchema(t),
    creditCardNumber,
    creditCardType,
    handleBack: navigation.goBack,
    handleSubmit({ securityCode }: VerifiedCode) {
      // May be called twice: by the button, and by a late answer of the hosted card page.
      if (!securityCode || !navigation.isFocused()) return;
      setHPCISavedCreditCardCVV(securityCode);
      navigation.goBack();
    },
  };
};

/** Asks for the security code of a saved card. */
export const ReverifyCVVScreenV2 = () => {
  const { t } = useTranslation();
  const { schema, creditCardNumber, creditCardType, handleBack, handleSubmit } =
    useReverifyCVVScreenV2();
  return (
    <ModalWrapper
      title={t('checkout.reverifyTitle')}
      headerProps={{ leftButton: { label: t('header.back'), onPress: handleBack } }}
    >
      <Form
        validationSchema={schema}
        validationMode="all"
        avoidKeyboard
        useKeyboardAvoidingView={false}
        submitTitle={t('checkout.reverifySubmit')}
        onSubmit={handleSubmit}
      >
        <HPCICVVField
          name={EAddCreditCardField.CVV}
          creditCardNumber={creditCardNumber}
          creditCardType={creditCardType}
          onSubmit={handleSubmit}
        >
          <View style={styles.billing}>
            <BillingAddress />
          </View>
        </HPCICVVField>
      </Form>
    </ModalWrapper>
  );
};

const styles = createStyles({ billing: { marginTop: '$unit * 4' } });
