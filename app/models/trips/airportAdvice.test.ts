import TranslateManager from '#/config/TranslateManager';
import { setClock } from '#/platform/clock';
import texts from '#/static/texts/en';

import { type AirportTask, getAirportAdvice } from './airportAdvice';
import { makeLeg } from './fixtures';

beforeAll(() => {
  const entries = Object.entries(texts).map(([key, text]) => [key.replace('NATIVE_', ''), text]);
  const bundles = { NATIVE: Object.fromEntries(entries) };
  TranslateManager.getInstance().setStore({
    getState: () => ({ language: { language: 'en', bundles } }),
  });
});
afterAll(() => setClock());

const market = { storefront: 'us', language: 'en' };

test.each<[string, AirportTask, string, string]>([
  ['24T13:00', 'meetStaff', 'DOMESTIC', 'Be at the counter by 3:40 pm.'],
  ['23T13:00', 'meetStaff', 'DOMESTIC', 'Be at the counter by 3:40 pm on Thu, Dec 24.'],
  ['24T15:45', 'meetStaff', 'DOMESTIC', "If you haven't been to the counter yet, go now."],
  ['24T17:45', 'checkIn', 'DOMESTIC', 'Check in at the counter now.'],
  [
    '24T18:17',
    'meetStaff',
    'DOMESTIC',
    "If you haven't been to the counter yet, ask our staff for help.",
  ],
  ['24T13:00', 'getPass', 'USA', 'Get your boarding pass at the counter by 3:40 pm.'],
  ['24T13:00', 'dropBags', 'USA', 'Arrive by 3:40 pm to hand in your bags.'],
  ['24T15:45', 'dropBags', 'USA', texts.NATIVE_AIRPORT_BAGS_NOW],
  ['24T17:45', 'dropBags', 'DOMESTIC', texts.NATIVE_BAGGAGE_COUNTER_CLOSED],
  ['24T13:00', 'arrive', 'DOMESTIC', 'Be at the airport by 4:40 pm.'],
  ['24T13:00', 'arrive', 'USA', 'Be at the airport by 3:40 pm.'],
  ['24T13:00', 'joinStandby', 'USA', 'Be at the gate by 5:40 pm.'],
  ['24T18:17', 'joinStandby', 'USA', 'Go to the gate now.'],
])('at %s, travelers who %s on a flight to %s at 18:40 read "%s"', (...testCase) => {
  const [time, task, marketFlight, advice] = testCase;
  setClock(`2026-12-${time}:00-06:00`);
  const leg = makeLeg({ marketFlight }, [{ departureDateTime: '2026-12-24T18:40:00' }]);
  expect(getAirportAdvice(leg, task, market)).toBe(advice);
});

test('travelers whose flight leaves soon after midnight read that they have to come on the day before', () => {
  setClock('2026-12-24T13:00:00-06:00');
  const leg = makeLeg({}, [{ departureDateTime: '2026-12-25T01:40:00' }]);
  expect(getAirportAdvice(leg, 'checkIn', market)).toBe(
    'Check in at the counter by 10:40 pm on Thu, Dec 24.',
  );
});

test('a late flight gives more time at the counter, but not a later time to be there', () => {
  const estimatedDepartureTime = '2026-12-24T20:40:00';
  const flight = { departureDateTime: '2026-12-24T18:40:00', estimatedDepartureTime };
  const getAdviceAt = (time: string) => {
    setClock(`2026-12-24T${time}:00-06:00`);
    return getAirportAdvice(makeLeg({ estimatedDepartureTime }, [flight]), 'checkIn', market);
  };
  expect(getAdviceAt('13:00')).toBe('Check in at the counter by 3:40 pm.');
  expect(getAdviceAt('19:00')).toBe('Check in at the counter now.');
});

test.each<[string, AirportTask, string]>([
  ['08:00', 'checkIn', 'Cross the border bridge by 9:05 am, then go to the counter in Tijuana.'],
  ['08:00', 'arrive', 'Cross the border bridge by 10:05 am.'],
  ['08:00', 'joinStandby', 'Cross the border bridge by 10:05 am.'],
  ['10:00', 'meetStaff', "If you haven't been to the counter in Tijuana yet, go now."],
  ['10:06', 'arrive', "If you haven't crossed the border bridge yet, go now."],
  ['12:10', 'arrive', 'Go to the gate now.'],
])(
  'at %s, travelers who %s across the border, where the walk starts at 10:05, read "%s"',
  (time, task, advice) => {
    setClock(`2026-12-24T${time}:00-06:00`);
    const leg = makeLeg({}, [
      {
        departureAirport: 'TJX',
        arrivalAirport: 'TIJ',
        departureDateTime: '2026-12-24T10:05:00',
        arrivalDateTime: '2026-12-24T10:35:00',
      },
      { departureAirport: 'TIJ', departureDateTime: '2026-12-24T12:35:00' },
    ]);
    expect(getAirportAdvice(leg, task, market)).toBe(advice);
  },
);
