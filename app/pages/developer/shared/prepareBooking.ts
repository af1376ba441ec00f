import { toDate } from '#/config/dates/dateLibrary';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { FareType } from '#/models/booking/fareTypes';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import type { Leg } from '#/models/booking/Leg';
import type { PassengerCounts } from '#/models/booking/passengerTypes';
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

export type Payment = 'by card' | 'in cash' | 'fare lock' | 'declined card';

export interface SampleBookingOptions {
  from: string;
  to: string;
  /** Days from today. Without `returnsInDays`, it is a one-way flight. */
  departsInDays: number;
  returnsInDays?: number;
  passengers: PassengerCounts;
  fareType: FareType;
  payment: Payment;
}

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

const createTravelers = ({ ADULT, CHILD, INFANT }: SampleBookingOptions['passengers']) =>
  [
    ...adults.slice(0, ADULT).map((name) => ({ name, dateOfBirth: '1990-01-01' })),
    ...children.slice(0, CHILD).map((name) => ({ name, dateOfBirth: getDateInDays(-2500) })),
    ...infants.slice(0, INFANT).map((name) => ({ name, dateOfBirth: getDateInDays(-200) })),
  ].map(({ name, dateOfBirth }) => {
    const [firstName = '', lastName = ''] = name.split(' ');
    const phone = { isoCode: 'MX', phoneNumber: '5512345678' };
    return { firstName, lastName, dateOfBirth, phone, email: 'ana.rivera@example.com' };
  });

const findAvailableFare = (
  legs: readonly Leg[],
  { fareType: preferredFareType, passengers }: SampleBookingOptions,
) => {
  const offers = legs.flatMap((leg) =>
    leg
      .getAvailableFares(passengers.ADULT + passengers.CHILD)
      .map((legFare) => ({ segments: leg.segments, legFare })),
  );
  return offers.find(({ legFare }) => legFare.fareType === preferredFareType) ?? offers[0]!;
};

export const createCartWithFlights =
  (options: SampleBookingOptions): AppThunk<Promise<BookingShoppingCartUIModel | Failure>> =>
  async (dispatch, getState) => {
    const { storefront } = getState().storefront;
    const { language } = getState().language;
    const { airportsMapModel } = getState().airport;
    const { from, to, departsInDays, returnsInDays, passengers } = options;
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
    const emptyCart = await dispatch(createBookingShoppingCart(storefront));
    if (isFailure(emptyCart)) return emptyCart;
    const route = `${from}_${to}_${departing}${returning ? `.${to}_${from}_${returning}` : ''}`;
    const results = await dispatch(
      searchDetailedFares({
        multiCity: false,
        cityPairDateCodes: route,
        travelersCode: travelers,
        storeCode: storefront,
        couponCode: '',
        discountCode: '',
        cartId: emptyCart.getCartId() ?? '',
      }),
    );
    if (isFailure(results)) return results;
    const [outboundFare, ...otherFares] = results.collection!.map(({ collection }) =>
      findAvailableFare(collection, options),
    );
    const cartWithFlights = otherFares.reduce(
      (cart, fare, index) => cart.addFareChoice(fare, index + 1),
      emptyCart.setTravelersCodeAndFareChoice(travelers, outboundFare!),
    );
    return dispatch(updateBookingShoppingCart(storefront, language, cartWithFlights));
  };

export const prepareBooking =
  (options = defaultBookingOptions): AppThunk<Promise<BookingShoppingCartUIModel | Failure>> =>
  async (dispatch, getState) => {
    const cartWithFlights = await dispatch(createCartWithFlights(options));
    if (isFailure(cartWithFlights)) return cartWithFlights;
    const { storefront, language } = getState();
    const cartWithTravelers = cartWithFlights.setTravelers(createTravelers(options.passengers));
    return dispatch(
      updateBookingShoppingCart(storefront.storefront, language.language, cartWithTravelers),
    );
  };

/** Test cards. If the card is declined, the airline holds the booking. */
const CARD_NUMBERS: Partial<Record<Payment, string>> = { 'declined card': '4000000000000127' };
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

export const payBooking =
  (options: SampleBookingOptions): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const { storefront } = getState().storefront;
    const { language } = getState().language;
    const prepared = await dispatch(prepareBooking(options));
    if (isFailure(prepared)) return prepared;
    const model =
      options.payment === 'fare lock'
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
        ...toPaymentInfo(options.payment),
      }),
    );
  };
