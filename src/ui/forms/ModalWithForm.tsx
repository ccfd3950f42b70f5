import { type ReactNode, useEffect, useRef } from 'react';
import { type FieldValues, FormProvider } from 'react-hook-form';
import {
  KeyboardAvoidingView,
  type ScrollView,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
} from 'react-native-reanimated';

import { Position } from '../../base/toast';
import { AndroidNavigationBackground } from '../AndroidNavigationBackground';
import { Button } from '../Button';
import { createStyles } from '../createStyles';
import { LoadingOverlay } from '../feedback/LoadingOverlay';
import { UnderCover } from '../feedback/UnderCover';
import { useCollapsingScroll } from '../headers/collapsingScroll';
import { Header, type HeaderProps } from '../headers/Header';
import { LargeTitle } from '../headers/LargeTitle';
import { useScrollTracker } from '../headers/useScrollTracker';
import { AutoScrollProvider } from '../layout/AutoScrollProvider';
import { useDimensions } from '../layout/useDimensions';
import type { NotificationsKey } from '../toasts/notificationChannels';
import { useNotification } from '../toasts/notifications';
import { Notifications } from '../toasts/NotificationsHost';
import { Typography } from '../Typography';
import { useFlagState } from '../useFlagState';
import { useKeyboard } from './useKeyboard';
import { type SchemaFormOptions, useSchemaForm } from './useSchemaForm';

type ModalWithFormProps<Values extends FieldValues> = SchemaFormOptions<Values> & {
  title: string;
  titleTestID?: string;
  headerProps?: HeaderProps;
  notificationsKey?: NotificationsKey;
  children?: ReactNode;
  childrenContainerStyle?: StyleProp<ViewStyle>;
  /** Stands over the submit button. */
  disclaimer?: string;
  submitTitle: string;
  submitTestID?: string;
  onSubmit: (values: Values) => void;
  /** Where on the screen a low field stands; it comes up under the bar when the keyboard opens. */
  scrollPositionWhenOpenKeyboard?: number;
  loading?: boolean;
  loadingLabel?: string;
};

/** A whole screen around one form. */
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
  const { yOffset, scrollHandler } = useScrollTracker();
  const { headerHeight, headerAndStatusBarHeight } = useDimensions();
  const { snapProps } = useCollapsingScroll(scrollViewRef, headerAndStatusBarHeight);
  const { keyboardIsOpen } = useKeyboard();
  const { withdrawReports } = useNotification();

  useEffect(() => {
    if (!keyboardIsOpen || scrollPositionWhenOpenKeyboard === undefined) {
      return undefined;
    }
    // The keyboard changes the layout first.
    const timer = setTimeout(() =>
      scrollViewRef.current?.scrollTo({
        x: 0,
        y: scrollPositionWhenOpenKeyboard - headerAndStatusBarHeight,
        animated: true,
      }),
    );
    return () => clearTimeout(timer);
  }, [headerAndStatusBarHeight, keyboardIsOpen, scrollPositionWhenOpenKeyboard]);

  const titleStyle = useAnimatedStyle(() => ({
    opacity: interpolate(yOffset.get(), [0, headerHeight], [0, 1], Extrapolation.CLAMP),
  }));
  // Screen readers would read out the title that can't be seen yet, and then the large one.
  const isCollapsed = useFlagState(useDerivedValue(() => yOffset.get() >= headerHeight));

  return (
    <View style={styles.screen}>
      <UnderCover isCovered={loading}>
        <View style={[styles.header, { height: headerAndStatusBarHeight }]}>
          <Header {...headerProps} borderless>
            <Animated.View aria-hidden={!isCollapsed} style={titleStyle}>
              <Typography size="sm" uppercase testID={titleTestID} style={styles.title}>
                {title}
              </Typography>
            </Animated.View>
          </Header>
          {notificationsKey ? (
            <Notifications
              notificationsKey={notificationsKey}
              positionStyles={{ [Position.TOP]: { top: headerAndStatusBarHeight } }}
            />
          ) : null}
        </View>
        <KeyboardAvoidingView behavior="height" style={styles.body}>
          <Animated.ScrollView
            {...snapProps}
            ref={scrollViewRef}
            nestedScrollEnabled
            keyboardShouldPersistTaps="handled"
            onScroll={scrollHandler}
            scrollEventThrottle={16}
            style={[styles.body, { marginTop: headerAndStatusBarHeight }]}
            contentContainerStyle={styles.content}
          >
            <LargeTitle notificationsKey={notificationsKey}>{title}</LargeTitle>
            <AutoScrollProvider scrollViewRef={scrollViewRef}>
              <FormProvider {...methods}>
                <View style={childrenContainerStyle}>{children}</View>
              </FormProvider>
            </AutoScrollProvider>
          </Animated.ScrollView>
        </KeyboardAvoidingView>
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
              // Also when a field is wrong: the last answer must not stand over it.
              withdrawReports();
              void methods.handleSubmit(onSubmit)();
            }}
            style={styles.button}
          />
          <AndroidNavigationBackground />
        </View>
      </UnderCover>
      {loading ? <LoadingOverlay label={loadingLabel} style={styles.loading} /> : null}
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 2 },
  title: { color: '$textColorPrimary' },
  body: { flex: 1 },
  content: { paddingBottom: '$unit * 6' },
  footer: { width: '100%', zIndex: 1, backgroundColor: '$backgroundColorDefault' },
  disclaimer: { padding: '$unit * 2', borderBottomWidth: 1, borderColor: '$dividerColor' },
  disclaimerText: { color: '$textColorSecondary' },
  button: { margin: '$unit * 2' },
  loading: { zIndex: 3 },
});
