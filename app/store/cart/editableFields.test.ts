import { createTestStore } from '#/components/page/pageTestUtils';
import { makeCart } from '#/models/trips/fixtures';

import { getEditableFields, markFilledOnDevice, FREQUENT_FLYER_FIELDS } from './editableFields';

test("a frequent flyer number can be edited if it is a partner's, or was entered on this device", () => {
  const store = createTestStore();
  const [partner, member] = makeCart(
    ['DL', 'QV'].map((frequentFlyerProgram) => ({
      frequentFlyerProgram,
      isSelectedToCheckin: true,
    })),
  ).getTravelersListToTravelerForm();
  const getFields = (traveler = member) => getEditableFields(store.getState(), 'VISADO', traveler!);
  expect([getFields(partner), getFields()]).toEqual([FREQUENT_FLYER_FIELDS, []]);
  store.dispatch(markFilledOnDevice('VISADO', member!, FREQUENT_FLYER_FIELDS));
  expect(getFields()).toEqual(FREQUENT_FLYER_FIELDS);
});
