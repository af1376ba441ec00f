import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { BookingSegmentUIModel } from '#/models/booking/BookingSegmentUIModel';
import { Leg } from '#/models/booking/Leg';
import { LegFareEstimate } from '#/models/booking/LegFareEstimate';
import { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import { makeState } from '#/reducers/stateFixtures';

import FlightLegDetail from './FlightLegDetail';

const classic = LegFareEstimate.create({
  fareType: 'COACH_CL',
  estimate: { currency: { total: 1200, currencyCode: 'MXN' } },
});
const leg = Leg.create({
  fares: { collection: [classic] },
  segments: {
    collection: [
      BookingSegmentUIModel.create({
        departureAirport: 'MEX',
        arrivalAirport: 'CUN',
        marketingCarrier: 'QV',
        marketingFlightCode: '500',
      }),
    ],
    legType: 'NON-STOP',
    totalFlightTimeInMinutes: 95,
    legCode: null,
    marketType: null,
    regionCode: null,
  },
});

const createStateWithAirports = () => {
  const state = makeState();
  const airportsMapModel = new AirportsMapUIModel({
    MEX: { airportCode: 'MEX' },
    CUN: { airportCode: 'CUN' },
  });
  return { ...state, airport: { ...state.airport, airportsMapModel } };
};

it('shows the flights if the amenities cannot be loaded, and selects a fare after the screen has closed', async () => {
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('No network'));
  const steps: string[] = [];
  jest.spyOn(NavigationService, 'dismissModal').mockImplementation(async () => {
    steps.push('closed');
  });
  const continueWithSelectedFare = jest.fn(() => steps.push('taken'));
  const offer = { showTUAPrice: true, continueWithSelectedFare };
  await renderPage(FlightLegDetail, { leg, offer }, createStateWithAirports());
  screen.getByText('QV 500');
  screen.getByRole('heading', { name: 'Duration: 1 h 35 min' });

  fireEvent.press(screen.getByRole('button', { name: /^Classic/ }));
  await act(async () => {
    fireEvent.press(screen.getByRole('button', { name: /Choose Classic/ }));
  });
  expect(steps).toEqual(['closed', 'taken']);
  expect(continueWithSelectedFare).toHaveBeenCalledWith(leg, classic);
});
