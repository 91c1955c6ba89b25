import { Component, type ReactNode } from 'react';

/**
 * Wraps each root. If a component fails to render and no other boundary catches the error, React Native closes the app
 * without reporting it. Rethrows the error outside React, so that the global handler reports it.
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
