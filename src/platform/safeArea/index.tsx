import { SafeAreaProvider as PhoneSafeAreaProvider } from 'react-native-safe-area-context';

import type { SafeAreaProviderComponent } from './contract';

export const SafeAreaProvider: SafeAreaProviderComponent = PhoneSafeAreaProvider;
