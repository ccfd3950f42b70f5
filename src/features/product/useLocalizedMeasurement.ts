/*
 * Gives a function that formats a height for the customer's country and language: from the inches
 * of a `Length` if heights are usual in feet there, otherwise from its centimetres.
 */
import { useLanguage } from '../../i18n/useLanguage';
import { useTranslation } from '../../i18n/useTranslation';
import { useCountry } from '../../state/country';
import {
  convertInchesToFeet,
  convertValueToFixedDecimal,
  type Length,
  tellsHeightInFeet,
} from './measurements';

/** Tells a person's height as the customer is used to it. */
export const useLocalizedMeasurement = () => {
  const { t } = useTranslation();
  const { language } = useLanguage();
  const { country } = useCountry();
  const isInFeet = tellsHeightInFeet(country, language);
  // Each branch reads its own field, so nothing is converted between centimetres and inches.
  const localizeHeight = ({ cm, inch }: Length): string | undefined =>
    isInFeet ? convertInchesToFeet(inch, t) : convertValueToFixedDecimal(cm, t);
  return { localizeHeight };
};
