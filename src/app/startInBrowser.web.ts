import { AppRegistry } from 'react-native';
import { enableScreens } from 'react-native-screens';

import { openTestPage } from './testPages';
import '../platform/standIns.web';

// Phones take the screens out of sight that nobody sees; a browser would go on painting them.
enableScreens();

/** A browser has no native shell: the page starts the app itself. */
export function startInBrowser(name: string) {
  const rootTag = document.getElementById('root');
  if (!openTestPage(window.location.pathname, rootTag)) {
    AppRegistry.runApplication(name, { rootTag });
  }
}
