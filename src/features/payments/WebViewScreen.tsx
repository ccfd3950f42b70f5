import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import type { WebViewRouteParams } from '../../navigation/routeParams';
import { WebView } from '../../platform/webView';
import { AndroidNavigationBackground } from '../../ui/AndroidNavigationBackground';
import { createStyles } from '../../ui/createStyles';
import { Header } from '../../ui/headers/Header';

/** A web page inside the app. */
export const WebViewScreen = ({ route }: { route: { params: WebViewRouteParams } }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { uri, method, headers, body } = route.params;
  return (
    <View style={styles.screen}>
      <Header leftButton={{ label: t('header.done'), onPress: navigation.goBack }} />
      <WebView source={{ uri, method, headers, body }} style={styles.page} />
      <AndroidNavigationBackground />
    </View>
  );
};

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  page: { flex: 1 },
});
