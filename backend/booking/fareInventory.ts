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

/** On a nearly full flight, the last seat at this fare is sold to somebody else in the moment of the choice. */
const isContestedFare = (journey: Flight[], fareType: FareType): boolean =>
  FARES[fareType].family === 'DAZAVI' && isNearlyFull(journey);

/** What is left of each fare. */
export class FareInventory {
  private readonly soldOut = new Set<string>();

  constructor(private readonly countFreePremiumSeats: (flight: Flight) => number) {}

  private seatsLeft(journey: Flight[], fareType: FareType): number {
    if (this.soldOut.has(getFareKey(journey, fareType))) return 0;
    const inFront = isPremium(fareType) ? journey.filter(hasPremiumCabin) : [];
    return Math.min(seatsLeft(journey, fareType), ...inFront.map(this.countFreePremiumSeats));
  }

  /** None when there are fewer seats than people who need one. */
  getAvailableSeats(party: number, journey: Flight[], fareType: FareType): number {
    const left = this.seatsLeft(journey, fareType);
    return left >= party ? left : 0;
  }

  /** Whether everybody gets a seat at the fare that they choose now. */
  isAvailableOnSelection(party: number, journey: Flight[], fareType: FareType): boolean {
    if (isContestedFare(journey, fareType)) this.soldOut.add(getFareKey(journey, fareType));
    return this.getAvailableSeats(party, journey, fareType) > 0;
  }
}

const getFareKey = (journey: Flight[], fareType: FareType): string =>
  getLegCode(journey) + FARES[fareType].family;
