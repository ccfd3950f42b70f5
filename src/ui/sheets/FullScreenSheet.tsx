import type { ReactNode } from 'react';
import { Platform } from 'react-native';

import { createStyles } from '../createStyles';
import { useKeyboard } from '../forms/useKeyboard';
import { Header, type HeaderButton } from '../headers/Header';
import { Container } from '../layout/Container';
import { useDimensions } from '../layout/useDimensions';
import { Typography } from '../Typography';
import { Sheet } from './Sheet';
import type { SheetState } from './useSheetState';

export type FullScreenSheetProps = SheetState & {
  title?: { text: string; testID?: string };
  leftButton?: HeaderButton;
  children?: ReactNode;
};

/** A sheet as large as the screen, with a header. */
export function FullScreenSheet({ title, leftButton, children, ...state }: FullScreenSheetProps) {
  const { mainNavBarHeight, statusBarHeight } = useDimensions();
  const { keyboardHeight } = useKeyboard();
  // Keeps the content above the keyboard, because sheets don't do this by themselves. On Android,
  // `keyboardHeight` doesn't include the system bars, so their height is added.
  const paddingBottom =
    keyboardHeight + (Platform.OS === 'android' ? mainNavBarHeight + statusBarHeight : 0);
  return (
    <Sheet {...state} label={title?.text}>
      <Header transparent borderless changeStatusBarStyle={false} leftButton={leftButton}>
        <Typography size="sm" uppercase accessibilityRole="header" testID={title?.testID}>
          {title?.text}
        </Typography>
      </Header>
      <Container style={[styles.content, { paddingBottom }]}>{children}</Container>
    </Sheet>
  );
}

const styles = createStyles({ content: { flex: 1 } });
