import { useEffect } from 'react';

import { ELocalStorageKey } from '../base/storage/storageKeys';
import { persistStoredKey, readStoredKey } from '../base/storage/storedState';
import { deviceInfo } from '../platform/deviceInfo';
import { ignoreErrors } from '../platform/ignoreErrors';
import { installAttribution } from '../platform/installAttribution';
import { monitoring } from '../platform/monitoring';
import { logCampaignDetails } from './analytics/appAnalytics';
import { logCampaignDetailsFromPath } from './logCampaignDetailsFromPath';
import { WEB_ORIGIN } from './webHosts';

const UNKNOWN = 'N/A';

/**
 * Android: reports the campaign of the link that led to the installation. Google Play has kept the link's
 * query.
 */
function handlePlayInstallReferrer(): void {
  void ignoreErrors(async () => {
    const referrer = await installAttribution.playInstallReferrer();
    if (referrer) await logCampaignDetailsFromPath(`${WEB_ORIGIN}/?${referrer}`);
  });
}

async function getAppStoreAttributionData() {
  try {
    return (await installAttribution.searchAdsAttribution()) ?? undefined;
  } catch {
    return undefined;
  }
}

async function handleAppleSearchAdAttribution(): Promise<void> {
  const data = await getAppStoreAttributionData();
  monitoring.log('info', 'Apple Store attribution data fetched', {
    device_id: deviceInfo.uniqueId,
    appStoreData: data,
  });
  if (data?.attribution !== true) return;
  await logCampaignDetails({
    campaign: data.campaignId?.toString() || data['iad-campaign-id'] || UNKNOWN,
    term: data.keywordId?.toString() || data['iad-keyword-id'] || UNKNOWN,
    cp1: data.adGroupId?.toString() || data['iad-adgroup-id'] || UNKNOWN,
    medium: 'search',
    source: 'Apple',
  });
}

/** When the app is opened for the first time, reports which campaign has led to the installation. */
export function useAppAnalyticsEvents(): void {
  useEffect(() => {
    // Waits until the store works, so that a later start isn't taken for the first one.
    void readStoredKey(ELocalStorageKey.APP_FIRST_TIME_OPEN).then((isFirstOpen) => {
      if (isFirstOpen === false) return;
      // Stored first: later starts don't repeat the report, even if it fails now.
      void persistStoredKey(ELocalStorageKey.APP_FIRST_TIME_OPEN, false);
      if (deviceInfo.platform === 'android') handlePlayInstallReferrer();
      else void handleAppleSearchAdAttribution();
    });
  }, []);
}
