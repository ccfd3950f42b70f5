import { useLanguage } from '../../../i18n/useLanguage';
import { useCountry } from '../../../state/country';
import { useCustomer } from '../../../state/customer';

/** Whose profile is asked for, the same in both generations; nobody's without a customer. */
export const useProfileQuestion = ({ skip = false } = {}) => {
  const customerId = useCustomer().customerId ?? 0;
  const { languageCode } = useLanguage();
  const { country } = useCountry();
  return {
    variables: { customerId, languageCode, countryCode: country },
    skip: skip || !customerId,
    notifyOnNetworkStatusChange: true,
  };
};
