import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import type { LoginData, UserCredentials } from '../../../base/storage/credentials';
import { EErrorPath } from '../../../data/errors/errorTypes';
import { mapErrorTypeToMessage } from '../../../data/errors/mapErrorTypeToMessage';
import { Language } from '../../../i18n/languages';
import { useTranslation } from '../../../i18n/useTranslation';
import type { RootStackParams } from '../../../navigation/routeParams';
import type { ERoute } from '../../../navigation/routes';
import { useCustomer } from '../../../state/customer';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { SuccessState } from '../../../telemetry/analytics/parameterValues';
import { useBraze } from '../../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys } from '../../../telemetry/engagement/brazeNames';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useSavedFilters } from '../../listing/savedFilters';
import { LoginError } from '../forms/accountErrors';
import { useAuthSubmit } from '../forms/useAuthSubmit';
import { useLogin } from './useLogin';

export type AfterLogin = {
  navigateBack?: boolean;
  /** Called before the screen closes. */
  onLoggedIn?: () => void;
};

/** Sends the login form, then logs the customer in or shows an error. */
export const useLoginForm = ({ navigateBack = true, onLoggedIn }: AfterLogin) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RootStackParams, typeof ERoute.LOGIN_REGISTER>>();
  const { setLoginData, setUserCredentials } = useCustomer();
  const { isSavedFiltersEnabled, handleSavedFiltersMigration } = useSavedFilters();
  const { sendBrazeEvent } = useBraze();
  const login = useLogin();
  const referringScreen = params?.referringScreen ?? '';

  const succeed = (loginData: LoginData, credentials: UserCredentials) => {
    setLoginData(loginData);
    onLoggedIn?.();
    if (navigateBack) navigation.goBack();
    void logAppEvent(EventType.Login, {
      success: SuccessState.SUCCESS,
      errorMessage: '0',
      referringScreen,
    });
    sendBrazeEvent({
      name: BrazeEventName.login,
      properties: {
        [BrazePropertyKeys.Success]: true,
        [BrazePropertyKeys.Location]: referringScreen,
      },
    });
    const onSuccess = params?.onLoginRegisterSuccess;
    // A link can set this parameter, too, but only to a string.
    if (typeof onSuccess === 'function') setTimeout(() => onSuccess(loginData), 0);
    setUserCredentials(credentials);
    if (isSavedFiltersEnabled) void handleSavedFiltersMigration(Number(loginData.customerId));
  };

  const fail = (error: unknown) => {
    const errorType = error instanceof LoginError ? error.errorType : '';
    const describe = (language?: Language) =>
      mapErrorTypeToMessage({ t, errorType, path: EErrorPath.LOGIN, language });
    void logAppEvent(EventType.Login, {
      success: SuccessState.FAIL,
      errorMessage: describe(Language.en),
      referringScreen,
    });
    return describe();
  };

  const { attempt, loading } = useAuthSubmit(NotificationsKey.LOGIN_REGISTER_ERRORS, {
    send: login,
    onSuccess: succeed,
    onFailure: fail,
  });
  return {
    handleSubmit: ({ email, password }: UserCredentials) => attempt({ email, password }),
    loading,
  };
};
