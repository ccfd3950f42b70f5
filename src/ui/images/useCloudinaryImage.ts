import { useEffect, useRef } from 'react';

import { monitoring } from '../../platform/monitoring';
import type { ImageErrorEvent, ImageLoadEvent, ImagePriority, ImageProps } from './imageContract';
import { Referer } from './imageUrl';
import type { EImageVariant } from './imageVariants';
import { useParametrizedImage } from './useParametrizedImage';

const tracking = { tracking: 'js', 'image-tracking': true };
const FAILED = 476;
const GIVEN_UP = 0;

export type CloudinaryImageRequest = Pick<ImageProps, 'onLoadStart' | 'onLoad' | 'onError'> & {
  /** The URL as the servers send it, with a placeholder for the size. */
  imgSrc: string;
  variant: EImageVariant;
  priority?: ImagePriority;
};

/** Returns the source of a product image, and handlers that report to monitoring how it loads. */
export const useCloudinaryImage = ({
  imgSrc,
  variant,
  priority = 'normal',
  onLoadStart,
  onLoad,
  onError,
}: CloudinaryImageRequest) => {
  const { parametrizeImageSource } = useParametrizedImage();
  const uri = parametrizeImageSource(imgSrc, variant);
  const source = { uri, headers: { Referer }, priority };

  // Reports images that disappear while loading: otherwise, monitoring would count the screen as still open.
  const openResource = useRef<string>(undefined);
  useEffect(
    () => () => {
      if (openResource.current === undefined) return;
      monitoring.stopResource(openResource.current, GIVEN_UP, -1, tracking, 'image');
      openResource.current = undefined;
    },
    [uri],
  );

  const handleLoadStart = () => {
    openResource.current = imgSrc;
    monitoring.startResource(imgSrc, 'GET', uri, tracking);
    onLoadStart?.();
  };

  const handleLoad = (event: ImageLoadEvent) => {
    openResource.current = undefined;
    monitoring.stopResource(
      imgSrc,
      200,
      event.contentLength ?? -1,
      {
        ...tracking,
        'server-timing': event.serverTiming ?? '',
        'cache-type': event.cacheType,
      },
      'image',
    );
    onLoad?.(event);
  };

  const handleError = (event: ImageErrorEvent) => {
    openResource.current = undefined;
    const { message, type } = event;
    monitoring.stopResource(imgSrc, FAILED, -1, { ...tracking, error: { message, type } }, 'image');
    onError?.(event);
  };

  return { source, handleLoadStart, handleLoad, handleError };
};
