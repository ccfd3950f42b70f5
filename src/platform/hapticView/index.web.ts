import { Component } from 'react';

import { fakeCall } from '../fake.web';
import type { HapticViewComponent, HapticViewProps } from './contract';

const pulse = fakeCall<[vibrationType: string]>('hapticView.pulse');

/** A class, because Reanimated passes new values directly to `setNativeProps`, without a render. */
class SilentHapticView extends Component<HapticViewProps> {
  private lastId = this.props.id;

  private feel(id: string | undefined) {
    if (id === undefined || id === this.lastId) return;
    this.lastId = id;
    if (id !== 'false') pulse(this.props.vibrationType);
  }

  setNativeProps({ id }: Partial<HapticViewProps>) {
    this.feel(id);
  }

  override componentDidUpdate() {
    this.feel(this.props.id);
  }

  override render() {
    return null;
  }
}

export const HapticView: HapticViewComponent = SilentHapticView;
