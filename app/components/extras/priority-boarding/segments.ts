import { sumAmounts } from '#/models/base/money';
import { ancillaryTypes } from '#/models/cart/ancillaryTypes';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';
import { QV } from '#/models/cart/carriers';
import type { CartPNR } from '#/models/cart/CartPNR';
import { includesPriority } from '#/models/cart/tripAncillaryRules';
import { getIncludedAncillaries } from '#/models/rules/getIncludedAncillaries';

export interface PriorityBoardingSegment {
  segmentCode: string;
  departure: string;
  arrival: string;
  operatingCarrier: string;
  /** As in the reservation: "BASIC", "CLASSIC", "DAZAVI" or "ALTIVA". */
  fareFamily: string;
  /**
   * It can be bought here. Otherwise the fare or every traveler's seat includes it, another airline
   * operates the flight, or its price is unknown.
   */
  isEnableCarrier: boolean;
  isPaid: boolean;
  /** It is in the cart, or selected in the open modal. */
  isCheck: boolean;
  total: number;
  totalTax: number;
  currencyCode: string;
  /**
   * Number of travelers who pay for it. Those whose seat or membership level includes it do not.
   */
  payerCount: number;
}

type Fare = Pick<PriorityBoardingSegment, 'operatingCarrier' | 'fareFamily'>;

export const isSoldSeparately = ({ operatingCarrier, fareFamily }: Fare): boolean =>
  operatingCarrier === QV && !getIncludedAncillaries({ fareFamily }).includes(ancillaryTypes.PRI);

interface Flight {
  segmentCode?: string | null;
  departureAirport?: string | null;
  arrivalAirport?: string | null;
  operatingCarrier?: string | null;
}

interface PriorityBoardingStatus extends Pick<PriorityBoardingSegment, 'fareFamily'> {
  isPaid?: boolean;
  /** For each traveler who has to pay for it: whether it is in the cart. */
  inCart: readonly boolean[];
  /** For one traveler. Without a price it cannot be bought. */
  price?: { total?: number | null; totalTax?: number | null; currencyCode?: string | null } | null;
}

export const toPriorityBoardingSegment = (
  flight: Flight,
  { fareFamily, isPaid = false, price, inCart }: PriorityBoardingStatus,
): PriorityBoardingSegment => {
  const operatingCarrier = flight.operatingCarrier ?? '';
  return {
    segmentCode: flight.segmentCode ?? '',
    departure: flight.departureAirport ?? '',
    arrival: flight.arrivalAirport ?? '',
    operatingCarrier,
    fareFamily,
    isEnableCarrier:
      Boolean(price?.total) &&
      isSoldSeparately({ operatingCarrier, fareFamily }) &&
      inCart.length > 0,
    isPaid,
    // It is bought for all travelers or none. If one of them has given up a seat that included it,
    // that traveler pays, too.
    isCheck: inCart.some(Boolean),
    total: price?.total ?? 0,
    totalTax: price?.totalTax ?? 0,
    currencyCode: price?.currencyCode ?? '',
    payerCount: inCart.length,
  };
};

export const isPurchasable = ({ isEnableCarrier, isPaid }: PriorityBoardingSegment): boolean =>
  isEnableCarrier && !isPaid;

export const getPriorityTotal = (segments: readonly PriorityBoardingSegment[]): number =>
  sumAmounts(
    segments
      .filter((segment) => isPurchasable(segment) && segment.isCheck)
      .map(({ total, payerCount }) => total * payerCount),
  );

/**
 * Adds priority boarding on the selected flights for each traveler whose seat or fare does not
 * include it, and removes it from the others.
 */
export const setPriorityBoarding = (
  cart: CartPNR,
  ancillary: AncillaryUIModel,
  segments: readonly PriorityBoardingSegment[],
): CartPNR =>
  segments
    .filter(isPurchasable)
    .reduce(
      (currentCart, { segmentCode, fareFamily, isCheck }) =>
        currentCart
          .getTravelerArray()
          .reduce(
            (updatedCart, traveler, index) =>
              updatedCart.changeTraveler(index, (changed) =>
                changed.setAncillaryPRI(
                  ancillary,
                  '',
                  isCheck && !includesPriority(traveler, { segmentCode, fareFamily }) ? 1 : 0,
                  segmentCode,
                ),
              ),
            currentCart,
          ),
      cart,
    );
