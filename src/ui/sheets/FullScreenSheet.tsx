import type { ReactNode } from 'react';

import { createStyles } from '../createStyles';
import { useKeyboardOverlap } from '../forms/useKeyboard';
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
  const { mainNavBarHeight } = useDimensions();
  // Keeps the content above the keyboard, because sheets don't do this by themselves.
  const paddingBottom = useKeyboardOverlap() + mainNavBarHeight;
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
