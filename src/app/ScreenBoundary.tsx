import { Component, type ReactNode } from 'react';
import { failureText } from '@/core/failureText';
import { sendErrorToSentry } from '@/core/reporting/errorTracker';
import { showMessage } from '@/core/requests/alerts';
import { LoadFailure } from '@/ui/status/LoadFailure';

type ScreenBoundaryProps = {
  navigation: { canGoBack: () => boolean; goBack: () => void };
  children: ReactNode;
};

/** A screen that cannot be drawn costs itself, not the app: a foreign host behind a link can answer with anything. */
export class ScreenBoundary extends Component<ScreenBoundaryProps> {
  state: { failure?: unknown } = {};

  static getDerivedStateFromError = (failure: unknown) => ({ failure });

  componentDidCatch(failure: unknown) {
    const { navigation } = this.props;
    sendErrorToSentry(failure, 'screen');
    if (!navigation.canGoBack()) return;
    void showMessage(failureText(failure));
    navigation.goBack();
  }

  private tryAgain = () => this.setState({ failure: undefined });

  render() {
    const { failure } = this.state;
    if (!failure) return this.props.children;
    return <LoadFailure reason={failureText(failure)} onTryAgain={this.tryAgain} />;
  }
}
