import type { WaitingPassenger } from '#/reducers/waitingList';

export interface WaitingRow {
  id: string;
  name: string;
  /** The place in the queue, from 1; none for who has a better seat already. */
  queuePosition?: number;
  seat?: string;
}

/**
 * Who waits, as the airline has them in the queue. On the list for a better cabin those who have their seat come
 * first, and do not count.
 */
export const toWaitingRows = (
  passengers: readonly WaitingPassenger[],
  isForBetterCabin: boolean,
): WaitingRow[] => {
  const hasSeat = ({ upgraded }: WaitingPassenger) => isForBetterCabin && upgraded === true;
  const seated = passengers.filter(hasSeat);
  const waiting = passengers.filter((passenger) => !hasSeat(passenger));
  return [...seated, ...waiting].map(({ firstName, lastName, seat = '' }, index) => ({
    id: `${index}${lastName}`,
    name: `${lastName}/${firstName}`,
    ...(index < seated.length ? { seat } : { queuePosition: index - seated.length + 1 }),
  }));
};
