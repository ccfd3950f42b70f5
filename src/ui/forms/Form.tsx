import type { ReactNode } from 'react';
import { type FieldValues, FormProvider } from 'react-hook-form';
import {
  KeyboardAvoidingView,
  type KeyboardAvoidingViewProps,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';

import { useFeatureFlag } from '../../base/settings/featureFlags';
import { Button } from '../Button';
import { createStyles } from '../createStyles';
import { useDimensions } from '../layout/useDimensions';
import { type FormOptions, useForm } from './useForm';
import { useKeyboardOverlap } from './useKeyboard';
import { withThrottle } from './withThrottle';

const ThrottledButton = withThrottle(Button);

type FormProps<Values extends FieldValues> = FormOptions<Values> & {
  children?: ReactNode;
  submitTitle: string;
  submitTestID?: string;
  throttleSubmitAction?: boolean;
  avoidKeyboard?: boolean;
  useKeyboardAvoidingView?: boolean;
  keyboardBehavior?: KeyboardAvoidingViewProps['behavior'];
  keyboardVerticalOffset?: number;
  style?: StyleProp<ViewStyle>;
};

/** Holds the state of its fields, and renders the submit button below them. */
export function Form<Values extends FieldValues>({
  children,
  submitTitle,
  submitTestID,
  throttleSubmitAction = false,
  avoidKeyboard = false,
  useKeyboardAvoidingView = true,
  keyboardBehavior = 'padding',
  keyboardVerticalOffset,
  style,
  ...formOptions
}: FormProps<Values>) {
  const { methods, onSubmitButtonPress } = useForm(formOptions);
  const { isButtonThrottlingEnabled } = useFeatureFlag();
  const { headerAndStatusBarHeight } = useDimensions();
  const marginBottom = useKeyboardOverlap();
  const isAvoiding = avoidKeyboard && marginBottom > 0;

  const SubmitButton = throttleSubmitAction && isButtonThrottlingEnabled ? ThrottledButton : Button;
  const content = (
    <FormProvider {...methods}>
      <View style={styles.fields}>{children}</View>
      <SubmitButton
        title={submitTitle}
        testID={submitTestID}
        onPress={onSubmitButtonPress}
        style={[styles.button, isAvoiding && styles.buttonOverKeyboard]}
      />
    </FormProvider>
  );

  if (useKeyboardAvoidingView) {
    return (
      <KeyboardAvoidingView
        behavior={keyboardBehavior}
        enabled={isAvoiding}
        keyboardVerticalOffset={keyboardVerticalOffset || -headerAndStatusBarHeight}
        style={[styles.container, style]}
      >
        {content}
      </KeyboardAvoidingView>
    );
  }
  return <View style={[styles.container, isAvoiding && { marginBottom }, style]}>{content}</View>;
}

const styles = createStyles({
  container: { flex: 1, margin: '$containerPadding' },
  fields: { flexGrow: 1 },
  button: { flexShrink: 0 },
  buttonOverKeyboard: { marginBottom: '$unit * 2' },
});
