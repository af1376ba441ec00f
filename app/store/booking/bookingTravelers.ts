import { createSelector } from 'reselect';

import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';
import {
  isFieldDifferent,
  isSameTraveler,
  COMPARED_FIELDS,
  listProfileTravelers,
  toPassenger,
  linkToMember,
  applyProfileCorrections,
  TRAVELER_FIELDS,
  type TravelerValues,
} from '#/models/booking/profileTravelers';
import { parsePassengerCounts, listPassengerTypes } from '#/models/booking/searchCodes';
import type { TravelerSlot } from '#/models/booking/travelerSlots';
import { PROFILE_ACTIONS } from '#/models/cart/markets';
import { dateOfBirth as checkDateOfBirth } from '#/models/forms/dateOfBirth';
import { canBeSamePerson } from '#/models/person/canBeSamePerson';
import { haveSameNames, type Person } from '#/models/person/findProfilePassenger';
import type { AppThunk, RootState } from '#/store/asyncActions';
import type { Contact } from '#/store/payment/payable';
import { profileActionTravelerFail } from '#/store/profile/profileActions';
import { getPerson, savePerson } from '#/store/profile/savePerson';
import { getMember } from '#/store/sessionSelectors';

import { updateSelectedPassengers } from './bookingFlowActions';
import { getBookingDepartingDate } from './bookingResults';
import { getSearchForm } from './bookingSearch';

export const getTravelerSlots = createSelector(
  ({ booking }: RootState) => booking.bookingShoppingCart?.travelersCode,
  ({ booking }: RootState) => booking.bookingShoppingCart?.travelerInfo,
  ({ booking }: RootState) => booking.selectedPassengers,
  getMember,
  (travelersCode, travelers, passengers, member): readonly TravelerSlot[] =>
    listPassengerTypes(parsePassengerCounts(travelersCode)).map((type, index, types) => {
      const traveler = travelers?.collection.get(index);
      const passenger = passengers?.[index] ?? (traveler && toPassenger(traveler));
      return {
        type,
        number: index - types.indexOf(type),
        selectedPassenger: linkToMember(passenger, member),
      };
    }),
);

/**
 * Returns the travelers by slot, including those for whom the cart has no slot yet, as before the
 * first flight is selected.
 */
export const getTravelersBySlot = (
  state: RootState,
): readonly (BookingTravelerSimplifiedModel | undefined)[] => {
  const assignedTravelers = getTravelerSlots(state).map(
    ({ selectedPassenger }) => selectedPassenger,
  );
  return [
    ...assignedTravelers,
    ...(state.booking.selectedPassengers ?? []).slice(assignedTravelers.length),
  ];
};

export const getBookingContact = createSelector(getTravelerSlots, ([first]): Contact => {
  const { email, phones } = first?.selectedPassenger ?? {};
  return {
    email,
    phones: phones?.collection.map(({ isoCode: country, phoneNumber: number }) => ({
      country,
      number,
    })),
  };
});

/**
 * The fields that the server returns as they were sent. It changes the spelling of names, and never
 * gets the nickname.
 */
const ECHOED_FIELDS = COMPARED_FIELDS.filter(
  (field) => !['firstName', 'lastName', 'nickname'].includes(field),
);

/** False if only the name or only the date of birth was corrected. */
const isAnotherPerson = (before: Person, now: Person): boolean =>
  before.dateOfBirth !== now.dateOfBirth && !canBeSamePerson(before, now);

/**
 * False if the cart contains this traveler with outdated data, as before a sign-in has added the
 * member's number or a name was corrected.
 */
const isTravelerUpToDate = (
  cart: BookingShoppingCartUIModel | null | undefined,
  index: number,
  passenger: BookingTravelerSimplifiedModel,
): boolean => {
  const traveler = cart?.getTravelerInfoByIndex(index);
  const booked = traveler && toPassenger(traveler);
  if (!booked) return true;
  const isCorrected =
    !haveSameNames(booked, passenger) || ECHOED_FIELDS.some(isFieldDifferent(booked, passenger));
  return isAnotherPerson(booked, passenger) || !isCorrected;
};

export const getCartWithCurrentTravelers = (
  state: RootState,
): BookingShoppingCartUIModel | undefined => {
  const { bookingShoppingCart: cart } = state.booking;
  const changedTravelers = getTravelerSlots(state).map(({ selectedPassenger: passenger }, index) =>
    passenger && !isTravelerUpToDate(cart, index, passenger) ? passenger : undefined,
  );
  if (!cart || !changedTravelers.some(Boolean)) return undefined;
  const cartTravelers = cart.getTravelersCollection() ?? [];
  return cart.setTravelers(
    cartTravelers.map((traveler, index) => changedTravelers[index] ?? traveler),
  );
};

/** Travelers from the United States have to state why they travel to Cuba. */
export const needsCubaTravelPurpose = (state: RootState): boolean => {
  const { destination, isUSAPax } = getSearchForm(state);
  return Boolean(isUSAPax && destination && destination.code === 'HAV');
};

const getProfileTravelers = createSelector(getMember, (profile) =>
  profile ? listProfileTravelers(profile) : [],
);

/**
 * The travelers of the member's profile whose age fits a slot. Travelers without a date of birth
 * are included, and have to enter it after they are selected.
 */
export const getTravelersForSlot = createSelector(
  getProfileTravelers,
  getTravelerSlots,
  getBookingDepartingDate,
  (_state: RootState, slot: number) => slot,
  (travelers, slots, departureDate, passengerIndex) => {
    const trip = { paxType: slots[passengerIndex]?.type, departureDate };
    return travelers
      .filter(
        ({ dateOfBirth }) =>
          !dateOfBirth || !checkDateOfBirth(dateOfBirth, trip, { passengerIndex }),
      )
      .map((traveler) => ({
        traveler,
        isTaken: slots.some(({ selectedPassenger }) => isSameTraveler(traveler, selectedPassenger)),
      }));
  },
);

interface SlotAssignment {
  slot: number;
  traveler: TravelerValues;
  previousTraveler?: BookingTravelerSimplifiedModel;
  isSaved?: boolean;
}

/**
 * Children who are not in the profile have the residence of the first traveler. When that is
 * corrected, theirs changes, too.
 */
const updateChildrenResidence =
  (
    previousTraveler: BookingTravelerSimplifiedModel,
    { countryCode, stateCode }: BookingTravelerSimplifiedModel,
  ): AppThunk<void> =>
  (dispatch, getState) =>
    getTravelerSlots(getState()).forEach(({ type, selectedPassenger: passenger }, slot) => {
      const isEnteredChild = type === 'CHILD' && passenger && !passenger.id;
      const hadSameResidence =
        passenger?.countryCode === previousTraveler.countryCode &&
        passenger?.stateCode === previousTraveler.stateCode;
      if (isEnteredChild && hadSameResidence) {
        dispatch(updateSelectedPassengers(slot, { ...passenger, countryCode, stateCode }));
      }
    });

export const assignTravelerToSlot =
  ({
    slot,
    traveler,
    previousTraveler,
    isSaved = false,
  }: SlotAssignment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const getSlot = () => getTravelerSlots(getState())[slot];
    const { type, selectedPassenger: currentTraveler } = getSlot() ?? {};
    const enteredTraveler = new BookingTravelerSimplifiedModel({ ...traveler, paxType: type });
    // The profile may have been fetched while the form was open.
    const isCorrected =
      currentTraveler &&
      previousTraveler &&
      currentTraveler.id === previousTraveler.id &&
      enteredTraveler.id === previousTraveler.id;
    const person = isCorrected
      ? applyProfileCorrections(enteredTraveler, previousTraveler, currentTraveler)
      : enteredTraveler;
    dispatch(updateSelectedPassengers(slot, person));
    if (slot === 0 && currentTraveler?.countryCode && person.countryCode) {
      dispatch(updateChildrenResidence(currentTraveler, person));
    }
    if (!isSaved) return;
    const nickname = traveler.nickname ?? '';
    const [, ...savedTravelers] = getProfileTravelers(getState());
    const savedTraveler = savedTravelers.find((candidate) => candidate.nickname === nickname);
    // Another device may have changed the profile since the traveler was selected. So save only
    // what was changed here, and what an earlier save has failed to send.
    const isUpToDate =
      currentTraveler?.nickname === nickname && !getState().booking.profileActionFail;
    const previousData = isUpToDate
      ? currentTraveler
      : new BookingTravelerSimplifiedModel(savedTraveler);
    const changedFields = savedTraveler
      ? TRAVELER_FIELDS.filter(isFieldDifferent(previousData, person))
      : TRAVELER_FIELDS;
    if (changedFields.length === 0) return;
    const owner = savedTraveler ? { nickname } : 'new';
    const values = { ...person, phone: person.phones.collection[0] };
    const errorCode = await dispatch(savePerson({ owner, values, fields: changedFields }));
    if (!errorCode) return;
    const action = savedTraveler ? PROFILE_ACTIONS.UPDATE : PROFILE_ACTIONS.ADD;
    dispatch(profileActionTravelerFail(action, true));
    // Another device has given the nickname to another person meanwhile, who keeps it.
    const { selectedPassenger: passenger } = getSlot() ?? {};
    const isTaken = isAnotherPerson(getPerson(getState(), { nickname }), traveler);
    if (isTaken && passenger?.nickname === nickname) {
      dispatch(updateSelectedPassengers(slot, { ...passenger, nickname: null }));
    }
  };
