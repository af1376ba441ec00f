import { getMissedFlights, isTerminalTrainRunning } from './connections';
import { makeLeg } from './fixtures';

test.each([
  ['04:30', false],
  ['04:50', true],
  ['22:40', true],
  ['22:55', false],
  ['23:50', false],
])('a traveler who lands at %s can take the train between the terminals: %s', (time, isRunning) => {
  expect(isTerminalTrainRunning(`2026-12-24T${time}:00`)).toBe(isRunning);
});

test.each([
  ['in the same terminal', '2', 30, false],
  ['in the same terminal', '2', 20, true],
  ['in another terminal', '1', 60, false],
  ['in another terminal', '1', 30, true],
])('a traveler misses a flight %s (%s) that leaves %i minutes later: %s', (...connection) => {
  const [, boardingTerminal, layoverToNextSegmentsInMinutes, isMissed] = connection;
  const { segments } = makeLeg({}, [
    {
      departureAirport: 'MTY',
      arrivalAirport: 'MEX',
      arrivalTerminal: '2',
      layoverToNextSegmentsInMinutes,
    },
    { departureAirport: 'MEX', arrivalAirport: 'GDL', boardingTerminal },
  ]);
  expect(getMissedFlights(segments)).toHaveLength(isMissed ? 1 : 0);
});
