import { Component, type ErrorInfo, type ReactNode } from 'react';

import { errorTitle } from '../../base/logs/errorText';
import { logFailure } from '../../base/logs/logFailure';
import { splashModule } from '../../platform/splashModule';
import { createStyles } from '../createStyles';
import { LoadFailure } from './LoadFailure';

type Props = {
  children: ReactNode;
  /** What it surrounds, for the logs. */
  name: string;
  /** Away from what fails, where there is such a way. */
  onBack?: () => void;
  /** What the content shows; with another subject it is tried again by itself. */
  resetKey?: unknown;
};

type State = { failure?: { error: unknown } };

/** Keeps a failure while drawing from what lies around it, and lets the customer go on. */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = {};

  static getDerivedStateFromError(error: unknown): State {
    return { failure: { error } };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    logFailure(`${this.props.name} could not be drawn: ${errorTitle(error)}`, error, {
      extra: { componentStack },
    });
    // What would have taken the launch screen away may be what failed.
    splashModule.hideSplash();
  }

  override componentDidUpdate({ resetKey }: Props) {
    if (this.state.failure && resetKey !== this.props.resetKey) this.tryAgain();
  }

  tryAgain = () => this.setState({ failure: undefined });

  override render() {
    const { children, onBack } = this.props;
    const { failure } = this.state;
    if (!failure) return children;
    return (
      <LoadFailure
        error={failure.error}
        onRetry={this.tryAgain}
        onBack={onBack}
        testID="screenFailure"
        style={styles.screen}
      />
    );
  }
}

const styles = createStyles({ screen: { backgroundColor: '$backgroundColorDefault' } });
