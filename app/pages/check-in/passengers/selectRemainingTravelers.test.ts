import { makeCart } from '#/models/trips/fixtures';

import { selectRemainingTravelers } from './selectRemainingTravelers';

const eligible = { isSelectedToCheckin: true, isEligibleToCheckin: true };
const ana = { ...eligible, id: '1', firstName: 'Ana', checkinStatus: true };
const luis = { ...eligible, id: '2', firstName: 'Luis' };
const rosa = { ...eligible, id: '3', firstName: 'Rosa' };

const chosen = (travelers: object[], tsaRequired = false, restricted: string[] = []) =>
  selectRemainingTravelers(
    makeCart(travelers),
    { tsaRequired },
    new Map(restricted.map((id) => [id, true])),
  )
    .travelerInfo.map(({ firstName }) => firstName)
    .toArray();

test('asks nobody again who has checked in before the others', () => {
  expect(chosen([ana, luis, rosa])).toEqual(['Luis', 'Rosa']);
  expect(chosen([ana, luis, rosa], false, ['3'])).toEqual(['Luis']);
  // All are done, or owe data: what follows is about them.
  expect(chosen([ana])).toEqual(['Ana']);
  expect(chosen([ana, luis], true)).toEqual(['Ana', 'Luis']);
});
