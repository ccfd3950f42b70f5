import { settings } from '../base/settings/settings';
import { buildMonitoringConfiguration } from './monitoringConfiguration';

test.each([
  ['prod', 'ios', 10, 've-varizu-ios'],
  ['Prod', 'android', 100, 've-varizu-android'],
  ['', 'android', 100, 've-varizu-android'],
] as const)('"%s" on %s samples %i per cent', (datadogEnv, platform, rate, serviceName) => {
  expect(buildMonitoringConfiguration({ ...settings, datadogEnv }, platform)).toMatchObject({
    environment: datadogEnv,
    sessionSamplingRate: rate,
    serviceName,
  });
});
