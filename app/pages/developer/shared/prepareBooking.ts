import { toDate } from '#/config/dates/dateLibrary';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { FareType } from '#/models/booking/fareTypes';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import type { Leg } from '#/models/booking/Leg';
import { getTravelersCode } from '#/models/booking/searchCodes';
import { TripTypes } from '#/models/booking/tripTypes';
import { initialize } from '#/reducers/form';
import {
  createBookingShoppingCart,
  searchDetailedFares,
  submitBookingPayment,
  updateBookingShoppingCart,
} from '#/store/api/bookingActions';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';

/** How the booking is paid, or why it is not yet. */
export type Payment = 'by card' | 'in cash' | 'held' | 'refused';

/** A booking to begin with. */
export interface SampleBookingOptions {
  from: string;
  to: string;
  /** Days from today. Without a way back it is a one-way flight. */
  departsInDays: number;
  returnsInDays?: number;
  passengers: { ADULT: number; CHILD: number; INFANT: number };
  fareType: FareType;
  payment: Payment;
}

/** Two adults with an infant fly to Cancún and back. */
export const defaultBookingOptions: SampleBookingOptions = {
  from: 'MEX',
  to: 'CUN',
  departsInDays: 40,
  returnsInDays: 47,
  passengers: { ADULT: 2, CHILD: 0, INFANT: 1 },
  fareType: 'COACH_CL',
  payment: 'by card',
};

const getDateInDays = (days: number) => toDate().add(days, 'day').format('YYYY-MM-DD');

const adults = ['Ana Rivera', 'Luis Pardo', 'Eva Sol', 'Ivo Luna', 'Noa Mar'];
const children = ['Mia Rivera', 'Teo Pardo', 'Zoe Sol'];
const infants = ['Leo Rivera', 'Gil Pardo', 'Isa Sol'];

const people = ({ ADULT, CHILD, INFANT }: SampleBookingOptions['passengers']) =>
  [
    ...adults.slice(0, ADULT).map((name) => ({ name, dateOfBirth: '1990-01-01' })),
    ...children.slice(0, CHILD).map((name) => ({ name, dateOfBirth: getDateInDays(-2500) })),
    ...infants.slice(0, INFANT).map((name) => ({ name, dateOfBirth: getDateInDays(-200) })),
  ].map(({ name, dateOfBirth }) => {
    const [firstName = '', lastName = ''] = name.split(' ');
    const phone = { isoCode: 'MX', phoneNumber: '5512345678' };
    return { firstName, lastName, dateOfBirth, phone, email: 'ana.rivera@example.com' };
  });

/** The first flight that has room in the fare, or else in any. */
const findAvailableFare = (
  legs: readonly Leg[],
  { fareType: wanted, passengers }: SampleBookingOptions,
) => {
  const offers = legs.flatMap((leg) =>
    leg
      .getAvailableFares(passengers.ADULT + passengers.CHILD)
      .map((legFare) => ({ segments: leg.segments, legFare })),
  );
  return offers.find(({ legFare }) => legFare.fareType === wanted) ?? offers[0]!;
};

/** Fills in the search, and puts the first flights that it finds into a new cart. */
export const createCartWithFlights =
  (wish: SampleBookingOptions): AppThunk<Promise<BookingShoppingCartUIModel | Failure>> =>
  async (dispatch, getState) => {
    const { storefront } = getState().storefront;
    const { language } = getState().language;
    const { airportsMapModel } = getState().airport;
    const { from, to, departsInDays, returnsInDays, passengers } = wish;
    const travelers = getTravelersCode(passengers);
    const departing = getDateInDays(departsInDays);
    const returning = returnsInDays === undefined ? undefined : getDateInDays(returnsInDays);
    dispatch(
      initialize(BOOK_A_FLIGHT_FORM_ID, {
        flightType: returning ? TripTypes.ROUND_TRIP : TripTypes.ONE_WAY,
        origin: airportsMapModel.getAirportByCode(from),
        destination: airportsMapModel.getAirportByCode(to),
        departing,
        returning,
        passengers,
      }),
    );
    const empty = await dispatch(createBookingShoppingCart(storefront));
    if (isFailure(empty)) return empty;
    const route = `${from}_${to}_${departing}${returning ? `.${to}_${from}_${returning}` : ''}`;
    const found = await dispatch(
      searchDetailedFares(false, route, travelers, storefront, '', '', empty.getCartId() ?? ''),
    );
    if (isFailure(found)) return found;
    const [outward, ...further] = found.collection!.map(({ collection }) =>
      findAvailableFare(collection, wish),
    );
    const chosen = further.reduce(
      (cart, choice, index) => cart.addFareChoice(choice, index + 1),
      empty.setTravelersCodeAndFareChoice(travelers, outward!),
    );
    return dispatch(updateBookingShoppingCart(storefront, language, chosen));
  };

/** The same with its travellers in it. */
export const prepareBooking =
  (wish = defaultBookingOptions): AppThunk<Promise<BookingShoppingCartUIModel | Failure>> =>
  async (dispatch, getState) => {
    const chosen = await dispatch(createCartWithFlights(wish));
    if (isFailure(chosen)) return chosen;
    const { storefront, language } = getState();
    const named = chosen.setTravelers(people(wish.passengers));
    return dispatch(updateBookingShoppingCart(storefront.storefront, language.language, named));
  };

/** Test cards of the airline, which holds the booking of a refused one. */
const CARD_NUMBERS: Partial<Record<Payment, string>> = { refused: '4000000000000127' };
const ACCEPTED_CARD_NUMBER = '4111111111111111';

const toPaymentInfo = (payment: Payment) =>
  payment === 'in cash'
    ? ({ paymentType: 'CASH', paymentInfo: {} } as const)
    : ({
        paymentType: 'CARD',
        paymentInfo: {
          paymentCard: {
            cardType: 'VISA',
            cardCode: 'BA',
            expiryDate: '2099-01',
            ccNumber: CARD_NUMBERS[payment] ?? ACCEPTED_CARD_NUMBER,
          },
          securityCode: '987',
        },
      } as const);

/** The same, ordered. */
export const payBooking =
  (wish: SampleBookingOptions): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const { storefront } = getState().storefront;
    const { language } = getState().language;
    const prepared = await dispatch(prepareBooking(wish));
    if (isFailure(prepared)) return prepared;
    const model =
      wish.payment === 'held'
        ? await dispatch(
            updateBookingShoppingCart(storefront, language, prepared.setFareLockOfferSelect(true)),
          )
        : prepared;
    if (isFailure(model)) return model;
    return dispatch(
      submitBookingPayment(storefront, language, {
        model,
        currentTotal: model.meta?.total?.currency?.total ?? 0,
        currency: model.getCurrencyCode() ?? '',
        ...toPaymentInfo(wish.payment),
      }),
    );
  };
