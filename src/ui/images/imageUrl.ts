import { PixelRatio } from 'react-native';

import type { ImageFormats } from '../../base/settings/featureFlagTable';
import { settings } from '../../base/settings/settings';
import { EImageVariant, imageDimensions } from './imageVariants';

enum EImageFormat {
  AUTO = 'f_auto',
  WEBP = 'f_webp',
  HEIC = 'f_heic',
}

export enum ECloudinaryCDN {
  default = 'images.korvel.example',
  china = 'images.korvel-cn.example',
}

/** A header of image requests: the image server wants to know which website they come from. */
export const Referer = settings.websiteUrl.replace(/\/+$/, '');

type PhoneSystem = { platform: 'ios' | 'android'; systemVersion: string };

/** For each image format, the first major version of iOS and Android that supports it. */
const imageFormatCompatibility: {
  readonly [format: string]: Record<PhoneSystem['platform'], number> | undefined;
} = {
  [EImageFormat.WEBP]: { ios: 14, android: 4 },
  [EImageFormat.HEIC]: { ios: 11, android: 10 },
};

const URL_PLACEHOLDER = '__IMAGE_PARAMS__';
const IMAGE_FORMAT_PLACEHOLDER = '$FORMAT';

export const getCloudinaryPixelRatio = (pixelRatio: number, isThreeAllowed = false): string => {
  if (pixelRatio < 2) return 'dpr_1.0';
  return isThreeAllowed && pixelRatio >= 3 ? 'dpr_3.0' : 'dpr_2.0';
};

/** Tells the image server how to fit an image into the size of its variant. */
const getTransformation = (variant: EImageVariant): string => {
  const { height, width } = imageDimensions[variant];
  const size = `h_${height},w_${width}`;
  switch (variant) {
    case EImageVariant.PRODUCT_DETAIL:
      return `b_white,c_mpad,g_center,${size}/c_scale,h_${height}`;
    case EImageVariant.WISHLIST_PRODUCT_CARD:
      return `b_white,c_mpad,g_south,${size}`;
    default:
      return `b_white,c_lpad,g_south,${size}`;
  }
};

const devicePixelRatio = PixelRatio.get();

/** The image parameters in the URL. The format is still a placeholder. */
const getImageResolution = (variant: EImageVariant, pixelRatio: number): string => {
  // Only the largest image is worth the additional bytes of the highest resolution.
  const ratio = getCloudinaryPixelRatio(pixelRatio, variant === EImageVariant.PRODUCT_DETAIL);
  return `${getTransformation(variant)}/${IMAGE_FORMAT_PLACEHOLDER},${ratio}`;
};

/** The configured format if this phone supports it. Otherwise "f_auto": the server chooses the format. */
const getImageFormat = (
  configured: string | undefined,
  { platform, systemVersion }: PhoneSystem,
): string => {
  const firstVersion = configured && imageFormatCompatibility[configured]?.[platform];
  return firstVersion && parseInt(systemVersion, 10) >= firstVersion
    ? configured
    : EImageFormat.AUTO;
};

type ImageUrlOptions = PhoneSystem & {
  formats: ImageFormats | undefined;
  isChinaHost: boolean;
  pixelRatio?: number;
};

/** Replaces the placeholder in a server's image URL with the size and format for this phone. */
export const getImageUrl = (
  template: string | undefined,
  variant: EImageVariant,
  { formats, isChinaHost, pixelRatio = devicePixelRatio, ...system }: ImageUrlOptions,
): string => {
  if (!template) return '';
  const parameters = getImageResolution(variant, pixelRatio).replace(
    IMAGE_FORMAT_PLACEHOLDER,
    getImageFormat(formats?.[variant], system),
  );
  const address = template.replace(URL_PLACEHOLDER, parameters);
  return isChinaHost ? address.replace(ECloudinaryCDN.default, ECloudinaryCDN.china) : address;
};
