import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useRef } from 'react';

import { EErrorPath, EErrorTypes } from '../../../data/errors/errorTypes';
import { mapErrorTypeToMessage } from '../../../data/errors/mapErrorTypeToMessage';
import { Language } from '../../../i18n/languages';
import { useTranslation } from '../../../i18n/useTranslation';
import type { RootStackParams } from '../../../navigation/routeParams';
import { ERoute } from '../../../navigation/routes';
import { monitoring } from '../../../platform/monitoring';
import type { LoginData } from '../../../session/credentials';
import { ENativeEvent } from '../../../session/nativeEventNames';
import { NotificationsKey } from '../../../state/notificationChannels';
import { useNotification } from '../../../state/notifications';
import { useConnection } from '../../../state/useConnection';
import { useNativeEvent } from '../../../state/useNativeEvent';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../../telemetry/analytics/parameterValues';
import {
  getRegisterSchema,
  getRegisterWithStrongPasswordSchema,
} from '../../../ui/forms/validationSchemas';
import { useSavedFilters } from '../../listing/savedFilters';
import { useLocalizeLink } from '../../website/useLocalizeLink';
import { ELinks } from '../../website/websiteLinks';
import { RegisterError } from '../forms/accountErrors';
import { useAttempt } from '../forms/useAttempt';
import { useFailureToast } from '../forms/useFailureToast';
import { useConsentForm } from '../useConsentForm';
import { type RegisterFormValues, useRegistration } from './useRegistration';

const nothingSubmitted: RegisterFormValues = { email: '', password: '', gender: 'none' };

const isSameAccount = (one: RegisterFormValues, other: RegisterFormValues) =>
  one.email === other.email && one.password === other.password;

/** From the pressed button to the new account, over the consent form where the law asks for one. */
export const useRegisterForm = ({ navigateBack = true }: { navigateBack?: boolean }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RootStackParams, typeof ERoute.LOGIN_REGISTER>>();
  const isConnected = useConnection();
  const { dismissAllNotifications } = useNotification();
  const { isSavedFiltersEnabled, handleSavedFiltersMigration } = useSavedFilters();
  const { navigateToLocalizeLink } = useLocalizeLink();
  const { shouldDisplayConsentForm, shouldEnforceStrongPassword } = useConsentForm();
  const showFailure = useFailureToast(NotificationsKey.LOGIN_REGISTER_ERRORS);
  const register = useRegistration();
  const { attempt, loading } = useAttempt();
  const lastSubmitted = useRef(nothingSubmitted);
  const isFailureShown = useRef(false);
  const referringScreen = params?.referringScreen ?? '';

  const report = (success: SuccessState, message: string) =>
    void logAppEvent(
      EventType.AccountCreated,
      success,
      message,
      referringScreen,
      lastSubmitted.current.gender,
    );

  const showNewFailure = (message: string) => {
    isFailureShown.current = true;
    showFailure(message, () => {
      isFailureShown.current = false;
    });
  };

  const succeed = (loginData: LoginData) => {
    if (navigateBack && navigation.isFocused()) navigation.goBack();
    report(SuccessState.SUCCESS, '0');
    const onSuccess = params?.onLoginRegisterSuccess;
    if (typeof onSuccess === 'function') onSuccess(loginData);
    if (isSavedFiltersEnabled) void handleSavedFiltersMigration(Number(loginData.customerId));
  };

  const fail = (error: unknown) => {
    const { errorType, message } =
      error instanceof RegisterError ? error : new RegisterError('', '');
    const texts = { t, errorType, path: EErrorPath.LOGIN };
    report(SuccessState.FAIL, mapErrorTypeToMessage({ ...texts, message, language: Language.en }));
    // The same try again, too soon: the customer reads about it already.
    if (isFailureShown.current && errorType === EErrorTypes.TOO_MANY_REQUEST) return;
    showNewFailure(mapErrorTypeToMessage(texts));
  };

  const submitHandler = (given?: RegisterFormValues) => {
    const values = given ?? lastSubmitted.current;
    if (!isConnected) {
      showNewFailure(t('error.noInternetConnection'));
      return;
    }
    if (shouldDisplayConsentForm) {
      monitoring.addAction('Registration triggered from Consent Form');
    }
    void attempt({ send: () => register(values), onSuccess: succeed, onFailure: fail });
  };
  useNativeEvent(ENativeEvent.ACCEPT_CONSENT_FORM, () => submitHandler());

  const handleSubmit = ({ email, password, gender }: RegisterFormValues) => {
    const values = { email, password, gender };
    if (isFailureShown.current && !isSameAccount(values, lastSubmitted.current)) {
      isFailureShown.current = false;
      dismissAllNotifications(NotificationsKey.LOGIN_REGISTER_ERRORS);
    }
    lastSubmitted.current = values;
    if (shouldDisplayConsentForm) {
      monitoring.addAction('Navigate to Consent Form');
      navigation.navigate(ERoute.CONSENT_FORM);
    } else {
      submitHandler(values);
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
    /** On a form of its own, which comes before there is an account. */
    isAskedForConsent: shouldDisplayConsentForm,
  };
};
