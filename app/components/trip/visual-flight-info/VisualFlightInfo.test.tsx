import { screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeLeg } from '#/models/trips/fixtures';

import en from '#/static/texts/en';

import { VisualFlightInfo } from '.';
import { getReadableHour } from './getReadableHour';

const show = (props: Partial<ComponentProps<typeof VisualFlightInfo>>) =>
  renderPage(VisualFlightInfo, {
    arrivalAirportCode: 'CUN',
    arrivalTime: { time: '10:00' },
    departureAirportCode: 'MTY',
    departureTime: { time: '8:30' },
    ...props,
  });

test('a connection tells its city, and the terminals where those change', async () => {
  const flights = (...airports: [from: string, to: string][]) =>
    airports.map(([departureAirport, arrivalAirport]) => ({
      departureAirport,
      arrivalAirport,
      boardingTerminal: '1',
      arrivalTerminal: '2',
      layoverToNextSegmentsInMinutes: 60,
    }));
  await show({ leg: makeLeg({}, flights(['MTY', 'CUN'])) });
  expect(screen.queryByText(/^T/)).toBeNull();
  screen.unmount();

  await show({ leg: makeLeg({}, flights(['MTY', 'MEX'], ['MEX', 'CUN'])) });
  screen.getByText('MEX');
  screen.getByText('T2 - T1');
  screen.unmount();

  const [first, second] = flights(['MTY', 'MEX'], ['MEX', 'CUN']);
  await show({ leg: makeLeg({}, [first!, { ...second, boardingTerminal: '2' }]) });
  screen.getByText('T2');
});

test('an hour reads as the market writes it', () => {
  const read = (dateTime: string, storefront: string) =>
    getReadableHour({ dateTime, storefront, language: 'en' });
  const [morning, afternoon] = ['2026-12-24T09:05:00', '2026-12-24T15:05:00'];
  expect([read(morning, 'mx'), read(afternoon, 'mx')]).toEqual(['9:05', '15:05']);
  expect([read(morning, 'us'), read(afternoon, 'us')]).toEqual(['9:05 am', '3:05 pm']);
});

test('a late flight keeps its planned time, and tells the expected one', async () => {
  await show({ departureTime: { time: '8:30', estimatedTime: '9:15' } });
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
])('of %i flights %i are badged', async (numLegs, badges) => {
  await show({ numLegs });
  expect(screen.queryAllByText('1', { includeHiddenElements: true })).toHaveLength(badges);
});
