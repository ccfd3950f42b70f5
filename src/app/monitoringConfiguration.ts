import { settings } from '../base/settings/settings';
import { deviceInfo } from '../platform/deviceInfo';
import type { MonitoringConfiguration } from '../platform/monitoring/contract';

type Build = Pick<
  typeof settings,
  'datadogClientToken' | 'datadogEnv' | 'rumApplicationId' | 'websiteUrl'
>;

export const buildMonitoringConfiguration = (
  build: Build,
  platform: typeof deviceInfo.platform,
): MonitoringConfiguration => ({
  clientToken: build.datadogClientToken,
  environment: build.datadogEnv,
  applicationId: build.rumApplicationId,
  trackInteractions: true,
  trackResources: true,
  trackErrors: true,
  verbosity: 'info',
  sessionSamplingRate: build.datadogEnv === 'prod' ? 10 : 100,
  resourceTracingSamplingRate: 100,
  firstPartyHosts: [build.websiteUrl.replace(/^https?:\/\/(?:www\.)?/, '')],
  serviceName: platform === 'ios' ? 've-varizu-ios' : 've-varizu-android',
  initialisation: 'async',
  nativeCrashReports: true,
});
