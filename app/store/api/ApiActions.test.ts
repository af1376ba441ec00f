import { waitFor } from '@testing-library/react-native';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';

import { NavigationService } from '#/config/NavigationService';
import type { CartPNR } from '#/models/cart/CartPNR';
import { UserProfileCreditCardUIModel } from '#/models/profile/savedCards';
import { UserProfileEditAccountUIModel } from '#/models/profile/UserProfileEditAccountUIModel';
import { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import { ActionTypes } from '#/reducers/asyncActionTypes';
import { createCardPayment, testTravelers, startBooking } from '#/services/api/bookingFixtures';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import type { AppDispatch, RootState } from '#/store/asyncActions';

jest.mock('#/config/NavigationService', () => ({
  NavigationService: { showErrorOverlay: jest.fn(), dismissAllModals: jest.fn() },
}));

jest.mock('#/config/theme', () => ({ images: {}, colors: {} }));

type Connection = Awaited<ReturnType<typeof connectToAirline>>;

let airline: Connection;
let actions: typeof import('./ApiActions').ApiActions;
let dispatch: AppDispatch;
let getState: () => RootState;
let isFailure: typeof import('#/store/asyncActions').isFailure;
let getDeviceDataForNotification: typeof import('#/services/pushRegistration').getDeviceDataForNotification;
let PurchaseOrderUIModel: typeof import('#/models/cart/PurchaseOrderUIModel').PurchaseOrderUIModel;
let dispatched: { type: string; [field: string]: unknown }[];

const getTypes = () => dispatched.map(({ type }) => type);

beforeAll(async () => {
  airline = await connectToAirline();
  const { rootReducer } = await import('#/reducers/rootReducer');
  const middlewares = await Promise.all([
    import('#/store/middlewares/thunkMiddleware').then((m) => m.thunkMiddleware),
    import('#/store/middlewares/multipleAsyncActionMiddleware').then(
      (m) => m.multipleAsyncActionMiddleware,
    ),
    import('#/store/middlewares/asyncActionChainMiddleware').then(
      (m) => m.asyncActionChainMiddleware,
    ),
    import('#/store/middlewares/asyncActionMiddleware').then((m) => m.asyncActionMiddleware),
  ]);
  const store = createStore(
    (state: RootState | undefined, action: { type: string }) => {
      dispatched?.push(action);
      return rootReducer(state, action);
    },
    applyMiddleware(...middlewares),
  );
  dispatch = store.dispatch as AppDispatch;
  getState = store.getState;
  actions = (await import('./ApiActions')).ApiActions;
  ({ isFailure } = await import('#/store/asyncActions'));
  ({ getDeviceDataForNotification } = await import('#/services/pushRegistration'));
  ({ PurchaseOrderUIModel } = await import('#/models/cart/PurchaseOrderUIModel'));
});
beforeEach(() => {
  jest.clearAllMocks();
  dispatch({ type: 'RESET_ERRORS' });
  dispatched = [];
  airline.setFault();
});
afterAll(() => airline.close());

const lookupParams = { lastName: 'Rivera', ticketNumber: 'ABIERT' };
const PASSWORD = 'Norvane2026';

async function openManageCart(): Promise<CartPNR> {
  const trips = await dispatch(actions.retrieveManagePNR('mx', 'TICKET', lookupParams));
  if (isFailure(trips)) throw new Error('The demo trip is gone');
  return trips.getAllPNR()[0]!.cart;
}

describe('a reservation look-up', () => {
  it('sends one request for parallel calls', async () => {
    airline.requests.length = 0;
    const names = [
      lookupParams.lastName,
      lookupParams.lastName,
      lookupParams.lastName.toUpperCase(),
    ];
    const lookUp = (lastName: string) =>
      dispatch(actions.retrievePNR('mx', 'TICKET', { ...lookupParams, lastName }, 'CHECKIN'));
    const results = await Promise.all(names.map(lookUp));
    expect(results.some(isFailure)).toBe(false);
    expect(airline.getRequestsTo('/checkin/pnr')).toHaveLength(1);
    expect(getState().tripsCollection).toHaveLength(1);
  });

  it('shows its failure in the overlay and can be retried', async () => {
    const unknownTraveler = { ...lookupParams, lastName: 'Nadie' };
    const result = await dispatch(actions.retrievePNR('mx', 'TICKET', unknownTraveler, 'CHECKIN'));
    expect(isFailure(result)).toBe(true);
    expect(NavigationService.showErrorOverlay).toHaveBeenCalledTimes(1);
    const retryAction = getState().errorHandling.failedAction?.recreateSelf?.();
    expect(retryAction).toMatchObject({ params: unknownTraveler, operation: 'CHECKIN' });
  });

  it('opens no overlay when it is silent', async () => {
    const unknownTraveler = { ...lookupParams, lastName: 'Nadie' };
    const result = await dispatch(
      actions.retrievePNRSilent('mx', 'TICKET', unknownTraveler, 'CHECKIN'),
    );
    expect(isFailure(result)).toBe(true);
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();
    expect(getTypes()).toEqual(['RETRIEVE_PNR', 'ERROR_API']);
  });
});

it('offers ancillaries even if their descriptions cannot be loaded', async () => {
  const cart = await openManageCart();
  dispatched = [];
  airline.setFault(({ path }) =>
    path.includes('/cms/') ? respondWith('<html></html>', 500) : undefined,
  );
  await dispatch(actions.retrieveAncillaries('mx', cart.id ?? '', 'MANAGE', 'es'));
  expect(getTypes()).toEqual([
    'RETRIEVE_ANCILLARIES',
    'ERROR_CMS',
    'RETRIEVE_ANCILLARIES_CMS_FAIL',
    'RETRIEVE_ANCILLARIES_SUCCESS',
  ]);
  expect(getState().ancillary.ancillaryCollection.getNumberOfAncillaries()).toBeGreaterThan(0);
});

describe('a payment', () => {
  const pay = async (cardNumber: string) => {
    const cart = await openManageCart();
    const order = new PurchaseOrderUIModel({
      shoppingCartModel: cart,
      operation: 'MANAGE',
      pnrCode: 'ABIERT',
      isReviewAndPay: true,
      paymentInfo: {
        paymentType: 'CREDIT',
        creditCardSource: 'NEW',
        creditCardInfo: { cardNumber, cvc: '987', cardType: 'VISA', expirationDate: '2030-01' },
      },
    });
    return dispatch(actions.submitPaymentManage('mx', 'es', order, { lastName: 'Rivera' }));
  };

  it('keeps the card out of all actions and of the stored failure', async () => {
    await pay('4111111111111111');
    airline.setFault(({ path }) =>
      path.includes('purchase-order') ? respondWith('{"code":"1"}', 500) : undefined,
    );
    expect(isFailure(await pay('4111111111111111'))).toBe(true);
    const serialized = JSON.stringify([dispatched, getState().errorHandling]);
    expect(serialized).toContain('"operation":"MANAGE"');
    expect(serialized).not.toMatch(/4111111111111111|"987"/);
  });

  it('buys nothing while the bank is still checking it', async () => {
    const deferral = { _meta: { class: 'ThreeDSPurchaseOrderDeferral' }, cartId: 'c1' };
    airline.setFault(({ path }) =>
      path.includes('purchase-order') ? respondWith(JSON.stringify(deferral)) : undefined,
    );
    const result = await pay('4000000000003220');
    expect(result).toMatchObject({ rejectionReason: 'bank-check' });
    expect(getState().confirmation.confirmationModel).toBeNull();
  });
});

describe('a member', () => {
  const signIn = (password: string, isStartUp = false) =>
    dispatch(
      actions.signInUserProfileErrorHandle({
        storefront: 'mx',
        riviDidazoNumber: '100200300',
        password,
        remember: true,
        deleteUserProfileOnPasswordFail: isStartUp,
      }),
    );

  it('is remembered with an encrypted password', async () => {
    const session = await signIn(PASSWORD);
    expect(session).toMatchObject({ userToken: expect.any(String) });
    expect(JSON.stringify([dispatched, getState()])).not.toContain(PASSWORD);

    const { password } = getState().profile.savedLogInData;
    expect(isFailure(await signIn(String(password)))).toBe(false);
  });

  it('cannot retry a request with a password or card when the network fails', async () => {
    airline.setFault(() => Promise.reject(new TypeError('offline')));
    const card = new UserProfileCreditCardUIModel({});
    await dispatch(actions.signInUserProfile(createCredentials('100200300', true)));
    await dispatch(actions.signUpUserProfile('mx', { password: PASSWORD }));
    await dispatch(actions.addUserProfileCreditCard('mx', card, ''));
    expect(getState().errorHandling.failedAction).toBeNull();
  });

  it('sees a wrong password on the sign-in screen, and is signed out by one at startup', async () => {
    expect(isFailure(await signIn('wrong'))).toBe(true);
    expect(getTypes()).not.toContain('SHOULD_SIGN_OUT_PASSWORD_FAIL');
    await signIn('wrong', true);
    expect(getTypes()).toContain('SHOULD_SIGN_OUT_PASSWORD_FAIL');
    expect(getTypes()).not.toContain('SIGN_IN_USER_PROFILE_FAIL');
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();
  });

  it('sees a warning when the server rejects a change with a successful response', async () => {
    airline.setFault(({ path }) =>
      path.includes('account/edit') ? respondWith('{"code":"25110101"}') : undefined,
    );
    const account = new UserProfileEditAccountUIModel({});
    const result = await dispatch(actions.userProfileEditAccountSilent('mx', account, 'token'));
    expect(isFailure(result) && result.incident.code).toBe('25110101');
    expect(getState().errorHandling.warnings?.collection).toEqual([{ code: '25110101' }]);
  });

  it('keeps the stored trips when the response has no list of trips, and counts them as loaded', async () => {
    const session = await signIn(PASSWORD);
    if (isFailure(session)) throw new Error('No session');
    const loadTrips = () =>
      dispatch(
        actions.retrieveUserProfileMyTrips({ token: session.userToken ?? '', storefront: 'mx' }),
      );
    await loadTrips();
    const { tripsCollection, profile } = getState();
    expect(tripsCollection).not.toEqual([]);
    airline.setFault(({ path, headers }) => {
      if (!path.includes('trips')) return undefined;
      airline.setFault();
      return fetch(process.env.EXPO_PUBLIC_AIRLINE_URL + path, { headers })
        .then((response) => response.json())
        .then(({ userProfile: { myTrips: _missing, ...userProfile } }) =>
          respondWith(JSON.stringify({ userProfile })),
        );
    });
    expect(isFailure(await loadTrips())).toBe(false);
    expect(getState().tripsCollection).toEqual(tripsCollection);
    expect(getState().profile.myTrips).toEqual(profile.myTrips);
  });

  it.each([
    [9, 0, PASSWORD],
    [10, 1, PASSWORD],
    [10, 0, ''],
  ])(
    'changes the profile %i minutes after the last call with %i new sign-ins',
    async (minutes, signIns, savedPassword) => {
      const session = await signIn(PASSWORD);
      if (isFailure(session)) throw new Error('No session');
      airline.requests.length = 0;
      const change = actions.profileActionWithPreLoginIfNecessary(
        new Date(Date.now() - minutes * 60_000),
        (token) => actions.removeMyTripsFlight('phone', token, '100200300', 'ABIERT'),
        session.userToken ?? '',
        'mx',
        '100200300',
        savedPassword,
        true,
      );
      expect(isFailure(await dispatch(change))).toBe(false);
      expect(airline.getRequestsTo('sign-in')).toHaveLength(signIns);
    },
  );
});

describe('a failed request leaves no screen busy', () => {
  const findLoadingFlags = (slice: object) =>
    Object.entries(slice)
      .filter(([name, value]) => /loading|saving/i.test(name) && value && String(value) !== '')
      .map(([name]) => name);

  beforeEach(() => airline.setFault(() => Promise.reject(new TypeError('offline'))));

  it.each<[string, () => Promise<unknown>]>([
    ['a look-up', () => dispatch(actions.retrievePNR('mx', 'TICKET', lookupParams, 'CHECKIN'))],
    [
      'a silent look-up',
      () => dispatch(actions.retrievePNRSilent('mx', 'TICKET', lookupParams, 'CHECKIN')),
    ],
    [
      'a change with an outdated profile',
      () =>
        dispatch(
          actions.profileActionWithPreLoginIfNecessary(
            null,
            (token) => actions.removeMyTripsFlight('phone', token, '100200300', 'ABIERT'),
            '',
            'mx',
            '100200300',
            PASSWORD,
            true,
          ),
        ),
    ],
    [
      'a new traveler',
      () =>
        dispatch(
          actions.addUserProfileTravelerSilent('mx', new UserProfilePassengerUIModel({}), ''),
        ),
    ],
    [
      'a new card',
      () =>
        dispatch(
          actions.addUserProfileCreditCardSilent('mx', new UserProfileCreditCardUIModel({}), ''),
        ),
    ],
  ])('%s', async (_name, sendRequest) => {
    expect(isFailure(await sendRequest())).toBe(true);
    const { pnr, profile } = getState();
    expect(findLoadingFlags({ ...pnr, ...profile })).toEqual([]);
  });
});

it.each([
  ['move to a new cart', true],
  ['are lost if the flights have changed', false],
])('the selections of an expired cart %s', async (_name, hasSameFlights) => {
  // The request for a new cart needs the last name, which the stored trip contains.
  await dispatch(actions.retrievePNR('mx', 'TICKET', lookupParams, 'CHECKIN'));
  const opened = (await openManageCart()).set('id', 'expired').updateType('MANAGE');
  const previousFlight = { bookingClass: 'Y', segmentCode: 'MEX_CUN_QV_2026-01-01' };
  const cart = hasSameFlights
    ? opened
    : opened.changeTraveler(0, (traveler) => traveler.set('bookingClasses', [previousFlight]));
  const result = await dispatch(
    actions.saveShoppingCart({ language: 'es', storefront: 'mx', cart, pnrCode: 'ABIERT' }),
  );
  expect(isFailure(result)).toBe(!hasSameFlights);
});

it.each([true, false])(
  'fetches the seat maps of a cart after its save, rejected: %s',
  async (isRejected) => {
    const newCart = await openManageCart();
    airline.setFault(({ method }) =>
      isRejected && method === 'PUT' ? respondWith('{"code":"1"}', 500) : undefined,
    );
    const onSaveCartSuccess = jest.fn();
    const [saved, maps] = await dispatch(
      actions.saveShoppingCartAndRetrieveSeatmap({
        language: 'es',
        storefront: 'mx',
        operation: 'MANAGE',
        pnrCode: 'ABIERT',
        newCart,
        onSaveCartSuccess,
      }),
    );
    expect([isFailure(saved), isFailure(maps)]).toEqual([isRejected, false]);
    expect(onSaveCartSuccess).toHaveBeenCalledTimes(isRejected ? 0 : 1);
  },
);

it('subscribes the device to the flights of a trip, and unsubscribes it', async () => {
  const phone = await getDeviceDataForNotification('mx', 'es');
  await dispatch(actions.addTripCentralPNR('mx', 'ABIERT', phone));
  const { deviceToken } = phone;
  expect(await dispatch(actions.removeTripCentralByPNR('mx', deviceToken, 'ABIERT'))).toEqual({});
  // Both calls fetch the list of subscribed flights again. Wait for that, so that it does not reach
  // into the next test.
  const { SUCCESS } = ActionTypes.RETRIEVE_TRIP_CENTRAL_FLIGHTS;
  await waitFor(() => expect(getTypes().filter((type) => type === SUCCESS)).toHaveLength(2));

  airline.setFault(() => Promise.reject(new TypeError('offline')));
  expect(await dispatch(actions.removeTripCentralByPNR('mx', deviceToken, 'ABIERT'))).toEqual({
    hasError: 'offline',
  });
});

it('fetches the status of each flight of a subscribed connection once', async () => {
  const phone = await getDeviceDataForNotification('mx', 'es');
  const today = new Date().toISOString();
  const subscribe = (number: string) =>
    dispatch(
      actions.addTripCentralFlight(
        'mx',
        { number, departureDate: today, arrivalDate: today },
        phone,
      ),
    );
  airline.requests.length = 0;
  await Promise.all(['123', '200'].map(subscribe));
  const { SUCCESS } = ActionTypes.RETRIEVE_FLIGHT_STATUS_AND_SAVE_IT;
  await waitFor(() => expect(getTypes().filter((type) => type === SUCCESS)).toHaveLength(4));
  expect(airline.getRequestsTo('/flight-status')).toHaveLength(2);
});

describe('a booking', () => {
  const pay = async (cardNumber: string, userToken?: string) => {
    const { ApiService } = await import('#/services/ApiService');
    const { cart } = await startBooking(ApiService);
    const saved = await ApiService.updateBookingShoppingCart(
      'mx',
      'es',
      cart.setTravelers(testTravelers),
    );
    dispatched = [];
    return dispatch(
      actions.submitBookingPayment('mx', 'es', createCardPayment(saved, cardNumber), userToken),
    );
  };

  it('shows a declined card on the payment screen, not in the overlay', async () => {
    expect(isFailure(await pay('4000000000000002'))).toBe(true);
    expect(getTypes()).toContain('SUBMIT_BOOKING_PAYMENT_FAIL');
    expect(getTypes()).not.toContain('ERROR_API');
    expect(NavigationService.showErrorOverlay).not.toHaveBeenCalled();
    expect(getState().booking).toMatchObject({
      errorOnService: true,
      loadingConfirmation: false,
      error: { actionable: 'FIX' },
    });
  });

  it('opens the overlay for an invalid card, and keeps the card out of all actions', async () => {
    expect(isFailure(await pay('4111111111111112'))).toBe(true);
    expect(NavigationService.showErrorOverlay).toHaveBeenCalledTimes(1);
    expect(JSON.stringify([dispatched, getState()])).not.toMatch(/4111111111111112|"987"/);
  });

  it('can be paid with a saved card only by the signed-in member', async () => {
    const masked = 'XXXXXXXXXXXX1111';
    expect(isFailure(await pay(masked))).toBe(true);
    const session = await dispatch(
      actions.signInUserProfileErrorHandle(createCredentials('100200300')),
    );
    if (isFailure(session)) throw new Error('No session');
    expect(await pay(masked, session.userToken)).toMatchObject({ pnr: expect.any(String) });
  });

  it('adds the descriptions to its ancillaries', async () => {
    const { ApiService } = await import('#/services/ApiService');
    const { cart } = await startBooking(ApiService);
    await dispatch(actions.retrieveBookingAncillaries('mx', cart.getCartId()!, 'es'));
    expect(getState().booking.ancillaries?.collection[0]!.cms).toMatchObject({ order: 0 });
  });

  it('stores the selected fare lock at once', async () => {
    const { ApiService } = await import('#/services/ApiService');
    const { cart } = await startBooking(ApiService);
    dispatch(actions.updateFareLock(cart.setFareLockOfferSelect(true)));
    expect(getState().booking.bookingShoppingCart?.isFareLockOfferSelected).toBe(true);
    expect(cart.isFareLockOfferSelected).toBe(false);
  });
});

it('fetches the fare rules in the language of the app', async () => {
  const result = await dispatch(actions.getFareRules('mx', { meta: { cartId: 'any' } }));
  expect(result).toMatchObject({ fareRules: expect.stringContaining('<br>') });
  expect(getState().booking.fareRules).toContain('<br>');
});

describe('promotions', () => {
  it('start in the market also if only its home queue is known, and are otherwise those of Mexico', async () => {
    const load = async (storefront: string) => {
      airline.requests.length = 0;
      await dispatch(actions.retrievePromotions(storefront, 'es'));
      const { homePromotions, sliderPromotions, listPromotions } = getState().promotions;
      return {
        queues: airline.requests.map(({ path }) => /subqueue_id=(\d+)/.exec(path)?.[1]),
        origins: [homePromotions[0], ...sliderPromotions, ...listPromotions].map(
          (promotion) => /origin=(\w+)/.exec(String(promotion?.URL))?.[1],
        ),
      };
    };
    const fromMexico = { queues: ['428', '430', '429'], origins: Array(6).fill('MEX') };
    expect(await load('gt')).toEqual(fromMexico);
    await dispatch(actions.retrieveStorefrontConfig());
    expect(await load('gt')).toEqual({
      queues: ['503', '430', '429'],
      origins: Array(5).fill('GUA'),
    });
    expect(await load('mx')).toEqual(fromMexico);
    airline.setFault(({ path }) =>
      path.includes('subqueue_id=503') ? respondWith('{"promos":[]}') : undefined,
    );
    expect((await load('gt')).origins).toEqual(fromMexico.origins);
    airline.setFault();
    const { origins } = await load('gt');
    airline.setFault(({ path }) =>
      path.includes('subqueue_id=503') ? respondWith('{}', 500) : undefined,
    );
    expect((await load('gt')).origins).toEqual(origins);
  });

  it('keep the previous content of a queue that fails', async () => {
    await dispatch(actions.retrievePromotions('mx', 'es'));
    const { homePromotions } = getState().promotions;
    expect(homePromotions.length).toBeGreaterThan(0);

    airline.setFault(({ path }) =>
      path.includes('subqueue_id=428') ? respondWith('', 500) : undefined,
    );
    dispatched = [];
    expect(await dispatch(actions.retrievePromotions('mx', 'es'))).toHaveLength(2);
    expect(getTypes()).toEqual([
      'RETRIEVE_PROMOTIONS',
      'ERROR_CMS',
      'RETRIEVE_HOME_PROMOTIONS_FAIL',
      'RETRIEVE_PROMOTIONS_SUCCESS',
    ]);
    expect(getState().promotions.homePromotions).toEqual(homePromotions);
  });

  it('stay the same, and the request fails, when all queues fail', async () => {
    await dispatch(actions.retrievePromotions('mx', 'es'));
    const { listPromotions } = getState().promotions;
    expect(listPromotions.length).toBeGreaterThan(0);
    airline.setFault(() => respondWith('', 500));
    expect(isFailure(await dispatch(actions.retrievePromotions('mx', 'es')))).toBe(true);
    expect(getState().promotions).toMatchObject({ listPromotions, requestSuccessful: false });
    expect(dispatched.at(-1)).toMatchObject({ incident: { code: expect.anything() } });
  });
});
