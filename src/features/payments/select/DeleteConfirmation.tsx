/*
 * Draws the banner that asks whether a saved card should really be deleted, with the question
 * between a cancel and a confirm button. It keeps no state: the parent opens it through `isOpen`,
 * animates it through `style` and acts on the two callbacks. The banner stays mounted while
 * closed, so touch, screen readers and the announcement all have to be switched by `isOpen`.
 */
import type { ViewProps } from 'react-native';
import Animated, { type AnimatedProps } from 'react-native-reanimated';

import { useTranslation } from '../../../i18n/useTranslation';
import { createStyles } from '../../../ui/createStyles';
import { appTestIDs } from '../../../ui/testIDs';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { useAnnouncement } from '../../../ui/useAnnouncement';

type DeleteConfirmationProps = {
  isOpen: boolean;
  onCancel: () => void;
  onConfirm: () => void;
  /**
   * Applied after the banner's own styles, so the parent's animated height and padding win.
   */
  style: AnimatedProps<ViewProps>['style'];
};

/** Extends the buttons' touch area to the height of the banner. */
const BUTTON_MARGIN = { top: 16, bottom: 16 };

const ids = appTestIDs.SavedPaymentMethod;

export function DeleteConfirmation({
  isOpen,
  onCancel,
  onConfirm,
  style,
}: DeleteConfirmationProps) {
  const { t } = useTranslation();
  // The text is passed only while the banner is open. Otherwise a closed banner would hand over
  // its question as soon as the list is drawn.
  useAnnouncement(isOpen ? t('paymentMethod.confirmDeleteTitle') : undefined);
  return (
    <Animated.View
      testID={ids.confirmDeleteBanner}
      aria-hidden={!isOpen}
      importantForAccessibility={isOpen ? 'auto' : 'no-hide-descendants'}
      style={[styles.banner, !isOpen && styles.closed, style]}
    >
      <Touchable
        disabled={!isOpen}
        hitSlop={BUTTON_MARGIN}
        onPress={onCancel}
        testID={ids.onCancelDelete}
        style={styles.button}
      >
        <Typography size="sm" uppercase underline>
          {t('paymentMethod.cancel')}
        </Typography>
      </Touchable>
      <Typography size="sm" testID={ids.confirmDeleteTitle} style={styles.question}>
        {t('paymentMethod.confirmDeleteTitle')}
      </Typography>
      <Touchable
        disabled={!isOpen}
        hitSlop={BUTTON_MARGIN}
        onPress={onConfirm}
        testID={ids.onConfirmDelete}
        style={[styles.button, styles.confirm]}
      >
        <Typography size="sm" uppercase underline style={styles.confirmText}>
          {t('paymentMethod.yesDelete')}
        </Typography>
      </Touchable>
    </Animated.View>
  );
}

/**
 * `overflow: 'hidden'` cuts off the content while the parent animates the height; without it the
 * question would show over the next card even when closed. The widths fill the line: 25% + 50% +
 * 25%.
 */
const styles = createStyles({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    paddingHorizontal: '$containerPadding',
    backgroundColor: '$backgroundColorContainer',
  },
  closed: { pointerEvents: 'none' },
  button: { width: '25%' },
  question: { width: '50%', paddingHorizontal: '$unit', textAlign: 'center' },
  confirm: { alignItems: 'flex-end' },
  confirmText: { textAlign: 'right' },
});
