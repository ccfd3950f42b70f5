import { memo } from 'react';
import { View } from 'react-native';

import type { HomeWidget as Widget } from '../../base/quenta/homePageResponse';
import { createStyles } from '../../ui/createStyles';
import { useDimensions } from '../../ui/layout/useDimensions';
import { determineItemProperties } from './homeListLayout';
import { HomeWidget } from './widgets/HomeWidget';
import { HomeWidgetBoundary } from './widgets/HomeWidgetBoundary';

type HomeListEntryProps = {
  widget: Widget;
  index: number;
  widgetCount: number;
  hiddenBanners: readonly string[];
  isFirstContent: boolean;
  isNear: boolean;
};

/** One widget with the space that its kind and place ask for. */
export const HomeListEntry = memo(function HomeListEntry({
  widget,
  index,
  widgetCount,
  hiddenBanners,
  isFirstContent,
  isNear,
}: HomeListEntryProps) {
  const { bottomNavHeight } = useDimensions();
  const item = determineItemProperties(widget, index, hiddenBanners, widgetCount);
  if (item.isBannerHidden) return null;
  return (
    <View
      accessible={false}
      style={[
        styles.entry,
        item.isHero && styles.hero,
        item.isBanner && styles.banner,
        item.isMultirowsProduct && styles.multirow,
        !item.isBanner && (item.isFirstItem || isFirstContent) && styles.first,
        item.isLastItem && { paddingBottom: bottomNavHeight },
      ]}
    >
      <HomeWidgetBoundary widget={widget}>
        <HomeWidget widget={widget} index={index} isNear={isNear} />
      </HomeWidgetBoundary>
    </View>
  );
});

const styles = createStyles({
  entry: { marginBottom: '$unit * 6' },
  hero: { marginBottom: 0, paddingTop: 0 },
  banner: { marginTop: 0, marginBottom: 0 },
  multirow: { marginBottom: '$unit * 4' },
  first: { marginTop: '$unit * 2' },
});
