import { listSeats } from '#/models/booking/takenSeats';
import type { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import { createAirportsMap, type PlainAirport, toPlainAirport } from '#/reducers/airportsMap';
import type { LanguageBundle } from '#/reducers/language';
import type { RootState } from '#/reducers/rootReducer';
import { nobodySeated } from '#/reducers/seatmap/cart';
import { isBookingTraveler } from '#/store/seatmapSelectors';

import { persistedBoardingPasses } from './boardingPasses';
import { persistedBooking } from './booking';
import { persistedForm } from './form';
import { persistedEngagement, persistedProfile } from './member';
import { persistedKx } from './kx';
import { persistedOrders } from './orders';
import { oneByOne, type PersistedSlice } from './PersistedSlice';
import { persistedFlightStatus, persistedManageCarts, persistedPnr, persistedTrips } from './trips';
import { SEALED } from './withoutSecrets';

const omit = (slice: object, fields: readonly PropertyKey[]) =>
  Object.fromEntries(Object.entries(slice).filter(([name]) => !fields.includes(name)));

/** A slice of plain data. Its large fields are written only when they have changed. */
const plain = <Slice extends object>({
  large = [],
  startsAfresh = [],
}: {
  large?: readonly (keyof Slice & string)[];
  startsAfresh?: readonly (keyof Slice)[];
} = {}): PersistedSlice<Slice> => ({
  serialize: (slice) => (Array.isArray(slice) ? slice : omit(slice, [...large, ...startsAfresh])),
  getParts: (slice) => Object.fromEntries(large.map((name) => [name, slice[name]])),
  deserialize: (stored: Slice, { parts }) =>
    Array.isArray(stored) ? stored : { ...stored, ...parts },
  startsAfresh,
});

const isText = (copy: unknown): boolean => typeof copy === 'string';

/** A stored word that is no text would end every start: the built-in one takes its place. */
const onlyTexts = (bundle: LanguageBundle): LanguageBundle =>
  Object.values(bundle).every(isText)
    ? bundle
    : Object.fromEntries(Object.entries(bundle).filter(([, copy]) => isText(copy)));

/** What stays here whoever uses the app. */
const ofDevice = {
  kx: persistedKx,
  user: plain<RootState['user']>({ startsAfresh: ['loadingClosestAirportCode'] }),
  storefront: plain<RootState['storefront']>({
    large: ['storefrontConfig', 'storeFrontsAPIResponse'],
    startsAfresh: ['loadingPromos', 'loadingStorefronts', 'isResolvingStorefront'],
  }),
  language: {
    serialize: ({ language }) => ({ language }),
    getParts: ({ bundles }) => bundles,
    deserialize: (stored: { language: string }, { parts }) => ({
      ...stored,
      bundles: Object.fromEntries(
        Object.entries<LanguageBundle>(parts).map(([code, bundle]) => [code, onlyTexts(bundle)]),
      ),
    }),
  } satisfies PersistedSlice<RootState['language']>,
  country: plain<RootState['country']>({ large: ['countryContent'], startsAfresh: ['loading'] }),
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
  } satisfies PersistedSlice<RootState['airport']>,
  components: {
    serialize: () => ({}),
    getParts: ({ componentsData }) => componentsData,
    deserialize: (_stored, { parts }) => ({ componentsData: parts }),
  } satisfies PersistedSlice<RootState['components']>,
  // What may still be charged is told all the same, and the airline has yet to end these news.
  orders: persistedOrders,
  newsToEnd: plain<RootState['newsToEnd']>(),
  profileBenefits: {
    serialize: ({ benefits, highlightBenefit }) => ({
      benefits: { data: benefits.data },
      highlightBenefit: { data: highlightBenefit.data },
    }),
    deserialize: (stored: RootState['profileBenefits']) => stored,
  } satisfies PersistedSlice<RootState['profileBenefits']>,
  storedPassengerDetails: plain<RootState['storedPassengerDetails']>(),
  IS: plain<RootState['IS']>({ startsAfresh: ['isFetching', 'isHomeViewFetching'] }),
  promotions: plain<RootState['promotions']>({
    large: ['homePromotions', 'sliderPromotions', 'listPromotions', 'loyalty'],
    startsAfresh: ['loading'],
  }),
};

/** What ends with a member's session, whether they asked for that or not. Its reducer tells what stays. */
const ofSession = { profile: persistedProfile };

/** What begins anew when whoever uses the app signs out. */
const ofPerson = {
  // What travellers tell of themselves in the middle of a check-in lies in the protected storage.
  travelersResidence: {
    serialize: (residences) => (residences.length > 0 ? { [SEALED]: residences } : {}),
    deserialize: ({ sealed }: { sealed: RootState['travelersResidence'] }) => sealed,
  } satisfies PersistedSlice<RootState['travelersResidence']>,
  attestation: {
    serialize: ({ answers }) => (answers ? { [SEALED]: answers } : {}),
    deserialize: ({ sealed }: { sealed?: RootState['attestation']['answers'] }) =>
      sealed ? { answers: sealed } : {},
  } satisfies PersistedSlice<RootState['attestation']>,
  boardingPasses: persistedBoardingPasses,
  form: persistedForm,
  cashPayments: oneByOne<RootState['cashPayments'][number]>(({ pnrCode }) => pnrCode),
  pnr: persistedPnr,
  tripsCollection: persistedTrips,
  flightStatus: persistedFlightStatus,
  tripCentral: plain<RootState['tripCentral']>(),
  manageCarts: persistedManageCarts,
  unconfirmed: {
    serialize: ({ cart, lost }) => ({ lost: cart ?? lost }),
    deserialize: (stored: Pick<RootState['unconfirmed'], 'lost'>) => stored,
  } satisfies PersistedSlice<RootState['unconfirmed']>,
  engagement: persistedEngagement,
  booking: persistedBooking,
  // The airline hears of the seats of a booking once all of them are chosen.
  seatmap: {
    serialize: ({ cart }) => {
      const seated = cart.nonInfantTravelerModelList.toArray().filter(isBookingTraveler);
      return { earlierSeats: seated.length > 0 ? listSeats(seated) : cart.earlierSeats };
    },
    deserialize: ({ earlierSeats }: Pick<typeof nobodySeated, 'earlierSeats'>) => ({
      cart: { ...nobodySeated, earlierSeats },
    }),
  } satisfies PersistedSlice<RootState['seatmap']>,
  pnrlight: plain<RootState['pnrlight']>(),
};

/** Every slice that outlives the app, and how. Whose it is decides what a sign-out leaves of it. */
const persistedSlices = { ...ofDevice, ...ofSession, ...ofPerson };

export type PersistedKey = keyof typeof persistedSlices;

const namesOf = <Table extends object>(table: Table) => Object.keys(table) as (keyof Table)[];

export const persistedKeys = namesOf(persistedSlices);
export const sessionKeys = namesOf(ofSession);
export const personKeys = namesOf(ofPerson);

export const getPersistedSlice = (key: PersistedKey): PersistedSlice<unknown> =>
  persistedSlices[key] as PersistedSlice<never> as PersistedSlice<unknown>;
