import type { CartPNR } from '#/models/cart/CartPNR';

import { isSameName } from './accentFolding';
import { BookedLegCollectionUIModel } from './BookedLegCollectionUIModel';
import type { BookedLegUIModel } from './BookedLegUIModel';
import { BookedSegmentCollectionUIModel } from './BookedSegmentCollectionUIModel';
import { CartPNRCollectionUIModel } from './CartPNRCollectionUIModel';
import {
  EXPIRED_HOLD_HOURS,
  hasReservationEnded,
  HOLD_FIELDS,
  isPaidPNR,
  pickHold,
} from './onHold';
import type { DeviceFields, PNRUIModel } from './PNRUIModel';

/**
 * Where the new data comes from: check-in, manage booking, the light look-up, or the member's list
 * of trips. Only check-in returns everything.
 */
export type ReservationSource = 'checkin' | 'manage' | 'light' | 'member';

/** Fields that the other sources provide, besides legs, carts and the last name. */
const FIELDS_BY_SOURCE = {
  manage: [
    'reservationStatus',
    ...HOLD_FIELDS,
    'flightItineraryType',
    'clid',
    'updatedTime',
    'isPnrLight',
    'isCalledManage',
  ],
  light: ['flightItineraryType', 'passengerNumbers', 'passengers'],
  member: ['reservationStatus', ...HOLD_FIELDS, 'passengerNumbers', 'isOnMemberList'],
} as const satisfies Record<string, readonly (keyof PNRUIModel)[]>;

const hasValue = (value: unknown): boolean =>
  value !== undefined &&
  value !== null &&
  value !== '' &&
  !(Object.getPrototypeOf(value) === Object.prototype && Object.keys(value).length === 0);

const pickFieldsWithValue = <Model extends object>(model: Model): Partial<Model> =>
  Object.fromEntries(
    Object.entries(model).filter(([, value]) => hasValue(value)),
  ) as Partial<Model>;

/**
 * Adds the data of a summary to a stored leg. `windowStatus` is always replaced, because an old
 * value is no longer valid.
 */
function updateLeg(stored: BookedLegUIModel, summary: BookedLegUIModel): BookedLegUIModel {
  const segments = summary.segmentCollection.segments.map((booked) => {
    const previous = stored.getSegmentByCode(booked.segment.segmentCode ?? '');
    if (!previous) return booked;
    const { windowStatus } = booked.segment;
    const segment = previous.segment.change({
      ...pickFieldsWithValue(booked.segment),
      windowStatus,
    });
    return { ...previous, segment };
  });
  return stored.change({
    ...pickFieldsWithValue(summary),
    windowStatus: summary.windowStatus,
    segmentCollection: new BookedSegmentCollectionUIModel({
      ...stored.segmentCollection,
      ...pickFieldsWithValue(summary.segmentCollection),
      segments,
    }),
  });
}

const isSame = (a: unknown, b: unknown): boolean =>
  a === b || JSON.stringify(a) === JSON.stringify(b);

function updateLegs(
  stored: BookedLegCollectionUIModel,
  summary: BookedLegCollectionUIModel,
): BookedLegCollectionUIModel {
  if (summary.getNumberOfLegs() === 0) return stored;
  const legs = summary.getAllLegs().map((leg) => {
    const previous = stored.getLegByCode(leg.legCode);
    const next = previous ? updateLeg(previous, leg) : leg;
    return previous && isSame(previous, next) ? previous : next;
  });
  const storedLegs = stored.getAllLegs();
  const isUnchanged =
    legs.length === storedLegs.length && legs.every((leg, index) => leg === storedLegs[index]);
  return isUnchanged ? stored : new BookedLegCollectionUIModel(legs);
}

/**
 * A response may lack the standby flag and the expected arrival of a delayed flight. The stored
 * values then stay, but the expected arrival only while the expected departure is the same.
 */
function preserveMissingFields(
  stored: BookedLegUIModel,
  fresh: BookedLegUIModel,
): BookedLegUIModel {
  const segments = fresh.segmentCollection.segments.map((booked) => {
    const { segmentCode, estimatedDepartureTime, estimatedArrivalTime } = booked.segment;
    const previous = stored.getSegmentByCode(segmentCode ?? '')?.segment;
    const hasSameDeparture = previous?.estimatedDepartureTime === estimatedDepartureTime;
    if (estimatedArrivalTime || !previous?.estimatedArrivalTime || !hasSameDeparture) return booked;
    const segment = booked.segment.change({ estimatedArrivalTime: previous.estimatedArrivalTime });
    return { ...booked, segment };
  });
  return fresh.change({
    standByReservation: fresh.standByReservation ?? stored.standByReservation,
    segmentCollection: new BookedSegmentCollectionUIModel({ ...fresh.segmentCollection, segments }),
  });
}

const replaceLegs = (stored: BookedLegCollectionUIModel, fresh: BookedLegCollectionUIModel) =>
  new BookedLegCollectionUIModel(
    fresh.getAllLegs().map((leg) => {
      const previous = stored.getLegByCode(leg.legCode);
      return previous ? preserveMissingFields(previous, leg) : leg;
    }),
  );

const hasTravelers = (cart: CartPNR): boolean => !cart.getAllTravelers().isEmpty();

const hasCheckedInTraveler = (cart: CartPNR): boolean =>
  cart.getAllTravelers().some(({ checkinStatus }) => Boolean(checkinStatus));

/**
 * Returns the new carts. A stored cart stays if it contains more: the server may send no travelers
 * once all are checked in, and manage booking does not know who is checked in.
 */
function updateCarts(
  stored: CartPNRCollectionUIModel,
  fresh: CartPNRCollectionUIModel,
  source: ReservationSource,
): CartPNRCollectionUIModel {
  if (fresh.getAllCarts().length === 0) return stored;
  return new CartPNRCollectionUIModel(
    fresh.getAllCarts().map((cart) => {
      const previous = stored.getCartByLegCode(cart.legCode ?? '');
      if (!previous) return cart;
      if (source === 'manage' && hasCheckedInTraveler(previous)) return previous;
      return hasTravelers(cart) || !hasTravelers(previous)
        ? cart
        : cart.set('travelerInfo', previous.getAllTravelers());
    }),
  );
}

/**
 * The status of a hold that the airline has given up is the same as that of a canceled paid trip.
 * The reservation stays a hold, so that it doesn't look paid.
 */
const preserveEndedHold = (stored: PNRUIModel, fresh: PNRUIModel): PNRUIModel =>
  isPaidPNR(stored.reservationStatus) || !hasReservationEnded(fresh.reservationStatus)
    ? fresh
    : fresh.change({
        ...pickHold(stored),
        reservationStatus: stored.reservationStatus,
        hoursToExpire: EXPIRED_HOLD_HOURS,
      });

/**
 * Merges new data into a stored reservation. Fields that the source does not provide stay. For the
 * sources `light` and `member`, returns the stored reservation itself if nothing has changed.
 */
export function mergeReservation(
  stored: PNRUIModel,
  received: PNRUIModel,
  source: ReservationSource,
): PNRUIModel {
  const fresh = preserveEndedHold(stored, received);
  const ownership = {
    owner: fresh.owner ?? stored.owner,
    addedAs: fresh.addedAs ?? stored.addedAs,
  };
  if (source === 'light' || source === 'member') {
    const legs = updateLegs(stored.legs, fresh.legs);
    const hasSameName = stored.lastName && isSameName(stored.lastName, fresh.lastName);
    const lastName = hasSameName ? stored.lastName : fresh.lastName;
    const changes = { ...pick(fresh, FIELDS_BY_SOURCE[source]), lastName, legs, ...ownership };
    const hasChanges = Object.entries(changes).some(
      ([field, value]) => !isSame(stored[field as keyof PNRUIModel], value),
    );
    return hasChanges ? stored.change(changes) : stored;
  }
  const deviceFields = {
    ...ownership,
    rejectedLastName: undefined,
  } satisfies Record<keyof DeviceFields, unknown>;
  const shared = {
    ...deviceFields,
    lastName: fresh.lastName || stored.lastName,
    legs: fresh.legs.getNumberOfLegs() > 0 ? replaceLegs(stored.legs, fresh.legs) : stored.legs,
    carts: updateCarts(stored.carts, fresh.carts, source),
  };
  if (source === 'manage')
    return stored.change({ ...pick(fresh, FIELDS_BY_SOURCE.manage), ...shared });
  return fresh.change({
    ...shared,
    isOnMemberList: stored.isOnMemberList,
    isCalledManage: stored.isCalledManage || fresh.isCalledManage,
  });
}

const pick = <Key extends keyof PNRUIModel>(pnr: PNRUIModel, fields: readonly Key[]) =>
  Object.fromEntries(fields.map((field) => [field, pnr[field]])) as Pick<PNRUIModel, Key>;
