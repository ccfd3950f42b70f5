import { useNavigation } from '@react-navigation/native';

import { useTranslation } from '../../../i18n/useTranslation';
import { getReverifyCVVSchema } from '../../../ui/forms/validationSchemas';
import { useCheckout } from '../../checkout/draftOrder';
import type { VerifiedCode } from './useHPCICVVField';

export const useReverifyCVVScreenV2 = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { creditCardNumber, creditCardType, setHPCISavedCreditCardCVV } = useCheckout();
  return {
    schema: getReverifyCVVSchema(t),
    creditCardNumber,
    creditCardType,
    handleBack: navigation.goBack,
    handleSubmit({ securityCode }: VerifiedCode) {
      // A press and the host's late answer may both bring the code.
      if (!securityCode || !navigation.isFocused()) return;
      setHPCISavedCreditCardCVV(securityCode);
      navigation.goBack();
    },
  };
};
