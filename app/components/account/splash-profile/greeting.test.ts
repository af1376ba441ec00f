import { setClock } from '#/platform/clock';

import { getGreetingKey } from './greeting';

afterAll(() => setClock());

test.each([
  [4, 'NIGHT'],
  [5, 'MORNING'],
  [11, 'MORNING'],
  [12, 'AFTERNOON'],
  [18, 'AFTERNOON'],
  [19, 'NIGHT'],
])('greets at %i:30 with the text for the %s', (hour, partOfDay) => {
  setClock(new Date(2026, 11, 22, hour, 30));
  expect(getGreetingKey()).toBe(`NATIVE_SPLASH_PROFILE_GOOD_${partOfDay}`);
});
