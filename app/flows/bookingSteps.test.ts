import { NavigationService } from '#/config/NavigationService';

import { createTestStore } from '#/components/page/pageForTest';
import { getTravelerFormId } from '#/models/booking/formIds';
import { UserProfileSignInResponse } from '#/models/profile/profileResponses';
import { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { change } from '#/reducers/form';
import { ActionTypes } from '#/store/asyncActions';
import { sessionEnded } from '#/store/api/profileActions';
import { leaveCart, updateSelectedPassengers } from '#/store/bookingFlowActions';
import { endBookingOfAnother } from '#/store/endBookingOfAnother';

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

it('whoever changes the country names nobody again', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(updateSelectedPassengers(0, { firstName: 'Eva', paxType: 'ADULT' }));
  dispatch(updateSelectedPassengers(1, { firstName: 'Leo', paxType: 'CHILD' }));
  dispatch(leaveCart());
  dispatch(startBooking(search));
  const names = getState().booking.selectedPassengers?.map((person) => person?.firstName);
  expect(names).toEqual(['Eva', undefined, 'Leo']);
});

it('whoever has a birthday before the new day takes a place of their age, where there is one', () => {
  const eva = { firstName: 'Eva', paxType: 'ADULT', dateOfBirth: '1990-01-01' };
  const leo = { firstName: 'Leo', paxType: 'INFANT', dateOfBirth: '2025-02-01' };
  const findPlaces = (party: object, people = [eva, leo]) => {
    const { dispatch, getState } = createTestStore();
    people.forEach((person, place) => dispatch(updateSelectedPassengers(place, person)));
    dispatch(leaveCart());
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

const toMember = (ffNumber: string, firstName?: string) =>
  new UserProfileUIModel({ ffNumber, passengerData: { firstName, lastName: firstName } });

it('the people of a member who was signed out unasked are for nobody else, whatever is searched next', () => {
  const { dispatch, getState } = createTestStore();
  const countPeople = () => getState().booking.selectedPassengers?.length ?? 0;
  dispatch(updateSelectedPassengers(0, { firstName: 'Eva', paxType: 'ADULT' }));
  dispatch(sessionEnded('100200302'));
  dispatch(leaveCart());
  dispatch(startBooking(search));
  dispatch(endBookingOfAnother(toMember('100200302')));
  expect(countPeople()).toBe(1);
  dispatch(endBookingOfAnother(toMember('100200300')));
  expect(countPeople()).toBe(0);
});

it('whoever has taken the place of a former member in the next booking keeps it when they sign in', () => {
  const { dispatch, getState } = createTestStore();
  const take = (name: string) =>
    dispatch(updateSelectedPassengers(0, { firstName: name, lastName: name, paxType: 'ADULT' }));
  take('Eva');
  dispatch(sessionEnded('100200302'));
  dispatch(startBooking(search));
  take('Leo');
  dispatch(endBookingOfAnother(toMember('100200300', 'Leo')));
  expect(getState().booking.selectedPassengers).toMatchObject([{ firstName: 'Leo' }]);
  expect(getState().booking.recentSearches).toHaveLength(1);
});

it('what a member had half typed of a traveller stands in no booking that is begun after their session', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(startBooking({ ...search, destination: { code: 'GDL' } }));
  dispatch(change(getTravelerFormId(0), 'firstName', 'Luz'));
  dispatch(startBooking(search));
  expect(getState().form).toHaveProperty(getTravelerFormId(0));
  dispatch(sessionEnded('100200302'));
  dispatch(startBooking({ ...search, destination: { code: 'GDL' } }));
  expect(getState().form).not.toHaveProperty(getTravelerFormId(0));
});

it('what a guest books after a session has ended goes on when they sign in, and lacks the searches of before', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(startBooking({ ...search, destination: { code: 'GDL' } }));
  dispatch(sessionEnded('100200302'));
  dispatch(startBooking(search));
  dispatch(updateSelectedPassengers(0, { firstName: 'Eva', paxType: 'ADULT' }));
  dispatch(endBookingOfAnother(toMember('100200300')));
  const result = new UserProfileSignInResponse({ userProfile: { ffNumber: '100200300' } });
  dispatch({ type: ActionTypes.SIGN_IN_USER_PROFILE.SUCCESS, result });
  const { selectedPassengers, recentSearches } = getState().booking;
  expect(selectedPassengers).toHaveLength(1);
  expect(recentSearches.map(({ destination }) => destination.code)).toEqual(['CUN']);
});
