import { getPnrCodeFromFormId } from '#/models/booking/formIds';
import { toSelectedSeats } from '#/models/booking/selectedSeats';
import type { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import { createAirportsMap, type PlainAirport, toPlainAirport } from '#/reducers/airportsMap';
import { filterStable } from '#/reducers/filterStable';
import type { LanguageBundle } from '#/reducers/language';
import type { SessionEndReason } from '#/reducers/sessionEnd';
import type { RootState } from '#/reducers/rootReducer';
import { emptySeatmapCart } from '#/reducers/seatmap/cart';
import { isBookingTraveler } from '#/store/seatmapSelectors';

import { persistedBoardingPasses } from './boardingPasses';
import { persistedBooking } from './booking';
import { persistedForm } from './form';
import { persistedEngagement, persistedProfile } from './member';
import { persistedKx } from './kx';
import { persistedOrders } from './orders';
import {
  persistItemsSeparately,
  type PersistedSlice,
  type PersistedTripSlice,
} from './PersistedSlice';
import { persistedFlightStatus, persistedManageCarts, persistedPnr, persistedTrips } from './trips';
import { SEALED } from './serializeWithoutSecrets';

const omit = (slice: object, fields: readonly PropertyKey[]) =>
  Object.fromEntries(Object.entries(slice).filter(([name]) => !fields.includes(name)));

/** A slice of plain data. Its large fields are written only when they have changed. */
const createPlainSlice = <Slice extends object>({
  large = [],
  startsAfresh: transientFields = [],
}: {
  large?: readonly (keyof Slice & string)[];
  startsAfresh?: readonly (keyof Slice)[];
} = {}): PersistedSlice<Slice> => ({
  serialize: (slice) =>
    Array.isArray(slice) ? slice : omit(slice, [...large, ...transientFields]),
  getParts: (slice) => Object.fromEntries(large.map((name) => [name, slice[name]])),
  deserialize: (stored: Slice, { parts }) =>
    Array.isArray(stored) ? stored : { ...stored, ...parts },
  transientFields,
});

const isText = (copy: unknown): boolean => typeof copy === 'string';

/** A stored word that is no text would end every start: the built-in one takes its place. */
const omitNonTexts = (bundle: LanguageBundle): LanguageBundle =>
  Object.values(bundle).every(isText)
    ? bundle
    : Object.fromEntries(Object.entries(bundle).filter(([, copy]) => isText(copy)));

/** Of such a slice the device keeps nothing: it ends with the app at the latest. */
const inMemory = null;

type Slices = { [Key in keyof RootState]?: PersistedSlice<RootState[Key]> | typeof inMemory };

/** Stays here whoever uses the app. */
const deviceSlices = {
  banner: inMemory,
  destinations: inMemory,
  errorHandler: inMemory,
  errorHandling: inMemory,
  interactStudioPromotions: inMemory,
  network: inMemory,
  updateVersionsApp: inMemory,
  upsellBenefits: inMemory,
  kx: persistedKx,
  user: createPlainSlice({ startsAfresh: ['loadingClosestAirportCode'] }),
  storefront: createPlainSlice({
    large: ['storefrontConfig', 'storeFrontsAPIResponse'],
    startsAfresh: ['loadingPromos', 'loadingStorefronts', 'isResolvingStorefront'],
  }),
  language: {
    serialize: ({ language }) => ({ language }),
    getParts: ({ bundles }) => bundles,
    deserialize: (stored: { language: string }, { parts }) => ({
      ...stored,
      bundles: Object.fromEntries(
        Object.entries<LanguageBundle>(parts).map(([code, bundle]) => [code, omitNonTexts(bundle)]),
      ),
    }),
  },
  country: createPlainSlice({ large: ['countryContent'], startsAfresh: ['loading'] }),
  airport: {
    serialize: ({ requestSuccessful }) => ({ requestSuccessful }),
    getParts: ({ airportsMapModel }) => ({ airports: airportsMapModel }),
    serializePart: (airports: AirportsMapUIModel) => airports.getAllAirports().map(toPlainAirport),
    deserialize: (stored: { requestSuccessful: boolean }, { parts }) => {
      const airports: PlainAirport[] = parts.airports ?? [];
      return airports.length
        ? { ...stored, airportsMapModel: createAirportsMap(airports), hasLoadedOnce: true }
        : {};
    },
  },
  components: {
    serialize: () => ({}),
    getParts: ({ componentsData }) => componentsData,
    deserialize: (_stored, { parts }) => ({ componentsData: parts }),
  },
  // What may still be charged is told all the same, and the airline has yet to end these news.
  orders: persistedOrders,
  newsToEnd: createPlainSlice(),
  profileBenefits: {
    serialize: ({ benefits, highlightBenefit }) => ({
      benefits: { data: benefits.data },
      highlightBenefit: { data: highlightBenefit.data },
    }),
    deserialize: (stored: RootState['profileBenefits']) => stored,
  },
  storedPassengerDetails: createPlainSlice(),
  IS: createPlainSlice({ startsAfresh: ['isFetching', 'isHomeViewFetching'] }),
  promotions: createPlainSlice({
    large: ['homePromotions', 'sliderPromotions', 'listPromotions', 'loyalty'],
    startsAfresh: ['loading'],
  }),
} satisfies Slices;

/**
 * Stays when a session ends by itself, as its member may stand at the gate, and ends when they sign out. `filterByTrip` tells what
 * leaves with a trip.
 */
const tripSlices = {
  boardingPass: inMemory,
  carRentals: inMemory,
  purchases: inMemory,
  boardingPasses: persistedBoardingPasses,
  cashPayments: {
    ...persistItemsSeparately(({ pnrCode }) => pnrCode),
    filterByTrip: (payments, stays) => filterStable(payments, ({ pnrCode }) => stays(pnrCode)),
  },
  // The reducers of these know whose each trip and each flight is.
  tripsCollection: { ...persistedTrips, filterByTrip: (trips) => trips },
  tripCentral: { ...createPlainSlice(), filterByTrip: (flights) => flights },
  flightStatus: { ...persistedFlightStatus, filterByTrip: (flights) => flights },
} satisfies { [Key in keyof RootState]?: PersistedTripSlice<RootState[Key]> | typeof inMemory };

/**
 * What somebody is at, guests too. It stays when their session ends in the middle of that, and ends when they sign out,
 * when the app starts without them, when their browser was closed, and when another member signs in.
 */
const inProgressSlices = {
  ancillary: inMemory,
  ancillaryChubb: inMemory,
  confirmation: inMemory,
  email: inMemory,
  formsOfPayment: inMemory,
  shoppingCart: inMemory,
  standByList: inMemory,
  upgradeList: inMemory,
  // What travellers tell of themselves in the middle of a check-in lies in the protected storage.
  travelersResidence: {
    serialize: (residences) => (residences.length > 0 ? { [SEALED]: residences } : {}),
    deserialize: ({ sealed }: { sealed: RootState['travelersResidence'] }) => sealed,
    filterByTrip: (residences, stays) =>
      filterStable(residences, ({ traveler }) => stays(getPnrCodeFromFormId(traveler))),
  },
  attestation: {
    serialize: ({ answers }) => (answers ? { [SEALED]: answers } : {}),
    deserialize: ({ sealed }: { sealed?: RootState['attestation']['answers'] }) =>
      sealed ? { answers: sealed } : {},
    filterByTrip: (attestation, stays) =>
      stays(attestation.answers?.flight.split('/')[0]) ? attestation : undefined,
  },
  form: persistedForm,
  pnr: persistedPnr,
  manageCarts: persistedManageCarts,
  unconfirmed: {
    serialize: ({ cart, lost }) => ({ lost: cart ?? lost }),
    deserialize: (stored: Pick<RootState['unconfirmed'], 'lost'>) => stored,
  },
  booking: persistedBooking,
  // The airline hears of the seats of a booking once all of them are chosen.
  seatmap: {
    serialize: ({ cart }) => {
      const seated = cart.nonInfantTravelerModelList.toArray().filter(isBookingTraveler);
      return { earlierSeats: seated.length > 0 ? toSelectedSeats(seated) : cart.earlierSeats };
    },
    deserialize: ({ earlierSeats }: Pick<typeof emptySeatmapCart, 'earlierSeats'>) => ({
      cart: { ...emptySeatmapCart, earlierSeats },
    }),
  },
} satisfies Slices;

/** Ends with a member's session, however that ends. */
const sessionSlices = {
  requestTimes: inMemory,
  inbox: inMemory,
  recentFFN: inMemory,
  // Its reducer tells what waits for the member.
  profile: persistedProfile,
  engagement: persistedEngagement,
  pnrlight: createPlainSlice(),
} satisfies Slices;

/** Every slice, and how it outlives the app. Where it stands tells how long it stays, in the store and on the device. */
const slices = {
  ...deviceSlices,
  ...tripSlices,
  ...inProgressSlices,
  ...sessionSlices,
} satisfies Required<Slices>;

type Slice = keyof typeof slices;
export type PersistedKey = {
  [Key in Slice]: (typeof slices)[Key] extends typeof inMemory ? never : Key;
}[Slice];

const getKeys = <Table extends object>(table: Table) => Object.keys(table) as (keyof Table)[];

export const isPersisted = (key: Slice): key is PersistedKey => slices[key] !== inMemory;

export const persistedKeys = getKeys(slices).filter(isPersisted);

/** What ends with a session, by the way in which that ends. */
export const keysToClear: Record<SessionEndReason, readonly Slice[]> = {
  asked: getKeys({ ...tripSlices, ...inProgressSlices, ...sessionSlices }),
  closed: getKeys(inProgressSlices),
  atStart: getKeys({ ...inProgressSlices, ...sessionSlices }),
  inUse: getKeys(sessionSlices),
};

/** What the device keeps nothing of, and only open screens need. */
export const openScreenKeys = getKeys(inProgressSlices).filter((key) => !isPersisted(key));

export const getPersistedSlice = (key: PersistedKey): PersistedSlice<unknown> =>
  slices[key] as PersistedSlice<never> as PersistedSlice<unknown>;
