import { useNavigation } from '@react-navigation/native';

import { ENativeEvent } from '../../../base/nativeEventNames';
import { monitoring } from '../../../platform/monitoring';
import { nativeEvents } from '../../../platform/nativeEvents';
import { useLocalizeLink } from '../../website/useLocalizeLink';
import { ELinks } from '../../website/websiteLinks';
import type { ConsentTarget } from './consentItems';

export const useConsentFormScreen = () => {
  const navigation = useNavigation();
  const { navigateToLocalizeLink } = useLocalizeLink();
  return {
    handleBack: () => navigation.goBack(),
    /** The registration form waits beneath, with what was typed. */
    handleSubmit: () => {
      monitoring.addAction('Consent Form Accepted');
      nativeEvents.emit(ENativeEvent.ACCEPT_CONSENT_FORM);
      navigation.goBack();
    },
    openPage: ({ url, anchor }: ConsentTarget = { url: ELinks.PRIVACY_POLICY }) =>
      navigateToLocalizeLink(url, anchor && `#${anchor}`),
  };
};
