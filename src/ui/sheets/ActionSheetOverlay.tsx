import { type ReactNode, useDeferredValue } from 'react';
import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { AndroidNavigationBackground } from '../AndroidNavigationBackground';
import { createStyles } from '../createStyles';
import { LoadingIndicator } from '../feedback/LoadingIndicator';
import { useDimensions } from '../layout/useDimensions';
import { styleVariables } from '../styleVariables';
import { Sheet } from './Sheet';

const USUAL_HEIGHT = styleVariables.$unit * 54;

type ActionSheetOverlayProps = {
  /** The sheet's name for screen readers: the header of its list. */
  label: string;
  isOpen: boolean;
  /** Called when the sheet has been closed in any way. Set `isOpen` to false then. */
  onClosed?: () => void;
  /** The height of the content, in points. */
  height?: number;
  isLoading?: boolean;
  /** Shows the sheet above every screen instead of inside its parent. */
  inPortal?: boolean;
  children?: ReactNode;
};

/** A short sheet with a list of actions or options, usually an `ActionList`. */
export function ActionSheetOverlay({
  label,
  isOpen,
  onClosed,
  height = USUAL_HEIGHT,
  isLoading = false,
  inPortal = true,
  children,
}: ActionSheetOverlayProps) {
  const { t } = useTranslation();
  const { mainNavBarHeight } = useDimensions();
  const content = isLoading ? (
    <View style={{ height }}>
      <LoadingIndicator label={t('activityIndicator.loading')} />
    </View>
  ) : (
    children
  );
  // The rows of a closed sheet are invisible, so they may render later than the page.
  const lateContent = useDeferredValue(content, null);
  return (
    <Sheet
      label={label}
      isOpen={isOpen}
      onClosed={onClosed}
      height={height + mainNavBarHeight}
      inPlace={!inPortal}
      keepMounted
    >
      <View
        testID={isOpen ? 'actionSheetOverlayOpen' : 'actionSheetOverlayClose'}
        style={[styles.body, { paddingBottom: mainNavBarHeight }]}
      >
        {isOpen ? content : lateContent}
      </View>
      <AndroidNavigationBackground absolute />
    </Sheet>
  );
}

const styles = createStyles({ body: { flex: 1 } });
