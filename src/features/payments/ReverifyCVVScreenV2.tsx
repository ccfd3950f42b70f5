import { useNavigation } from '@react-navigation/native';

import { useTranslation } from '../../i18n/useTranslation';
import { Form } from '../../ui/forms/Form';
import { TextField } from '../../ui/forms/TextField';
import { getReverifyCVVSchema } from '../../ui/forms/validationSchemas';
import { ModalWrapper } from '../../ui/ModalWrapper';
import { useCheckout } from '../checkout/draftOrder';

/** The owner of a saved card gives its code once more. */
export const ReverifyCVVScreenV2 = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { setHPCISavedCreditCardCVV } = useCheckout();
  return (
    <ModalWrapper
      title={t('checkout.reverifyTitle')}
      headerProps={{ leftButton: { label: t('header.back'), onPress: navigation.goBack } }}
    >
      <Form
        validationSchema={getReverifyCVVSchema(t)}
        submitTitle={t('checkout.reverifySubmit')}
        onSubmit={({ securityCode }) => {
          setHPCISavedCreditCardCVV(securityCode);
          navigation.goBack();
        }}
      >
        <TextField
          name="securityCode"
          label={t('addCreditCard.creditCardCVVNumberLabel')}
          inputMode="numeric"
          maxLength={4}
          autoComplete="off"
          autoFocus
        />
      </Form>
    </ModalWrapper>
  );
};
