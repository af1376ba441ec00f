import { act, screen } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import TranslateManager from '#/config/TranslateManager';
import { openHost } from '#/flows/hostForTest';
import { prepareBooking, usualWish } from '#/pages/developer/shared/prepareBooking';
import { isFailure } from '#/store/asyncActions';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsForTest'));

let host: Awaited<ReturnType<typeof openHost>>;
beforeAll(async () => {
  host = await openHost('BOOKING_ANCILLARIES_OPTIONS_ANCILLARY_MODAL');
});
afterAll(() => host.airline.close());

test('whoever buys a kit reads who is too old for the insurance in it', async () => {
  const { saveBookingCart } = await import('#/store/bookingCart');
  const { retrieveBookingAncillaries } = await import('#/store/api/bookingActions');
  const { dispatch, getState } = host.store;
  await host.reset();
  const cart = await act(() => dispatch(prepareBooking(usualWish)));
  if (isFailure(cart)) throw new Error('No booking');
  const [ana, luis, leo] = cart.getTravelersCollection()!;
  const old = ana!.change({ dateOfBirth: '1944-01-01' });
  await act(() => dispatch(saveBookingCart(cart.setTravelers([old, luis!, leo!]))));
  await act(() => dispatch(retrieveBookingAncillaries('us', cart.getCartId()!, 'en')));
  const ancillaryItem = getState().booking.ancillaries!.getAncillaryByType('KEN')!;
  await act(() =>
    NavigationService.showModal({
      screen: 'BOOKING_ANCILLARIES_OPTIONS_ANCILLARY_MODAL',
      passProps: { ancillaryItem },
    }),
  );
  const names = old.getTravelerName();
  const told = TranslateManager.get('NATIVE_BOOKING_INSURANCE_UNINSURABLE', { names });
  expect(await screen.findByText(told)).toBeVisible();
});
