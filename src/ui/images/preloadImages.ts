import { Image } from 'expo-image';

import type { ImageSource } from './imageContract';

/** Loads images that are needed soon. Errors are ignored here: they show when the image is rendered. */
export const preloadImages = (sources: readonly ImageSource[]): void => {
  for (const { uri, headers } of sources) {
    Image.prefetch(uri, { headers }).catch(() => undefined);
  }
};
