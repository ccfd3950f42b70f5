import { useGetAllCountriesQuery } from '../../data/catalogue/operations';
import { useLanguage } from '../../i18n/useLanguage';

/** The countries that the shop knows, with their names in the interface language. */
export const useGetCountries = () => {
  const { language } = useLanguage();
  const { data } = useGetAllCountriesQuery({ variables: { language } });

  const getCountryNameByCode = (code: string): string | undefined =>
    data?.getAllCountries?.find((country) => country.code.toLowerCase() === code.toLowerCase())
      ?.nameByLanguage?.[language];

  return { getCountryNameByCode };
};
