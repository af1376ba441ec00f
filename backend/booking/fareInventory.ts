import type { Flight } from '../network/flight';
import {
  FARES,
  type FareType,
  hasPremiumCabin,
  isNearlyFull,
  isPremium,
  seatsLeft,
} from '../sales/fares';
import { getLegCode } from '../trips/types';

/**
 * On a nearly full flight, another passenger always buys the last seat with this fare at the moment
 * when a traveler adds it to the cart, so that the app's handling can be tried out.
 */
const isContestedFare = (journey: Flight[], fareType: FareType): boolean =>
  FARES[fareType].family === 'DAZAVI' && isNearlyFull(journey);

export class FareInventory {
  private readonly soldOut = new Set<string>();

  constructor(private readonly countFreePremiumSeats: (flight: Flight) => number) {}

  private seatsLeft(journey: Flight[], fareType: FareType): number {
    if (this.soldOut.has(getFareKey(journey, fareType))) return 0;
    const flightsWithPremiumCabin = isPremium(fareType) ? journey.filter(hasPremiumCabin) : [];
    return Math.min(
      seatsLeft(journey, fareType),
      ...flightsWithPremiumCabin.map(this.countFreePremiumSeats),
    );
  }

  getAvailableSeats(seatCount: number, journey: Flight[], fareType: FareType): number {
    const available = this.seatsLeft(journey, fareType);
    return available >= seatCount ? available : 0;
  }

  /**
   * Call this when a traveler adds a fare to the cart, because a contested fare is sold out from
   * that moment.
   */
  isAvailableOnSelection(seatCount: number, journey: Flight[], fareType: FareType): boolean {
    if (isContestedFare(journey, fareType)) this.soldOut.add(getFareKey(journey, fareType));
    return this.getAvailableSeats(seatCount, journey, fareType) > 0;
  }
}

const getFareKey = (journey: Flight[], fareType: FareType): string =>
  getLegCode(journey) + FARES[fareType].family;
