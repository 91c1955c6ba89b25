import { Component, type ReactNode } from 'react';

/**
 * Around each root. When something cannot be drawn and no boundary catches that, the toolkit ends the app without a word.
 * Thrown once more, the error goes the way of all others, and is reported.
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
