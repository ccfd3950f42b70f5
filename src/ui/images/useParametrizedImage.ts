import { useFeatureFlag } from '../../base/settings/featureFlags';
import { deviceInfo } from '../../platform/deviceInfo';
import { useCountry } from '../../state/country';
import { getImageUrl } from './imageUrl';
import type { EImageVariant } from './imageVariants';

/** `parametrizeImageSource` makes the loadable address of a catalogue picture; "" when there is none. */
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
