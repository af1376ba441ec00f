import { makeState } from '#/reducers/stateFixtures';

import { getPNRHasDeleteOption } from './tripStatus';

test('a trip that is on the member’s list twice can be removed only if both entries allow it', () => {
  const memberTrips = [true, false].map((hasDelete) => ({ pnrCode: 'ABIERT', hasDelete }));
  const canRemove = (pnrCode: string) => getPNRHasDeleteOption(makeState({ memberTrips }), pnrCode);
  expect([canRemove('ABIERT'), canRemove('VISADO')]).toEqual([false, true]);
});
