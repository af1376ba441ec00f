import { type CartChange, findMisfit, type Misfit } from '../rules/misfits';
import { isInsurable } from '../rules/insurable';
import { fareBoardsFirst, seatBoardsFirst } from '../rules/priorityBoarding';
import type { PNRUIModel } from '../trips/PNRUIModel';
import { ancillaryTypes } from './ancillaryTypes';
import type { BaseTraveler } from './BaseTraveler';
import type { BookedTraveler } from './BookedTraveler';
import type { CartPNR } from './CartPNR';
import type { TravelerAncillary } from './travelerAncillaries';

/** What somebody has bought beside the seat, or is buying. */
export const getHeldExtras = (traveler: BookedTraveler) =>
  traveler.ancillaries.extras().filter(({ isPaid, quantity }) => isPaid || quantity > 0);

/** There is something to insure: a bag of the fare, or one that is bought. */
export const hasBags = (traveler: BookedTraveler): boolean =>
  (traveler.freeBaggageAllowance?.checked ?? 0) > 0 ||
  getHeldExtras(traveler).some((item) => item.getgroupCode() === 'BG');

/** Some fare of the trip gives the money back by itself. */
export const hasFlexibleFare = (pnr: PNRUIModel): boolean =>
  pnr
    .getAllLegs()
    .some(({ segments }) =>
      [...segments].some(({ fareAndCabinName }) => fareAndCabinName?.includes('FLEXIBLE')),
    );

/** Whether the traveller boards first on the flight by where they sit, or are about to. */
const sitsWhereOneBoardsFirst =
  (segmentCode: string) =>
  (traveler: BaseTraveler): boolean =>
    traveler.travelsUpFront(segmentCode) ||
    traveler.movesUpFront(segmentCode) ||
    seatBoardsFirst(traveler.getSegmentChoice(segmentCode)?.seat);

export const doSeatsBoardFirst = (cart: CartPNR, segmentCode: string): boolean =>
  cart.getTravelerArray().every(sitsWhereOneBoardsFirst(segmentCode));

interface Trip {
  pnr?: PNRUIModel;
  /** The insurer may sell where they live. */
  isPartyInsurable: boolean;
}

/** The cart of a trip without what nobody needs any more and would pay all the same, and why each of that went. */
export const withoutMisfits = (
  cart: CartPNR,
  { pnr, isPartyInsurable }: Trip,
): { cart: CartPNR; changes: readonly CartChange[] } => {
  const segments = pnr?.getAllLegs().flatMap((leg) => [...leg.segments]) ?? [];
  const familyOf = (code: string) =>
    segments.find(({ segmentCode }) => segmentCode === code)?.fareFamily;
  const isFlexible = pnr !== undefined && hasFlexibleFare(pnr);
  const boardsFirst = (code: string) =>
    code !== '' && (fareBoardsFirst(familyOf(code)) || doSeatsBoardFirst(cart, code));

  const misfitOf = (traveler: BookedTraveler, extra: TravelerAncillary): Misfit | undefined => {
    const isOfParty = extra.getType() === ancillaryTypes.SVI;
    return findMisfit(extra.getType(), {
      boardsFirst: boardsFirst(extra.segmentCode),
      hasBags: hasBags(traveler),
      isFlexible,
      isInsurable: isInsurable(traveler) && (isPartyInsurable || !isOfParty),
      sellsCarryOn: true,
    });
  };

  const found = cart.travelerInfo.toArray().flatMap((traveler) =>
    getHeldExtras(traveler)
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
            traveler.changeExtras((extras) =>
              extras.updateItems(isOut, (item) => item.updateQuantity(0)),
            ),
          ),
    changes: [...new Set(found.map(({ misfit }) => misfit))],
  };
};
