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
  /** In points; without it the sheet covers the whole screen. */
  height?: number;
  /** Draws the sheet inside its parent instead of above every screen. */
  inPlace?: boolean;
  /** Keeps the content while the sheet is closed, for content that must be found or filled then. */
  keepMounted?: boolean;
  /** What screen readers call it. */
  label?: string;
  children: ReactNode;
};

/** Every sheet that slides up from the bottom edge. The customer can also drag or tap it away. */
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
  // A link can open another screen meanwhile, and the sheet would lie over that one too.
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
  // Another window of the phone needs a root of its own for gestures.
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
      // Without it the content would stand outside the navigation and the holders around the caller.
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
  // A row that is on its way down was not meant.
  closing: { pointerEvents: 'none' },
});
