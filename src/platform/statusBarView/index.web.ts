import { Component } from 'react';

import { fakeCall } from '../fake.web';
import type { StatusBarViewComponent, StatusBarViewProps } from './contract';

const look = fakeCall<[look: StatusBarViewProps]>('statusBarView.look');

/** A class, because Reanimated passes new values directly to `setNativeProps`, without a render. */
class RecordedStatusBar extends Component<StatusBarViewProps> {
  private shown: StatusBarViewProps = {};

  private show({ barStyle, translucent, backgroundColor }: StatusBarViewProps) {
    if (barStyle && barStyle !== this.shown.barStyle) {
      this.shown = { barStyle, translucent, backgroundColor };
      look(this.shown);
    }
  }

  setNativeProps(props: StatusBarViewProps) {
    this.show({ ...this.shown, ...props });
  }

  override componentDidMount() {
    this.show(this.props);
  }

  override componentDidUpdate() {
    this.show(this.props);
  }

  override render() {
    return null;
  }
}

export const StatusBarView: StatusBarViewComponent = RecordedStatusBar;
