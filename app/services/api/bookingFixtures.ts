import dayjs from '#/config/dates/dateLibrary';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { Leg } from '#/models/booking/Leg';

import type { ApiService } from '../ApiService';
import type { BookingPayment } from './booking';

const TWO_ADULTS = 'A2_C0_I0_PH0_PC0';
const inDays = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');

export const outbound = `MEX_CUN_${inDays(40)}`;
const inbound = `CUN_MEX_${inDays(47)}`;

const selectClassicFare = ({ segments, fares }: Leg) => ({
  segments,
  legFare: fares!.collection.find(({ fareType }) => fareType === 'COACH_CL')!,
});

export async function startBooking(api: typeof ApiService) {
  const empty = await api.createBookingShoppingCart('mx');
  const searchResult = await api.searchDetailedFares({
    multiCity: false,
    cityPairDateCodes: `${outbound}.${inbound}`,
    travelersCode: TWO_ADULTS,
    storeCode: 'mx',
    couponCode: '',
    discountCode: '',
    cartId: empty.getCartId()!,
  });
  const [out, back] = searchResult.collection!;
  const selectedFares = [
    selectClassicFare(out!.collection[0]!),
    selectClassicFare(back!.collection[0]!),
  ] as const;
  const cartWithFares = empty
    .setTravelersCodeAndFareChoice(TWO_ADULTS, selectedFares[0])
    .addFareChoice(selectedFares[1], 1);
  return {
    searchResult,
    selectedFares,
    cart: await api.updateBookingShoppingCart('mx', 'es', cartWithFares),
  };
}

export const testTravelers = ['Eva', 'Ivo'].map((firstName) => ({
  firstName,
  lastName: 'Sol',
  dateOfBirth: '1990-01-01',
  phone: { isoCode: 'MX', phoneNumber: '5512345678' },
  requiresWheelchair: firstName === 'Ivo',
}));

export const getTotal = (cart: BookingShoppingCartUIModel) => cart.meta!.total!.currency!.total!;

export const createCardPayment = (
  model: BookingShoppingCartUIModel,
  ccNumber = '4111111111111111',
): BookingPayment => ({
  model,
  currentTotal: getTotal(model),
  currency: model.getCurrencyCode()!,
  paymentType: 'CARD',
  paymentInfo: {
    paymentCard: { cardType: 'VISA', cardCode: 'BA', ccNumber, expiryDate: '2099-01' },
    securityCode: '987',
  },
});
