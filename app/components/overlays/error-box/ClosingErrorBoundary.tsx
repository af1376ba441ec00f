import { Component, type ReactNode } from 'react';

import { recordNonFatalError } from '#/config/recordNonFatalError';

interface Props {
  onClose: () => void;
  children: ReactNode;
}

/** An error that cannot be drawn closes at once: what lies behind it could not be touched otherwise. */
export class ClosingErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: Error): void {
    recordNonFatalError('Error Handler error', error);
    this.props.onClose();
  }

  override render(): ReactNode {
    return this.state.hasFailed ? null : this.props.children;
  }
}
