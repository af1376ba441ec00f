import { Component, type ReactNode } from 'react';

import { recordNonFatalError } from '#/config/recordNonFatalError';

interface Props {
  onClose: () => void;
  children: ReactNode;
}

/**
 * Closes an error message that cannot be rendered: it would be invisible and block the screen
 * below.
 */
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
