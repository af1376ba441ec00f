/*
 * Measures the average time of one seat change in a large cart, including the totals read after
 * it. `run` times several batches and returns the fastest average, which filters out one-off
 * pauses. Each batch creates its cart before its clock starts.
 */
import type { CartPNR } from './CartPNR';
import { createLargeCart, getSegmentCode, upsellSeat } from './cartFixtures';

export const title = 'One seat changed in a cart of 9 travelers on 4 legs';
/** In milliseconds, on a processor that is slowed down four times. */
export const limit = 2;

const BATCHES = 5;
const ROUNDS = 40;
const SEATS = [upsellSeat('20A', 450), upsellSeat('21A', 450)] as const;

function changeSeat(cart: CartPNR, round: number): CartPNR {
  const travelers = cart.getNonInfantTravelers();
  // The modulo keeps the index inside the list, so `traveler` exists.
  const changed = travelers.update(round % travelers.size, (traveler) =>
    traveler!.addSegmentChoice(SEATS[round % 2 ? 1 : 0], null, getSegmentCode(round % 4)),
  );
  const next = cart.updateNonInfantTravelers(changed);
  // Reading the totals makes their calculation part of the measured time.
  next.getTotalPriceForAllAncillaryForTravelers();
  next.getTravelerArray().forEach((traveler) => traveler.getSegmentChoiceCurrencyTotal());
  return next;
}

function measureBatch(): number {
  let cart = createLargeCart();
  const start = performance.now();
  for (let round = 0; round < ROUNDS; round += 1) cart = changeSeat(cart, round);
  return (performance.now() - start) / ROUNDS;
}

export const run = (): number => Math.min(...Array.from({ length: BATCHES }, measureBatch));
