import { type CartChange, findRemovalReason, type RemovalReason } from '../rules/ancillaryRules';
import { getIncludedAncillaries } from '../rules/getIncludedAncillaries';
import { isInsurable } from '../rules/insurable';
import type { PNRUIModel } from '../trips/PNRUIModel';
import { HEAVIER_CARRY_ON_TYPE } from '../base/bagWeights';
import { ancillaryTypes, everyExtraBaggageMap } from './ancillaryTypes';
import type { BaseTraveler } from './BaseTraveler';
import type { BookedTraveler } from './BookedTraveler';
import { PREMIUM_CABIN_BAG_COUNT, type CartPNR } from './CartPNR';
import type { TravelerAncillary } from './travelerAncillaries';

/** What somebody has bought beside the seat, or is buying. */
export const getActiveAncillaries = (traveler: BookedTraveler) =>
  traveler.ancillaries.extras().filter(({ isPaid, quantity }) => isPaid || quantity > 0);

/** There is something to insure: a bag of the fare, or one that is bought. */
export const hasBags = (traveler: BookedTraveler): boolean =>
  (traveler.freeBaggageAllowance?.checked ?? 0) > 0 ||
  getActiveAncillaries(traveler).some((item) => item.getgroupCode() === 'BG');

/** Some fare of the trip gives the money back by itself. */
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

/** Whether the traveller flies in front, or is about to. */
const isInPremiumCabin = (traveler: BaseTraveler, segmentCode?: string): boolean =>
  traveler.isBookedInPremiumCabin(segmentCode) || traveler.hasPendingCabinUpgrade(segmentCode);

/** Whether an extra comes with how the traveller flies, or is about to. */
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

/** Whether the traveller boards first on the flight as they travel, and pays nothing for it. */
export const includesPriority = (traveler: BaseTraveler, flight: Flight): boolean =>
  isIncludedFor(traveler, ancillaryTypes.PRI, flight);

/** The traveller may carry more on a leg: one flight in front is enough. */
export const includesCarryOn = (traveler: BaseTraveler, flights: readonly Flight[]): boolean =>
  flights.some((flight) => isIncludedFor(traveler, HEAVIER_CARRY_ON_TYPE, flight));

/** The cabin in front brings the traveller's first bags of a leg: one flight is enough for that, too. */
const includesBag = (
  traveler: BookedTraveler,
  bag: TravelerAncillary,
  flights: readonly Flight[],
): boolean =>
  traveler.ancillaries.isAmongFirstBags(bag, PREMIUM_CABIN_BAG_COUNT, bag.legCode) &&
  flights.some(({ segmentCode }) => isInPremiumCabin(traveler, segmentCode));

interface Trip {
  pnr?: PNRUIModel;
  /** The insurer may sell where they live. */
  isPartyInsurable: boolean;
}

/** The cart of a trip without what nobody needs any more and would pay all the same, and why each of that went. */
export const removeObsoleteTripAncillaries = (
  cart: CartPNR,
  { pnr, isPartyInsurable }: Trip,
): { cart: CartPNR; changes: readonly CartChange[] } => {
  const legs = pnr?.getAllLegs() ?? [];
  const isFlexible = pnr !== undefined && hasFlexibleFare(pnr);
  const isIncluded = (traveler: BookedTraveler, extra: TravelerAncillary) => {
    const { segmentCode, legCode } = extra;
    const ofLeg = legs.find((leg) => leg.legCode === legCode)?.segments ?? [];
    if (extra.getType() in everyExtraBaggageMap) return includesBag(traveler, extra, ofLeg);
    if (extra.getType() === ancillaryTypes.PRI) {
      const flights = legs.flatMap(({ segments }) => segments);
      const flight = flights.find((one) => one.segmentCode === segmentCode);
      return includesPriority(traveler, flight ?? { segmentCode });
    }
    return includesCarryOn(traveler, ofLeg);
  };

  const misfitOf = (
    traveler: BookedTraveler,
    extra: TravelerAncillary,
  ): RemovalReason | undefined => {
    const type = extra.getType();
    const isOfParty = type === ancillaryTypes.SVI;
    return findRemovalReason(type, {
      isIncluded: isIncluded(traveler, extra),
      hasBags: hasBags(traveler),
      isFlexible,
      isInsurable: isInsurable(traveler, type) && (isPartyInsurable || !isOfParty),
      sellsCarryOn: true,
    });
  };

  const found = cart.travelerInfo.toArray().flatMap((traveler) =>
    getActiveAncillaries(traveler)
      .filter(({ isPaid }) => !isPaid)
      .flatMap((extra) => {
        const misfit = misfitOf(traveler, extra);
        return misfit ? [{ extra, misfit }] : [];
      }),
  );
  const isOut = (item: object) => found.some(({ extra }) => extra === item);
  return {
    cart:
      found.length === 0
        ? cart
        : cart.changeTravelers((traveler) =>
            traveler.changeAncillaries((extras) =>
              extras.updateItems(isOut, (item) => item.updateQuantity(0)),
            ),
          ),
    changes: [...new Set(found.map(({ misfit }) => misfit))],
  };
};
