import { type ComponentProps, type ReactNode, useEffect, useRef } from 'react';
import { type FieldValues, FormProvider } from 'react-hook-form';
import { type ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import type Animated from 'react-native-reanimated';

import { Button } from '../Button';
import { createStyles } from '../createStyles';
import { InertContent } from '../feedback/InertContent';
import { LoadingOverlay } from '../feedback/LoadingOverlay';
import { ModalWithTitle } from '../headers/ModalWithTitle';
import { useDimensions } from '../layout/useDimensions';
import { useNotification } from '../toasts/notifications';
import { Typography } from '../Typography';
import { useKeyboard } from './useKeyboard';
import { type SchemaFormOptions, useSchemaForm } from './useSchemaForm';

type ModalWithFormProps<Values extends FieldValues> = SchemaFormOptions<Values> &
  Pick<
    ComponentProps<typeof ModalWithTitle>,
    'title' | 'titleTestID' | 'headerProps' | 'notificationsKey'
  > & {
    children?: ReactNode;
    childrenContainerStyle?: StyleProp<ViewStyle>;
    /** Shown above the submit button. */
    disclaimer?: string;
    submitTitle: string;
    submitTestID?: string;
    onSubmit: (values: Values) => void;
    /**
     * The distance of a field from the top of the window, before the content is scrolled. When the keyboard
     * opens, the screen scrolls to this field.
     */
    scrollPositionWhenOpenKeyboard?: number;
    loading?: boolean;
    loadingLabel?: string;
  };

/** A screen that consists of one form. */
export function ModalWithForm<Values extends FieldValues>({
  title,
  titleTestID,
  headerProps,
  notificationsKey,
  children,
  childrenContainerStyle,
  disclaimer,
  submitTitle,
  submitTestID,
  onSubmit,
  scrollPositionWhenOpenKeyboard,
  loading = false,
  loadingLabel,
  ...schemaOptions
}: ModalWithFormProps<Values>) {
  const methods = useSchemaForm(schemaOptions);
  const scrollViewRef = useRef<ScrollView & Animated.ScrollView>(null);
  const { headerAndStatusBarHeight } = useDimensions();
  const { keyboardIsOpen } = useKeyboard();
  const { dismissResultNotifications } = useNotification();

  useEffect(() => {
    if (!keyboardIsOpen || scrollPositionWhenOpenKeyboard === undefined) {
      return undefined;
    }
    // Waits until the keyboard has changed the layout.
    const timer = setTimeout(() =>
      scrollViewRef.current?.scrollTo({
        x: 0,
        y: scrollPositionWhenOpenKeyboard - headerAndStatusBarHeight,
        animated: true,
      }),
    );
    return () => clearTimeout(timer);
  }, [headerAndStatusBarHeight, keyboardIsOpen, scrollPositionWhenOpenKeyboard]);

  const footer = (
    <View style={styles.footer}>
      {disclaimer ? (
        <View style={styles.disclaimer}>
          <Typography size="sm" style={styles.disclaimerText}>
            {disclaimer}
          </Typography>
        </View>
      ) : null}
      <Button
        title={submitTitle}
        testID={submitTestID}
        onPress={() => {
          // If validation fails, an old toast must not cover the field's error.
          dismissResultNotifications();
          void methods.handleSubmit(onSubmit)();
        }}
        style={styles.button}
      />
    </View>
  );
  return (
    <View style={styles.screen}>
      <InertContent isInert={loading}>
        <ModalWithTitle
          avoidKeyboard
          scrollViewRef={scrollViewRef}
          title={title}
          titleTestID={titleTestID}
          headerProps={headerProps}
          notificationsKey={notificationsKey}
          footerContent={footer}
        >
          <FormProvider {...methods}>
            <View style={[styles.content, childrenContainerStyle]}>{children}</View>
          </FormProvider>
        </ModalWithTitle>
      </InertContent>
      {loading ? <LoadingOverlay label={loadingLabel} style={styles.loading} /> : null}
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1 },
  content: { marginBottom: '$unit * 3' },
  footer: { width: '100%', zIndex: 1, backgroundColor: '$backgroundColorDefault' },
  disclaimer: { padding: '$unit * 2', borderBottomWidth: 1, borderColor: '$dividerColor' },
  disclaimerText: { color: '$textColorSecondary' },
  button: { margin: '$unit * 2' },
  loading: { zIndex: 3 },
});
