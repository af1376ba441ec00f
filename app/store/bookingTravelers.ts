import { createSelector } from 'reselect';

import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import BookingTravelerSimplifiedModel, {
  type BookingPassenger,
} from '#/models/booking/BookingTravelerSimplifiedModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { getPaxType } from '#/models/booking/passengerTypes';
import type { PassengerType, TravelerSlot } from '#/models/booking/travelerSlots';
import { PROFILE_ACTIONS } from '#/models/cart/markets';
import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
import { isSameData } from '#/models/forms/valuePath';
import { canBeSamePerson } from '#/models/person/canBeSamePerson';
import { toKnownValues } from '#/models/person/profileFields';
import type { PersonValues, ProfileField } from '#/models/person/PersonValues';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { haveSameNames } from '#/models/person/findKnownPerson';
import type { AppThunk, RootState } from '#/store/asyncActions';

import { profileActionTravelerFail } from './api/profileActions';
import { updateSelectedPassengers } from './bookingFlowActions';
import { getBookingDepartingDate } from './bookingResults';
import { getSearchForm } from './bookingSearch';
import type { Contact } from './payment/payable';
import { type PersonChange, savePerson } from './savePerson';
import { getMember } from './sessionSelectors';

/** Who has been written into the cart. The airline's number of a traveller says nothing of who it is. */
const readTraveler = (traveler: BookingTravelerUIModel) => {
  const { ancillaries: _ancillaries, segmentChoices: _seats, ...person } = traveler;
  return person.firstName ? new BookingTravelerSimplifiedModel({ ...person, id: null }) : undefined;
};

/** By what a booking knows the member among its travellers. */
const identify = ({ passengerData, ffNumber }: UserProfileUIModel) => ({
  id: String(passengerData.id),
  frequentFlyerProgram: FrequentFlyerProgramCodes.NORVANE,
  frequentFlyerNumber: String(ffNumber ?? ''),
});

/** A guest who has typed their own name and then signs in flies as the member: with their number and what it gives. */
const recognise = (
  passenger: BookingTravelerSimplifiedModel | undefined,
  member: UserProfileUIModel | null | undefined,
): BookingTravelerSimplifiedModel | undefined => {
  const own = member?.passengerData;
  const isMember =
    passenger &&
    own &&
    !passenger.id &&
    !passenger.frequentFlyerNumber &&
    passenger.dateOfBirth === own.dateOfBirth &&
    haveSameNames(passenger, own);
  return isMember
    ? new BookingTravelerSimplifiedModel({ ...passenger, ...identify(member) })
    : passenger;
};

/** The places of the new booking, as its cart has them, and who takes them. */
export const getTravelerSlots = createSelector(
  ({ booking }: RootState) => booking.bookingShoppingCart?.travelerInfo,
  ({ booking }: RootState) => booking.selectedPassengers,
  getMember,
  (travelers, passengers, member): readonly TravelerSlot[] =>
    (travelers?.collection.toArray() ?? []).map((traveler, index) => ({
      type: (traveler.paxType ?? 'ADULT') as PassengerType,
      passenger: recognise(passengers?.[index] ?? readTraveler(traveler), member),
    })),
);

/** Who travels, in their places: also before the cart is read again, or once it is gone. */
export const listTravelers = (
  state: RootState,
): readonly (BookingTravelerSimplifiedModel | undefined)[] => {
  const slots = getTravelerSlots(state);
  return slots.length > 0
    ? slots.map(({ passenger }) => passenger)
    : (state.booking.selectedPassengers ?? []);
};

/** How to reach the first traveller. */
export const getContact = createSelector(getTravelerSlots, ([first]): Contact => {
  const { email, phones } = first?.passenger ?? {};
  return {
    email,
    phones: phones?.collection.map(({ isoCode: country, phoneNumber: number }) => ({
      country,
      number,
    })),
  };
});

/** What the airline is told of somebody beside first and last name. */
const listFacts = (person: BookingTravelerSimplifiedModel | BookingTravelerUIModel) =>
  [
    person.middleName,
    person.dateOfBirth,
    person.gender,
    person.email,
    person.phones?.collection[0]?.phoneNumber,
    person.ktn,
    person.redressNumber,
    person.frequentFlyerNumber,
  ].map((fact) => fact || null);

/** Whether the cart has somebody as they are now: the member with their number, and all that was corrected since. */
const isKnownTo = (
  cart: BookingShoppingCartUIModel | null | undefined,
  index: number,
  passenger: BookingTravelerSimplifiedModel,
): boolean => {
  const booked = cart?.getTravelerInfoByIndex(index);
  if (!booked?.firstName) return true;
  const isSomebodyElse =
    booked.dateOfBirth !== passenger.dateOfBirth && !canBeSamePerson(booked, passenger);
  return (
    isSomebodyElse ||
    (haveSameNames(booked, passenger) && isSameData(listFacts(booked), listFacts(passenger)))
  );
};

/** The cart with its travellers as they are known by now; nothing where it has them so. */
export const recogniseInCart = (state: RootState): BookingShoppingCartUIModel | undefined => {
  const { bookingShoppingCart: cart } = state.booking;
  const slots = getTravelerSlots(state);
  const isNews = slots.some(
    ({ passenger }, index) => passenger && !isKnownTo(cart, index, passenger),
  );
  return isNews ? cart?.setTravelers(slots.flatMap(({ passenger }) => passenger ?? [])) : undefined;
};

/** The United States ask why their people travel to Cuba. */
export const asksCubaPurpose = (state: RootState): boolean => {
  const { destination, isUSAPax } = getSearchForm(state);
  return Boolean(isUSAPax && destination && destination.code === 'HAV');
};

/** What the booking asks of a traveller, of all that a profile can hold. */
const TRAVELER_FIELDS = [
  'firstName',
  'middleName',
  'lastName',
  'nickname',
  'gender',
  'dateOfBirth',
  'email',
  'phone',
  'ktn',
  'redressNumber',
  'frequentFlyerProgram',
  'frequentFlyerNumber',
] as const satisfies readonly ProfileField[];
type TravelerField = (typeof TRAVELER_FIELDS)[number];

/** What the form of a traveller holds. */
export type TravelerValues = PersonValues & BookingPassenger;

const toTraveler = (person: UserProfilePassengerUIModel): TravelerValues => {
  const known = toKnownValues(person);
  return {
    id: String(person.id),
    countryCode: person.countryOfResidence,
    ...Object.fromEntries(TRAVELER_FIELDS.map((field) => [field, known[field]])),
  };
};

/** The member, and those whom the member has saved. */
const getKnownTravelers = createSelector(getMember, (profile): readonly TravelerValues[] =>
  profile
    ? [
        { ...toTraveler(profile.passengerData), ...identify(profile) },
        ...profile.travelers.items.map(toTraveler),
      ]
    : [],
);

/** Somebody who was saved from the booking has no number of the profile yet. */
const isSame = (one: TravelerValues, other: BookingPassenger = {}): boolean =>
  one.id === other.id || (Boolean(one.nickname) && one.nickname === other.nickname);

/** Who of the member's people can take a place: those of its age on the day of the flight. */
export const getTravelersFor = createSelector(
  getKnownTravelers,
  getTravelerSlots,
  getBookingDepartingDate,
  (_state: RootState, slot: number) => slot,
  (known, slots, departure, slot) =>
    known
      .filter(
        ({ dateOfBirth }) => getPaxType(dateOfBirth, departure ?? undefined) === slots[slot]?.type,
      )
      .map((traveler) => ({
        traveler,
        isTaken: slots.some(({ passenger }) => isSame(traveler, passenger)),
      })),
);

/** What a booking has for a field of the profile. A number belongs to its programme. */
const readField = (person: BookingTravelerSimplifiedModel | undefined, field: TravelerField) => {
  if (field === 'phone') return person?.phones.collection[0];
  if (field === 'frequentFlyerProgram' || field === 'frequentFlyerNumber') {
    return [person?.frequentFlyerProgram, person?.frequentFlyerNumber];
  }
  return person?.[field] || null;
};

interface Place {
  slot: number;
  traveler: TravelerValues;
  /** Whether the member's profile takes over what was typed. */
  isSaved?: boolean;
}

/** Gives a place of the booking to somebody. The travellers' page tells when the profile did not take them. */
export const takePlace =
  ({ slot, traveler, isSaved = false }: Place): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const readPlace = () => getTravelerSlots(getState())[slot];
    const { type, passenger: before } = readPlace() ?? {};
    dispatch(updateSelectedPassengers(slot, { ...traveler, paxType: type }));
    if (!isSaved) return;
    const nickname = traveler.nickname ?? '';
    const findSaved = () =>
      getMember(getState())?.travelers.items.find((known) => known.nickname === nickname);
    const isKnown = findSaved() !== undefined;
    // The profile may know more by now than when somebody was chosen from it: only what was changed here goes there.
    const hasRest =
      isKnown && before?.nickname === nickname && !getState().booking.profileActionFail;
    const after = readPlace()?.passenger;
    const shown = TRAVELER_FIELDS.filter(
      (field) => !hasRest || !isSameData(readField(before, field), readField(after, field)),
    );
    if (shown.length === 0) return;
    const owner = isKnown ? { nickname } : 'new';
    const refusal = await dispatch(savePerson({ owner, values: traveler, shown }));
    if (refusal) {
      const action = isKnown ? PROFILE_ACTIONS.UPDATE : PROFILE_ACTIONS.ADD;
      dispatch(profileActionTravelerFail(action, true));
    }
  };

/**
 * Does what brings corrections into the member's profile. Whoever has a place in a booking that has begun flies as
 * corrected; what was typed for that booking alone stays.
 */
export const followCorrections =
  <Answer>(work: AppThunk<Promise<Answer>>): AppThunk<Promise<Answer>> =>
  async (dispatch, getState) => {
    const member = getMember(getState());
    const before = getKnownTravelers(getState());
    const answer = await dispatch(work);
    const after = getKnownTravelers(getState());
    listTravelers(getState()).forEach((traveler, slot) => {
      // By the name from before: the new one is not theirs in the booking yet.
      const passenger = recognise(traveler, member);
      const find = (known: readonly TravelerValues[]) =>
        new BookingTravelerSimplifiedModel(known.find((one) => isSame(one, passenger)));
      const [was, is] = [find(before), find(after)];
      const news = TRAVELER_FIELDS.filter((field) => {
        const old = readField(was, field);
        return (
          !isSameData(old, readField(is, field)) && isSameData(old, readField(passenger, field))
        );
      }).map((field) => (field === 'phone' ? 'phones' : field));
      if (!passenger || !is.firstName || news.length === 0) return;
      const corrected = Object.fromEntries(news.map((name) => [name, is[name]]));
      dispatch(updateSelectedPassengers(slot, { ...passenger, ...corrected }));
    });
    return answer;
  };

/** Saves what was corrected of somebody in the member's profile. */
export const correctPerson = (change: PersonChange) => followCorrections(savePerson(change));
