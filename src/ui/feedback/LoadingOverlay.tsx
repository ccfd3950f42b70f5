import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { absoluteFill, createStyles } from '../createStyles';
import { LoadingIndicator } from './LoadingIndicator';

type LoadingOverlayProps = {
  label?: string;
  /** Hides what lies under it. */
  opaque?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** Covers its parent while something loads or is sent, and takes every touch. */
export function LoadingOverlay({ label, opaque = false, style, testID }: LoadingOverlayProps) {
  const { t } = useTranslation();
  return (
    // Screen readers, too, are to leave alone what lies under it.
    <View aria-modal testID={testID} style={[styles.overlay, opaque && styles.opaque, style]}>
      <LoadingIndicator label={label || t('activityIndicator.loading')} />
    </View>
  );
}

const styles = createStyles({
  overlay: { ...absoluteFill, backgroundColor: '$backgroundColorLoadingOverlay' },
  opaque: { backgroundColor: '$backgroundColorDefault' },
});
