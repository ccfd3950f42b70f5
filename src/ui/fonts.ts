import { useFonts } from 'expo-font';

/**
 * Whether the app's fonts are loaded. Until then, the native splash screen stays. If screens were rendered
 * earlier, each text would be rendered twice. If a font fails to load, the app starts without it.
 */
export const useFontsReady = (): boolean => {
  const [isLoaded, error] = useFonts({
    'KORVELSans-Light': require('@expo-google-fonts/hanken-grotesk/300Light/HankenGrotesk_300Light.ttf'),
    'KORVELSans-Medium': require('@expo-google-fonts/hanken-grotesk/500Medium/HankenGrotesk_500Medium.ttf'),
  });
  return isLoaded || error !== null;
};
