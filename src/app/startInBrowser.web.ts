import { AppRegistry } from 'react-native';

import { openTestPage } from './testPages';
import '../platform/fakes.web';

/** A browser has no native shell: the page starts the app itself. */
export function startInBrowser(name: string) {
  const rootTag = document.getElementById('root');
  if (!openTestPage(window.location.pathname, rootTag)) {
    AppRegistry.runApplication(name, { rootTag });
  }
}
