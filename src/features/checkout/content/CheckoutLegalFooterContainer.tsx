import { useNavigation } from '@react-navigation/native';

import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { useLocalizeLink } from '../../website/useLocalizeLink';
import { ELinks } from '../../website/websiteLinks';
import { useCheckout } from '../checkout';
import { CheckoutLegalFooter } from './CheckoutLegalFooter';

/** The legal footer of the company that sells this order. */
export function CheckoutLegalFooterContainer() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { getLocalizedLink } = useLocalizeLink();
  const { companyName, address, legalMessage, legalLinks } = useCheckout().order?.legalEntity ?? {};
  if (!companyName || !address) return null;

  const chooseLinks = () => {
    // `CheckoutLegalNotice` already shows the links, inside this message.
    if (legalMessage) return [];
    return (
      legalLinks ?? [
        {
          text: t('checkout.termsAndConditions'),
          url: getLocalizedLink(ELinks.TERMS_CONDITIONS),
        },
        { text: t('checkout.privacyPolicy'), url: getLocalizedLink(ELinks.PRIVACY_POLICY) },
      ]
    );
  };
  return (
    <CheckoutLegalFooter
      companyName={companyName}
      companyAddress={address}
      legalLinks={chooseLinks().map(({ text, url }) => ({
        text: text ?? '',
        url: url ?? '',
        onPress: () => navigation.navigate(ERoute.WEB_VIEW, { uri: url ?? '' }),
      }))}
    />
  );
}
