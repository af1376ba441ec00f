import { NavigationService } from '#/config/NavigationService';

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
