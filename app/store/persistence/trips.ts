import { omit } from '#/models/base/omit';
import { CartPNR, type CartPNRRecord } from '#/models/cart/CartPNR';
import { type BookedLegRecord, BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { CartPNRCollectionUIModel } from '#/models/trips/CartPNRCollectionUIModel';
import {
  SegmentStatusCollectionUIModel,
  type SegmentStatusCollectionRecord,
} from '#/models/trips/FlightStatusCollectionUIModel';
import { type ManagePNRRecord, ManagePNRUIModel } from '#/models/trips/ManagePNRUIModel';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import { type PNRRecord, PNRUIModel } from '#/models/trips/PNRUIModel';
import type { ReservationList } from '#/models/trips/ReservationList';
import type { WarningRecord } from '#/models/trips/WarningCollectionUIModel';
import { copyWith } from '#/reducers/copyWith';
import {
  type FlightStatusGroup,
  type FlightStatusState,
  getSavedFlightStatusList,
} from '#/reducers/flightStatus';
import { filterStable } from '#/reducers/filterStable';
import type { ManageCartsState, ManageRecord } from '#/reducers/manageCarts';
import type { PnrState } from '#/reducers/pnr';
import {
  hasReservation,
  upsertReservation,
  type SavedTrip,
  type TripsCollectionState,
} from '#/reducers/tripsCollection';

import { getStoredItems, type PersistedSlice, rebuildEach } from './PersistedSlice';

// Legs, flights and carts are created from their own fields, so JSON can write them as they are.

interface StoredReservation extends PNRRecord {
  carts?: readonly CartPNRRecord[];
}

interface StoredList {
  items: StoredReservation[];
  warnings?: WarningRecord[];
}

const toPlainReservation = (pnr: PNRUIModel) => ({
  ...pnr,
  carts: pnr.carts.getAllCarts(),
  legs: pnr.legs.getAllLegs(),
});

const toPlainList = (list: ReservationList<PNRUIModel>) => ({
  items: list.getAllPNR().map(toPlainReservation),
  warnings: list.warnings?.collection,
});

/** Carts are the larger half of a trip, so they are created when they are first read. */
function rebuildCartsLazily(stored: StoredReservation['carts']): CartPNRCollectionUIModel {
  const records = [...(stored ?? [])];
  const carts = new CartPNRCollectionUIModel();
  const build = () => {
    const value = rebuildEach(records, (cart) => CartPNR.create(cart));
    Object.defineProperty(carts, '_carts', { value });
    return value;
  };
  return Object.defineProperty(carts, '_carts', { get: build });
}

/** Earlier versions also stored the fields that a leg now calculates. */
const omitCalculatedFields = (leg: BookedLegRecord): BookedLegRecord =>
  'legCode' in leg ? omit(leg, Object.getOwnPropertyNames(BookedLegUIModel.prototype)) : leg;

const rebuildReservation = ({ carts, legs, ...record }: StoredReservation): PNRUIModel =>
  new PNRUIModel({ ...record, legs: legs?.map(omitCalculatedFields) }).change({
    carts: rebuildCartsLazily(carts),
  });

const rebuildList = ({ items, warnings }: StoredList): PNRCollectionUIModel =>
  new PNRCollectionUIModel({ items: rebuildEach(items, rebuildReservation), warnings });

/** A trip that was found by a light look-up still has to be fetched for check-in. */
const rebuildTrip = ({ items, warnings }: StoredList): PNRCollectionUIModel =>
  rebuildList({
    items: items.map((item) => ({
      ...item,
      // Earlier versions removed this time when a refresh failed.
      updatedTime: item.updatedTime || item.creationDate,
      isCalledCheckin: Boolean(item.isCalledCheckin) && !item.isPnrLight,
    })),
    warnings,
  });

/**
 * Returns one trip for each reservation. Earlier versions stored several reservations in a trip, or
 * one in several trips.
 */
const splitIntoTrips = (stored: readonly PNRCollectionUIModel[]): TripsCollectionState =>
  stored.reduce<TripsCollectionState>(
    (trips, { _pnrCollection, warnings }) =>
      _pnrCollection.reduce((next, pnr) => {
        const isStored = next.some((trip) => hasReservation(trip, pnr.pnrCode));
        const isSummary = isStored && pnr.carts.getAllCarts().length === 0;
        return upsertReservation(next, pnr, isSummary ? 'light' : 'checkin', warnings?.collection);
      }, trips),
    [],
  );

/** Gives each item a unique name: the second "ABCDEF" becomes "ABCDEF~2". */
function nameEach<Item>(items: readonly Item[], getName: (item: Item) => string): [string, Item][] {
  const counts = new Map<string, number>();
  return items.map((item) => {
    const name = getName(item);
    const count = (counts.get(name) ?? 0) + 1;
    counts.set(name, count);
    return [count > 1 ? `${name}~${count}` : name, item];
  });
}

const nameTrips = (trips: TripsCollectionState) =>
  nameEach(trips, (trip) => trip.getPNRByIndex(0)?.pnrCode ?? '');

export const persistedTrips: PersistedSlice<TripsCollectionState> = {
  serialize: (trips) => nameTrips(trips).map(([name]) => name),
  getParts: (trips) => Object.fromEntries(nameTrips(trips)),
  serializePart: (trip: SavedTrip) => toPlainList(trip),
  deserialize: (names, { parts }) =>
    splitIntoTrips(rebuildEach(getStoredItems(names, parts), rebuildTrip)),
};

interface StoredPnr {
  pnrCollection?: StoredList | null;
  pnr?: StoredReservation | null;
}

export const persistedPnr: PersistedSlice<PnrState> = {
  serialize: () => ({}),
  getParts: ({ pnrCollection, pnr }) => ({ pnrCollection, pnr }),
  serializePart: (part: PNRUIModel | ReservationList<PNRUIModel>) =>
    part instanceof PNRUIModel ? toPlainReservation(part) : toPlainList(part),
  // Earlier versions stored everything in one entry.
  deserialize: (stored: StoredPnr | undefined, { parts }) => {
    const { pnrCollection, pnr }: StoredPnr = { ...stored, ...parts };
    return {
      ...(pnrCollection && { pnrCollection: rebuildList(pnrCollection) }),
      ...(pnr && { pnr: rebuildReservation(pnr) }),
    };
  },
  filterByTrip: (state, isTripRetained) =>
    [state.pnr, ...state.pnrCollection.getAllPNR()].every(({ pnrCode }) => isTripRetained(pnrCode))
      ? state
      : undefined,
};

const nameRecords = ({ pnrs }: ManageCartsState) => nameEach(pnrs, ({ pnrCode }) => pnrCode);

type StoredManageRecord = ManagePNRRecord &
  Pick<ManageRecord, 'lastUpdateDateCart' | 'bagsSelectedByTraveler'>;

export const persistedManageCarts: PersistedSlice<ManageCartsState> = {
  serialize: (carts) => nameRecords(carts).map(([name]) => name),
  getParts: (carts) => Object.fromEntries(nameRecords(carts)),
  serializePart: (record: ManageRecord) => ({ ...record, legs: record.legs.getAllLegs() }),
  deserialize: (names, { parts }) => ({
    pnrs: rebuildEach(getStoredItems(names, parts), (stored: StoredManageRecord): ManageRecord => {
      const { lastUpdateDateCart, bagsSelectedByTraveler } = stored;
      const record: ManageRecord = new ManagePNRUIModel(stored);
      return copyWith(record, { lastUpdateDateCart, bagsSelectedByTraveler });
    }),
  }),
  filterByTrip: (carts, isTripRetained) => ({
    ...carts,
    pnrs: filterStable(carts.pnrs, ({ pnrCode }) => isTripRetained(pnrCode)),
  }),
};

const toPlainGroup = (group: FlightStatusGroup) => ({
  ...group,
  segments: group.segments.map(({ outGate, ...status }) => ({
    ...status,
    ...(outGate && { outGate: { _data: outGate } }),
  })),
});

export const persistedFlightStatus: PersistedSlice<FlightStatusState> = {
  serialize: ({ savedFlightStatusByTripCentralId }) =>
    Object.entries(savedFlightStatusByTripCentralId).map(([id, groups]) => [
      id,
      groups.map(toPlainGroup),
    ]),
  deserialize: (stored: [string, SegmentStatusCollectionRecord[]][]) => {
    const saved = Object.fromEntries(
      stored.map(([id, groups]) => [
        id,
        rebuildEach(groups, (group) => new SegmentStatusCollectionUIModel(group)),
      ]),
    );
    return {
      savedFlightStatusByTripCentralId: saved,
      savedFlightStatusCollection: getSavedFlightStatusList(saved),
    };
  },
};
