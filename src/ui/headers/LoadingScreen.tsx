import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { createStyles } from '../createStyles';
import { LoadingIndicator } from '../feedback/LoadingIndicator';
import { Header, type HeaderProps } from './Header';

/** Shown instead of a screen that is still loading. The customer can go back without waiting. */
export function LoadingScreen({ leftButton }: Pick<HeaderProps, 'leftButton'>) {
  const { t } = useTranslation();
  return (
    <View style={styles.screen}>
      <Header borderless leftButton={leftButton} />
      <LoadingIndicator label={t('activityIndicator.loading')} />
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: '$backgroundColorDefault' } });
