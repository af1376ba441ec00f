import { NavigationService } from '#/config/NavigationService';

import { createTestStore } from '#/components/page/pageForTest';
import { change } from '#/reducers/form';
import { updateSelectedPassengers } from '#/store/bookingFlowActions';

import { startBooking } from './actions/startBooking';
import { goBackInBookingFlow } from './bookingSteps';

jest.mock('#/config/NavigationService', () => ({
  NavigationService: {
    pop: jest.fn(() => Promise.resolve()),
    dismissAllModals: jest.fn(),
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const open = { 2: 2, 3: 1, 5: 1 };
it.each([
  [3, 5, open, 1],
  [2, 5, open, 3],
  [2, 2, open, 1],
  [3, 3, open, 0],
  [3, 6, null, 3],
  [3, 6, {}, 0],
])('step %i lies %i steps on with %j open: %i screens close', (target, current, flow, count) => {
  jest.mocked(NavigationService.pop).mockClear();
  goBackInBookingFlow(target, 'payment', current, flow);
  jest.runAllTimers();
  expect(jest.mocked(NavigationService.pop).mock.calls).toEqual(count ? [['payment', count]] : []);
});

const search = {
  origin: { code: 'MEX' },
  destination: { code: 'CUN' },
  passengers: { ADULT: 2, CHILD: 1, INFANT: 0 },
} as Parameters<typeof startBooking>[0];

/** A booking whose cart the airline was told of just now. */
const beginBooking = () => {
  const state = createTestStore().getState();
  const booking = { ...state.booking, shoppingCartLastUpdate: Date.now() };
  return createTestStore({ ...state, booking });
};

it('whoever looks for another trip names nobody again; who comes once the cart is gone finds nobody', () => {
  const { dispatch, getState } = beginBooking();
  const names = () => getState().booking.selectedPassengers?.map((person) => person?.firstName);
  dispatch(updateSelectedPassengers(0, { firstName: 'Eva', paxType: 'ADULT' }));
  dispatch(updateSelectedPassengers(1, { firstName: 'Leo', paxType: 'CHILD' }));
  dispatch(change('bookingEditPsxSlot2', 'firstName', 'Ivo'));
  dispatch(startBooking(search));
  expect(names()).toEqual(['Eva', undefined, 'Leo']);
  expect(Object.keys(getState().form)).toEqual(['bookingEditPsxSlot2']);

  jest.setSystemTime(Date.now() + 6 * 60 * 60_000);
  dispatch(startBooking({ ...search, departing: '2027-02-01' }));
  expect(names()).toBeUndefined();
  expect(getState().form).toEqual({});
});

it('whoever has a birthday before the new day takes a place of their age, where there is one', () => {
  const eva = { firstName: 'Eva', paxType: 'ADULT', dateOfBirth: '1990-01-01' };
  const leo = { firstName: 'Leo', paxType: 'INFANT', dateOfBirth: '2025-02-01' };
  const findPlaces = (party: object, people = [eva, leo]) => {
    const { dispatch, getState } = beginBooking();
    people.forEach((person, place) => dispatch(updateSelectedPassengers(place, person)));
    const passengers = { ...search.passengers, ADULT: 1, ...party };
    dispatch(startBooking({ ...search, departing: '2027-02-01', passengers }));
    return getState().booking.selectedPassengers?.map((person) => person?.firstName);
  };
  expect(findPlaces({ CHILD: 1, INFANT: 1 })).toEqual(['Eva', 'Leo']);
  expect(findPlaces({ CHILD: 0, INFANT: 1 })).toEqual(['Eva', 'Leo']);
  // The first of them is 16 at least.
  const mia = { firstName: 'Mia', paxType: 'ADULT', dateOfBirth: '2011-02-02' };
  expect(findPlaces({ ADULT: 2 }, [mia, eva])).toEqual(['Eva', 'Mia']);
});
