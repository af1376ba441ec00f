import { toDate } from '#/config/dates/dateLibrary';
import { BOOK_A_FLIGHT_FORM_ID } from '#/models/booking/formIds';
import type { Leg } from '#/models/booking/Leg';
import { TripTypes } from '#/models/booking/tripTypes';
import { initialize } from '#/reducers/form';
import {
  createBookingShoppingCart,
  searchDetailedFares,
  updateBookingShoppingCart,
} from '#/store/api/bookingActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';

export const TRAVELERS = 'A2_C0_I1_PH0_PC0';

const inDays = (days: number) => toDate().add(days, 'day').format('YYYY-MM-DD');

const people = [
  { firstName: 'Ana', lastName: 'Rivera', dateOfBirth: '1990-01-01' },
  { firstName: 'Luis', lastName: 'Pardo', dateOfBirth: '1988-05-05' },
  { firstName: 'Leo', lastName: 'Rivera', dateOfBirth: inDays(-200) },
].map((person) => ({ ...person, phone: { isoCode: 'MX', phoneNumber: '5512345678' } }));

const choose = ({ segments, fares }: Leg) => ({
  segments,
  legFare: fares!.collection.find(({ fareType }) => fareType === 'COACH_CL')!,
});

/** Puts two adults with an infant, and their flights to Cancún and back, into a new cart. */
export const prepareBooking = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { storefront } = getState().storefront;
  const { language } = getState().language;
  const { airportsMapModel } = getState().airport;
  const [departing, returning] = [inDays(40), inDays(47)];
  dispatch(
    initialize(BOOK_A_FLIGHT_FORM_ID, {
      flightType: TripTypes.ROUND_TRIP,
      origin: airportsMapModel.getAirportByCode('MEX'),
      destination: airportsMapModel.getAirportByCode('CUN'),
      departing,
      returning,
      passengers: { ADULT: 2, CHILD: 0, INFANT: 1 },
    }),
  );
  const empty = await dispatch(createBookingShoppingCart(storefront));
  if (isFailure(empty)) return;
  const route = `MEX_CUN_${departing}.CUN_MEX_${returning}`;
  const found = await dispatch(
    searchDetailedFares(false, route, TRAVELERS, storefront, '', '', empty.getCartId() ?? ''),
  );
  if (isFailure(found)) return;
  const [outward, homeward] = found.collection!.map(({ collection }) => choose(collection[0]!));
  const chosen = empty
    .setTravelersCodeAndFareChoice(TRAVELERS, outward!)
    .addFareChoice(homeward!, 1);
  const priced = await dispatch(updateBookingShoppingCart(storefront, language, chosen));
  if (isFailure(priced)) return;
  await dispatch(updateBookingShoppingCart(storefront, language, priced.setTravelers(people)));
};
