import type { CartPNR } from '#/models/cart/CartPNR';

import { isSameName } from './accentFolding';
import { BookedLegCollectionUIModel } from './BookedLegCollectionUIModel';
import type { BookedLegUIModel } from './BookedLegUIModel';
import { BookedSegmentCollectionUIModel } from './BookedSegmentCollectionUIModel';
import { CartPNRCollectionUIModel } from './CartPNRCollectionUIModel';
import { HOLD_FIELDS } from './onHold';
import type { PNRUIModel } from './PNRUIModel';

/**
 * Who tells of a reservation: a look-up of check-in, which knows everything, of manage booking or the light
 * one, or the member's list.
 */
export type ReservationSource = 'checkin' | 'manage' | 'light' | 'member';

/** What the others know beside legs, carts and the last name. */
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

/** A leg with what a summary tells of it; the rest stays. Which flow serves it now is never kept. */
function updateLeg(held: BookedLegUIModel, told: BookedLegUIModel): BookedLegUIModel {
  const segments = told.segmentCollection.segments.map((booked) => {
    const former = held.getSegmentByCode(booked.segment.segmentCode ?? '');
    if (!former) return booked;
    const { windowStatus } = booked.segment;
    const segment = former.segment.change({ ...pickFieldsWithValue(booked.segment), windowStatus });
    return { ...former, segment };
  });
  return held.change({
    ...pickFieldsWithValue(told),
    windowStatus: told.windowStatus,
    segmentCollection: new BookedSegmentCollectionUIModel({
      ...held.segmentCollection,
      ...pickFieldsWithValue(told.segmentCollection),
      segments,
    }),
  });
}

const isSame = (one: unknown, other: unknown): boolean =>
  one === other || JSON.stringify(one) === JSON.stringify(other);

function updateLegs(
  held: BookedLegCollectionUIModel,
  told: BookedLegCollectionUIModel,
): BookedLegCollectionUIModel {
  if (told.getNumberOfLegs() === 0) return held;
  const legs = told.getAllLegs().map((leg) => {
    const former = held.getLegByCode(leg.legCode);
    const next = former ? updateLeg(former, leg) : leg;
    return former && isSame(former, next) ? former : next;
  });
  const heldLegs = held.getAllLegs();
  const isUnchanged =
    legs.length === heldLegs.length && legs.every((leg, index) => leg === heldLegs[index]);
  return isUnchanged ? held : new BookedLegCollectionUIModel(legs);
}

/**
 * What a look-up may leave out of a leg: that it was on stand-by, and when a late flight lands. That holds as long as
 * the flight leaves as late as before.
 */
function preserveMissingFields(held: BookedLegUIModel, fresh: BookedLegUIModel): BookedLegUIModel {
  const segments = fresh.segmentCollection.segments.map((booked) => {
    const { segmentCode, estimatedDepartureTime, estimatedArrivalTime } = booked.segment;
    const former = held.getSegmentByCode(segmentCode ?? '')?.segment;
    const isAsLate = former?.estimatedDepartureTime === estimatedDepartureTime;
    if (estimatedArrivalTime || !former?.estimatedArrivalTime || !isAsLate) return booked;
    const segment = booked.segment.change({ estimatedArrivalTime: former.estimatedArrivalTime });
    return { ...booked, segment };
  });
  return fresh.change({
    standByReservation: held.standByReservation || fresh.standByReservation,
    segmentCollection: new BookedSegmentCollectionUIModel({ ...fresh.segmentCollection, segments }),
  });
}

const replaceLegs = (held: BookedLegCollectionUIModel, fresh: BookedLegCollectionUIModel) =>
  new BookedLegCollectionUIModel(
    fresh.getAllLegs().map((leg) => {
      const former = held.getLegByCode(leg.legCode);
      return former ? preserveMissingFields(former, leg) : leg;
    }),
  );

const hasTravelers = (cart: CartPNR): boolean => !cart.getAllTravelers().isEmpty();

const hasCheckedInTraveler = (cart: CartPNR): boolean =>
  cart.getAllTravelers().some(({ checkinStatus }) => Boolean(checkinStatus));

/**
 * The fresh carts, and the held ones where those say more: the airline may send no travellers once all are
 * checked in, and manage booking knows nothing of a check-in.
 */
function updateCarts(
  held: CartPNRCollectionUIModel,
  fresh: CartPNRCollectionUIModel,
  source: ReservationSource,
): CartPNRCollectionUIModel {
  if (fresh.getAllCarts().length === 0) return held;
  return new CartPNRCollectionUIModel(
    fresh.getAllCarts().map((cart) => {
      const former = held.getCartByLegCode(cart.legCode ?? '');
      if (!former) return cart;
      if (source === 'manage' && hasCheckedInTraveler(former)) return former;
      return hasTravelers(cart) || !hasTravelers(former)
        ? cart
        : cart.set('travelerInfo', former.getAllTravelers());
    }),
  );
}

/**
 * The one rule by which a stored reservation takes over what somebody tells of it: what is told replaces what
 * was known, and what is not told stays. Without any news the answer is the stored reservation itself.
 */
export function mergeReservation(
  held: PNRUIModel,
  fresh: PNRUIModel,
  source: ReservationSource,
): PNRUIModel {
  const whose = {
    owner: fresh.owner ?? held.owner,
    addedAs: fresh.addedAs ?? held.addedAs,
  };
  if (source === 'light' || source === 'member') {
    const legs = updateLegs(held.legs, fresh.legs);
    const isSpeltOnlyOtherwise = held.lastName && isSameName(held.lastName, fresh.lastName);
    const lastName = isSpeltOnlyOtherwise ? held.lastName : fresh.lastName;
    const told = { ...pick(fresh, FIELDS_BY_SOURCE[source]), lastName, legs, ...whose };
    const hasNews = Object.entries(told).some(
      ([field, value]) => !isSame(held[field as keyof PNRUIModel], value),
    );
    return hasNews ? held.change(told) : held;
  }
  const shared = {
    ...whose,
    lastName: fresh.lastName || held.lastName,
    legs: fresh.legs.getNumberOfLegs() > 0 ? replaceLegs(held.legs, fresh.legs) : held.legs,
    carts: updateCarts(held.carts, fresh.carts, source),
  };
  if (source === 'manage')
    return held.change({ ...pick(fresh, FIELDS_BY_SOURCE.manage), ...shared });
  return fresh.change({
    ...shared,
    isOnMemberList: held.isOnMemberList,
    isCalledManage: held.isCalledManage || fresh.isCalledManage,
  });
}

const pick = <Key extends keyof PNRUIModel>(pnr: PNRUIModel, fields: readonly Key[]) =>
  Object.fromEntries(fields.map((field) => [field, pnr[field]])) as Pick<PNRUIModel, Key>;
