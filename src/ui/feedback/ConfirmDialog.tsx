import { useRef } from 'react';
import { Pressable, View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { Button } from '../Button';
import { absoluteFill, createStyles } from '../createStyles';
import { LiveRegion } from '../LiveRegion';
import { LiveText } from '../LiveText';
import { useFocusTrap } from '../sheets/useFocusTrap';
import { useBackKey } from '../useBackKey';

type ConfirmDialogProps = {
  title: string;
  message: string;
  onCancel: () => void;
  onConfirm: () => void;
};

/**
 * Asks for a confirmation before something is lost. Not an `Alert`, which would stay open if a link opened
 * another screen.
 */
export function ConfirmDialog({ title, message, onCancel, onConfirm }: ConfirmDialogProps) {
  const { t } = useTranslation();
  const host = useRef<View>(null);
  useFocusTrap(host, true, onCancel);
  useBackKey(onCancel);
  return (
    <View
      ref={host}
      tabIndex={-1}
      role="dialog"
      aria-label={title}
      aria-modal
      accessibilityViewIsModal
      style={styles.host}
    >
      {/* A tap beside the dialog cancels, too. Screen readers use the "Cancel" button instead. */}
      <Pressable aria-hidden tabIndex={-1} onPress={onCancel} style={styles.backdrop} />
      <View style={styles.box}>
        <LiveRegion style={styles.texts}>
          <LiveText uppercase>{title}</LiveText>
          <LiveText size="sm">{message}</LiveText>
        </LiveRegion>
        <View style={styles.buttons}>
          <Button
            variant="secondary"
            title={t('alertModal.cancelButtonText')}
            onPress={onCancel}
            style={styles.button}
            testID="questionCancel"
          />
          <Button
            title={t('alertModal.confirmButtonText')}
            onPress={onConfirm}
            style={styles.button}
            testID="questionConfirm"
          />
        </View>
      </View>
    </View>
  );
}

const styles = createStyles({
  host: { ...absoluteFill, justifyContent: 'center', padding: '$containerPadding' },
  backdrop: { ...absoluteFill, backgroundColor: '$backgroundColorOverlay' },
  box: {
    gap: '$unit * 3',
    padding: '$unit * 3',
    borderWidth: 1,
    borderColor: '$dividerColor',
    backgroundColor: '$backgroundColorDefault',
  },
  texts: { gap: '$unit' },
  buttons: { flexDirection: 'row', gap: '$unit' },
  button: { flex: 1 },
});
