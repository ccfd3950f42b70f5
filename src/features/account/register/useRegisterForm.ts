import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useRef } from 'react';

import { ENativeEvent } from '../../../base/nativeEventNames';
import type { LoginData } from '../../../base/storage/credentials';
import { useNativeEvent } from '../../../base/useNativeEvent';
import { EErrorPath, EErrorTypes } from '../../../data/errors/errorTypes';
import { mapErrorTypeToMessage } from '../../../data/errors/mapErrorTypeToMessage';
import { Language } from '../../../i18n/languages';
import { useTranslation } from '../../../i18n/useTranslation';
import type { RootStackParams } from '../../../navigation/routeParams';
import { ERoute } from '../../../navigation/routes';
import { monitoring } from '../../../platform/monitoring';
import { useCustomer } from '../../../state/customer';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../../telemetry/analytics/parameterValues';
import {
  getRegisterSchema,
  getRegisterWithStrongPasswordSchema,
} from '../../../ui/forms/validationSchemas';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useSavedFilters } from '../../listing/savedFilters';
import { useLocalizeLink } from '../../website/useLocalizeLink';
import { ELinks } from '../../website/websiteLinks';
import { RegisterError } from '../forms/accountErrors';
import { useAuthSubmit } from '../forms/useAuthSubmit';
import { useConsentForm } from '../useConsentForm';
import type { AfterLogin } from '../login/useLoginForm';
import { type RegisterFormValues, useRegistration } from './useRegistration';

const nothingSubmitted: RegisterFormValues = { email: '', password: '', gender: 'none' };

/**
 * Sends the registration form, then logs the customer in or shows an error. If the law requires consent, the
 * consent form comes first.
 */
export const useRegisterForm = ({ navigateBack = true, onLoggedIn }: AfterLogin) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RootStackParams, typeof ERoute.LOGIN_REGISTER>>();
  const { isSavedFiltersEnabled, handleSavedFiltersMigration } = useSavedFilters();
  const { navigateToLocalizeLink } = useLocalizeLink();
  const { shouldDisplayConsentForm, shouldEnforceStrongPassword } = useConsentForm();
  const { setLoginData, setUserCredentials } = useCustomer();
  const { register, needsCredentials } = useRegistration();
  const lastSubmitted = useRef(nothingSubmitted);
  const referringScreen = params?.referringScreen ?? '';

  const report = (success: SuccessState, message: string) =>
    void logAppEvent(EventType.AccountCreated, {
      success,
      errorMessage: message,
      referringScreen,
      department: lastSubmitted.current.gender,
    });

  const succeed = (loginData: LoginData, { email, password }: RegisterFormValues) => {
    setLoginData(loginData);
    if (needsCredentials) setUserCredentials({ email, password });
    onLoggedIn?.();
    if (navigateBack) navigation.goBack();
    report(SuccessState.SUCCESS, '0');
    const onSuccess = params?.onLoginRegisterSuccess;
    if (typeof onSuccess === 'function') onSuccess(loginData);
    if (isSavedFiltersEnabled) void handleSavedFiltersMigration(Number(loginData.customerId));
  };

  const fail = (error: unknown) => {
    const { errorType, message } =
      error instanceof RegisterError ? error : new RegisterError('', '');
    const texts = { t, errorType, path: EErrorPath.LOGIN };
    // If the account already exists, the login tab shows its e-mail address.
    if (errorType === EErrorTypes.CONFLICT) {
      navigation.setParams({ email: lastSubmitted.current.email });
    }
    report(SuccessState.FAIL, mapErrorTypeToMessage({ ...texts, message, language: Language.en }));
    return mapErrorTypeToMessage(texts);
  };

  const { attempt, loading } = useAuthSubmit(NotificationsKey.LOGIN_REGISTER_ERRORS, {
    send(values: RegisterFormValues) {
      if (shouldDisplayConsentForm) {
        monitoring.addAction('Registration triggered from Consent Form');
      }
      return register(values);
    },
    onSuccess: succeed,
    onFailure: fail,
  });
  const submit = () => attempt(lastSubmitted.current);
  useNativeEvent(ENativeEvent.ACCEPT_CONSENT_FORM, () => void submit());

  const handleSubmit = async ({ email, password, gender }: RegisterFormValues) => {
    lastSubmitted.current = { email, password, gender };
    if (shouldDisplayConsentForm) {
      monitoring.addAction('Navigate to Consent Form');
      navigation.navigate(ERoute.CONSENT_FORM);
    } else {
      await submit();
    }
  };

  return {
    ctaTitle: t(
      shouldDisplayConsentForm
        ? 'registerController.continue'
        : 'registerController.registerButtonTitle',
    ),
    handleSubmit,
    loading,
    handleOpenPrivacyPolicy: () => navigateToLocalizeLink(ELinks.PRIVACY_POLICY),
    validationSchema: (shouldEnforceStrongPassword
      ? getRegisterWithStrongPasswordSchema
      : getRegisterSchema)(t),
    /** Whether the customer has to give consent on another screen before the account is created. */
    isAskedForConsent: shouldDisplayConsentForm,
  };
};
