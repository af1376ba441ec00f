import { product, upsellSeat } from '#/models/cart/cartFixtures';
import { SeatUIModel } from '#/models/cart/seatmaps';
import { makeLeg } from '#/models/trips/fixtures';
import { PNRUIModel } from '#/models/trips/PNRUIModel';
import { setClock } from '#/platform/clock';
import { clearRecordedCalls, externalServices, recordedCalls } from '#/platform/external-services';
import { storage } from '#/platform/storage';
import { IncidentCodes } from '#/services/incidents';
import type { AppStore } from '#/store/asyncActions';
import { createAppStore } from '#/store/createAppStore';
import { TrackingActions as track } from '#/store/tracking/TrackingActions';

import { getAgeGroup } from './maps/profile';
import { startTracking } from './startTracking';

jest.mock('#/config/NavigationService', () => ({ NavigationService: {} }));
jest.mock('#/config/theme', () => ({ images: {}, colors: {} }));

let store: AppStore;
const dispatch = async <Action extends { type: string }>(action: Action): Promise<void> => {
  store.dispatch(action);
  await Promise.resolve();
};

const getTrackedEvents = (service = 'appEvents') =>
  recordedCalls(service)
    .filter(({ operation }) => operation === 'logEvent')
    .map(({ arguments: [name, parameters] }) => [name, parameters]);

const enterMarket = (storefront: string) => ({
  type: 'SET_STOREFRONT_AND_LANGUAGE_AND_DATA_SUCCESS',
  result: { storefront, language: 'es', isChoice: true },
});

const platform = 'ios';
const storefront = 'mx';
const pnr = new PNRUIModel({
  pnrCode: 'ABIERT',
  flightItineraryType: 'ONE_WAY',
  legs: [makeLeg()],
  carts: [{ travelerInfo: [{ ticketNumber: '139001' }] }],
});

let eventsAtStart: ReturnType<typeof getTrackedEvents>;

beforeAll(async () => {
  store = await createAppStore();
  await dispatch(enterMarket('us'));
  await dispatch(track.trackEventSkipTour());
  await dispatch(enterMarket('mx'));
  const earlierEvents = getTrackedEvents();
  await startTracking();
  eventsAtStart = getTrackedEvents().slice(earlierEvents.length);
});
beforeEach(async () => {
  await dispatch(enterMarket('mx'));
  clearRecordedCalls();
});
afterEach(() => {
  setClock();
  jest.useRealTimers();
  // The middleware catches errors of event maps, and only records them as crash reports.
  const faults = recordedCalls('crashReports');
  if (faults.length > 0) throw new Error(JSON.stringify(faults));
});

it('reports events from before analytics had loaded, with the state of that time', () => {
  expect(eventsAtStart).toContainEqual([
    'appTourEvent',
    { storefront: 'us', tourEvent: 'Skip Tour', skipScreen: 'tutorial', platform },
  ]);
});

const promotion = { id: 2, name: 'Cancún', creative: 'Playa', position: 2 };

it.each<[string, { type: string }, [string, object][]]>([
  [
    'a change of market, with the old one',
    enterMarket('us'),
    [['settingsItemEvent', { storefront, settingsItemEvent: 'us' }]],
  ],
  [
    'a tab, without the market',
    track.trackEventTouchFooterNav('Viajes'),
    [['globalItemEvent', { globalEvent: 'Clicked Footer', globalItemEvent: 'Viajes', platform }]],
  ],
  [
    'the start of the tour, in two events',
    track.trackEventStartTour(),
    [
      ['appTourEvent', { tourEvent: 'Start Tour' }],
      ['globalItemEvent', { globalEvent: 'Tutorial' }],
    ],
  ],
  [
    'notifications that are switched off',
    track.trackEventNotificationsOptionUpdate(false),
    [['settingsItemEvent', { settingsItemEvent: 'Disable Notifications' }]],
  ],
  [
    'a call, by its number alone',
    track.trackEventEventCallPhoneNumber('tel://5551234'),
    [['settingsctcEvent', { numberID: '5551234' }]],
  ],
  [
    'a touched promotion',
    track.trackEventViewPromotion({ key: 2, title: 'Cancún', type: 'Playa' }),
    [
      ['promotionClick', { ecommerce: { promoClick: { promotions: [promotion] } } }],
      ['promoClick', { position: 2, bannerName: 'Cancún', clickAction: '' }],
    ],
  ],
  [
    'a banner for a company that has no name',
    track.trackEventAddPromotionImpressionCR({
      route: 'MEX - GDL',
      pnr: 'ABIERT',
      emd: '',
      corporateRecognition: { corporateMessage: 'Hola', spid: '7' },
      position: 1,
    }),
    [
      ['promotionImpression', { PNR: 'ABIERT' }],
      ['promoImpressionCR', { corporatemsg: 'No', spid: '7', bannerCreative: 'Hola' }],
    ],
  ],
  [
    'an offered seat, which has no text of its own',
    track.trackEventProductClickSeatCarAncillary({ title: 'Más espacio', type: 'DAZavi' }),
    [
      [
        'promotionClick',
        {
          ecommerce: {
            promoClick: {
              promotions: [{ id: 'Más espacio', name: 'Más espacio', creative: ' ', position: 0 }],
            },
          },
        },
      ],
      ['dynamicClick', { ancillarie: 'QV Plus Seat' }],
    ],
  ],
  [
    'trips of the profile, without a count of none',
    track.trackEventProfileTrips({ myTripsType: 'Sin viajes', numRes: 0 }),
    [['My trips', { storefront, myTripsType: 'Sin viajes', platform }]],
  ],
  [
    'a removed trip',
    { type: 'REMOVE_TRIP', payload: pnr } as { type: string },
    [['myTripsEvent', { myTripsEvent: 'Clicked Delete Button', myTripsSegmentEvent: 'MEX | GDL' }]],
  ],
  [
    'a subscription that ends',
    track.trackEventFlightStatusSubscription({
      actionType: false,
      origin: 'MEX',
      destination: 'GDL',
    }),
    [['flightStatus', { actionTypeMT: 'Unsubscribe', route: 'MEX-GDL' }]],
  ],
  [
    'a stand-by list that is closed',
    track.trackEventWLReservationCloseClick('Call'),
    [
      [
        'standbylistClick',
        { standbyListAction: 'Standby reservation Close', standbyListSubAction: 'Call' },
      ],
    ],
  ],
  [
    'documents that the airline does not accept yet',
    track.trackEventTimaticFilled({
      document: 'Visa',
      origin: 'MEX',
      destination: 'JFK',
      timaticStatus: 'TIM-OK TO BOARD',
      pnrCode: 'ABIERT',
    }),
    [['timaticFilled', { response: 'Failed - Timatic', route: 'MEX-JFK' }]],
  ],
  [
    'an accepted fare, by the price difference',
    track.trackEventUpsellSelect({ route: 'MEX-CUN', revenueUpsellModal: 420 }),
    [['promotionClick', { revenueUPSELLModal: 420 }]],
  ],
  ['a new member only when there is one', track.trackEventRegisterProfile(), []],
  [
    'a scanned visa, however it is wrapped',
    track.trackEventVisaScanningError(
      track.trackEventVisaScanningError({
        event: 'profileVisa',
        eventAction: 'updateVisa',
        eventCategory: 'visa1',
        eventLabel: 'Fail',
      }),
    ),
    [['errorVisaScanning', { event: 'profileVisa', eventLabel: 'Fail' }]],
  ],
])('reports %s', async (_case, action, events) => {
  await dispatch(action);
  expect(getTrackedEvents()).toEqual(
    events.map(([name, parameters]) => [name, expect.objectContaining(parameters)]),
  );
});

it('reports items that are added to the cart or removed from it as e-commerce events', async () => {
  const touch = { type: 'INITIALIZE_MOBILE_SEAT_SELECTION', seatModel: upsellSeat('1A', 310) };
  await dispatch({ ...touch, avoidTracking: true });
  expect(getTrackedEvents()).toEqual([]);

  await dispatch(touch);
  await dispatch({ type: 'SAVE_SEAT', seatModel: new SeatUIModel({ code: '12C' }) });
  await dispatch(track.trackEventAddAncillaryItem(product('SVI', 120)));
  await dispatch(track.trackEventRemoveAncillaryItem(product('SVI', 120)));
  const plainSeat = { name: 'Regular Seat', price: 0, category: 'Seat', position: '12C' };
  const insurance = { item_id: 'SVI', item_name: 'PRODUCT SVI', price: 120, currencyCode: 'MXN' };
  expect(getTrackedEvents('analytics')).toEqual([
    ['productImpression', expect.anything()],
    ['add_to_cart', expect.objectContaining({ ...plainSeat, item_id: '12C', platform })],
    ['productClick', expect.not.objectContaining({ platform })],
    ['productImpression', expect.anything()],
    ['add_to_cart', expect.objectContaining({ ...insurance, quantity: 1 })],
    ['productImpression', expect.anything()],
    ['productClick', expect.anything()],
    ['remove_from_cart', expect.objectContaining({ ...insurance, quantity: 0 })],
  ]);
});

it('reports a scanned passport with its flight', async () => {
  await dispatch({ type: 'SET_PNR', pnr });
  await dispatch(track.trackEventPassportScanning(false));
  expect(getTrackedEvents()).toEqual([
    [
      'passportScanning',
      expect.objectContaining({
        clickSelection: 'Escanear pasaporte',
        passportStep: 'Home',
        ticketNumber: '139001',
        PNR: 'ABIERT',
        route: 'MEX-GDL',
        flightNumber: '123',
      }),
    ],
  ]);
});

describe('analytics services', () => {
  const settle = () => new Promise(setImmediate);

  it('get screens as page views, or surveys only while these are enabled', async () => {
    const view = track.trackEventScreenViews({ screenName: 'Profile', time: '00:00:09' });
    await dispatch(view);
    await settle();
    expect(recordedCalls('audience')).toMatchObject([
      { arguments: ['Profile', { storefront, time: '00:00:09' }, { platform }] },
    ]);
    expect(recordedCalls('ratingSurvey')).toEqual([]);

    await storage.setItem('apptentiveIsActiveAndroid', 'true');
    await dispatch(view);
    await dispatch(track.trackEventTyC());
    await settle();
    expect(recordedCalls('ratingSurvey').map(({ arguments: [name] }) => name)).toEqual([
      'openScreen - Profile',
      'termsandConditions',
    ]);
  });

  it('still get an event that another service has rejected', async () => {
    const refuse = jest.spyOn(externalServices.analytics, 'logEvent').mockImplementation(() => {
      throw new Error('refused');
    });
    const warn = jest.spyOn(console, 'warn').mockReturnValue();
    await dispatch(track.trackEventTyC());
    expect(getTrackedEvents()).toHaveLength(1);
    refuse.mockRestore();
    warn.mockRestore();
  });

  it('get event names that they accept', async () => {
    const failure = { type: 'UNKNOWN_API_ERROR', status: 500, actionType: 'RETRIEVE_PNR' };
    await dispatch(failure);
    await dispatch(track.trackEventProfileTrips({ myTripsType: 'Activos', numRes: 2 }));
    await dispatch({ type: 'GLOBAL_ERROR' });
    expect(getTrackedEvents('analytics').map(([name]) => name)).toEqual([
      'UNKNOWN_API_ERROR_500_RETRIEVE_PNR',
      'My_trips',
      'app_error',
    ]);
    expect(getTrackedEvents().map(([name]) => name)).toEqual([
      'UNKNOWN_API_ERROR_500_RETRIEVE_PNR',
      'My trips',
      'error',
    ]);
  });
});

it("reports only the last of several failed requests, without the server's debugging notes", async () => {
  jest.useFakeTimers();
  const incident = {
    isFatal: false,
    code: IncidentCodes.INTERNAL_ERROR,
    actionable: 'RETRY' as const,
    extraInfo: { debugging_stuff_here: 'SELECT * FROM members' },
  };
  await dispatch(track.trackEventCMSError({ errorCode: '27331202', errorMsg: 'sin promociones' }));
  jest.advanceTimersByTime(4000);
  await dispatch(track.trackEventAPIError({ incident }));
  jest.advanceTimersByTime(4999);
  expect(getTrackedEvents()).toEqual([]);
  jest.advanceTimersByTime(1);
  expect(getTrackedEvents()).toEqual([
    ['apiError', { errorCode: 100412, errorMsg: 'Not Found', errorActionable: 'RETRY', platform }],
  ]);
});

it('sets the user properties after a sign-in, and resets them after a sign-out', async () => {
  setClock('2024-06-14T12:00:00');
  const event = {
    ffNumber: 100200300,
    tier: 'Oro',
    dateOfBirth: '1990-06-15',
    gender: 'F',
    residenceCountryCode: 'MX',
    balance: 900,
    qualificablePoints: 900,
    corporateNumber: 'NA',
    hasCobrandAssociated: true,
    hasCobrandSaved: true,
    cobrandCards: 'Infinite',
  };
  await dispatch(track.trackEventLogin({ actionType: 'Login LQ Account', tierP: 'Oro', event }));
  await Promise.resolve();
  await dispatch(track.trackEventLogin({ actionType: 'LogOut' }));
  await Promise.resolve();
  const settings = recordedCalls('analytics').filter(({ operation }) => operation !== 'logEvent');
  expect(settings.map(({ arguments: [value] }) => value)).toEqual([
    '100200300',
    expect.objectContaining({ userAge: '33', userType: 'Oro', cobrand: 'Yes' }),
    null,
    expect.objectContaining({ userAge: 'No FF', userType: 'No FF', cobrand: 'No' }),
  ]);
  expect(JSON.stringify(getTrackedEvents())).not.toMatch(/900|1990/);
});

it.each([
  ['1994-06-13', 'Grupo 5'],
  ['2005-06-14', 'Grupo 4'],
  ['2005-06-15', 'Grupo 3'],
  ['2024-06-15', undefined],
  ['', undefined],
])('assigns the date of birth "%s" to the age group %s', (dateOfBirth, group) => {
  setClock('2024-06-14T12:00:00');
  expect(getAgeGroup(dateOfBirth)).toBe(group);
});

it('writes upcoming flights to the marketing attributes, and clears unused slots', async () => {
  await dispatch({ type: 'ENGAGEMENT_UPDATE_PNRS', pnrs: [pnr] });
  await dispatch(track.trackEventUpdateEngagementSegments());
  const written = recordedCalls('marketing').map(({ operation, arguments: args }) => [
    operation,
    ...args,
  ]);
  expect(written).toHaveLength(9 * 16);
  // In the local time of Mexico City, whatever the device's time zone.
  expect(written).toContainEqual(['setAttribute', 'departureDateTime0', '202612240830']);
  expect(written).toContainEqual(['setAttribute', 'hasPaidSeats0', 'false']);
  expect(written).toContainEqual(['clearAttribute', 'departureDateTime1']);
  expect(written).toContainEqual(['clearAttribute', 'lastLandedSegmentSegmentCode']);
});
