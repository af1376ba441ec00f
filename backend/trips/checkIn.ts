import type { AirlineState } from '../airlineState';
import { assignFreeSeats } from './applyCartChoices';
import { getCartFlights, type TripCart, getSelectedTravelers } from './tripCart';
import { canJoinStandBy, isCheckinOpen } from './legStatus';
import { hasRejectedDocument, missingFields } from './requirements';
import type { Traveler } from './types';

export function getTravelersReadyForCheckIn(cart: TripCart, { now }: AirlineState): Traveler[] {
  const leg = cart.legs[0]!;
  const moment = now().getTime();
  if (!isCheckinOpen(leg, moment) || !canJoinStandBy(leg, moment)) return [];
  return getSelectedTravelers(cart).filter(
    (traveler) => missingFields(traveler, leg).length === 0 && !hasRejectedDocument(traveler, leg),
  );
}

export function checkIn(cart: TripCart, travelers: Traveler[], { trips }: AirlineState) {
  const leg = cart.legs[0]!;
  // Standby travelers get a seat at the gate, if one is free.
  for (const flight of leg.isStandBy ? [] : getCartFlights(cart)) {
    const seatless = travelers.filter(({ seats }) => !seats.has(flight.code));
    assignFreeSeats(cart, seatless, flight, trips);
  }
  for (const traveler of travelers) traveler.checkedInLegs.add(leg.code);
}
