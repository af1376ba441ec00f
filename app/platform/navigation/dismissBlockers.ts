import { getState } from './store';

/**
 * Why a modal must not be closed to show something below it. 'begun': the user has unsaved changes.
 * 'paying': a payment is running. 'due': the user has to respond first.
 */
export type DismissBlocker = 'begun' | 'paying' | 'due';

const blockers = new Set<{ screenId: string; reason: DismissBlocker }>();

export const blockDismiss = (screenId: string, reason: DismissBlocker): (() => void) => {
  const blocker = { screenId, reason };
  blockers.add(blocker);
  return () => void blockers.delete(blocker);
};

export const getDismissBlocker = (): DismissBlocker | undefined => {
  const screens = getState().modals.flatMap((modal) => modal.screens);
  const reasons = [...blockers]
    .filter(({ screenId }) => screens.some(({ componentId }) => componentId === screenId))
    .map(({ reason }) => reason);
  return (['due', 'paying'] as const).find((reason) => reasons.includes(reason)) ?? reasons[0];
};
