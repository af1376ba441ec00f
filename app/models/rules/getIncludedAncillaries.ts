import { ancillaryTypes, carryOnBaggageTypeArray } from '../cart/ancillaryTypes';
import { SeatUpgradeTypes } from '../cart/seatClasses';

/** How somebody travels on a flight. */
interface FlightConditions {
  /** As the reservation names it: "BASIC", "CLASSIC", "DAZAVI" or "ALTIVA". */
  fareFamily?: string | null;
  /** The cabin in front was bought for this flight. */
  isInPremiumCabin?: boolean;
  /** The seat as any cart holds it. */
  seat?: object | null;
  /** The member's level brings benefits along. */
  hasTier?: boolean;
}

interface ChosenSeat {
  /** The better fare with which a seat in front comes. */
  upsell?: unknown;
  type?: string | null;
}

/**
 * The extras that come with fare, cabin, seat and level on a flight, by their codes: nobody who travels so buys them
 * there. The cabin in front lets everybody board first and carry more, QV Plus and a level let them board first.
 */
export const getIncludedAncillaries = ({
  fareFamily,
  isInPremiumCabin,
  seat,
  hasTier,
}: FlightConditions): readonly string[] => {
  const { upsell, type }: ChosenSeat = seat ?? {};
  const sitsInFront =
    isInPremiumCabin ||
    Boolean(upsell) ||
    type === SeatUpgradeTypes.FIRST_UPGRADE ||
    fareFamily?.startsWith('ALTIVA');
  if (sitsInFront) return [ancillaryTypes.PRI, ...carryOnBaggageTypeArray];
  const hasRoom = fareFamily === 'DAZAVI' || type === SeatUpgradeTypes.DAZAVI_UPGRADE;
  return hasRoom || hasTier ? [ancillaryTypes.PRI] : [];
};
