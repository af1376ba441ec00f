import { SeatUpgradeTypes } from '../cart/seatClasses';

/** Fares that board first, as reservations name their families. */
const FARES_WITH_IT: readonly string[] = ['DAZAVI', 'ALTIVA'];

/** Seats that board first: in front, and with more room for the legs. */
const SEATS_WITH_IT: readonly string[] = [
  SeatUpgradeTypes.FIRST_UPGRADE,
  SeatUpgradeTypes.DAZAVI_UPGRADE,
];

export const fareBoardsFirst = (fareFamily?: string | null): boolean =>
  FARES_WITH_IT.includes(fareFamily ?? '');

/** A seat as any cart holds it. Those in front come with a better fare. */
interface ChosenSeat {
  upsell?: unknown;
  type?: string | null;
}

export const seatBoardsFirst = (seat?: object | null): boolean => {
  const { upsell, type }: ChosenSeat = seat ?? {};
  return Boolean(upsell) || SEATS_WITH_IT.includes(type ?? '');
};
