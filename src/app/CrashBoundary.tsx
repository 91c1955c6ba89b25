import { Component, type ReactNode } from 'react';

/**
 * Catches errors that no other boundary has caught, and rethrows them outside React so that the global error handler
 * reports them. Otherwise, React Native would close the app without a report.
 */
export class CrashBoundary extends Component<{ children: ReactNode }> {
  state = { hasCrashed: false };

  static getDerivedStateFromError = () => ({ hasCrashed: true });

  componentDidCatch(error: unknown) {
    setTimeout(() => {
      throw error;
    });
  }

  render() {
    return !this.state.hasCrashed && this.props.children;
  }
}
