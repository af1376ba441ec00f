import { Component, type ReactNode } from 'react';

interface Props {
  onFailure: (error: Error) => Promise<void>;
  children: ReactNode;
}

/** Catches errors of the navigation itself, which are outside every `ScreenErrorBoundary`. */
export class AppErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: Error): void {
    void this.props.onFailure(error).then(() => this.setState({ hasFailed: false }));
  }

  override render(): ReactNode {
    return !this.state.hasFailed && this.props.children;
  }
}
