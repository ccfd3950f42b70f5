import { fakeRequest } from '../fake.web';
import type { InstallAttribution } from './contract';

export const installAttribution: InstallAttribution = {
  playInstallReferrer: fakeRequest('installAttribution.playInstallReferrer', () => null),
  searchAdsAttribution: fakeRequest('installAttribution.searchAdsAttribution', () => null),
};
