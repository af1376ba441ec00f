import { NavigationService } from '#/config/NavigationService';

import { createTestStore } from '#/components/page/pageForTest';
import { leaveCart, updateSelectedPassengers } from '#/store/bookingFlowActions';

import { goBackInBookingFlow, startBooking } from './bookingSteps';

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

it('whoever changes the country names nobody again', () => {
  const { dispatch, getState } = createTestStore();
  dispatch(updateSelectedPassengers(0, { firstName: 'Eva', paxType: 'ADULT' }));
  dispatch(updateSelectedPassengers(1, { firstName: 'Leo', paxType: 'CHILD' }));
  dispatch(leaveCart());
  const search = {
    origin: { code: 'MEX' },
    destination: { code: 'CUN' },
    passengers: { ADULT: 2, CHILD: 1, INFANT: 0 },
  };
  dispatch(startBooking(search as Parameters<typeof startBooking>[0]));
  const names = getState().booking.selectedPassengers?.map((person) => person?.firstName);
  expect(names).toEqual(['Eva', undefined, 'Leo']);
});
