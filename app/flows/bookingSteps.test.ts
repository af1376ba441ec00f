import { NavigationService } from '#/config/NavigationService';
import { PNRUIModel } from '#/models/trips/PNRUIModel';

import { goBackInBookingFlow, handleModifyReservation } from './bookingSteps';

jest.mock('#/config/NavigationService', () => ({
  NavigationService: {
    pop: jest.fn(() => Promise.resolve()),
    push: jest.fn(),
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

it('a changed reservation is read anew when the web page closes', () => {
  const read = jest.fn();
  const pnr = new PNRUIModel({ lastName: 'DE LA CRUZ' });
  handleModifyReservation(jest.fn(), pnr, 'ABC123', 'mx', read, 'es', 'trip');
  const [, { passProps }] = jest.mocked(NavigationService.push).mock.calls[0];
  expect(passProps!.uri).toContain('lastName=de%20la%20cruz&pnr=ABC123');
  (passProps!.onClose as () => void)();
  expect(read).toHaveBeenCalledWith(
    'mx',
    'TICKET',
    { lastName: 'DE LA CRUZ', ticketNumber: 'ABC123' },
    'CHECKIN',
  );
});
