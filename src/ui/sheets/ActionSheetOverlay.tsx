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
  /** What screen readers call it: the header of its list. */
  label: string;
  isOpen: boolean;
  /** Called once the sheet has closed, whatever closed it; set `isOpen` back then. */
  onClosed?: () => void;
  /** Of the content, in points. */
  height?: number;
  isLoading?: boolean;
  /** Above every screen; otherwise inside the parent. */
  inPortal?: boolean;
  children?: ReactNode;
};

/** A short sheet with a list of actions or options, as a rule one `ActionList`. */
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
  // Nobody sees the rows of a closed sheet: they follow the page when it has answered the customer.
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
