import { type CartChange, findRemovalReason, type RemovalReason } from '../rules/ancillaryRules';
import { getIncludedAncillaries } from '../rules/getIncludedAncillaries';
import { isInsurable } from '../rules/insurable';
import type { PNRUIModel } from '../trips/PNRUIModel';
import { HEAVIER_CARRY_ON_TYPE } from '../base/bagWeights';
import { ancillaryTypes, carryOnBaggageTypeArray, everyExtraBaggageMap } from './ancillaryTypes';
import type { BaseTraveler } from './BaseTraveler';
import type { BookedTraveler } from './BookedTraveler';
import { PREMIUM_CABIN_BAG_COUNT, type CartPNR } from './CartPNR';
import type { TravelerAncillary } from './travelerAncillaries';

export const getActiveAncillaries = (traveler: BookedTraveler) =>
  traveler.ancillaries
    .getTravelerAncillaries()
    .filter(({ isPaid, quantity }) => isPaid || quantity > 0);

/** True if the traveler has a checked bag. More weight for a carry-on does not count. */
export const hasBags = (traveler: BookedTraveler): boolean =>
  (traveler.freeBaggageAllowance?.checked ?? 0) > 0 ||
  getActiveAncillaries(traveler).some(
    (item) => item.getgroupCode() === 'BG' && !carryOnBaggageTypeArray.includes(item.getType()),
  );

export const hasFlexibleFare = (pnr: PNRUIModel): boolean =>
  pnr
    .getAllLegs()
    .some(({ segments }) =>
      [...segments].some(({ fareAndCabinName }) => fareAndCabinName?.includes('FLEXIBLE')),
    );

interface Flight {
  segmentCode?: string;
  fareFamily?: string | null;
}

const isInPremiumCabin = (traveler: BaseTraveler, segmentCode?: string): boolean =>
  traveler.isBookedInPremiumCabin(segmentCode) || traveler.hasPendingCabinUpgrade(segmentCode);

const isIncludedFor = (
  traveler: BaseTraveler,
  type: string,
  { segmentCode = '', fareFamily }: Flight,
): boolean =>
  getIncludedAncillaries({
    fareFamily,
    isInPremiumCabin: isInPremiumCabin(traveler, segmentCode),
    seat: traveler.getSegmentChoice(segmentCode)?.seat,
    hasTier: traveler.benefit?.hasTier(),
  }).includes(type);

export const includesPriority = (traveler: BaseTraveler, flight: Flight): boolean =>
  isIncludedFor(traveler, ancillaryTypes.PRI, flight);

/**
 * True if the traveler may bring heavier carry-on bags. One flight that includes this is enough for
 * the whole leg.
 */
export const includesCarryOn = (traveler: BaseTraveler, flights: readonly Flight[]): boolean =>
  flights.some((flight) => isIncludedFor(traveler, HEAVIER_CARRY_ON_TYPE, flight));

/**
 * True if the premium cabin includes the bag. One flight in that cabin is enough for the whole leg.
 */
const includesBag = (
  traveler: BookedTraveler,
  bag: TravelerAncillary,
  flights: readonly Flight[],
): boolean =>
  traveler.ancillaries.isAmongFirstBags(bag, PREMIUM_CABIN_BAG_COUNT, bag.legCode) &&
  flights.some(({ segmentCode }) => isInPremiumCabin(traveler, segmentCode));

interface Trip {
  pnr?: PNRUIModel;
  isGroupInsurable: boolean;
}

/**
 * Removes unpaid items that the travelers no longer need or can no longer use. Also returns the
 * reasons.
 */
export const removeObsoleteTripAncillaries = (
  cart: CartPNR,
  { pnr, isGroupInsurable }: Trip,
): { cart: CartPNR; changes: readonly CartChange[] } => {
  const legs = pnr?.getAllLegs() ?? [];
  const isFlexible = pnr !== undefined && hasFlexibleFare(pnr);
  const isIncluded = (traveler: BookedTraveler, item: TravelerAncillary) => {
    const { segmentCode, legCode } = item;
    const legFlights = legs.find((leg) => leg.legCode === legCode)?.segments ?? [];
    if (item.getType() in everyExtraBaggageMap) return includesBag(traveler, item, legFlights);
    if (item.getType() === ancillaryTypes.PRI) {
      const flights = legs.flatMap(({ segments }) => segments);
      const flight = flights.find((segment) => segment.segmentCode === segmentCode);
      return includesPriority(traveler, flight ?? { segmentCode });
    }
    return includesCarryOn(traveler, legFlights);
  };

  const getRemovalReason = (
    traveler: BookedTraveler,
    item: TravelerAncillary,
  ): RemovalReason | undefined => {
    const type = item.getType();
    const isGroupRefused = type === ancillaryTypes.SVI && !isGroupInsurable;
    return findRemovalReason(type, {
      isIncluded: isIncluded(traveler, item),
      hasBags: hasBags(traveler),
      isFlexible,
      isInsurable: isInsurable(traveler, type) && !isGroupRefused,
    });
  };

  const obsoleteItems = cart.travelerInfo.toArray().flatMap((traveler) =>
    getActiveAncillaries(traveler)
      .filter(({ isPaid }) => !isPaid)
      .flatMap((item) => {
        const reason = getRemovalReason(traveler, item);
        return reason ? [{ item, reason }] : [];
      }),
  );
  const isObsolete = (ancillary: object) => obsoleteItems.some(({ item }) => item === ancillary);
  return {
    cart:
      obsoleteItems.length === 0
        ? cart
        : cart.changeTravelers((traveler) =>
            traveler.changeAncillaries((ancillaries) =>
              ancillaries.updateItems(isObsolete, (item) => item.updateQuantity(0)),
            ),
          ),
    changes: [...new Set(obsoleteItems.map(({ reason }) => reason))],
  };
};
