import { View } from 'react-native';

import { useTranslation } from '../i18n/useTranslation';
import { splashModule } from '../platform/splashModule';
import { createStyles } from '../ui/createStyles';
import { FullScreenAlert } from '../ui/feedback/FullScreenAlert';

/** Has no button: the app comes back by itself when the maintenance ends. */
export function MaintenanceScreen() {
  const { t } = useTranslation();
  return (
    <View style={styles.screen} onLayout={() => splashModule.hideSplash()}>
      <FullScreenAlert text={t('maintenance.title')} testID="maintenance" />
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1 } });
