import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { SectionList } from 'react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { device } from '#/platform/device';
import { position } from '#/platform/position';
import { createAirportsMap } from '#/reducers/airportsMap';
import type { FlightSearch } from '#/reducers/bookingState';
import { makeState } from '#/reducers/stateFixtures';

import AirportsModal from './AirportsModal';

const airportsMapModel = createAirportsMap([
  { code: 'CUN', city: 'Cancún', country: 'México' },
  { code: 'GDL', city: 'Guadalajara', country: 'México' },
  { code: 'JFK', city: 'New York', country: 'United States' },
  { code: 'LAX', city: 'Los Angeles', country: 'United States' },
]);

const search: FlightSearch = {
  origin: { code: 'GDL' },
  destination: { code: 'CUN' },
  departing: '2031-12-24',
  returning: '2031-12-31',
  flightType: 'ROUND_TRIP',
  passengers: { ADULT: 2, CHILD: 3, INFANT: 1 },
};

const open = async (
  props: Partial<ComponentProps<typeof AirportsModal>>,
  nearbyAirports: string[] = [],
) => {
  const onItemSelected = jest.fn();
  const state = makeState();
  const { store } = await renderPage(
    AirportsModal,
    { onItemSelected, ...props },
    {
      ...state,
      airport: { ...state.airport, hasLoadedOnce: true, airportsMapModel, nearbyAirports },
      booking: { ...state.booking, recentSearches: [search, { ...search, fares: { code: 'AM' } }] },
    },
  );
  return { onItemSelected, store };
};

const listShownCities = () =>
  ['Cancún', 'Guadalajara', 'New York', 'Los Angeles'].filter(
    (city) => screen.queryAllByLabelText(new RegExp(`^${city}`)).length > 0,
  );

beforeAll(() => {
  jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();
});

test.each([
  ['GDL', ['Cancún', 'New York', 'Los Angeles']],
  ['JFK', ['Cancún', 'Guadalajara']],
  ['???', ['Cancún', 'Guadalajara', 'New York', 'Los Angeles']],
])('lists the destinations that can be reached from %s', async (origin, cities) => {
  await open({ type: 'destination', origin }, ['LAX']);
  expect(listShownCities()).toEqual(cities);
  expect(screen.queryByText('Near you')).toBeNull();
});

test('a search for a city that cannot be reached within its country says why', async () => {
  await open({ type: 'destination', origin: 'JFK' });
  const type = async (text: string) => {
    fireEvent.changeText(screen.getByLabelText('City or airport'), text);
    await act(async () => undefined);
  };
  await type('Los Angeles');
  expect(screen.queryByText(/^We don't fly to Los Angeles/)).not.toBeNull();
  await type('Xyzzy');
  expect(screen.queryByText(/^We can't find that airport/)).not.toBeNull();
});

test('a search shows the best match, even if the list was scrolled', async () => {
  const scrollTo = jest.fn();
  jest.spyOn(SectionList.prototype, 'getScrollResponder').mockReturnValue({ scrollTo } as never);
  await open({});
  scrollTo.mockClear();
  fireEvent.changeText(screen.getByLabelText('City or airport'), 'Los');
  await waitFor(() => expect(scrollTo).toHaveBeenCalledWith({ y: 0, animated: false }));
});

test('an airport near the device is passed to the caller with its city and country', async () => {
  const { onItemSelected } = await open({}, ['LAX']);
  screen.getByText('Near you');
  fireEvent.press(screen.getAllByLabelText(/^Los Angeles/)[0]!);
  expect(onItemSelected).toHaveBeenCalledWith({
    code: 'LAX',
    city: 'Los Angeles',
    country: 'United States',
  });
  expect(NavigationService.dismissModal).toHaveBeenCalledWith('page');
});

test('the list stays in its place while the user is asked for the permission, and refuses it', async () => {
  let refuse = () => {};
  const asking = new Promise<'denied'>((resolve) => (refuse = () => resolve('denied')));
  jest.spyOn(position, 'requestPermission').mockReturnValue(asking);
  jest.replaceProperty(device, 'isEmulator', false);
  const { store } = await open({});
  const isLoading = () => store.getState().airport.loadingNearbyAirports;
  await waitFor(() => expect(isLoading()).toBe(true));
  expect(screen.queryByText('Near you')).toBeNull();
  await act(async () => refuse());
  expect(isLoading()).toBe(false);
});

test('only the booking lists recent searches, each once, and gets the whole search back', async () => {
  await open({ originPageName: 'home' });
  expect(screen.queryByText('Recent searches')).toBeNull();
  screen.unmount();

  const { onItemSelected } = await open({ originPageName: 'book', type: 'destination' });
  screen.getByText(/^From [A-Z][a-z]{2} \d+ to [A-Z][a-z]{2} \d+$/);
  fireEvent.press(screen.getByText('2 adults / 3 children / 1 infant'));
  expect(onItemSelected).toHaveBeenCalledWith(search);
});
