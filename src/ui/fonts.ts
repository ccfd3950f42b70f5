import { useFonts } from 'expo-font';

/**
 * Whether the app's fonts are loaded. The app renders nothing before that, under the native splash screen, so
 * that no text changes its font. If a font fails to load, the app starts without it.
 */
export const useFontsReady = (): boolean => {
  const [isLoaded, error] = useFonts({
    'KORVELSans-Light': require('@expo-google-fonts/hanken-grotesk/300Light/HankenGrotesk_300Light.ttf'),
    'KORVELSans-Medium': require('@expo-google-fonts/hanken-grotesk/500Medium/HankenGrotesk_500Medium.ttf'),
  });
  return isLoaded || error !== null;
};
