import { makeState } from '#/reducers/stateFixtures';

import { createGetFullUserNameSelector } from './appSelectors';

test.each([
  ['Luna Pérez', 'María Luna'],
  ['de la Cruz Pérez', 'María de la Cruz'],
  ['Del Río', 'María Del Río'],
  ['de los Santos', 'María de los Santos'],
  ['dos Santos Silva', 'María dos Santos'],
  ['San Martín Ruiz', 'María San Martín'],
  ['Delgado Ruiz', 'María Delgado'],
  ['', ''],
])('greets María %s as "%s"', (lastName, name) => {
  const state = makeState({ member: { passengerData: { firstName: 'María', lastName } } });
  expect(createGetFullUserNameSelector()(state)).toBe(name);
});
