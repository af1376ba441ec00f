import { act, fireEvent, screen } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import { createTestApp } from '#/flows/flowTestUtils';
import { getStepCart, saveStepCart } from '#/flows/stepCart';

import { openCheckInStep } from '../shared/checkInAppTestUtils';

const VISA = 'MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO';

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp(VISA);
});
afterAll(() => host.airline.close());

test('a traveler without a visa for this flight keeps the electronic authorization for another one', async () => {
  const { trip } = await openCheckInStep(host, 'VISADO');
  const getCart = () => getStepCart(host.store.getState(), trip)!;
  const cart = getCart().updateTravelerInCart({ eTA: true }, getCart().travelerInfo.first()!.id);
  await act(() => host.store.dispatch(saveStepCart({ ...trip, cart })));
  const passProps = { ...trip, isModal: true, pageName: VISA };
  await act(() => NavigationService.showModal({ screen: VISA, passProps }));
  fireEvent.press(await screen.findByLabelText("I don't need a visa"));
  await host.pressContinue();
  await act(() => host.airline.waitForResponses());
  expect(getCart().travelerInfo.first()!.timaticInfo?.eTA).toBe(true);
});
