import { settings } from '../../../base/settings/settings';
import { deviceInfo } from '../../../platform/deviceInfo';
import { shareSheet } from '../../../platform/shareSheet';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';

type SharedProduct = {
  name: string;
  /** The path of the product's page on the website, beginning with the department. */
  websiteUrl: string;
  language: string;
  country: string;
};

/** Opens the phone's share sheet with the URL of the product's page on the website. */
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
    // The share sheet could not open, so there is nothing to report.
    return;
  }
  void logAppEvent(EventType.ProductDetailsPageShared);
};
