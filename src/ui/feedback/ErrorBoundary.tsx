import { Component, type ErrorInfo, type ReactNode } from 'react';

import { errorSummary } from '../../base/logs/errorText';
import { logFailure } from '../../base/logs/logFailure';
import { splashModule } from '../../platform/splashModule';
import { createStyles } from '../createStyles';
import { LoadFailure } from './LoadFailure';

type Props = {
  children: ReactNode;
  /** Names the content in the logs. */
  name: string;
  /** Called by the back button. Without it, there is no back button. */
  onBack?: () => void;
  /** After a failure, the children are rendered again as soon as this value changes. */
  resetKey?: unknown;
};

type State = { failure?: { error: unknown } };

/** Catches an error that is thrown while the children render, and shows a retry button instead of them. */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = {};

  static getDerivedStateFromError(error: unknown): State {
    return { failure: { error } };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    logFailure(`${this.props.name} could not be drawn: ${errorSummary(error)}`, error, {
      extra: { componentStack },
    });
    // The component that normally hides the splash screen may be the one that has failed.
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
