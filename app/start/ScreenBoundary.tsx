import { Component, type ReactNode } from 'react';

import { recordNonFatalError } from '#/config/recordNonFatalError';

import { ScreenFailure } from './ScreenFallbacks';

interface BoundaryProps {
  name: string;
  componentId: string;
  children: ReactNode;
}

/** Keeps a screen that fails while rendering from taking the whole app with it. */
export class ScreenBoundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: Error): void {
    recordNonFatalError(`Screen ${this.props.name} failed`, error);
  }

  override render(): ReactNode {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <ScreenFailure
        componentId={this.props.componentId}
        onRetry={() => this.setState({ hasFailed: false })}
      />
    );
  }
}
