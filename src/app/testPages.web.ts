import { AppRegistry } from 'react-native';

import { splashModule } from '../platform/splashModule';

const openComponentsPage = async (rootTag: HTMLElement | null) => {
  const { ComponentsPage } = await import('../ui/gallery/ComponentsPage');
  AppRegistry.registerComponent('components', () => ComponentsPage);
  AppRegistry.runApplication('components', { rootTag });
  splashModule.hideSplash();
};

/** If the URL's path is "/@components", opens the page of all components instead of the app. */
export const openTestPage = (address: string, rootTag: HTMLElement | null): boolean => {
  if (address !== '/@components') {
    return false;
  }
  void openComponentsPage(rootTag);
  return true;
};
