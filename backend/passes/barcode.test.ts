import { Timetable } from '../network/timetable';
import type { Leg, Traveler, Trip } from '../trips/types';
import { boardingPassText, type BoardingPass } from './barcode';

test('boarding passes of relatives with a long last name have different names', () => {
  const flight = new Timetable().onRoute('MEX', 'CUN', '2027-02-01')[0]!;
  const textOf = (firstName: string, lastName: string) =>
    boardingPassText({
      trip: { code: 'ABC123' } as Trip,
      leg: { fareType: 'COACH_CL' } as Leg,
      flight,
      traveler: { upgradedSegments: new Set() } as Partial<Traveler> as Traveler,
      passenger: { firstName, lastName } as BoardingPass['passenger'],
      seat: '15A',
      sequence: 1,
    });
  const texts = ['Ana', 'Luis'].map((name) => textOf(name, 'González de la Torre'));
  expect(texts.map((text) => text.slice(2, 22))).toEqual([
    'GONZALEZ DE LA TOR/A',
    'GONZALEZ DE LA TOR/L',
  ]);
  expect(texts.map(({ length }) => length)).toEqual([60, 60]);
});
