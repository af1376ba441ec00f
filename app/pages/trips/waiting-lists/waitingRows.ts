import type { WaitingPassenger } from '#/reducers/waitingList';

export interface WaitingRow {
  id: string;
  name: string;
  /** From 1. Undefined if the passenger already has a seat in the better cabin. */
  queuePosition?: number;
  seat?: string;
}

/**
 * Keeps the order of the queue. In the upgrade list, passengers who already have their seat come
 * first, without a position.
 */
export const toWaitingRows = (
  passengers: readonly WaitingPassenger[],
  isUpgradeList: boolean,
): WaitingRow[] => {
  const hasSeat = ({ upgraded }: WaitingPassenger) => isUpgradeList && upgraded === true;
  const seated = passengers.filter(hasSeat);
  const waiting = passengers.filter((passenger) => !hasSeat(passenger));
  return [...seated, ...waiting].map(({ firstName, lastName, seat = '' }, index) => ({
    id: `${index}${lastName}`,
    name: [lastName, firstName].filter(Boolean).join('/'),
    ...(index < seated.length ? { seat } : { queuePosition: index - seated.length + 1 }),
  }));
};
