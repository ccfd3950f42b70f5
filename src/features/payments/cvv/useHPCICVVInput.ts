import { useFeatureFlag } from '../../../base/settings/featureFlags';
import { toHostAddress } from '../hostedCard/hostedPlaces';
import { getHPCICVVPageHtml } from './getHPCICVVPageHtml';

export const useHPCICVVInput = (ccNumber: string | undefined) => {
  const host = toHostAddress(useFeatureFlag().pciHostname);
  return { host, html: ccNumber ? getHPCICVVPageHtml(host, ccNumber) : undefined };
};
