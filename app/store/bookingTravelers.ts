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
import { haveSameNames } from '#/models/person/findProfilePassenger';
import type { AppThunk, RootState } from '#/store/asyncActions';

import { profileActionTravelerFail } from './api/profileActions';
import { updateSelectedPassengers } from './bookingFlowActions';
import { getBookingDepartingDate } from './bookingResults';
import { getSearchForm } from './bookingSearch';
import type { Contact } from './payment/payable';
import { getPerson, savePerson } from './savePerson';
import { getMember } from './sessionSelectors';

/** The places of the new booking, one for everybody who was searched for, and who takes them. */
export const getTravelerSlots = createSelector(
  ({ booking }: RootState) => booking.bookingShoppingCart?.travelersCode,
  ({ booking }: RootState) => booking.bookingShoppingCart?.travelerInfo,
  ({ booking }: RootState) => booking.selectedPassengers,
  getMember,
  (travelersCode, travelers, passengers, member): readonly TravelerSlot[] =>
    listPassengerTypes(parsePassengerCounts(travelersCode)).map((type, index, places) => {
      const traveler = travelers?.collection.get(index);
      const passenger = passengers?.[index] ?? (traveler && toPassenger(traveler));
      return {
        type,
        number: index - places.indexOf(type),
        selectedPassenger: linkToMember(passenger, member),
      };
    }),
);

/** Who travels, in their places: also of those for whom the cart has none, as before its first flight. */
export const getTravelersBySlot = (
  state: RootState,
): readonly (BookingTravelerSimplifiedModel | undefined)[] => {
  const placed = getTravelerSlots(state).map(({ selectedPassenger }) => selectedPassenger);
  return [...placed, ...(state.booking.selectedPassengers ?? []).slice(placed.length)];
};

/** How to reach the first traveller. */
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

/** What the airline gives back as it was told. Names it writes in its own way, and it hears of no nickname. */
const ECHOED_FIELDS = COMPARED_FIELDS.filter(
  (field) => !['firstName', 'lastName', 'nickname'].includes(field),
);

/** Whether the cart has somebody as they are now: the member with their number, and all that was corrected since. */
const isTravelerUpToDate = (
  cart: BookingShoppingCartUIModel | null | undefined,
  index: number,
  passenger: BookingTravelerSimplifiedModel,
): boolean => {
  const traveler = cart?.getTravelerInfoByIndex(index);
  const booked = traveler && toPassenger(traveler);
  if (!booked) return true;
  const isSomebodyElse =
    booked.dateOfBirth !== passenger.dateOfBirth && !canBeSamePerson(booked, passenger);
  const isCorrected =
    !haveSameNames(booked, passenger) || ECHOED_FIELDS.some(isFieldDifferent(booked, passenger));
  return isSomebodyElse || !isCorrected;
};

/** The cart with its travellers as they are known by now; nothing where it has them so. */
export const getCartWithCurrentTravelers = (
  state: RootState,
): BookingShoppingCartUIModel | undefined => {
  const { bookingShoppingCart: cart } = state.booking;
  const news = getTravelerSlots(state).map(({ selectedPassenger: passenger }, index) =>
    passenger && !isTravelerUpToDate(cart, index, passenger) ? passenger : undefined,
  );
  if (!cart || !news.some(Boolean)) return undefined;
  const booked = cart.getTravelersCollection() ?? [];
  return cart.setTravelers(booked.map((traveler, index) => news[index] ?? traveler));
};

/** The United States ask why their people travel to Cuba. */
export const needsCubaTravelPurpose = (state: RootState): boolean => {
  const { destination, isUSAPax } = getSearchForm(state);
  return Boolean(isUSAPax && destination && destination.code === 'HAV');
};

/** The member, and those whom the member has saved. */
const getProfileTravelers = createSelector(getMember, (profile) =>
  profile ? listProfileTravelers(profile) : [],
);

/** Who of the member's people can take a place. Whoever has no birth date there is asked for it once they are chosen. */
export const getTravelersForSlot = createSelector(
  getProfileTravelers,
  getTravelerSlots,
  getBookingDepartingDate,
  (_state: RootState, slot: number) => slot,
  (known, slots, departureDate, passengerIndex) => {
    const trip = { paxType: slots[passengerIndex]?.type, departureDate };
    return known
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
  /** Who had the place when the form opened in which they were corrected. */
  previousTraveler?: BookingTravelerSimplifiedModel;
  /** Whether the member's profile takes over what was typed. */
  isSaved?: boolean;
}

/** Children who are not in a profile were said to live with the first traveller: they do so as well once that is corrected. */
const updateChildrenResidence =
  (
    from: BookingTravelerSimplifiedModel,
    { countryCode, stateCode }: BookingTravelerSimplifiedModel,
  ): AppThunk<void> =>
  (dispatch, getState) =>
    getTravelerSlots(getState()).forEach(({ type, selectedPassenger: passenger }, slot) => {
      const isTyped = type === 'CHILD' && passenger && !passenger.id;
      const livedThere =
        passenger?.countryCode === from.countryCode && passenger?.stateCode === from.stateCode;
      if (isTyped && livedThere) {
        dispatch(updateSelectedPassengers(slot, { ...passenger, countryCode, stateCode }));
      }
    });

/** Gives a place of the booking to somebody. The travellers' page tells when the profile did not take them. */
export const assignTravelerToSlot =
  ({
    slot,
    traveler,
    previousTraveler,
    isSaved = false,
  }: SlotAssignment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const readPlace = () => getTravelerSlots(getState())[slot];
    const { type, selectedPassenger: before } = readPlace() ?? {};
    const typed = new BookingTravelerSimplifiedModel({ ...traveler, paxType: type });
    // The profile may have been read while the form was open.
    const isCorrected =
      before &&
      previousTraveler &&
      before.id === previousTraveler.id &&
      typed.id === previousTraveler.id;
    const person = isCorrected ? applyProfileCorrections(typed, previousTraveler, before) : typed;
    dispatch(updateSelectedPassengers(slot, person));
    if (slot === 0 && before?.countryCode && person.countryCode) {
      dispatch(updateChildrenResidence(before, person));
    }
    if (!isSaved) return;
    const nickname = traveler.nickname ?? '';
    const [, ...saved] = getProfileTravelers(getState());
    const known = saved.find((one) => one.nickname === nickname);
    // The profile may know more by now than when somebody was chosen from it: only what was changed here goes there, and
    // what an earlier save could not bring.
    const isUpToDate = before?.nickname === nickname && !getState().booking.profileActionFail;
    const former = isUpToDate ? before : new BookingTravelerSimplifiedModel(known);
    const shown = known
      ? TRAVELER_FIELDS.filter(isFieldDifferent(former, person))
      : TRAVELER_FIELDS;
    if (shown.length === 0) return;
    const owner = known ? { nickname } : 'new';
    const values = { ...person, phone: person.phones.collection[0] };
    const refusal = await dispatch(savePerson({ owner, values, shown }));
    if (!refusal) return;
    const action = known ? PROFILE_ACTIONS.UPDATE : PROFILE_ACTIONS.ADD;
    dispatch(profileActionTravelerFail(action, true));
    // Another phone has given the name to somebody else meanwhile, who keeps it and all that is known of them.
    const { selectedPassenger: passenger } = readPlace() ?? {};
    const isTaken = !canBeSamePerson(getPerson(getState(), { nickname }), traveler);
    if (isTaken && passenger?.nickname === nickname) {
      dispatch(updateSelectedPassengers(slot, { ...passenger, nickname: null }));
    }
  };
