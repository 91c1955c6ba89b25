import { Component, type ReactNode } from 'react';
import { failureText } from '@/core/failureText';
import { sendErrorToSentry } from '@/core/reporting/errorTracker';
import { showMessage } from '@/core/requests/alerts';
import { LoadFailure } from '@/ui/status/LoadFailure';

type ScreenErrorBoundaryProps = {
  navigation: { canGoBack: () => boolean; goBack: () => void };
  children: ReactNode;
};

/**
 * If a screen fails to render, closes only that screen and shows an alert. This can happen when a link opens a board
 * from another host, whose data may be invalid.
 */
export class ScreenErrorBoundary extends Component<ScreenErrorBoundaryProps> {
  state: { failure?: unknown } = {};

  static getDerivedStateFromError = (failure: unknown) => ({ failure });

  componentDidCatch(failure: unknown) {
    const { navigation } = this.props;
    sendErrorToSentry(failure, 'screen');
    if (!navigation.canGoBack()) return;
    void showMessage(failure);
    navigation.goBack();
  }

  private tryAgain = () => this.setState({ failure: undefined });

  render() {
    const { failure } = this.state;
    if (!failure) return this.props.children;
    return <LoadFailure reason={failureText(failure)} onTryAgain={this.tryAgain} />;
  }
}
