import { Component, type ReactNode } from 'react';

import { recordNonFatalError } from '#/config/recordNonFatalError';

import { ScreenError } from './ScreenFallbacks';

interface BoundaryProps {
  name: string;
  componentId: string;
  children: ReactNode;
}

export class ScreenErrorBoundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: Error): void {
    recordNonFatalError(`Screen ${this.props.name} failed`, error);
  }

  override render(): ReactNode {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <ScreenError
        componentId={this.props.componentId}
        onRetry={() => this.setState({ hasFailed: false })}
      />
    );
  }
}
