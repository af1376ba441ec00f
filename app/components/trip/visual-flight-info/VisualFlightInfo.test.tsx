import { render, screen } from '@testing-library/react-native';

import { makeLeg } from '#/models/trips/fixtures';

import { VisualFlightInfo, type VisualFlightInfoProps } from '.';

const show = (props: Partial<VisualFlightInfoProps>) =>
  render(
    <VisualFlightInfo
      arrivalAirportCode="CUN"
      arrivalTime="10:00"
      departureAirportCode="MTY"
      departureTime="8:30"
      language="es"
      storefront="mx"
      {...props}
    />,
  );

const flights = (...airports: [from: string, to: string][]) =>
  airports.map(([departureAirport, arrivalAirport]) => ({
    departureAirport,
    arrivalAirport,
    boardingTerminal: '1',
    arrivalTerminal: '2',
    layoverToNextSegmentsInMinutes: 60,
  }));

test('terminals stand at both ends, or where they change on the way', () => {
  const direct = makeLeg({}, flights(['MTY', 'CUN']));
  const { rerender } = show({ leg: direct });
  expect(screen.queryByText('T1')).toBeNull();
  rerender(<></>);

  show({ leg: direct, showTerminalInfo: true });
  screen.getByText('T1');
  screen.getByText('T2');
  screen.unmount();

  show({ leg: makeLeg({}, flights(['MTY', 'MEX'], ['MEX', 'CUN'])), showTerminalInfo: true });
  screen.getByText('MEX');
  screen.getByText('T2 - T1');
  expect(screen.queryByText('T2')).toBeNull();
});

test('a delayed flight has its new time beside the airport', () => {
  const leg = makeLeg({ estimatedDepartureTime: '2026-12-24T09:15:00' });
  show({ leg, flightStatus: 'ON_TIME' });
  expect(screen.queryByText('09:15')).toBeNull();
  screen.unmount();
  show({ leg, flightStatus: 'DELAYED' });
  screen.getByText('09:15');
});

test.each([
  [2, 0],
  [3, 1],
])('of %i flights %i are badged', (numLegs, badges) => {
  show({ numLegs });
  expect(screen.queryAllByText('1', { includeHiddenElements: true })).toHaveLength(badges);
});
