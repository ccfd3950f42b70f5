import { useFeatureFlag } from '../../base/settings/featureFlags';
import { deviceInfo } from '../../platform/deviceInfo';
import { useCountry } from '../../state/country';
import { getImageUrl } from './imageUrl';
import type { EImageVariant } from './imageVariants';

/** `parametrizeImageSource` returns the URL from which a product image loads, or "" if there is no image. */
export const useParametrizedImage = () => {
  const { browsingCountry } = useCountry();
  const {
    isMobileCloudinaryChineseCdnEnabled: isChinaHostAllowed,
    multivariateMobileCloudinaryImageFormatConfig: formats,
  } = useFeatureFlag();
  const isChinaHost = isChinaHostAllowed && browsingCountry?.toLowerCase() === 'cn';

  const parametrizeImageSource = (template: string | undefined, variant: EImageVariant): string =>
    getImageUrl(template, variant, {
      formats,
      isChinaHost,
      platform: deviceInfo.platform,
      systemVersion: deviceInfo.systemVersion,
    });
  return { parametrizeImageSource };
};
