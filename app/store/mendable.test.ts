import { createTestStore } from '#/components/page/pageForTest';
import { makeCart } from '#/models/trips/fixtures';
import { makeState } from '#/reducers/stateForTest';

import { getMendable, noteFilledHere, PROGRAMME } from './mendable';
import { persistedForm } from './persistence/form';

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

test('what was noted by a former version can still be mended', () => {
  const noted = { filledHere: ['dateOfBirth'] };
  const parts = { 'passengerInfo/VISADO/1': { values: noted, initial: noted } };
  const form = persistedForm.deserialize({} as never, { parts: parts as never, secrets: {} });
  const [traveler] = makeCart([
    { id: '1', isSelectedToCheckin: true },
  ]).getTravelersListToTravelerForm();
  expect(getMendable(makeState({ form }), 'VISADO', traveler!)).toEqual(['dateOfBirth']);
});
