/*
 * Checks the texts for missed connections, changed days and journeys over the border bridge. The
 * flights are built with fixed times and the clock is set by hand, so the expected texts don't
 * depend on the day of the run.
 */
import { appendBridgeCrossing } from '../network/bridge';
import { MINUTE } from '../network/clock';
import { createFlight } from '../network/flight';
import type { SimulatedStatus } from '../network/routes';
import { formerTimes, journeyLines } from './flightCards';
import type { PageContext } from './pageContext';

/**
 * Number 1 flies from MTY to MEX and any other number from MEX to CUN, so 1 and 2 together make a
 * connection. Each takes 60 minutes.
 */
const flight = (number: number, departsAtMinute: number, plan: SimulatedStatus) =>
  createFlight(
    {
      number,
      departsAtMinute,
      plan,
      minutes: 60,
      aircraft: '738',
      operator: 'QV',
      ...(number === 1
        ? { origin: 'MTY', destination: 'MEX' }
        : { origin: 'MEX', destination: 'CUN' }),
    },
    '2027-02-01',
  );

/**
 * Holds just what the tested functions read, hence the cast. The store "mx" gives times in 24
 * hours.
 */
const createContext = (moment: number) =>
  ({ language: 'en', store: 'mx', state: { now: () => new Date(moment) } }) as PageContext;

test('a missed connection does not show when the missed flight lands', () => {
  // By plan the first flight lands at minute 660, 25 minutes before the second leaves at 685. Its
  // delay uses up that margin.
  const flights = [flight(1, 600, 'delayed'), flight(2, 685, 'as-planned')];
  const lines = journeyLines(createContext(flights[0]!.departsAt), flights);
  expect(lines).toContain('<p>Missed connection: QV 2</p>');
  expect(lines).toMatch(/Delayed, Monterrey – Mexico City: 1\d:\d\d – 1[12]:\d\d<\/p>/);
});

test('a flight that leaves on another day than planned shows that day', () => {
  // Planned for 23:50 on February 1, so the delay carries it past midnight.
  const lateFlight = flight(1, 23 * 60 + 50, 'delayed');
  expect(journeyLines(createContext(lateFlight.departsAt), [lateFlight])).toMatch(
    /Delayed: Tue, Feb 2, 0/,
  );
  // Leaves at 00:20 on February 1; 50 minutes earlier is 23:30 on January 31.
  const moved = flight(1, 20, 'as-planned');
  expect(formerTimes(createContext(0), [moved], 50 * MINUTE)).toMatch(/^Sun, Jan 31, 23:30 – /);
});

test('the duration of a trip over the border bridge includes the walk, like its times', () => {
  const toTijuana = createFlight(
    {
      number: 3,
      departsAtMinute: 600,
      plan: 'as-planned',
      minutes: 180,
      aircraft: '738',
      operator: 'QV',
      origin: 'GDL',
      destination: 'TIJ',
    },
    '2027-02-01',
  );
  // Three hours in the air and 70 minutes more make 4 h 10 min. The clock shows only 2 h 10 min,
  // as Tijuana is two hours behind Guadalajara then.
  const lines = journeyLines(createContext(0), appendBridgeCrossing([toTijuana]));
  expect(lines).toContain('10:00 – 12:10');
  expect(lines).toContain('4 h 10 min · 1 stop in Tijuana');
});
