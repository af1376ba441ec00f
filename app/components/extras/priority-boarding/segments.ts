import { sumAmounts } from '#/models/base/money';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';

/** A flight of a trip, and how priority boarding stands on it. */
export interface PriorityBoardingSegment {
  segmentCode: string;
  departure: string;
  arrival: string;
  operatingCarrier: string;
  /** As the reservation names it: "BASIC", "CLASSIC", "DAZAVI" or "ALTIVA". */
  fareFamily: string;
  /** It can be bought here; otherwise the fare or every seat holds it, or another airline flies. */
  isEnableCarrier: boolean;
  isPaid: boolean;
  /** It is in the cart, or chosen to be. */
  isCheck: boolean;
  /** For one passenger. */
  total: number;
  totalTax: number;
  currencyCode: string;
}

export const isOnSale = ({ isEnableCarrier, isPaid }: PriorityBoardingSegment): boolean =>
  isEnableCarrier && !isPaid;

/** What the chosen flights cost for everybody. */
export const getPriorityTotal = (
  segments: readonly PriorityBoardingSegment[],
  passengers: number,
): number =>
  sumAmounts(
    segments
      .filter((segment) => isOnSale(segment) && segment.isCheck)
      .map(({ total }) => total * passengers),
  );

/** Puts priority boarding on the chosen flights for every traveller of the cart, and takes it off the others. */
export const setPriorityBoarding = (
  cart: CartPNR,
  ancillary: AncillaryUIModel,
  segments: readonly PriorityBoardingSegment[],
): CartPNR =>
  segments
    .filter(isOnSale)
    .reduce(
      (next, { segmentCode, isCheck }) =>
        next
          .getTravelerArray()
          .reduce(
            (changed, _traveler, index) =>
              changed.setTravelerAncillary(
                index,
                ancillary,
                true,
                '',
                isCheck ? 1 : 0,
                segmentCode,
                true,
              ),
            next,
          ),
      cart,
    );
