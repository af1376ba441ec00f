import { ancillaryTypes, carryOnBaggageTypeArray } from '../cart/ancillaryTypes';
import { SeatUpgradeTypes } from '../cart/seatClasses';

interface FlightConditions {
  /** Name in the reservation: "BASIC", "CLASSIC", "DAZAVI" or "ALTIVA". */
  fareFamily?: string | null;
  isInPremiumCabin?: boolean;
  seat?: object | null;
  hasTier?: boolean;
}

interface ChosenSeat {
  upsell?: unknown;
  type?: string | null;
}

/**
 * Returns the codes of the ancillaries that fare, cabin, seat and tier already include on a flight.
 * They are not sold to this traveler. The premium cabin includes priority boarding and more
 * carry-on baggage. QV Plus seats and a tier include priority boarding.
 */
export const getIncludedAncillaries = ({
  fareFamily,
  isInPremiumCabin,
  seat,
  hasTier,
}: FlightConditions): readonly string[] => {
  const { upsell, type }: ChosenSeat = seat ?? {};
  const isInPremiumSeat =
    isInPremiumCabin ||
    Boolean(upsell) ||
    type === SeatUpgradeTypes.FIRST_UPGRADE ||
    fareFamily?.startsWith('ALTIVA');
  if (isInPremiumSeat) return [ancillaryTypes.PRI, ...carryOnBaggageTypeArray];
  const hasExtraLegroom = fareFamily === 'DAZAVI' || type === SeatUpgradeTypes.DAZAVI_UPGRADE;
  return hasExtraLegroom || hasTier ? [ancillaryTypes.PRI] : [];
};
