import { createTestStore } from '#/components/page/pageTestUtils';
import { startBooking } from '#/flows/actions/startBooking';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { ShoppingCartTransformer } from '#/models/booking/ShoppingCartTransformer';
import { BaseModel } from '#/models/base/BaseModel';
import { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import { ActionTypes } from '#/reducers/asyncActionTypes';
import type { FlightSearch } from '#/reducers/bookingState';
import { change } from '#/reducers/form';
import { makeState } from '#/reducers/stateFixtures';
import { setNewDepartingDate } from '#/store/booking/bookingFlowActions';
import { getSearchForm } from '#/store/booking/bookingSearch';
import { changeFormBookingFlight } from '#/store/booking/changeFormBookingFlight';

import { prefillSearch, applySelectedDays } from './searchActions';
import { ONE_ADULT } from '../shared/openPassengerPicker';
import { formIsValid } from './formIsValid';

describe('a date that was selected among the flights', () => {
  const cart = BookingShoppingCartUIModel.create({
    meta: { cartId: 'C1', cartExpirationTimeInSeconds: null, total: null },
  });
  const selectLaterDate = () => {
    const store = createTestStore(makeState());
    const values = {
      flightType: 'ONE_WAY',
      origin: { code: 'MEX' },
      destination: { code: 'CUN' },
      departing: '2031-01-10',
      passengers: ONE_ADULT,
    } as const;
    for (const [field, value] of Object.entries(values)) {
      store.dispatch(change('bookAFlight', field as keyof typeof values, value));
    }
    const search = () => {
      const form = getSearchForm(store.getState());
      if (formIsValid(form)) store.dispatch(startBooking(form));
    };
    search();
    store.dispatch({ type: ActionTypes.CREATE_BOOKING_SHOPPING_CART.SUCCESS, result: cart });
    store.dispatch(setNewDepartingDate('2031-01-12'));
    return { ...store, search };
  };

  it('is used by the next search, with the same cart', () => {
    const { dispatch, getState, search } = selectLaterDate();
    dispatch(applySelectedDays());
    search();
    expect(getSearchForm(getState()).departing).toBe('2031-01-12');
    expect(getState().booking).toMatchObject({ newDepartingDate: null, bookingShoppingCart: cart });
  });

  it('stays with its booking if a link has filled in another trip in the meantime', () => {
    const { dispatch, getState, search } = selectLaterDate();
    dispatch(change('bookAFlight', 'destination', { code: 'GDL' }));
    dispatch(applySelectedDays());
    const [lastSearch] = getState().booking.recentSearches;
    expect(lastSearch).toMatchObject({ destination: { code: 'CUN' }, departing: '2031-01-12' });
    search();
    expect(getState().booking.bookingShoppingCart).toBeNull();
  });
});

test('a destination in the United States gets no origin in the same country', () => {
  const airportsMapModel = new AirportsMapUIModel({
    JFK: { airportCode: 'JFK' },
    LAX: { airportCode: 'LAX' },
  });
  for (const airport of airportsMapModel.getAllAirports()) {
    Object.assign(airport, { city: airport.code, country: 'Estados Unidos' });
  }
  const { airport, user } = makeState();
  const { dispatch, getState } = createTestStore(
    makeState({
      airport: { ...airport, airportsMapModel },
      user: { ...user, closestAirportCode: 'LAX' },
    }),
  );
  dispatch(changeFormBookingFlight('bookAFlight', 'destination', { code: 'JFK' }));
  dispatch(prefillSearch());
  expect(getSearchForm(getState()).origin).toBeUndefined();
  dispatch(changeFormBookingFlight('bookAFlight', 'origin', { code: 'LAX' }));
  expect(getSearchForm(getState())).toMatchObject({ origin: { code: 'LAX' }, destination: '' });
});

test('the travelers are kept when the user searches for another date or for fewer people', () => {
  const store = createTestStore(makeState());
  const travelers = [
    ['ADULT', 'Eva'],
    ['ADULT', 'Ivo'],
    ['CHILD', 'Luz'],
    ['INFANT', 'Leo'],
  ].map(([paxType, firstName]) => ({ paxType, firstName }));
  const cart = new BaseModel({
    travelersCode: 'A2_C1_I1_PH0_PC0',
    travelerInfo: { _collection: travelers },
  });
  const result = ShoppingCartTransformer.fromAPIModel(cart);
  store.dispatch({ type: ActionTypes.CREATE_BOOKING_SHOPPING_CART.SUCCESS, result });
  const passengers = { ADULT: 2, CHILD: 0, INFANT: 1 };
  store.dispatch(startBooking({ origin: {}, destination: {}, passengers } as FlightSearch));
  const keptTravelers = store.getState().booking.selectedPassengers;
  expect(keptTravelers?.map(({ firstName }) => firstName)).toEqual(['Eva', 'Ivo', 'Leo']);
});
