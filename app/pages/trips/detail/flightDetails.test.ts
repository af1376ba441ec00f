import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLeg } from '#/models/trips/fixtures';
import { setClock } from '#/platform/clock';
import { makeState } from '#/reducers/stateFixtures';

import { getTerminalChange } from './Connection';
import { Flights } from './Flights';
import { toShortName } from './Passengers';

afterAll(() => setClock());

it('returns a terminal change only in Mexico City, and only if both terminals are known', () => {
  const change = (
    arrivalTerminal: string | null,
    boardingTerminal: string | null,
    { via = 'MEX', departureTerminalFull = 'N/A' } = {},
  ) => {
    const [flight, next] = makeLeg({}, [
      { departureAirport: 'BJX', arrivalAirport: via, arrivalTerminal },
      { departureAirport: via, arrivalAirport: 'CUN', boardingTerminal, departureTerminalFull },
    ]).segments;
    return getTerminalChange({ flight: flight!, next: next! });
  };
  const planned = { departureTerminalFull: 'Terminal 2' };
  for (const result of [change('1', '2'), change('1', null, planned)])
    expect(result).toEqual({ arrivalTerminal: '1', departureTerminal: '2' });
  for (const result of [
    change('2', '2'),
    change('2', null, planned),
    change(null, '2'),
    change('1', null),
    change('1', '2', { via: 'GDL' }),
  ])
    expect(result).toBeUndefined();
});

it.each([
  ['City', 'City - GDL'],
  ['', 'GDL'],
])('fills in and formats the texts of the airline (name of the city: %j)', async (city, shown) => {
  const airports = ['MEX', 'GDL', 'CUN'].map((code) => ({ code, city }));
  const NATIVE = {
    BOOKING_FLIGHT_DETAIL_STOP: 'Stop of **{duration}**',
    TERMINAL_CHANGE_DETAIL_LAYOVER_DURATION: 'Layover of {layover} in {city}',
    FARE_FAMILY_INFO: 'Change your flight **free of charge**',
  };
  const state = makeState({ airports });
  const language = { ...state.language, bundles: { NATIVE } };
  setClock('2026-12-22T12:00:00Z');
  const thruFlightStopsSegments = [
    { arrivalDateTime: '2026-12-24T12:00:00' },
    { departureAirportCode: 'MEX', departureDateTime: '2026-12-24T12:40:00' },
  ];
  const leg = makeLeg({}, [
    { fareAndCabinName: 'Classic Flex', layoverToNextSegmentsInMinutes: 95 },
    {
      departureAirport: 'GDL',
      arrivalAirport: 'CUN',
      segmentCode: 'GDL_CUN',
      thruFlightStops: true,
      thruFlightStopsSegments,
    },
  ]);
  await renderPage(Flights, { leg }, { ...state, language });
  expect(screen.getByText(/Layover/)).toHaveTextContent(`Layover of 1 h 35 min in ${shown}`);
  expect(screen.getByText(/^Stop of 40 min/)).toBeOnTheScreen();
  expect(screen.getByText(/Change your/)).toHaveTextContent('Change your flight free of charge');
});

it('shortens the last name of a traveler to its initial', () => {
  expect(toShortName({ firstName: 'JUAN PABLO Mr', lastName: 'rivera' })).toBe('Juan Pablo R.');
  expect(toShortName({})).toBe('');
});
