import { act, fireEvent, screen } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import { createTestApp } from '#/flows/flowTestUtils';
import { getStepCart, saveStepCart } from '#/flows/stepCart';
import type { PassengerFormValues } from '#/models/cart/passengerFormValues';

import { openCheckInStep } from '../shared/checkInAppTestUtils';

const VISA = 'MY_TRIPS_CHECK_IN_TIMATIC_VISA_INFO';

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp(VISA);
});
afterAll(() => host.airline.close());

const openDocuments = async (pnrCode: string, ...saved: PassengerFormValues[]) => {
  const { trip } = await openCheckInStep(host, pnrCode);
  const getCart = () => getStepCart(host.store.getState(), trip)!;
  const getTraveler = () => getCart().travelerInfo.first()!;
  const cart = saved.reduce(
    (current, values) => current.updateTravelerInCart(values, getTraveler().id),
    getCart(),
  );
  await act(() => host.store.dispatch(saveStepCart({ ...trip, cart })));
  const passProps = { ...trip, isModal: true, pageName: VISA };
  await act(() => NavigationService.showModal({ screen: VISA, passProps }));
  return { getTraveler, noVisa: await screen.findByLabelText("I don't need a visa") };
};

const pressContinue = async () => {
  await host.pressContinue();
  await act(() => host.airline.waitForResponses());
};

test('a traveler without a visa for this flight keeps the electronic authorization for another one', async () => {
  const { getTraveler, noVisa } = await openDocuments('VISADO', { eTA: true });
  fireEvent.press(noVisa);
  await pressContinue();
  expect(getTraveler().timaticInfo?.eTA).toBe(true);
});

const visa = {
  type: '1',
  number: 'K1234567',
  issueCity: 'US',
  expirationDate: '2099-01-01',
  applicableCountryCode: 'US',
};

test('a traveler who continues with the authorization for this flight keeps the visa for another one', async () => {
  const { getTraveler } = await openDocuments('CANADA', { eTA: true }, visa);
  await pressContinue();
  expect(getTraveler()).toMatchObject({
    timaticInfo: { eTA: true },
    visaInfo: { number: visa.number },
  });
});

test('a traveler whose visa has replaced an authorization finds the visa, and can return to the authorization', async () => {
  const canadianVisa = { ...visa, applicableCountryCode: 'CA' };
  const { getTraveler } = await openDocuments('CANADA', { eTA: true }, canadianVisa);
  expect(screen.getByLabelText('Visa')).toBeChecked();
  fireEvent.press(screen.getByLabelText(/^Electronic travel authorization/));
  await pressContinue();
  expect(getTraveler().timaticInfo?.eTA).toBe(true);
  expect(getTraveler().visaInfo?.number).toBeUndefined();
});
