import { useNavigation } from '@react-navigation/native';

import type { PromoMessage } from '../../base/settings/featureFlagTable';
import { useLanguage } from '../../i18n/useLanguage';
import { ERoute } from '../../navigation/routes';
import { buildPromoMessageSchema } from '../../ui/forms/validationSchemas';
import type { PromoMessageProps } from './PromoMessage';

/** The promotional text from the remote settings, if there is one in the customer's language. */
export const usePromoMessage = (setting: PromoMessage): PromoMessageProps | undefined => {
  const navigation = useNavigation();
  const { languageCode } = useLanguage();
  const { message, linkUrls } = setting.translations?.[languageCode] ?? {};
  if (!message || !buildPromoMessageSchema(languageCode).isValidSync(setting)) return undefined;
  return {
    content: message,
    linkPressHandlers: linkUrls?.map((uri) => () => navigation.navigate(ERoute.WEB_VIEW, { uri })),
  };
};
