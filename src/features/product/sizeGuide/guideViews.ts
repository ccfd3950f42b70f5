import type { MessageKey } from '../../../i18n/messageKeys';
import type { SizeChart } from '../../../data/sizes/sizeChart';

export type GuideView = 'measurements' | 'sizeConversion';

/** What a size chart has to show, and under which title. The first view is the one that opens. */
export const getGuideViews = ({
  measurements,
  sizeSystem,
}: SizeChart): { title: MessageKey; views: readonly [GuideView, ...GuideView[]] } => {
  if (measurements.length === 0) {
    return { title: 'sizeGuide.sizeConversion', views: ['sizeConversion'] };
  }
  return sizeSystem.matches.length === 0
    ? { title: 'sizeGuide.measurements', views: ['measurements'] }
    : { title: 'sizeGuide.title', views: ['measurements', 'sizeConversion'] };
};
