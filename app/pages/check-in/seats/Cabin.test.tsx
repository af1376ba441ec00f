import { act, fireEvent, screen } from '@testing-library/react-native';

import { NavigationService } from '#/config/NavigationService';
import { showMessage } from '#/config/showMessage';
import { createTestApp } from '#/flows/flowTestUtils';
import { CabinUpgradeAncillaryCollectionUIModel } from '#/models/cart/CabinUpgradeAncillaryUIModel';
import { upsellSeat } from '#/models/cart/cartFixtures';
import type { Dialog } from '#/platform/dialog';
import { Navigation } from '#/platform/navigation';
import { OrderActionTypes } from '#/reducers/orderActionTypes';
import { respondWith } from '#/services/airlineTestUtils';

import { openCheckInStep } from '../shared/checkInAppTestUtils';

jest.mock('#/config/showMessage', () => ({ showMessage: jest.fn() }));
jest.mock('#/platform/dialog', () => ({
  showDialog: ({ buttons }: Dialog) => buttons[0]!.onPress?.(),
}));

const SEATS = 'MY_TRIPS_CHECK_IN_SEAT_SELECTION';
const BAGS = 'MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE';
const EXTRAS = 'MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS';
const OFFER = 'MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_SELECTION';

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp(SEATS, EXTRAS);
});
afterEach(() => host.airline.setFault(undefined));
afterAll(() => host.airline.close());

const pnrCode = 'SEMANA';

const openSeats = async () => {
  const { findTrips } = await import('#/store/trips/tripActions');
  const { getPNRUIModelByPNRCode } = await import('#/store/trips/reservationSelectors');
  const { retrieveManageCart } = await import('#/flows/retrieveManageCart');
  const { default: flow } = await import('#/flows/manageBookingSeatFlow');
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
  return screen.findByRole('button', { name: /^2A, / });
};

test('guests who have closed the offer to sign in do not see it again after they have looked at a seat', async () => {
  await openSeats();
  const offer = 'Sign in to use your points';
  expect(screen.getByText(offer)).toBeOnTheScreen();
  fireEvent.press(screen.getAllByRole('button', { name: 'Close' }).at(-1)!);
  fireEvent.press(screen.getAllByRole('button', { name: /^2\dA, / })[0]!);
  fireEvent.press(await screen.findByRole('button', { name: 'Close' }));
  expect(await screen.findByText('Continue without a seat')).toBeOnTheScreen();
  expect(screen.queryByText(offer)).toBeNull();
});

test('a premium seat without a price opens the upgrade offer, also if too few seats are left, but not while a payment for the trip is being confirmed', async () => {
  const premiumSeat = await openSeats();
  await act(async () => void fireEvent.press(premiumSeat));
  await host.waitForScreen(OFFER);
  await host.goBack();

  const { getPnrManageCartByPNR } = await import('#/store/cart/manageCartSelectors');
  const { saveNewManageCart } = await import('#/store/cart/manageCartActions');
  const cart = getPnrManageCartByPNR(host.store.getState(), pnrCode)!;
  const offers = cart.upsellOffers!.getAncillaries().map((offer) => offer.set('seatsRemaining', 1));
  const soldOut = cart.set('upsellOffers', new CabinUpgradeAncillaryCollectionUIModel(offers));
  await act(async () => void host.store.dispatch(saveNewManageCart(pnrCode, soldOut)));
  await act(async () => void fireEvent.press(premiumSeat));
  await host.waitForScreen(OFFER);
  await host.goBack();

  const uncertainOrders = [{ cartId: 'other', subject: pnrCode, isPayment: true, state: 'open' }];
  await act(
    async () =>
      void host.store.dispatch({ type: OrderActionTypes.MERGE_STORED, kept: uncertainOrders }),
  );
  await act(async () => void fireEvent.press(premiumSeat));
  await act(() => host.airline.waitForResponses());
  await host.waitForScreen(SEATS);
  expect(showMessage).toHaveBeenCalledTimes(1);
});

test('a flight with free seats is not reported as full if the flight before it has no seat map', async () => {
  const { trip } = await openCheckInStep(host, 'CONEXI');
  host.airline.setFault((request) =>
    request.path.includes('seatmaps')
      ? host.airline
          .forwardRequest(request)
          .then((response) => response.json())
          .then(({ _collection: [, second] }) =>
            respondWith(JSON.stringify({ _collection: [second] })),
          )
      : undefined,
  );
  const passProps = { ...trip, isModal: true, pageName: SEATS };
  await act(() => NavigationService.showModal({ screen: SEATS, passProps }));
  fireEvent.press(await screen.findByText('Next flight'));
  expect(await screen.findByText('Secure your seat')).toBeOnTheScreen();
});

test.each([
  [SEATS, 'Continue'],
  [EXTRAS, 'Finish check-in'],
] as const)(
  'a free seat that the user has selected before they went back is saved when they continue from %s',
  async (nextPage, button) => {
    const { trip } = await openCheckInStep(host, 'PARADA');
    const open = (screenName: typeof SEATS | typeof EXTRAS) => {
      const passProps = { ...trip, isModal: true, pageName: screenName };
      return act(() => NavigationService.showModal({ screen: screenName, passProps }));
    };
    await open(SEATS);
    fireEvent.press((await screen.findAllByRole('button', { name: /^2\dA, window$/ }))[0]!);
    fireEvent.press((await screen.findAllByText('Choose seat')).at(-1)!);
    await act(() => Navigation.dismissAllModals());
    const countSaves = () => host.airline.requests.filter(({ method }) => method === 'PUT').length;
    const before = countSaves();
    await open(nextPage);
    await act(() => host.airline.waitForResponses());
    fireEvent.press(screen.getAllByText(button).at(-1)!);
    await act(() => host.airline.waitForResponses());
    expect(countSaves()).toBe(before + 1);
  },
);

test('the seat map is there again for users who go back to it after they have also opened it from a later step', async () => {
  const { trip } = await openCheckInStep(host);
  trip.flowObject.setPersistPassProps(['pnrCode', 'legCode']);
  const passProps = { ...trip, isModal: true, pageName: SEATS };
  const findSeats = () => screen.findAllByRole('button', { name: /^2\dA, window$/ });
  await act(() => NavigationService.showModal({ screen: SEATS, passProps }));
  fireEvent.press(await screen.findByText('Continue without a seat'));
  await host.waitForScreen(BAGS);
  await act(() => NavigationService.push(host.getTopScreenId(), { screen: SEATS, passProps }));
  await findSeats();
  await host.goBack();
  const countLoads = () => host.airline.getRequestsTo('seatmaps').length;
  const before = countLoads();
  await host.goBack();
  expect(await findSeats()).not.toHaveLength(0);
  expect(countLoads()).toBe(before + 1);
});

test('users who open the seats from a later step find the seat map after an upgrade has replaced the cart', async () => {
  const { trip } = await openCheckInStep(host, 'PARADA');
  const { openCheckInCart } = await import('../shared/checkInCart');
  const passProps = { ...trip, isModal: true, pageName: SEATS };
  const findSeats = () => screen.findAllByRole('button', { name: /^2\dA, window$/ });
  await act(() => NavigationService.showModal({ screen: SEATS, passProps }));
  await findSeats();
  await act(() => NavigationService.push(host.getTopScreenId(), { screen: SEATS, passProps }));
  await findSeats();
  await act(() => host.store.dispatch(openCheckInCart(trip)));
  await act(() => host.airline.waitForResponses());
  await findSeats();
  await host.goBack();
  expect(await findSeats()).not.toHaveLength(0);
});

test('users who look at an upgrade on the second flight are still on that flight when they close it', async () => {
  const { trip } = await openCheckInStep(host, 'CONEXI');
  const { openCheckInCart } = await import('../shared/checkInCart');
  const passProps = { ...trip, isModal: true, pageName: SEATS };
  await act(() => NavigationService.showModal({ screen: SEATS, passProps }));
  const selectSeat = async () => {
    fireEvent.press((await screen.findAllByRole('button', { name: /^1\d[A-F], \w+$/ }))[0]!);
    fireEvent.press((await screen.findAllByText('Choose seat')).at(-1)!);
  };
  await selectSeat();
  fireEvent.press(await screen.findByText('Next flight'));
  await selectSeat();
  await act(() => host.store.dispatch(openCheckInCart(trip)));
  await act(() => host.airline.waitForResponses());
  expect(screen.getByText('Previous flight')).toBeOnTheScreen();
});

test('the cart of the check-in stays when an upgrade that the user has closed restores it', async () => {
  const { trip } = await openCheckInStep(host, 'PARADA');
  const { getStepCart, setStepCart } = await import('#/flows/stepCart');
  const { openCheckInCart } = await import('../shared/checkInCart');
  const { dispatch, getState } = host.store;
  const cart = getStepCart(getState(), trip)!.changeTraveler(0, (traveler) => {
    const [flight = ''] = traveler.filterSegmentCodesByBookingClass(() => true);
    return traveler.addSegmentChoice(upsellSeat('20A', 300), null, flight);
  });
  const restore = () => act(async () => void dispatch(setStepCart({ ...trip, cart })));
  await restore();
  const passProps = { ...trip, isModal: true, pageName: SEATS };
  await act(() => NavigationService.showModal({ screen: SEATS, passProps }));
  await screen.findByRole('tab', { name: /20A/ });
  // The seats are visible again shortly before the upgrade restores the cart.
  await act(() => dispatch(openCheckInCart(trip)));
  await act(() => host.airline.waitForResponses());
  await restore();
  expect(getStepCart(getState(), trip)).toBe(cart);
});

test('the bags that a better fare includes are selected again when the traveler gives its seat up', async () => {
  const { trip } = await openCheckInStep(host, 'BASICO');
  const { ApiService } = await import('#/services/ApiService');
  const { getStepCart, saveStepCart } = await import('#/flows/stepCart');
  const { dispatch, getState } = host.store;
  const getCart = () => getStepCart(getState(), trip)!;
  const offers = await ApiService.getAncillaries('mx', getCart().id!, 'CHECKIN', 'es');
  const bags = offers.getBaggageAncillaryOffer()!.getExtraBagsOffer().slice(0, 3);
  const cart = bags.reduce(
    (next, bag) => next.setTravelerAncillaryQuantity(0, bag, { ...trip, quantity: 1 }),
    getCart(),
  );
  await act(() => dispatch(saveStepCart({ ...trip, cart })));
  const passProps = { ...trip, isModal: true, pageName: SEATS };
  await act(() => NavigationService.showModal({ screen: SEATS, passProps }));
  const countBags = () =>
    getCart().travelerInfo.first()!.getBaggageAncillariesForLeg(trip.legCode).length;

  fireEvent.press(await screen.findByRole('button', { name: /^2A, / }));
  fireEvent.press(await screen.findByText('Confirm'));
  await act(() => host.airline.waitForResponses());
  expect(countBags()).toBe(1);
  fireEvent.press(await screen.findByRole('button', { name: /^2A, / }));
  fireEvent.press(await screen.findByText('Remove seat'));
  await act(() => host.airline.waitForResponses());
  expect(countBags()).toBe(3);
});
