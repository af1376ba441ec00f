import {
  type BoardingPassAnswer,
  BoardingPassCollectionUIModel,
} from '#/models/trips/BoardingPassCollectionUIModel';
import {
  SegmentStatusCollectionUIModel,
  type SegmentStatusCollectionRecord,
} from '#/models/trips/FlightStatusCollectionUIModel';
import { type ManagePNRRecord, ManagePNRUIModel } from '#/models/trips/ManagePNRUIModel';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import { type PNRRecord, PNRUIModel } from '#/models/trips/PNRUIModel';
import type { ReservationList } from '#/models/trips/ReservationList';
import type { WarningRecord } from '#/models/trips/WarningCollectionUIModel';
import type { BoardingPassesState } from '#/reducers/boardingPasses';
import { copyWith } from '#/reducers/copyWith';
import {
  type FlightStatusGroup,
  type FlightStatusState,
  getSavedFlightStatusList,
} from '#/reducers/flightStatus';
import type { ManageCartsState, ManageRecord } from '#/reducers/manageCarts';
import type { PnrState } from '#/reducers/pnr';
import type { SavedReservation, SavedTrip, TripsCollectionState } from '#/reducers/tripsCollection';

import { type PersistedSlice, rebuildEach } from './PersistedSlice';

// Legs, flights and carts are built from their own fields, so JSON writes them as they are.

interface StoredList {
  items: PNRRecord[];
  warnings?: WarningRecord[];
}

const toPlainReservation = (pnr: SavedReservation) => ({
  ...pnr,
  ...(pnr instanceof PNRUIModel && { carts: pnr.carts.getAllCarts() }),
  legs: pnr.legs.getAllLegs(),
});

const toPlainList = (list: ReservationList<SavedReservation>) => ({
  items: list.getAllPNR().map(toPlainReservation),
  warnings: list.warnings?.collection,
});

/** A reservation without a time of update is refreshed first. */
const rebuildTrip = ({ items, warnings }: StoredList): PNRCollectionUIModel =>
  new PNRCollectionUIModel({
    items: rebuildEach(
      items,
      (item) => new PNRUIModel({ ...item, shouldDoInitialUpdate: !item.updatedTime }),
    ),
    warnings,
  });

/** Gives each item a name of its own; the second "ABCDEF" becomes "ABCDEF~2". */
function nameEach<Item>(items: readonly Item[], getName: (item: Item) => string): [string, Item][] {
  const counts = new Map<string, number>();
  return items.map((item) => {
    const name = getName(item);
    const count = (counts.get(name) ?? 0) + 1;
    counts.set(name, count);
    return [count > 1 ? `${name}~${count}` : name, item];
  });
}

/** The stored items in their order. One that the list of names lacks goes last, so that no trip hangs on that list. */
function inOrder(names: unknown, parts: object): string[] {
  const listed: string[] = Array.isArray(names) ? names : [];
  return [...new Set([...listed, ...Object.keys(parts)])].filter((name) => name in parts);
}

const nameTrips = (trips: TripsCollectionState) =>
  nameEach(trips, (trip) => trip.getPNRByIndex(0)?.pnrCode ?? '');

export const persistedTrips: PersistedSlice<TripsCollectionState> = {
  serialize: (trips) => nameTrips(trips).map(([name]) => name),
  getParts: (trips) => Object.fromEntries(nameTrips(trips)),
  serializePart: (trip: SavedTrip) => toPlainList(trip),
  deserialize: (names, { parts }) =>
    rebuildEach(inOrder(names, parts), (name) => rebuildTrip(parts[name])).filter(
      (trip) => !trip.isEmpty(),
    ),
};

export const persistedPnr: PersistedSlice<PnrState> = {
  serialize: () => ({}),
  getParts: ({ pnrCollection, pnr }) => ({ pnrCollection, pnr }),
  serializePart: (part: PNRUIModel | ReservationList<PNRUIModel>) =>
    part instanceof PNRUIModel ? toPlainReservation(part) : toPlainList(part),
  deserialize: (_stored, { parts }) => {
    const read: { pnrCollection?: StoredList; pnr?: PNRRecord } = parts;
    return {
      ...(read.pnrCollection && { pnrCollection: new PNRCollectionUIModel(read.pnrCollection) }),
      ...(read.pnr && { pnr: new PNRUIModel(read.pnr) }),
    };
  },
};

const nameRecords = ({ pnrs }: ManageCartsState) => nameEach(pnrs, ({ pnrCode }) => pnrCode);

type StoredManageRecord = ManagePNRRecord &
  Pick<ManageRecord, 'lastUpdateDateCart' | 'bagsSelectedByTraveler'>;

export const persistedManageCarts: PersistedSlice<ManageCartsState> = {
  serialize: (carts) => nameRecords(carts).map(([name]) => name),
  getParts: (carts) => Object.fromEntries(nameRecords(carts)),
  serializePart: (record: ManageRecord) => ({ ...record, legs: record.legs.getAllLegs() }),
  deserialize: (names, { parts }) => ({
    pnrs: rebuildEach(inOrder(names, parts), (name): ManageRecord => {
      const stored: StoredManageRecord = parts[name];
      const { lastUpdateDateCart, bagsSelectedByTraveler } = stored;
      const record: ManageRecord = new ManagePNRUIModel(stored);
      return copyWith(record, { lastUpdateDateCart, bagsSelectedByTraveler });
    }),
  }),
};

const namePasses = (passes: BoardingPassesState) =>
  nameEach(passes, ({ pnr, legCode }) => `${pnr}_${legCode}`);

/** The passes of each leg lie in an entry of their own, with their documents. */
export const persistedBoardingPasses: PersistedSlice<BoardingPassesState> = {
  serialize: (passes) => namePasses(passes).map(([name]) => name),
  getParts: (passes) => Object.fromEntries(namePasses(passes)),
  serializePart: (passes: BoardingPassCollectionUIModel) => passes.getConstructorArguments(),
  deserialize: (names, { parts }) =>
    rebuildEach(inOrder(names, parts), (name) => {
      const [answer, legCode]: [BoardingPassAnswer, string] = parts[name];
      return new BoardingPassCollectionUIModel(answer, legCode);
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
