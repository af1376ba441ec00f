import { createLargeCart, segmentCodeOf, upsellSeat } from './cart.fixture';

const ROUNDS = 300;

/**
 * How many milliseconds it takes to change one seat in a cart of nine travellers on four legs and to
 * reckon again what is to pay. Answers the middle of many rounds.
 */
export function run(): number {
  let cart = createLargeCart();
  const seats = ['20A', '21A'].map((code) => upsellSeat(code, 450));
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    const start = performance.now();
    const travelers = cart.getNonInfantTravelers();
    const index = round % travelers.size;
    const changed = travelers.update(index, (traveler) =>
      traveler!.addSegmentChoice(seats[round % 2], null, segmentCodeOf(round % 4)),
    );
    cart = cart.updateNonInfantTravelers(changed);
    cart.getTotalPriceForAllAncillaryForTravelers();
    cart.getTravelerArray().map((traveler) => traveler.getSegmentChoiceCurrencyTotal().total);
    times.push(performance.now() - start);
  }
  return times.sort((one, other) => one - other)[ROUNDS / 2];
}
