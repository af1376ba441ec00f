/*
 * Collects the reasons why a modal must not be dismissed now, each tied to a screen until its
 * caller withdraws it.
 */
import { getState } from './store';

export type DismissBlocker = 'unsaved-changes' | 'payment-running' | 'response-required';

const blockers = new Set<{ screenId: string; reason: DismissBlocker }>();

export const blockDismiss = (screenId: string, reason: DismissBlocker): (() => void) => {
  // A new object for each call, so equal blockers count separately and withdrawing one leaves the
  // other.
  const blocker = { screenId, reason };
  blockers.add(blocker);
  return () => void blockers.delete(blocker);
};

/**
 * Ignores blockers of screens outside modals. Unsaved changes and a running payment together give
 * 'payment-running'.
 */
export const getDismissBlocker = (): DismissBlocker | undefined => {
  const screens = getState().modals.flatMap((modal) => modal.screens);
  const reasons = [...blockers]
    .filter(({ screenId }) => screens.some(({ componentId }) => componentId === screenId))
    .map(({ reason }) => reason);
  return (
    (['response-required', 'payment-running'] as const).find((reason) =>
      reasons.includes(reason),
    ) ?? reasons[0]
  );
};
