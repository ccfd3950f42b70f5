import { settings } from '../../../base/settings/settings';
import { deviceInfo } from '../../../platform/deviceInfo';
import { shareSheet } from '../../../platform/shareSheet';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';

type SharedProduct = {
  name: string;
  /** On the website, from the department on. */
  websiteUrl: string;
  language: string;
  country: string;
};

/** Hands the product's page on the website to the phone's share sheet. */
export const shareProduct = async ({
  name,
  websiteUrl,
  language,
  country,
}: SharedProduct): Promise<void> => {
  const locale = `${language}-${country}`.toLowerCase();
  const page = `${settings.websiteUrl}/${locale}${websiteUrl}`;
  try {
    await shareSheet.open(
      deviceInfo.platform === 'android'
        ? {
            title: name.toUpperCase(),
            message: `${page}?${settings.websiteAndroidShareQuerystring}`,
          }
        : { url: `${page}?${settings.websiteIosShareQuerystring}` },
    );
  } catch {
    // Without a sheet there is nothing to share, and nothing lost.
    return;
  }
  void logAppEvent(EventType.ProductDetailsPageShared);
};
