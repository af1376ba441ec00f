import { createTestStore } from '#/components/page/pageTestUtils';
import { makeCart } from '#/models/trips/fixtures';

import { getEditableFields, markFilledOnDevice, FREQUENT_FLYER_FIELDS } from './editableFields';

test('a number can be mended that nobody has checked, or that was typed on this phone', () => {
  const store = createTestStore();
  const [partner, own] = makeCart(
    ['DL', 'QV'].map((frequentFlyerProgram) => ({
      frequentFlyerProgram,
      isSelectedToCheckin: true,
    })),
  ).getTravelersListToTravelerForm();
  const find = (traveler = own) => getEditableFields(store.getState(), 'VISADO', traveler!);
  expect([find(partner), find()]).toEqual([FREQUENT_FLYER_FIELDS, []]);
  store.dispatch(markFilledOnDevice('VISADO', own!, FREQUENT_FLYER_FIELDS));
  expect(find()).toEqual(FREQUENT_FLYER_FIELDS);
});
