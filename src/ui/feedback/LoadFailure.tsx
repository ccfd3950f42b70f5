import type { StyleProp, ViewStyle } from 'react-native';

import { getFailureMessageKey } from '../../data/errors/networkError';
import { useTranslation } from '../../i18n/useTranslation';
import { Button } from '../Button';
import { createStyles } from '../createStyles';
import { layoutShifts } from '../layoutShifts';
import { LiveRegion } from '../LiveRegion';
import { LiveText } from '../LiveText';

type LoadFailureProps = {
  error: unknown;
  /** The server's own text, shown instead of the message for `error`. */
  text?: string;
  onRetry: () => void;
  /** Shows a back button, for a screen that has no other. */
  onBack?: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** Shown instead of content that could not be loaded. */
export function LoadFailure({
  error,
  text,
  onRetry,
  onBack,
  testID = 'loadFailure',
  style,
}: LoadFailureProps) {
  const { t } = useTranslation();
  return (
    <LiveRegion testID={testID} style={[styles.box, style]}>
      <LiveText size="md" style={styles.text}>
        {text ?? t(getFailureMessageKey(error))}
      </LiveText>
      <Button
        variant="secondary"
        title={t('toast.retry')}
        onPress={() => {
          // The content may take this button's place at once.
          layoutShifts.report();
          onRetry();
        }}
        testID={`${testID}Retry`}
      />
      {onBack && (
        <Button
          variant="tertiary"
          title={t('header.back')}
          onPress={onBack}
          testID={`${testID}Back`}
          style={styles.back}
        />
      )}
    </LiveRegion>
  );
}

const styles = createStyles({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: '$unit * 4' },
  text: { textAlign: 'center', marginBottom: '$unit * 3' },
  back: { marginTop: '$unit * 2' },
});
