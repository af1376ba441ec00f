import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { NavigationService } from '#/config/NavigationService';
import TranslateManager from '#/config/TranslateManager';
import { createAirportsMap } from '#/reducers/airportsMap';
import type { FlightSearch } from '#/reducers/booking';
import { rootReducer } from '#/reducers/rootReducer';

import AirportsModal from './AirportsModal';

const airportsMapModel = createAirportsMap([
  { code: 'CUN', city: 'Cancún', country: 'México' },
  { code: 'GDL', city: 'Guadalajara', country: 'México' },
  { code: 'JFK', city: 'New York', country: 'United States' },
  { code: 'LAX', city: 'Los Angeles', country: 'United States' },
]);
const [, , nearest] = airportsMapModel.getAllAirports();
const { airport } = rootReducer(undefined, { type: '' });

const search: FlightSearch = {
  origin: { code: 'GDL' },
  destination: { code: 'CUN' },
  departing: '2026-12-24',
  returning: '2026-12-31',
  flightType: 'ROUND_TRIP',
  passengers: { ADULT: 2, CHILD: 3, INFANT: 1 },
};

const open = (props: Partial<ComponentProps<typeof AirportsModal>>) => {
  const onItemSelected = jest.fn();
  render(
    <AirportsModal
      airport={{ ...airport, hasLoadedOnce: true, airportsMapModel }}
      componentId="picker"
      dispatch={jest.fn()}
      nearbyAirports={[]}
      onItemSelected={onItemSelected}
      recentSearches={[search, { ...search, fares: { code: 'AM' } }]}
      trackEventScreenViews={jest.fn()}
      {...props}
    />,
  );
  return onItemSelected;
};

const shownCities = () =>
  ['Cancún', 'Guadalajara', 'New York', 'Los Angeles'].filter(
    (city) => screen.queryAllByLabelText(new RegExp(`^${city}`)).length > 0,
  );

beforeAll(() => {
  TranslateManager.getInstance().setStore({
    getState: () => ({ language: { language: 'en', bundles: {} } }),
  });
  jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();
});

test.each([
  ['GDL', ['Cancún', 'New York', 'Los Angeles']],
  ['JFK', ['Cancún', 'Guadalajara']],
  ['???', ['Cancún', 'Guadalajara', 'New York', 'Los Angeles']],
])('destinations from %s', (origin, cities) => {
  open({ type: 'destination', origin, nearbyAirports: [nearest!] });
  expect(shownCities()).toEqual(cities);
  expect(screen.queryByText('INIT_APP_NEARBY_AIRPORTS')).toBeNull();
});

test('an airport near the device is handed over with its city and country', () => {
  const onItemSelected = open({ nearbyAirports: [nearest!] });
  screen.getByText('INIT_APP_NEARBY_AIRPORTS');
  fireEvent.press(screen.getAllByLabelText(/^Los Angeles/)[0]!);
  expect(onItemSelected).toHaveBeenCalledWith({
    code: 'LAX',
    city: 'Los Angeles',
    country: 'United States',
  });
  expect(NavigationService.dismissModal).toHaveBeenCalledWith('picker');
});

test('only a booking offers earlier searches, each once, and gets back all of it', () => {
  open({ originPageName: 'home' });
  expect(screen.queryByText('NATIVE_BOOKING_RECENT_SEARCH_TITLE')).toBeNull();
  screen.unmount();

  const onItemSelected = open({ originPageName: 'book', type: 'destination' });
  const type = 'NATIVE_SETTINGS_PASSENGER_DETAILS_FIELDS_TYPE';
  fireEvent.press(screen.getByText(`2 ${type}_ADULTs / 3 ${type}_CHILDren / 1 ${type}_INFANT`));
  expect(onItemSelected).toHaveBeenCalledWith(search);
});
