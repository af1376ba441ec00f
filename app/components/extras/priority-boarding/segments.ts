import { sumAmounts } from '#/models/base/money';
import { ancillaryTypes } from '#/models/cart/ancillaryTypes';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { includesPriority } from '#/models/cart/tripAncillaryRules';
import { getIncludedAncillaries } from '#/models/rules/getIncludedAncillaries';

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
  /** So many pay it: who has it by their seat or level does not. */
  payerCount: number;
}

type Fare = Pick<PriorityBoardingSegment, 'operatingCarrier' | 'fareFamily'>;

/** Whether it has to be bought on a flight with this fare, and can be. */
export const isSoldSeparately = ({ operatingCarrier, fareFamily }: Fare): boolean =>
  operatingCarrier === 'QV' && !getIncludedAncillaries({ fareFamily }).includes(ancillaryTypes.PRI);

interface Flight {
  segmentCode?: string | null;
  departureAirport?: string | null;
  arrivalAirport?: string | null;
  operatingCarrier?: string | null;
}

interface PriorityBoardingStatus extends Pick<PriorityBoardingSegment, 'fareFamily'> {
  isPaid?: boolean;
  /** Of all who would pay for it, whether they have it in the cart. It is for all of them. */
  holds: readonly boolean[];
  /** For one passenger. A flight without a price is not for sale. */
  price?: { total?: number | null; totalTax?: number | null; currencyCode?: string | null };
}

/** How priority boarding stands on a flight, whether its trip is being booked or was. */
export const toPriorityBoardingSegment = (
  flight: Flight,
  { fareFamily, isPaid = false, price, holds }: PriorityBoardingStatus,
): PriorityBoardingSegment => {
  const operatingCarrier = flight.operatingCarrier ?? '';
  return {
    segmentCode: flight.segmentCode ?? '',
    departure: flight.departureAirport ?? '',
    arrival: flight.arrivalAirport ?? '',
    operatingCarrier,
    fareFamily,
    isEnableCarrier:
      price !== undefined && isSoldSeparately({ operatingCarrier, fareFamily }) && holds.length > 0,
    isPaid,
    // Who has given up a seat that brings it pays with the others, or nobody has it.
    isCheck: holds.some(Boolean),
    total: price?.total ?? 0,
    totalTax: price?.totalTax ?? 0,
    currencyCode: price?.currencyCode ?? '',
    payerCount: holds.length,
  };
};

export const isPurchasable = ({ isEnableCarrier, isPaid }: PriorityBoardingSegment): boolean =>
  isEnableCarrier && !isPaid;

/** What the chosen flights cost for everybody. */
export const getPriorityTotal = (segments: readonly PriorityBoardingSegment[]): number =>
  sumAmounts(
    segments
      .filter((segment) => isPurchasable(segment) && segment.isCheck)
      .map(({ total, payerCount }) => total * payerCount),
  );

/** Puts priority boarding on the chosen flights for all who don't have it by themselves, and takes it off the others. */
export const setPriorityBoarding = (
  cart: CartPNR,
  ancillary: AncillaryUIModel,
  segments: readonly PriorityBoardingSegment[],
): CartPNR =>
  segments
    .filter(isPurchasable)
    .reduce(
      (next, { segmentCode, fareFamily, isCheck }) =>
        next
          .getTravelerArray()
          .reduce(
            (changed, traveler, index) =>
              changed.setTravelerAncillary(
                index,
                ancillary,
                true,
                '',
                isCheck && !includesPriority(traveler, { segmentCode, fareFamily }) ? 1 : 0,
                segmentCode,
                true,
              ),
            next,
          ),
      cart,
    );
