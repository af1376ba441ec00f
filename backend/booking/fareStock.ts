import type { Flight } from '../network/flight';
import {
  FARES,
  type FareType,
  hasOwnPremiumCabin,
  isNearlyFull,
  isPremium,
  seatsLeft,
} from '../sales/fares';
import { legCodeOf } from '../trips/types';

/** On a nearly full flight, the last seat at this fare is sold to somebody else in the moment of the choice. */
const isContestedFare = (journey: Flight[], fareType: FareType): boolean =>
  FARES[fareType].family === 'DAZAVI' && isNearlyFull(journey);

/** What is left of each fare. */
export class FareStock {
  private readonly soldOut = new Set<string>();

  constructor(private readonly countSeatsInFront: (flight: Flight) => number) {}

  private seatsLeft(journey: Flight[], fareType: FareType): number {
    if (this.soldOut.has(keyOf(journey, fareType))) return 0;
    const inFront = isPremium(fareType) ? journey.filter(hasOwnPremiumCabin) : [];
    return Math.min(seatsLeft(journey, fareType), ...inFront.map(this.countSeatsInFront));
  }

  /** None when there are fewer seats than people who need one. */
  seatsFor(party: number, journey: Flight[], fareType: FareType): number {
    const left = this.seatsLeft(journey, fareType);
    return left >= party ? left : 0;
  }

  /** Whether everybody gets a seat at the fare that they choose now. */
  take(party: number, journey: Flight[], fareType: FareType): boolean {
    if (isContestedFare(journey, fareType)) this.soldOut.add(keyOf(journey, fareType));
    return this.seatsFor(party, journey, fareType) > 0;
  }
}

const keyOf = (journey: Flight[], fareType: FareType): string =>
  legCodeOf(journey) + FARES[fareType].family;
