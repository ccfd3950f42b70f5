import type { Translate } from '../../i18n/localeSetup';
import { paymentMethodInfo } from '../payments/paymentMethodInfo';

export function getPlaceOrderButtonText(
  t: Translate,
  paymentMethod: string | null | undefined,
  language?: string,
): string {
  const button = paymentMethodInfo[paymentMethod ?? '']?.payButton;
  if (!button) return '';
  return 'text' in button ? t(button.text, { lng: language }) : button.appleButtonText;
}
