import type { Leg } from '#/models/booking/Leg';
import type { LegFareEstimate } from '#/models/booking/LegFareEstimate';
import { PASSENGER_TYPE_CODES, readTravelersCode } from '#/models/booking/passengerTypes';

/** Infants travel on a lap. */
export const countSeats = (travelersCode: string): number => {
  const counts = readTravelersCode(travelersCode);
  return (counts[PASSENGER_TYPE_CODES.ADULT] ?? 0) + (counts[PASSENGER_TYPE_CODES.CHILD] ?? 0);
};

/** What one adult pays, with or without the airport fee. */
export const getPrice = (fare: LegFareEstimate | null | undefined, withFee: boolean) =>
  fare?.estimate?.currency?.[withFee ? 'total' : 'subTotal'] ?? null;

/** The fares that have a seat for everybody. */
export const getFaresOnSale = (leg: Leg, seats: number): readonly LegFareEstimate[] =>
  (leg.fares?.collection ?? []).filter(({ seatsRemaining }) => (seatsRemaining ?? 0) >= seats);

/** The cheapest fare that has a seat for everybody. */
export const getMinimumPriceFareForLeg = (leg: Leg, seats: number): LegFareEstimate | undefined =>
  getFaresOnSale(leg, seats).reduce<LegFareEstimate | undefined>(
    (lowest, fare) =>
      (getPrice(fare, true) ?? Infinity) < (getPrice(lowest, true) ?? Infinity) ? fare : lowest,
    undefined,
  );

/** Names a flight also after another search. */
export const getLegKey = ({ segments }: Leg): string =>
  segments?.collection.map(({ segmentCode }) => segmentCode).join('.') ?? '';
