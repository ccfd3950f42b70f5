import type { ImageSource } from './imageContract';

/** Browsers cache the images, and send the `Referer` header by themselves. */
export const preloadImages = (sources: readonly ImageSource[]): void => {
  for (const { uri, priority } of sources) {
    const picture = new Image();
    picture.fetchPriority = priority === 'high' ? 'high' : 'auto';
    picture.src = uri;
  }
};
