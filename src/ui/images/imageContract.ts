import type { ImageStyle, StyleProp, ViewProps } from 'react-native';

export type ImagePriority = 'normal' | 'high';

export type ImageSource = {
  uri: string;
  headers?: Record<string, string>;
  priority?: ImagePriority;
};

/** The size of the loaded image itself, and what is known about its request. */
export type ImageLoadEvent = {
  width: number;
  height: number;
  cacheType: 'none' | 'disk' | 'memory';
  contentLength?: number;
  serverTiming?: string;
};

export type ImageErrorEvent = { message: string; type: string };

export type ImageProps = Omit<ViewProps, 'style' | 'children'> & {
  source?: ImageSource;
  /** Default: "cover". */
  resizeMode?: 'contain' | 'cover' | 'stretch' | 'center';
  style?: StyleProp<ImageStyle>;
  onLoadStart?: () => void;
  onLoad?: (event: ImageLoadEvent) => void;
  onError?: (event: ImageErrorEvent) => void;
  /** Called after a success and after a failure. */
  onLoadEnd?: () => void;
};
