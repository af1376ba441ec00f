import { weakMapMemoize } from 'reselect';

import { BrandedFareUpsellMap, isFlexFare } from '#/models/booking/brandedFares';
import type { FareType } from '#/models/booking/fareTypes';
import type { Leg } from '#/models/booking/Leg';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';
import { parsePassengerCounts } from '#/models/booking/searchCodes';
import type { FareSelection } from '#/models/booking/selectFare';

import { getFaresToShow } from '../shared/fares';
import { getPassengersDescription } from '../shared/getPassengersDescription';

/** A fare on one of the flights. */
export interface FlightFare {
  leg: Leg;
  legFare: LegFareEstimate;
}

/** The fare as the cart names it. */
export const toFareSelection = (
  { leg: { segments }, legFare }: FlightFare,
  { legIndex, travelers }: { legIndex: number; travelers: string },
): FareSelection => ({ legIndex, travelersCode: travelers, segments, legFare });

/** "2 adultos, 1 niño" */
export const formatTravelers = (travelersCode: string): string =>
  getPassengersDescription(parsePassengerCounts(travelersCode));

/** What one adult pays, with or without the airport fee. */
export const getEstimatedPrice = (fare: LegFareEstimate | null | undefined, withFee: boolean) =>
  fare?.estimate?.currency?.[withFee ? 'total' : 'subTotal'] ?? null;

/** Who chooses a fare. */
export interface FareCriteria {
  seats: number;
  /** After a flexible fare on the way out, the way back is flexible too. */
  isFlexible: boolean;
}

/** Whether this fare is one of those that the search asks for. */
export const isPreferredFare = (
  { fareType }: LegFareEstimate,
  wished: readonly FareType[] | undefined,
): boolean => wished?.some((type) => type === fareType) ?? false;

/** The cheapest fare that can be chosen; a wished one where there is any. It is looked for once. */
export const getMinimumPriceFareForLeg = weakMapMemoize(
  (leg: Leg, buyer: FareCriteria, wished?: readonly FareType[]): LegFareEstimate | undefined => {
    const asWished = leg
      .getAvailableFares(buyer.seats)
      .filter(
        (fare) => isPreferredFare(fare, wished) && (!buyer.isFlexible || isFlexFare(fare.fareType)),
      );
    const onSale = getFaresToShow(leg, buyer).flatMap(({ fare }) => fare ?? []);
    return (asWished.length > 0 ? asWished : onSale).reduce<LegFareEstimate | undefined>(
      (lowest, fare) =>
        (getEstimatedPrice(fare, true) ?? Infinity) < (getEstimatedPrice(lowest, true) ?? Infinity)
          ? fare
          : lowest,
      undefined,
    );
  },
);

/** Names a flight also after another search. */
export const getLegKey = ({ segments }: Leg): string =>
  segments?.collection.map(({ segmentCode }) => segmentCode).join('.') ?? '';

/** The fare that is offered in place of the chosen one, where everybody gets a seat at it. */
export const findUpsellFare = ({ leg, legFare: { fareType } }: FlightFare, seats: number) => {
  const onSale = leg.getAvailableFares(seats);
  const find = (type?: string | null) => onSale.find((fare) => fare.fareType === type);
  const better = BrandedFareUpsellMap[fareType ?? ''];
  if (!leg.hasFareAltivaOne()) return find(better);
  // Where the best cabin is sold, its flexible fare has to be there too, and stands in for that of the usual one.
  const best = find(BrandedFareUpsellMap.FIRST_PO);
  return best && (better === best.fareType || better === 'FIRST_FF' ? best : find(better));
};
