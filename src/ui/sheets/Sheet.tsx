import { NavigationContext } from '@react-navigation/native';
import { ModalBottomSheet } from '@swmansion/react-native-bottom-sheet';
import { type ReactNode, useContext, useEffect } from 'react';
import { View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { useTranslation } from '../../i18n/useTranslation';
import { absoluteFill, createStyles } from '../createStyles';
import { InitialFocus } from '../initialFocus';
import { styleVariables } from '../styleVariables';
import { dialogProps } from './dialogProps';
import { InPlaceSheet } from './InPlaceSheet';
import { useModalFocus } from './useModalFocus';
import { type SheetState, useSheetState } from './useSheetState';

type SheetProps = SheetState & {
  /** In points. Without it, the sheet covers the whole screen. */
  height?: number;
  /** Renders the sheet inside its parent instead of above every screen. */
  inPlace?: boolean;
  /** Renders the content even while the sheet is closed. */
  keepMounted?: boolean;
  /** The sheet's name for screen readers. */
  label?: string;
  children: ReactNode;
};

/**
 * The base of all sheets, which slide up from the bottom edge. To close one, the customer can drag it down or
 * tap beside it.
 */
export function Sheet({
  height,
  inPlace = false,
  keepMounted = false,
  label,
  children,
  ...state
}: SheetProps) {
  const { t } = useTranslation();
  const { index, close, handleIndexChange, handleSettle, settleDuration } = useSheetState(state);
  useModalFocus(!inPlace && index > 0);
  // Closes the sheet when its screen loses the focus. Otherwise it would cover a screen that a link opens.
  const screen = useContext(NavigationContext);
  useEffect(
    () => (inPlace ? undefined : screen?.addListener('blur', close)),
    [screen, inPlace, close],
  );
  const sheetProps = {
    index,
    detents: [0, height ?? ('100%' as const)],
    topInset: 0,
    lazy: !keepMounted,
    settleDuration,
    surface: <View style={styles.surface} />,
    surfaceStyle: styleVariables.$modal,
    onIndexChange: handleIndexChange,
    onSettle: handleSettle,
  };
  // On phones, the sheet is in a window of its own, where gestures need another `GestureHandlerRootView`.
  const content = (
    <GestureHandlerRootView
      {...(inPlace ? undefined : dialogProps(label, index > 0))}
      style={[styles.content, index === 0 && styles.closing]}
    >
      <InitialFocus isOpen={index > 0} isSheet>
        {children}
      </InitialFocus>
    </GestureHandlerRootView>
  );

  if (inPlace) {
    return (
      <InPlaceSheet {...sheetProps} label={label} close={close}>
        {content}
      </InPlaceSheet>
    );
  }
  return (
    <ModalBottomSheet
      {...sheetProps}
      // Otherwise the sheet would be rendered outside of the caller's navigation and providers.
      windowOverlay
      scrimColor={styleVariables.$backgroundColorOverlay}
      scrimAccessibilityLabel={t('header.close')}
      onCloseRequest={close}
    >
      {content}
    </ModalBottomSheet>
  );
}

const styles = createStyles({
  surface: { ...absoluteFill, backgroundColor: '$backgroundColorDefault' },
  content: { flex: 1 },
  // Ignores taps while the sheet slides down: they weren't meant for its rows.
  closing: { pointerEvents: 'none' },
});
