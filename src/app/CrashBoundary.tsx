import { Component, type ReactNode } from 'react';

/**
 * Wraps each root component, and catches errors that no other boundary has caught. React Native would close the app
 * without reporting them, so rethrow them outside React, where the global error handler reports them.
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
