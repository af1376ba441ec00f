import { Component, type ReactNode } from 'react';

interface Props {
  /** Puts something else on the screen than what could not be drawn. */
  onFailure: (error: Error) => Promise<void>;
  children: ReactNode;
}

/** Stands around the frame of tabs and bars, whose faults no screen can catch. */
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
