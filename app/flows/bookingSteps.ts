import { DeviceUtils } from '#/config/DeviceUtils';
import { NavigationService } from '#/config/NavigationService';
import type BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';
import { isTravelerForm } from '#/models/booking/formIds';
import { haveSomebodyTwice } from '#/models/booking/paidBooking';
import { dateOfBirth } from '#/models/forms/dateOfBirth';
import { describeTrip, type FlightSearch } from '#/reducers/bookingState';
import { destroy } from '#/reducers/form';
import { isLeftByAnother } from '#/reducers/leaving';
import type { Order } from '#/reducers/orders';
import { getBookingSubject } from '#/store/api/bookingActions';
import type { AppThunk, RootState } from '#/store/asyncActions';
import {
  leaveCart,
  resetBooking,
  saveFlightSearch,
  updateSelectedPassengers,
} from '#/store/bookingFlowActions';
import { listTravelers } from '#/store/bookingTravelers';
import { getBookingCartId, hasBegunBooking } from '#/store/keptBooking';
import { closeConfirmation } from '#/store/orders/paidBookings';
import { fullyResetSeatmap } from '#/store/seatmapActions';
import { getMemberNumber } from '#/store/sessionSelectors';

/** The search lies under the modal that holds all further steps. */
const SEARCH = 1;

/** Android first draws the press that leads back. */
const DELAY = DeviceUtils.isIOS ? 0 : 50;

/** Closes the top screens of the booking, a moment later. */
export const doBackStepInBookingFlow = (componentId: string, count?: number): void => {
  setTimeout(() => {
    // The traveller may have left the booking meanwhile.
    NavigationService.pop(componentId, count).catch(() => undefined);
  }, DELAY);
};

/** How many screens of each step are open. */
type FlowController = Readonly<Record<number, number | undefined>>;

const countScreens = (target: number, current: number, open?: FlowController | null): number => {
  if (!open) return current - target;
  if (target >= current) return (open[target] ?? 0) - 1;
  return Array.from({ length: current - target }, (_, index) => open[target + index] ?? 0).reduce(
    (sum, count) => sum + count,
    0,
  );
};

/** Leads back to the first screen of a step. */
export const goBackInBookingFlow = (
  targetStep: number,
  componentId: string,
  currentStep: number,
  flowController?: FlowController | null,
): void => {
  if (targetStep === SEARCH) {
    void NavigationService.dismissAllModals();
    return;
  }
  const count = countScreens(targetStep, currentStep, flowController);
  if (count > 0) doBackStepInBookingFlow(componentId, count);
};

/** Whether a search is the one whose cart is still held, or whose flights are chosen again in a new one. */
const goesOn = (state: RootState, search: FlightSearch): boolean => {
  const [last] = state.booking.recentSearches;
  return (
    hasBegunBooking(state) &&
    last !== undefined &&
    describeTrip(last) === describeTrip(search) &&
    (last.passengers.promoCode || '') === (search.passengers.promoCode || '')
  );
};

type Person = BookingTravelerSimplifiedModel;

/** Everybody takes a place of their age on the day of the flight, or else one of the kind that they had. */
const placePeople = (people: readonly Person[], search: FlightSearch): (Person | undefined)[] => {
  const left = [...people];
  const take = (fits: (person: Person) => boolean): Person | undefined => {
    const index = left.findIndex(fits);
    return index < 0 ? undefined : left.splice(index, 1)[0];
  };
  const places = (['ADULT', 'CHILD', 'INFANT'] as const).flatMap((type) =>
    Array.from({ length: search.passengers[type] }, () => type),
  );
  const taken = places.map((paxType, passengerIndex) => {
    const place = { paxType, departureDate: search.departing };
    return take((person) => !dateOfBirth(person.dateOfBirth, place, { passengerIndex }));
  });
  return places.map((type, index) => taken[index] ?? take(({ paxType }) => paxType === type));
};

/** Forgets the booking but for the people: who looks for another day need not type them again. */
const beginAnew =
  (search: FlightSearch): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const known = listTravelers(state).filter((person) => person !== undefined);
    dispatch(leaveCart({ keepsPeople: false }));
    dispatch(fullyResetSeatmap());
    // Whom a former member was typing flies with nobody else, whose booking this is now.
    if (known.length === 0 && isLeftByAnother(state.booking, getMemberNumber(state))) {
      const typed = Object.keys(state.form).filter(isTravelerForm);
      typed.forEach((form) => dispatch(destroy(form)));
    }
    placePeople(known, search).forEach(
      (person, index) => person && dispatch(updateSelectedPassengers(index, person)),
    );
  };

/** Begins to book what was searched. The same search goes on with its cart, or with what that held. */
export const startBooking =
  (search: FlightSearch): AppThunk =>
  (dispatch, getState) => {
    if (!goesOn(getState(), search)) dispatch(beginAnew(search));
    dispatch(saveFlightSearch(search));
  };

/** Closes all that was opened for the booking, and gives it up. */
export const endBooking = (): AppThunk<Promise<void>> => async (dispatch) => {
  await NavigationService.dismissAllModals();
  dispatch(resetBooking());
};

/** A booking is paid, and its confirmation closed. Another one that was begun meanwhile stays. */
export const endPaidBooking =
  (pnrCode: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { bookingShoppingCart: cart } = state.booking;
    const purchase = state.purchases[pnrCode];
    const isBegunAnew = cart && (!purchase || haveSomebodyTwice(purchase, cart));
    const isOwn = ({ cartId, subject }: Order) =>
      cartId === getBookingCartId(state) || (isBegunAnew && subject === getBookingSubject(cart));
    if (state.orders.some((order) => order.pnrCode === pnrCode && isOwn(order)))
      dispatch(resetBooking());
    dispatch(closeConfirmation(pnrCode));
  };
