import { omit } from '#/models/base/omit';
import { getPnrCodeFromFormId } from '#/models/booking/formIds';
import { toSelectedSeats } from '#/models/booking/selectedSeats';
import type { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import { createAirportsMap, type PlainAirport, toPlainAirport } from '#/reducers/airportsMap';
import { filterStable } from '#/reducers/filterStable';
import type { LanguageBundle } from '#/reducers/language';
import type { SessionEndReason } from '#/reducers/sessionEnd';
import type { RootState } from '#/reducers/rootReducer';
import { emptySeatmapCart } from '#/reducers/seatmap/cart';
import { isBookingTraveler } from '#/store/cart/seatmapSelectors';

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

/**
 * A slice of plain data. Its `large` fields have entries of their own, which are written only when
 * they change.
 */
const createPlainSlice = <Slice extends object>({
  large = [],
  transientFields = [],
}: {
  large?: readonly (keyof Slice & string)[];
  transientFields?: readonly (keyof Slice)[];
} = {}): PersistedSlice<Slice> => ({
  serialize: (slice) =>
    Array.isArray(slice) ? slice : omit(slice, [...large, ...transientFields]),
  getParts: (slice) => Object.fromEntries(large.map((name) => [name, slice[name]])),
  deserialize: (stored: Slice, { parts }) =>
    Array.isArray(stored) ? stored : { ...stored, ...parts },
  transientFields,
});

const isText = (copy: unknown): boolean => typeof copy === 'string';

/**
 * Leaves out values that are not texts, because they would crash every start. The built-in texts
 * replace them.
 */
const omitNonTexts = (bundle: LanguageBundle): LanguageBundle =>
  Object.values(bundle).every(isText)
    ? bundle
    : Object.fromEntries(Object.entries(bundle).filter(([, copy]) => isText(copy)));

const inMemory = null;

type Slices = { [Key in keyof RootState]?: PersistedSlice<RootState[Key]> | typeof inMemory };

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
  user: createPlainSlice({ transientFields: ['loadingClosestAirportCode'] }),
  storefront: createPlainSlice({
    large: ['storefrontConfig', 'storeFrontsAPIResponse'],
    transientFields: ['loadingPromos', 'loadingStorefronts', 'isResolvingStorefront'],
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
  country: createPlainSlice({ large: ['countryContent'], transientFields: ['loading'] }),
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
  // Orders stay because they may still be charged.
  orders: persistedOrders,
  profileBenefits: {
    serialize: ({ benefits, highlightBenefit }) => ({
      benefits: { data: benefits.data },
      highlightBenefit: { data: highlightBenefit.data },
    }),
    deserialize: (stored: RootState['profileBenefits']) => stored,
  },
  storedPassengerDetails: createPlainSlice(),
  IS: createPlainSlice({ transientFields: ['isFetching', 'isHomeViewFetching'] }),
  promotions: createPlainSlice({
    large: ['homePromotions', 'sliderPromotions', 'listPromotions', 'loyalty'],
    transientFields: ['loading'],
  }),
} satisfies Slices;

/**
 * These slices stay when a session expires, because the member may be at the gate, and are removed
 * when the member signs out. `filterByTrip` removes the data of single trips.
 */
const tripSlices = {
  boardingPass: inMemory,
  carRentals: inMemory,
  boardingPasses: persistedBoardingPasses,
  cashPayments: {
    ...persistItemsSeparately(({ pnrCode }) => pnrCode),
    filterByTrip: (payments, isTripRetained) =>
      filterStable(payments, ({ pnrCode }) => isTripRetained(pnrCode)),
  },
  // The reducers of these slices know which member each trip and flight belongs to.
  tripsCollection: { ...persistedTrips, filterByTrip: (trips) => trips },
  tripCentral: { ...createPlainSlice(), filterByTrip: (flights) => flights },
  flightStatus: { ...persistedFlightStatus, filterByTrip: (flights) => flights },
} satisfies { [Key in keyof RootState]?: PersistedTripSlice<RootState[Key]> | typeof inMemory };

/**
 * What the member or guest is working on. These slices stay when the session expires. They are
 * removed when the member signs out, when the app starts without a session, after the browser was
 * closed, and when another member signs in. Only a guest's recent searches stay after the browser
 * was closed.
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
  // What travelers enter about themselves during check-in is in protected storage.
  travelersResidence: {
    serialize: (residences) => (residences.length > 0 ? { [SEALED]: residences } : {}),
    deserialize: ({ sealed }: { sealed: RootState['travelersResidence'] }) => sealed,
    filterByTrip: (residences, isTripRetained) =>
      filterStable(residences, ({ traveler }) => isTripRetained(getPnrCodeFromFormId(traveler))),
  },
  attestation: {
    serialize: ({ answers }) => (answers ? { [SEALED]: answers } : {}),
    deserialize: ({ sealed }: { sealed?: RootState['attestation']['answers'] }) =>
      sealed ? { answers: sealed } : {},
    filterByTrip: (attestation, isTripRetained) =>
      isTripRetained(attestation.answers?.flight.split('/')[0]) ? attestation : undefined,
  },
  form: persistedForm,
  pnr: persistedPnr,
  manageCarts: persistedManageCarts,
  booking: persistedBooking,
  // The server gets the seats of a new booking only when all of them are selected. Until then, only
  // the device has them.
  seatmap: {
    serialize: ({ cart, navigation }) => {
      const travelers = cart.nonInfantTravelerModelList.toArray().filter(isBookingTraveler);
      const flights = [navigation.segmentsToDisplay ?? []].flat();
      return {
        earlierSelection:
          travelers.length > 0
            ? { seats: toSelectedSeats(travelers), flights }
            : cart.earlierSelection,
      };
    },
    deserialize: ({ earlierSelection }: Pick<typeof emptySeatmapCart, 'earlierSelection'>) => ({
      cart: { ...emptySeatmapCart, earlierSelection },
    }),
  },
} satisfies Slices;

const sessionSlices = {
  requestTimes: inMemory,
  inbox: inMemory,
  recentFFN: inMemory,
  // Its reducer keeps what the member needs after the next sign-in.
  profile: persistedProfile,
  engagement: persistedEngagement,
  pnrlight: createPlainSlice(),
} satisfies Slices;

/**
 * All slices, and how the device stores them. The group of a slice decides how long it stays, in
 * the store and on the device.
 */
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

export const keysToClear: Record<SessionEndReason, readonly Slice[]> = {
  signedOut: getKeys({ ...tripSlices, ...inProgressSlices, ...sessionSlices }),
  browserClosed: getKeys(inProgressSlices),
  expiredAtStart: getKeys({ ...inProgressSlices, ...sessionSlices }),
  expiredInUse: getKeys(sessionSlices),
};

export const openScreenKeys = getKeys(inProgressSlices).filter((key) => !isPersisted(key));

export const getPersistedSlice = (key: PersistedKey): PersistedSlice<unknown> =>
  slices[key] as PersistedSlice<never> as PersistedSlice<unknown>;
