import { act, fireEvent, screen } from '@testing-library/react-native';

import { showMessage } from '#/config/showMessage';
import { createTestApp } from '#/flows/flowTestUtils';
import { OrderActionTypes } from '#/reducers/orderActionTypes';
import { respondWith } from '#/services/airlineTestUtils';

jest.mock('#/config/showMessage', () => ({ showMessage: jest.fn() }));

const SEATS = 'MY_TRIPS_CHECK_IN_SEAT_SELECTION';
const OFFER = 'MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION';

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp(SEATS);
});
afterAll(() => host.airline.close());

test('a premium seat without a price opens the upgrade offer, but not while a payment for the trip is being confirmed', async () => {
  const { findTrips } = await import('#/store/trips/tripActions');
  const { getPNRUIModelByPNRCode } = await import('#/store/trips/reservationSelectors');
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { default: flow } = await import('#/flows/manageBookingSeatFlow');
  const pnrCode = 'SEMANA';
  const { dispatch, getState } = host.store;
  await host.reset();
  // Another airline may leave out the price of premium seats, and the operator of its own flights.
  host.airline.setFault((request) =>
    /seatmaps|pnr/.test(request.path)
      ? host.airline
          .forwardRequest(request)
          .then((response) => response.text())
          .then((text) => text.replaceAll('SeatChoiceFareUpgrade', 'SeatChoice'))
          .then((text) =>
            respondWith(text.replaceAll('"operatingCarrier":"QV"', '"operatingCarrier":""')),
          )
      : undefined,
  );
  await act(() => dispatch(findTrips({ lastName: 'Rivera', code: pnrCode })));
  await act(() => dispatch(retrieveManageCart({ pnrCode, lastName: 'Rivera' })));
  const { legCode } = getPNRUIModelByPNRCode(getState(), pnrCode)!.getAllLegs()[0]!;
  await act(async () => void flow.next(host.getCallingScreen(), { pnrCode, legCode }));
  await host.waitForScreen('MY_TRIPS_UPGRADE');
  await host.pressContinue();
  await host.waitForScreen(SEATS);
  const premiumSeat = await screen.findByRole('button', { name: /^2A, / });
  await act(async () => void fireEvent.press(premiumSeat));
  await host.waitForScreen(OFFER);
  await host.goBack();
  const uncertainOrders = [{ cartId: 'other', subject: pnrCode, isPayment: true, state: 'open' }];
  await act(
    async () => void dispatch({ type: OrderActionTypes.MERGE_STORED, kept: uncertainOrders }),
  );
  await act(async () => void fireEvent.press(premiumSeat));
  await act(() => host.airline.waitForResponses());
  await host.waitForScreen(SEATS);
  expect(showMessage).toHaveBeenCalledTimes(1);
});
