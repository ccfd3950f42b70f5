import type { StyleProp, ViewStyle } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../createStyles';
import { TouchBlocker } from './TouchBlocker';
import { LoadingIndicator } from './LoadingIndicator';

type LoadingOverlayProps = {
  label?: string;
  /** Hides what lies under it. */
  opaque?: boolean;
  /** See `LoadingIndicator`. */
  isAnnounced?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** Covers its parent while something loads or is sent, and takes every touch. */
export function LoadingOverlay({
  label,
  opaque = false,
  isAnnounced,
  style,
  testID,
}: LoadingOverlayProps) {
  const { t } = useTranslation();
  return (
    // Screen readers, too, are to leave alone what lies under it.
    <TouchBlocker
      aria-modal
      testID={testID}
      style={[styles.overlay, opaque && styles.opaque, style]}
    >
      <LoadingIndicator label={label || t('activityIndicator.loading')} isAnnounced={isAnnounced} />
    </TouchBlocker>
  );
}

const styles = createStyles({
  overlay: { backgroundColor: '$backgroundColorLoadingOverlay' },
  opaque: { backgroundColor: '$backgroundColorDefault' },
});
