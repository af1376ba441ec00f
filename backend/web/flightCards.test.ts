import { flightOf } from '../network/flight';
import type { Plan } from '../network/routes';
import { journeyLines } from './flightCards';
import type { Visit } from './visit';

const flight = (number: number, departsAtMinute: number, plan: Plan) =>
  flightOf(
    {
      ...{ number, departsAtMinute, plan, minutes: 60, aircraft: '738', operator: 'QV' },
      ...(number === 1
        ? { origin: 'MTY', destination: 'MEX' }
        : { origin: 'MEX', destination: 'CUN' }),
    },
    '2027-02-01',
  );

test('who cannot reach the next flight does not read that they land with it', () => {
  const flights = [flight(1, 600, 'delayed'), flight(2, 685, 'as-planned')];
  const now = () => new Date(flights[0]!.departsAt);
  const lines = journeyLines({ language: 'en', store: 'mx', world: { now } } as Visit, flights);
  expect(lines).toContain('<p>Missed connection: QV 2</p>');
  expect(lines).toMatch(/Delayed: 1\d:\d\d – 1[12]:\d\d<\/p>/);
});
