import { useFonts } from 'expo-font';

/**
 * Whether the app's fonts are loaded or have failed. Until then, the splash screen stays, so that texts
 * aren't rendered twice.
 */
export const useFontsReady = (): boolean => {
  const [isLoaded, error] = useFonts({
    'KORVELSans-Light': require('@expo-google-fonts/hanken-grotesk/300Light/HankenGrotesk_300Light.ttf'),
    'KORVELSans-Medium': require('@expo-google-fonts/hanken-grotesk/500Medium/HankenGrotesk_500Medium.ttf'),
  });
  return isLoaded || error !== null;
};
