import { Component, memo, type PropsWithChildren } from 'react';
import { View } from 'react-native';

import { logFailure } from '../../base/logs/logFailure';
import { ELogsPhase } from '../../base/logs/logNames';
import type { HomeWidget as Widget } from '../../base/quenta/homePageResponse';
import { createStyles } from '../../ui/createStyles';
import { useDimensions } from '../../ui/layout/useDimensions';
import { HomeWidget } from './widgets/HomeWidget';

type HomeListEntryProps = {
  widget: Widget;
  /** The widget's position on the whole page, counting dismissed banners, too. */
  index: number;
  isFirst: boolean;
  isFirstContent: boolean;
  isLast: boolean;
  isNear: boolean;
};

/** A widget with the spacing that its type and position need. */
export const HomeListEntry = memo(function HomeListEntry({
  widget,
  index,
  isFirst,
  isFirstContent,
  isLast,
  isNear,
}: HomeListEntryProps) {
  const { bottomNavHeight } = useDimensions();
  const { __typename, layout } = widget;
  const isBanner = __typename === 'HomeWidgetBanner';
  const isMultirow = __typename === 'HomeWidgetProduct' && /TwoRows|ThreeRows/.test(layout ?? '');
  return (
    <View
      accessible={false}
      style={[
        styles.entry,
        __typename === 'HomeWidgetHero' && styles.hero,
        isBanner && styles.banner,
        isMultirow && styles.multirow,
        !isBanner && (isFirst || isFirstContent) && styles.first,
        isLast && { paddingBottom: bottomNavHeight },
      ]}
    >
      <HomeWidgetBoundary widget={widget}>
        <HomeWidget widget={widget} index={index} isNear={isNear} />
      </HomeWidgetBoundary>
    </View>
  );
});

type BoundaryProps = PropsWithChildren<{ widget: Widget }>;
type BoundaryState = { widget?: Widget; hasFailed: boolean };

/** If a widget can't be rendered, its place stays empty, and the rest of the page stays as it is. */
class HomeWidgetBoundary extends Component<BoundaryProps, BoundaryState> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  /** Tries again when a new home page brings changed data for this widget. */
  static getDerivedStateFromProps = (
    { widget }: BoundaryProps,
    state: BoundaryState,
  ): BoundaryState | null => (widget === state.widget ? null : { widget, hasFailed: false });

  override state: BoundaryState = { hasFailed: false };

  override componentDidCatch(error: Error) {
    logFailure('Home widget could not be drawn', error, {
      phase: ELogsPhase.INITIALIZATION,
      extra: { widgetId: this.props.widget.widgetId },
    });
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}

const styles = createStyles({
  entry: { marginBottom: '$unit * 6' },
  hero: { marginBottom: 0, paddingTop: 0 },
  banner: { marginTop: 0, marginBottom: 0 },
  multirow: { marginBottom: '$unit * 4' },
  first: { marginTop: '$unit * 2' },
});
