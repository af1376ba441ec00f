/*
 * Checks that segmentCollection shows planned times until a delay is known, and afterwards moves
 * the flight and the bridge crossing by the same amount.
 */
import { appendBridgeCrossing } from '../network/bridge';
import { HOUR } from '../network/clock';
import { createFlight } from '../network/flight';
import { segmentCollection } from './fareRecords';

test('a delayed flight is on sale with its new times, and the bridge crossing is later, too', () => {
  // Minute 600 is 10:00 in Mexico City. After 200 minutes it is 13:20 there, but 11:20 in Tijuana,
  // which is two hours behind in January.
  const lateFlight = createFlight(
    {
      number: 1,
      origin: 'MEX',
      destination: 'TIJ',
      departsAtMinute: 600,
      minutes: 200,
      aircraft: '738',
      operator: 'QV',
      plan: 'delayed',
    },
    '2027-01-15',
  );
  const journey = appendBridgeCrossing([lateFlight]);
  const getSegmentTimes = (now: number) =>
    segmentCollection(journey, now)._collection.map(({ departureDateTime, arrivalDateTime }) =>
      [departureDateTime, arrivalDateTime].map((time) => time.slice(11, 16)).join(' – '),
    );
  // Two days before the departure, the delay is not known yet.
  expect(getSegmentTimes(lateFlight.departsAt - 48 * HOUR)).toEqual([
    '10:00 – 11:20',
    '12:00 – 12:30',
  ]);
  // An hour before departure, a delay of 35 minutes is known, which also moves the crossing from
  // 12:00 to 12:35.
  expect(getSegmentTimes(lateFlight.departsAt - HOUR)).toEqual(['10:35 – 11:55', '12:35 – 13:05']);
});
