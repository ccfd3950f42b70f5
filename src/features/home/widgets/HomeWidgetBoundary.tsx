import { Component, type PropsWithChildren } from 'react';

import { logFailure } from '../../../base/logs/logFailure';
import { ELogsPhase } from '../../../base/logs/logNames';
import type { HomeWidget } from '../../../base/quenta/homePageResponse';

type Props = PropsWithChildren<{ widget: HomeWidget }>;
type State = { widget?: HomeWidget; hasFailed: boolean };

/** A widget that can't be drawn leaves its place empty, and the rest of the page as it is. */
export class HomeWidgetBoundary extends Component<Props, State> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  /** The next home page gets a new chance. */
  static getDerivedStateFromProps = ({ widget }: Props, state: State): State | null =>
    widget === state.widget ? null : { widget, hasFailed: false };

  override state: State = { hasFailed: false };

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
