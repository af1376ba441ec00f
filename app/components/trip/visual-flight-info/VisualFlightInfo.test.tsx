import { screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLeg } from '#/models/trips/fixtures';

import en from '#/static/texts/en';

import { VisualFlightInfo } from '.';
import { getReadableHour } from './getReadableHour';

const renderFlight = (props: Partial<ComponentProps<typeof VisualFlightInfo>>) =>
  renderPage(VisualFlightInfo, {
    arrivalAirportCode: 'CUN',
    arrivalTime: { time: '10:00' },
    departureAirportCode: 'MTY',
    departureTime: { time: '8:30' },
    ...props,
  });

test('shows the city of a connection, and both terminals if they differ', async () => {
  const flights = (...airports: [from: string, to: string][]) =>
    airports.map(([departureAirport, arrivalAirport]) => ({
      departureAirport,
      arrivalAirport,
      boardingTerminal: '1',
      arrivalTerminal: '2',
      layoverToNextSegmentsInMinutes: 60,
    }));
  await renderFlight({ leg: makeLeg({}, flights(['MTY', 'CUN'])) });
  expect(screen.queryByText(/^T/)).toBeNull();
  screen.unmount();

  await renderFlight({ leg: makeLeg({}, flights(['MTY', 'MEX'], ['MEX', 'CUN'])) });
  screen.getByText('MEX');
  screen.getByText('T2 - T1');
  screen.unmount();

  const [first, second] = flights(['MTY', 'MEX'], ['MEX', 'CUN']);
  await renderFlight({ leg: makeLeg({}, [first!, { ...second, boardingTerminal: '2' }]) });
  screen.getByText('T2');
});

test('formats the time as usual in the market', () => {
  const formatHour = (dateTime: string, storefront: string) =>
    getReadableHour({ dateTime, storefront, language: 'en' });
  const [morning, afternoon] = ['2026-12-24T09:05:00', '2026-12-24T15:05:00'];
  expect([formatHour(morning, 'mx'), formatHour(afternoon, 'mx')]).toEqual(['9:05', '15:05']);
  expect([formatHour(morning, 'us'), formatHour(afternoon, 'us')]).toEqual(['9:05 am', '3:05 pm']);
});

test('shows the planned and the expected time of a late flight', async () => {
  await renderFlight({ departureTime: { time: '8:30', estimatedTime: '9:15' } });
  expect(screen.getAllByText(/^\d+:/).map((text) => text.props.children)).toEqual([
    '8:30',
    '10:00',
    '9:15',
  ]);
  screen.getByText(en.NATIVE_FLIGHT_STATUS_ESTIMATED);
});

test.each([
  [2, 0],
  [3, 1],
])('with numLegs = %i, the line shows %i badges', async (numLegs, badges) => {
  await renderFlight({ numLegs });
  expect(screen.queryAllByText('1', { includeHiddenElements: true })).toHaveLength(badges);
});
