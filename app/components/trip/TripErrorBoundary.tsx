import { Component, type ReactNode } from 'react';

import { recordNonFatalError } from '#/config/recordNonFatalError';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { UnshownTripNotice } from './UnshownTripNotice';

interface Props {
  pnr: PNRUIModel;
  children: ReactNode;
}

interface State {
  pnr?: PNRUIModel;
  hasFailed: boolean;
}

/**
 * Shows the code of a trip that cannot be rendered, so that the others stay visible. Tries again
 * when the trip changes.
 */
export class TripErrorBoundary extends Component<Props, State> {
  override state: State = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  static getDerivedStateFromProps = ({ pnr }: Props, state: State): State | null =>
    pnr === state.pnr ? null : { pnr, hasFailed: false };

  override componentDidCatch(error: Error): void {
    recordNonFatalError('A trip cannot be rendered', error);
  }

  override render(): ReactNode {
    const { pnr, children } = this.props;
    return this.state.hasFailed ? <UnshownTripNotice pnrCode={pnr.pnrCode} /> : children;
  }
}
