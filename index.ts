// Must come first: testers' settings have to be in place before the libraries below load.
import './src/platform/console';
// Some of these modules record a launch mark when they load: keep their order.
import 'expo';
import { AppRegistry, LogBox } from 'react-native';

import { App } from './src/app/App';
import { appName } from './src/app/appName';
import { startInBrowser } from './src/app/startInBrowser';
import { QuentaModule } from './src/base/quenta/quentaModule';

QuentaModule.trackLaunchPerformance('IndexLoaded');

AppRegistry.registerComponent(appName.name, () => App);

if (__DEV__) {
  LogBox.ignoreLogs([
    'VirtualizedLists should never be nested',
    'Non-serializable values were found in the navigation state',
  ]);
}

startInBrowser(appName.name);
