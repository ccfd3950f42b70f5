import { fakeRequest } from '../fake.web';
import type { AuthenticationBridge, NativeLoginData } from './contract';

// This fake has no accounts: in browsers, customers log in through the commerce API.
function refuse(): NativeLoginData {
  throw new Error('The browser has no native sign-in: say what it answers with korvel.answerNext');
}

export const authenticationBridge: AuthenticationBridge = {
  login: fakeRequest('authenticationBridge.login', refuse),
  logout: fakeRequest('authenticationBridge.logout', () => {}),
  register: fakeRequest('authenticationBridge.register', refuse),
  getSessionToken: fakeRequest('authenticationBridge.getSessionToken', () => null),
  hasValidSession: fakeRequest('authenticationBridge.hasValidSession', () => false),
  resetPassword: fakeRequest('authenticationBridge.resetPassword', () => 'notSupported'),
  confirmResetPassword: fakeRequest('authenticationBridge.confirmResetPassword', refuse),
};
