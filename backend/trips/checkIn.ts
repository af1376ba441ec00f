import type { World } from '../world';
import { assignFreeSeats } from './handOver';
import { flightsOf, type LegCart, selectedTravellers } from './legCart';
import { canJoinStandBy, isCheckinOpen } from './legStatus';
import { hasRefusedDocument, missingFields } from './requirements';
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

export function checkIn(cart: LegCart, travellers: Traveller[], { trips }: World) {
  const leg = cart.legs[0]!;
  // Who stands by gets a seat at the gate, if there is one.
  for (const flight of leg.isStandBy ? [] : flightsOf(cart)) {
    const seatless = travellers.filter(({ seats }) => !seats.has(flight.code));
    assignFreeSeats(cart, seatless, flight, trips);
  }
  for (const traveller of travellers) traveller.checkedInLegs.add(leg.code);
}
