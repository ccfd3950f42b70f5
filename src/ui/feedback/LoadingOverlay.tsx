import type { StyleProp, ViewStyle } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../createStyles';
import { LoadingIndicator } from './LoadingIndicator';
import { TouchBlocker } from './TouchBlocker';

type LoadingOverlayProps = {
  label?: string;
  /** Hides the content below completely. */
  opaque?: boolean;
  /** See `LoadingIndicator`. */
  isAnnounced?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** Covers its parent while something is being loaded or sent, and blocks all touches. */
export function LoadingOverlay({
  label,
  opaque = false,
  isAnnounced,
  style,
  testID,
}: LoadingOverlayProps) {
  const { t } = useTranslation();
  return (
    // Phones ignore `aria-modal` here: put the covered content into `InertContent`.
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
