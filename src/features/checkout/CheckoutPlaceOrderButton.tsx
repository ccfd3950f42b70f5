import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useTranslation } from '../../i18n/useTranslation';
import { ApplePayButton } from '../../platform/applePayButton';
import { Button } from '../../ui/Button';
import { createStyles } from '../../ui/createStyles';
import { useDelayedLoading } from '../../ui/feedback/useDelayedLoading';
import { useThrottleCallback } from '../../ui/forms/useThrottleCallback';
import { paymentMethodInfo } from '../payments/paymentMethodInfo';
import { getPlaceOrderButtonText } from './placeOrderButtonText';

export type PlaceOrderButtonProps = {
  disabled?: boolean;
  /** A text that a country's law requires. Without it, the button shows the payment method's own text. */
  label?: string;
  testID?: string;
};

type CheckoutPlaceOrderButtonProps = PlaceOrderButtonProps & {
  /** An `EPaymentMethod`. */
  type: string;
  onPress: () => void;
};

/** The pay button of every payment method. */
export function CheckoutPlaceOrderButton({
  type,
  label,
  disabled,
  testID,
  onPress,
}: CheckoutPlaceOrderButtonProps) {
  const { t } = useTranslation();
  const { isButtonThrottlingEnabled } = useFeatureFlag();
  const { throttledCallback } = useThrottleCallback(onPress);
  const handlePress = isButtonThrottlingEnabled ? throttledCallback : onPress;
  const isLongDisabled = useDelayedLoading(disabled === true);
  const button = paymentMethodInfo[type]?.payButton;
  if (button && !('text' in button)) {
    return <ApplePayButton onPress={handlePress} testID={testID} />;
  }
  return (
    <Button
      title={label || getPlaceOrderButtonText(t, type)}
      disabled={disabled}
      // If the button is disabled only for a moment, it keeps its colour: otherwise it would flicker.
      style={disabled && !isLongDisabled && styles.steady}
      onPress={handlePress}
      testID={testID}
    />
  );
}

const styles = createStyles({ steady: { backgroundColor: '$backgroundColorInverted' } });
