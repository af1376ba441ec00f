import { act, waitFor } from '@testing-library/react-native';

import { showMessage } from '#/config/showMessage';
import { NavigationService } from '#/config/NavigationService';
import { Navigation } from '#/platform/navigation';
import { respondWith } from '#/services/airlineTestUtils';
import { isFailure } from '#/store/asyncActions';

import type { Flow } from './engine/Flow';
import { createTestApp } from './flowTestUtils';
import { getStepCart, setStepCart } from './stepCart';

jest.mock('#/config/showMessage', () => ({ showMessage: jest.fn() }));

let host: Awaited<ReturnType<typeof createTestApp>>;
beforeAll(async () => {
  host = await createTestApp();
});
beforeEach(() => host.reset());
afterAll(() => host.airline.close());

const findTrip = async (code: string) => {
  const { findTrips } = await import('#/store/trips/tripActions');
  const found = await act(() => host.store.dispatch(findTrips({ lastName: 'Rivera', code })));
  const [pnr] = isFailure(found) ? [] : found;
  return { pnr: pnr!, pnrCode: code, legCode: pnr!.getAllLegs()[0]!.legCode };
};

type Trip = Awaited<ReturnType<typeof findTrip>>;
type StartFlow = (trip: Trip) => Promise<unknown>;

const createStarter =
  (load: () => Promise<{ default: Flow }>): StartFlow =>
  async ({ pnrCode, legCode }) =>
    (await load()).default.next(host.getCallingScreen(), { pnrCode, legCode });

const manageBags: StartFlow = async ({ pnrCode, legCode }) => {
  const { manageLeg } = await import('./actions/manageLeg');
  const leg = { componentId: host.getTopScreenId(), pnrCode, legCode };
  void host.store.dispatch(manageLeg({ ...leg, part: 'bags' }));
};

test.each<[string, string, string, StartFlow]>([
  ['bags of a managed trip', 'SEMANA', 'manage/pnr', manageBags],
  [
    'bags after the check-in',
    'ESCALA',
    'checkin/pnr',
    createStarter(() => import('./checkinBaggageFlow')),
  ],
  [
    'the frequent-flyer numbers of a managed trip',
    'SEMANA',
    'manage/pnr',
    createStarter(() => import('./manageFrequentFlyerNumberFlow')),
  ],
])(
  'a user who leaves %s while they load, and begins a check-in, keeps the cart of the check-in',
  async (_name, code, path, begin) => {
    const slowTrip = await findTrip(code);
    const { pnr, ...next } = await findTrip('LIGERA');
    const step = { ...next, flowObject: (await import('./checkinFlow')).default };
    const respond = host.airline.delayResponse(path);
    const sent = host.airline.getRequestsTo(path).length;
    await act(async () => void (await begin(slowTrip)));
    await waitFor(() => expect(host.airline.getRequestsTo(path).length).toBeGreaterThan(sent));

    await act(() => Navigation.dismissAllModals());
    await act(() => NavigationService.showModal({ screen: 'FLIGHT_STATUS' }));
    const cart = pnr.getCartForLeg(next.legCode)!;
    host.store.dispatch(setStepCart({ ...step, cart }));
    await act(async () => {
      respond();
      await host.airline.waitForResponses();
    });
    expect(getStepCart(host.store.getState(), step)?.id).toBe(cart.id);
  },
);

test('an expired cart of a managed trip does not replace the cart of a check-in that the user has begun since', async () => {
  const { airline, store } = host;
  const { _retrieveAncillaries } = await import('#/store/api/cartActions');
  const { retrieveManageCart } = await import('./retrieveManageCart');
  const { pnrCode } = await findTrip('SEMANA');
  const { pnr, ...next } = await findTrip('LIGERA');
  const managed = await store.dispatch(retrieveManageCart({ pnrCode, lastName: 'Rivera' }));
  const expired = 'id' in managed ? managed.id! : '';
  airline.setFault((request) =>
    JSON.stringify(request).includes(expired)
      ? respondWith('{"code":"CART_EXPIRATION_ERROR"}', 404)
      : undefined,
  );
  const respond = airline.delayResponse('ancillaries');
  const request = store.dispatch(_retrieveAncillaries('mx', expired, 'MANAGE', 'es'));
  await airline.waitForResponses();
  const step = { ...next, flowObject: (await import('./checkinFlow')).default };
  const cart = pnr.getCartForLeg(next.legCode)!;
  store.dispatch(setStepCart({ ...step, cart }));
  respond();
  await request;
  airline.setFault();
  expect(getStepCart(store.getState(), step)?.id).toBe(cart.id);
});

test('a slow save does not replace the cart that the user has opened since for the same trip', async () => {
  const { dispatch, getState } = host.store;
  const { retrieveManageCart } = await import('./retrieveManageCart');
  const { saveCartWithAllTravelers } = await import('./saveCartWithAllTravelers');
  const { legCode, pnrCode } = await findTrip('SEMANA');
  const step = { pnrCode, legCode, flowObject: (await import('./manageBookingFlow')).default };
  const open = async () => {
    const cart = await dispatch(retrieveManageCart({ pnrCode, lastName: 'Rivera' }));
    if (isFailure(cart)) throw new Error('The trip cannot be managed');
    return cart;
  };
  const first = await open();
  const respond = host.airline.delayResponse(({ method }) => method === 'PUT');
  const saving = saveCartWithAllTravelers(host.store, first, pnrCode);
  await host.airline.waitForResponses();
  const next = await open();
  respond();
  expect(await saving).toMatchObject({ id: first.id });
  expect(getStepCart(getState(), step)?.id).toBe(next.id);
});

test('data that was saved in an earlier check-in stays when the user opens another page of the trip', async () => {
  const { dispatch } = host.store;
  const { pnr, pnrCode, legCode } = await findTrip('LIGERA');
  const step = { pnrCode, legCode, flowObject: (await import('./checkinFlow')).default };
  const cart = pnr
    .getCartForLeg(legCode)!
    .updateFFandSpecialServicesTravelerInCart({ specialServiceAvailable: true }, 0);
  await dispatch((await import('./stepCart')).saveStepCart({ ...step, cart }));

  const { default: numbers } = await import('./frequentFlyerNumberFlow');
  await act(async () => void numbers.next(host.getCallingScreen(), { pnrCode, legCode }));
  await host.waitForScreen('FREQUENT_FLYER_NUMBER');
  expect(getStepCart(host.store.getState(), step)?.travelerInfo.first()).toMatchObject({
    specialServiceAvailable: true,
  });
});

test.each([
  ['is still on the screen', true],
  ['has opened another screen', false],
])(
  'the error of a failed save appears only if the user has not left: the user %s',
  async (_name, isShown) => {
    const trip = await findTrip('SEMANA');
    const respond = host.airline.delayResponse(({ method }) => method === 'PUT', 'request');
    host.airline.setFault(({ method }) => (method === 'PUT' ? respondWith('{}', 500) : undefined));
    await act(async () => {
      await manageBags(trip);
      await host.airline.waitForResponses();
      if (!isShown) await NavigationService.showModal({ screen: 'FLIGHT_STATUS' });
      respond();
      await host.airline.waitForResponses();
    });
    host.airline.setFault();
    expect(host.getScreenNames().includes('ERROR_OVERLAY')).toBe(isShown);
  },
);

test('a user who has begun another check-in gets no message about removed extras of the previous cart', async () => {
  const { saveStepCart } = await import('./stepCart');
  const { ApiService } = await import('#/services/ApiService');
  const flowObject = (await import('./checkinFlow')).default;
  const [slowTrip, next] = [await findTrip('LIGERA'), await findTrip('ABIERT')];
  const getCart = ({ pnr, legCode }: Trip) => pnr.getCartForLeg(legCode)!;
  const cart = getCart(slowTrip);
  const offers = await ApiService.getAncillaries('mx', cart.id!, 'CHECKIN', 'es');
  const bags = offers.getBaggageAncillaryOffer()!.getExtraBagsOffer();
  // The upgraded cabin includes the bag.
  const changed = cart
    .addCabinUpgradeForAllPassengers(cart.getUpsellOffers()[0]!)
    .setTravelerAncillaryQuantity(0, bags[1]!, { legCode: slowTrip.legCode, quantity: 1 });
  const respond = host.airline.delayResponse(({ method }) => method === 'PUT');
  const saving = host.store.dispatch(saveStepCart({ ...slowTrip, flowObject, cart: changed }));
  await host.airline.waitForResponses();
  host.store.dispatch(setStepCart({ ...next, flowObject, cart: getCart(next) }));
  respond();
  await act(() => saving);
  expect(showMessage).not.toHaveBeenCalled();
});

const showPasses: StartFlow = async ({ pnrCode, legCode }) => {
  const { openBoardingPasses } = await import('./actions/legActions');
  void host.store.dispatch(openBoardingPasses({ pnrCode, legCode }));
};

test.each([
  ['manage booking', 'manage/pnr', manageBags],
  ['the boarding passes', 'boarding', showPasses],
])(
  'a user who presses the wrong trip first, and then the right one, sees %s of the right one',
  async (_name, path, press) => {
    const [wrong, right] = [await findTrip('SEMANA'), await findTrip('LIGERA')];
    const open = jest.spyOn(Navigation, 'showModal').mockClear();
    const responders = [host.airline.delayResponse(path), host.airline.delayResponse(path)];
    await press(wrong);
    await press(right);
    for (const respond of responders) {
      await act(async () => {
        await host.airline.waitForResponses();
        respond();
        await host.airline.waitForResponses();
      });
    }
    await waitFor(() => expect(open).toHaveBeenCalled());
    expect(open.mock.calls[0]).toMatchObject([
      { stack: { children: [{ component: { passProps: { pnrCode: right.pnrCode } } }] } },
    ]);
  },
);

test('a press on Manage for another trip does not replace the cart of an extra that is still loading', async () => {
  const [wrong, right] = [await findTrip('LIGERA'), await findTrip('SEMANA')];
  const { default: flow } = await import('./purchaseExtraFlow');
  const { manageLeg } = await import('./actions/manageLeg');
  const { airline, store } = host;
  const home = host.getTopScreenId();
  const respond = airline.delayResponse(({ method }) => method === 'PUT');
  const { pnrCode, legCode } = wrong;
  await act(async () => {
    flow.next(host.getCallingScreen(), { pnrCode, legCode });
    await airline.waitForResponses();
  });
  await act(async () => {
    const codes = { pnrCode: right.pnrCode, legCode: right.legCode };
    void store.dispatch(manageLeg({ componentId: home, part: 'bags', ...codes }));
    await airline.waitForResponses();
  });
  await act(async () => {
    respond();
    await airline.waitForResponses();
  });
  await host.waitForScreen('MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS');
  expect(getStepCart(store.getState(), { flowObject: flow, pnrCode, legCode })).toBeDefined();
});
