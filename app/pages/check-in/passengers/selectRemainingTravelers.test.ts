import { makeCart } from '#/models/trips/fixtures';

import { selectRemainingTravelers } from './selectRemainingTravelers';

const eligible = { isSelectedToCheckin: true, isEligibleToCheckin: true };
const ana = { ...eligible, id: '1', firstName: 'Ana', checkinStatus: true };
const luis = { ...eligible, id: '2', firstName: 'Luis' };
const rosa = { ...eligible, id: '3', firstName: 'Rosa' };

const getSelectedNames = (travelers: object[], tsaRequired = false, restricted: string[] = []) =>
  selectRemainingTravelers(
    makeCart(travelers),
    { tsaRequired },
    new Map(restricted.map((id) => [id, true])),
  )
    .travelerInfo.map(({ firstName }) => firstName)
    .toArray();

test('deselects travelers who have checked in before the others', () => {
  expect(getSelectedNames([ana, luis, rosa])).toEqual(['Luis', 'Rosa']);
  expect(getSelectedNames([ana, luis, rosa], false, ['3'])).toEqual(['Luis']);
  // If all have checked in, or must provide more data, they stay selected for the next steps.
  expect(getSelectedNames([ana])).toEqual(['Ana']);
  expect(getSelectedNames([ana, luis], true)).toEqual(['Ana', 'Luis']);
});
