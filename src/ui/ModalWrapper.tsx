import { type ReactNode, useRef } from 'react';
import { type ScrollView, View } from 'react-native';

import { Position } from '../base/toast';
import { AndroidNavigationBackground } from './AndroidNavigationBackground';
import { createStyles } from './createStyles';
import { InertContent } from './feedback/InertContent';
import { LoadingOverlay } from './feedback/LoadingOverlay';
import { FormScrollView } from './forms/FormScrollView';
import { Header, type HeaderProps } from './headers/Header';
import { AutoScrollProvider } from './layout/AutoScrollProvider';
import { useDimensions } from './layout/useDimensions';
import { useReportLayoutShifts } from './layoutShifts';
import type { NotificationsKey } from './toasts/notificationChannels';
import { useToastHeight } from './toasts/notifications';
import { Notifications } from './toasts/NotificationsHost';
import { Typography } from './Typography';

type ModalWrapperProps = {
  title: string;
  labelTestID?: string;
  headerProps?: HeaderProps;
  /** The channel whose toasts this screen shows. */
  notificationsKey?: NotificationsKey;
  /** Stays below the scrolling body. */
  footerContent?: ReactNode;
  loading?: boolean;
  loadingLabel?: string;
  children?: ReactNode;
};

/** The layout of screens on which the customer fills in or picks something. */
export function ModalWrapper({
  title,
  labelTestID,
  headerProps,
  notificationsKey,
  footerContent,
  loading = false,
  loadingLabel,
  children,
}: ModalWrapperProps) {
  const scrollViewRef = useRef<ScrollView>(null);
  const { headerAndStatusBarHeight } = useDimensions();
  const covered = useToastHeight(notificationsKey);
  useReportLayoutShifts(String(covered));
  return (
    <View style={styles.screen}>
      <InertContent isInert={loading}>
        <Header {...headerProps}>
          <Typography size="sm" uppercase accessibilityRole="header" testID={labelTestID}>
            {title}
          </Typography>
        </Header>
        {notificationsKey ? (
          <Notifications
            notificationsKey={notificationsKey}
            positionStyles={{ [Position.TOP]: { top: headerAndStatusBarHeight } }}
          />
        ) : null}
        <AutoScrollProvider scrollViewRef={scrollViewRef}>
          <FormScrollView scrollViewRef={scrollViewRef}>
            {covered > 0 ? <View style={{ height: covered }} /> : null}
            {children}
          </FormScrollView>
        </AutoScrollProvider>
        {footerContent ? <View style={styles.footer}>{footerContent}</View> : null}
      </InertContent>
      {loading ? <LoadingOverlay label={loadingLabel} /> : null}
      <AndroidNavigationBackground />
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  footer: { padding: '$containerPadding' },
});
