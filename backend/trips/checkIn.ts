import type { World } from '../world';
import { assignFreeSeat } from './handOver';
import { flightsOf, type LegCart, selectedTravellers } from './legCart';
import { canJoinStandBy, isCheckinOpen } from './legStatus';
import { hasRefusedDocument, missingFields } from './requirements';
import type { TripBook } from './tripBook';
import type { Traveller } from './types';

/** Who can be checked in now: complete, in time and with papers that the destination accepts. */
export function readyTravellers(cart: LegCart, { now }: World): Traveller[] {
  const leg = cart.legs[0]!;
  const moment = now().getTime();
  if (!isCheckinOpen(leg, moment) || !canJoinStandBy(leg, moment)) return [];
  return selectedTravellers(cart).filter(
    (traveller) => missingFields(traveller, leg).length === 0 && !hasRefusedDocument(traveller),
  );
}

/** Who has no seat at check-in gets one. */
function assignFreeSeats(cart: LegCart, traveller: Traveller, book: TripBook) {
  for (const flight of flightsOf(cart)) {
    if (!traveller.seats.has(flight.code)) assignFreeSeat(cart, traveller, flight, book);
  }
}

export function checkIn(cart: LegCart, travellers: Traveller[], { trips }: World) {
  const leg = cart.legs[0]!;
  for (const traveller of travellers) {
    // Who stands by gets a seat at the gate, if there is one.
    if (!leg.isStandBy) assignFreeSeats(cart, traveller, trips);
    traveller.checkedInLegs.add(leg.code);
  }
}
