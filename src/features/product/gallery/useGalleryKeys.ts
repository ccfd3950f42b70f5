import type { RefObject } from 'react';
import type { View } from 'react-native';

export type GalleryKeys = { next: () => void; previous: () => void; close: () => void };

/** Does nothing, because phones move the gallery only by touch. */
export const useGalleryKeys = (_stage: RefObject<View | null>, _keys: GalleryKeys): void => {};
