import { createTestStore } from '#/components/page/pageForTest';
import { makeCart } from '#/models/trips/fixtures';

import { getMendable, noteFilledHere, PROGRAMME } from './mendable';

test('a number can be mended that nobody has checked, or that was typed on this phone', () => {
  const store = createTestStore();
  const [partner, own] = makeCart(
    ['DL', 'QV'].map((frequentFlyerProgram) => ({
      frequentFlyerProgram,
      isSelectedToCheckin: true,
    })),
  ).getTravelersListToTravelerForm();
  const find = (traveler = own) => getMendable(store.getState(), 'VISADO', traveler!);
  expect([find(partner), find()]).toEqual([PROGRAMME, []]);
  store.dispatch(noteFilledHere('VISADO', own!, PROGRAMME));
  expect(find()).toEqual(PROGRAMME);
});
