import { purchaseBooking } from '../booking/purchaseBooking';
import {
  type BookingCart,
  bookingPrice,
  seatsNeeded,
  createTravelersFromCode,
} from '../booking/bookingCart';
import { canConnect } from '../booking/selectedLegs';
import { getFareRules } from '../content/fareRules';
import { getCurrency } from '../sales/money';
import { formatDay } from '../content/language';
import { toText } from '../jsonRecords';
import { getCityName } from '../network/airports';
import type { Flight } from '../network/flight';
import { type FareType, parseCoupon } from '../sales/fares';
import { type RouteDate, journeysOnSale } from '../sales/onSale';
import type { PaxType } from '../sales/paxType';
import type { ApiResponse } from '../server/responses';
import { findMember } from '../trips/membership';
import { getLegCode } from '../trips/types';
import { paymentProblem } from './cardForm';
import { journeyLines, legCard } from './flightCards';
import { findPurchasedTrip, payShownPrice } from './idempotentPayment';
import { formPart } from './html';
import {
  noFlights,
  getPassengersError,
  parseLegs,
  parseTravelersCode,
  searchForm,
} from './searchForm';
import { getTripUrl } from './tripPages';
import {
  errorAlert,
  renderInput,
  getLinkWithParams,
  localize,
  renderPage,
  type PageContext,
  getParam,
} from './pageContext';
import {
  findSignedInMember,
  otherPaymentMethodLink,
  paymentFields,
  paymentRequest,
  pointsNote,
  formatCartPrice,
  tooFewPoints,
} from './paymentMethods';

/**
 * Promotions advertise the lowest fare, so their links request it. All other visitors get a fare
 * with a checked bag.
 */
const isBasicFareRequested = ({ request }: PageContext): boolean =>
  request.query.get('fare') === 'basic';

const getFareType = (context: PageContext): FareType =>
  isBasicFareRequested(context) ? 'COACH_EC' : 'COACH_CL';

const fareText = (context: PageContext): string =>
  isBasicFareRequested(context)
    ? localize(
        context,
        'Tarifa Básica, sin maleta documentada ni cambios',
        'Basic fare, without a checked bag or changes',
      )
    : localize(
        context,
        'Tarifa Clásica, con una maleta documentada',
        'Classic fare, with a checked bag',
      );

function cartWith(context: PageContext, journeys: Flight[][]): BookingCart {
  const cart = context.state.bookings.createCart(context.store);
  cart.travelersCode = parseTravelersCode(context);
  cart.travelers = createTravelersFromCode(cart.travelersCode);
  cart.legs = journeys.map((flights) => ({ flights, fareType: getFareType(context) }));
  cart.coupon = parseCoupon(context.request.query.get('couponCode'));
  return cart;
}

function journeysAfter(
  context: PageContext,
  previousJourneys: Flight[][],
  leg: RouteDate,
): Flight[][] {
  const { timetable, bookings, now } = context.state;
  const seatCount = seatsNeeded({
    travelers: createTravelersFromCode(parseTravelersCode(context)),
  });
  const moment = now().getTime();
  return journeysOnSale(timetable, leg, moment).filter(
    (flights) =>
      canConnect(previousJourneys.at(-1), flights, moment) &&
      bookings.fareInventory.getAvailableSeats(seatCount, flights, getFareType(context)) > 0,
  );
}

/** Tells visitors that their coupon is unknown before they select a flight. */
function unknownCoupon(context: PageContext): string {
  const code = context.request.query.get('couponCode')?.trim();
  if (!code || parseCoupon(code)) return '';
  return errorAlert(
    localize(
      context,
      `No encontramos el código ${code}. Estos precios no tienen descuento.`,
      `We don't know the code ${code}. These prices are without a discount.`,
    ),
  );
}

interface Choice {
  before: Flight[][];
  leg: RouteDate;
  onSale: Flight[][];
}

function flightChoice(context: PageContext, { before, leg, onSale }: Choice): ApiResponse {
  const cards = onSale.map((flights) => {
    const choice = [...before, flights].map(getLegCode).join('~');
    return `<section><a class="card" href="${getLinkWithParams(context, { choice })}">${journeyLines(context, flights, formatCartPrice(context, cartWith(context, [flights])))}</a></section>`;
  });
  const title = `${getCityName(leg.origin, context.language)} – ${getCityName(leg.destination, context.language)}`;
  const price = localize(context, 'Precio de todos los pasajeros', 'Price for all passengers');
  return renderPage(
    context,
    { title, intro: `${formatDay(leg.date, context.language)}. ${fareText(context)}. ${price}.` },
    unknownCoupon(context) + pointsNote(context) + cards.join(''),
  );
}

/** According to the terms of sale, these rules are shown before the payment. */
const fareRules = (context: PageContext): string =>
  `<section><details><summary>${localize(context, 'Reglas de tu tarifa', 'Rules of your fare')}</summary><p>${getFareRules(getCurrency(context.store))[context.language].replaceAll('<br>', '</p><p>')}</p></details></section>`;

const getPaxTypeSuffix = (context: PageContext, paxType: PaxType): string =>
  paxType === 'ADULT'
    ? ''
    : ` · ${paxType === 'CHILD' ? localize(context, 'niño', 'child') : localize(context, 'bebé', 'infant')}`;

/**
 * Visitors may return to this page after the payment, for example because they did not receive the
 * response.
 */
function getAlreadyBookedText(context: PageContext, journeys: Flight[][]): string | undefined {
  const legCodes = journeys.map(getLegCode).join();
  const trips = context.state.trips.getMemberTrips(findSignedInMember(context)?.ffNumber ?? '');
  const bookedTrip =
    findPurchasedTrip(context) ??
    trips.find(({ legs }) => legs.map(({ code }) => code).join() === legCodes);
  return (
    bookedTrip &&
    localize(
      context,
      `Ya tienes este viaje: es la reservación ${bookedTrip.code}. Si pagas aquí, compras otro.`,
      `You already have this trip: it's booking ${bookedTrip.code}. If you pay here, you buy another one.`,
    )
  );
}

function passengerFields(
  context: PageContext,
  { travelers }: BookingCart,
  isFirstTry: boolean,
): string {
  const memberFields = (isFirstTry && findSignedInMember(context)?.person.fields) || {};
  const [first, last, birth] = [
    localize(context, 'Nombre', 'First name'),
    localize(context, 'Apellidos', 'Last name'),
    localize(context, 'Fecha de nacimiento', 'Date of birth'),
  ];
  const parts = travelers.map(({ id, paxType }) => {
    const field = (name: string, label: string, type: string) =>
      renderInput(context, [name + id, label, type], {
        value: getParam(context, name + id) || (id === '1' ? toText(memberFields[name]) : ''),
      });
    return formPart(
      `${localize(context, 'Pasajero', 'Passenger')} ${id}${getPaxTypeSuffix(context, paxType)}`,
      `<div class="pair">
        ${field('firstName', first, 'text')}${field('lastName', last, 'text')}</div>
        ${field('dateOfBirth', birth, 'date')}`,
    );
  });
  return parts.join('');
}

function checkoutForm(
  context: PageContext,
  journeys: Flight[][],
  cart: BookingCart,
  problem?: string,
): ApiResponse {
  const flights = journeys.map((journey) => legCard(context, journey)).join('');
  const notice = errorAlert(problem ?? getAlreadyBookedText(context, journeys));
  const pointsNotice = tooFewPoints(context, cart);
  if (pointsNotice) {
    const title = localize(context, 'No te alcanzan los puntos', "You don't have enough points");
    return renderPage(context, { title }, notice + flights + pointsNotice);
  }
  const email = renderInput(
    context,
    ['email', localize(context, 'Correo para tus boletos', 'Email for your tickets'), 'email'],
    {
      value: getParam(context, 'email') || toText(findSignedInMember(context)?.person.fields.email),
    },
  );
  const button = `${localize(context, 'Pagar', 'Pay')} ${formatCartPrice(context, cart)}`;
  const title = localize(context, 'Casi listo', 'Nearly done');
  const names = localize(
    context,
    'Escribe los nombres como están en la identificación o el pasaporte.',
    'Enter the names as they appear on the ID or passport.',
  );
  return renderPage(
    context,
    { title, intro: fareText(context), status: problem ? 402 : 200 },
    `${notice}${flights}${fareRules(context)}${otherPaymentMethodLink(context)}<form method="post"><p>${names}</p>${passengerFields(context, cart, !problem)}<section>${email}${paymentFields(context, bookingPrice(cart))}<button>${button}</button></section></form>`,
  );
}

function applyPassengerNames(context: PageContext, { travelers }: BookingCart) {
  for (const traveler of travelers) {
    const fields = ['firstName', 'lastName', 'dateOfBirth'] as const;
    traveler.fields = Object.fromEntries(
      fields.map((name) => [name, getParam(context, name + traveler.id)]),
    );
    traveler.fields.email = getParam(context, 'email');
    // The form does not ask for member numbers. With the number of the signed-in member, free bags
    // are included.
    const frequentFlyerNumber = findSignedInMember(context)?.ffNumber;
    traveler.member = findMember({ ...traveler.fields, frequentFlyerNumber }, context.state);
  }
}

async function checkout(context: PageContext, journeys: Flight[][]): Promise<ApiResponse> {
  const cart = cartWith(context, journeys);
  if (context.request.method !== 'POST') return checkoutForm(context, journeys, cart);
  applyPassengerNames(context, cart);
  try {
    return await payShownPrice(context, bookingPrice(cart), async () => {
      const order = { cartId: cart.id, paymentInfo: { _collection: [paymentRequest(context)] } };
      // If the session has expired, the visitor books as a guest.
      const { pnr } = await purchaseBooking(order, context.state, findSignedInMember(context));
      return getTripUrl(context, pnr, getParam(context, 'lastName1'), 'booked');
    });
  } catch (error) {
    return checkoutForm(context, journeys, cart, paymentProblem(context, error));
  }
}

export function bookPage(context: PageContext): ApiResponse | Promise<ApiResponse> {
  const legs = parseLegs(context);
  if (!Array.isArray(legs)) return searchForm(context, legs.problem);
  const problem = getPassengersError(context);
  if (problem) return searchForm(context, problem);
  const selectedCodes = (context.request.query.get('choice') ?? '').split('~');
  const journeys: Flight[][] = [];
  for (const [index, leg] of legs.entries()) {
    const onSale = journeysAfter(context, journeys, leg);
    const flights = onSale.find((candidate) => getLegCode(candidate) === selectedCodes[index]);
    if (!flights) {
      return onSale.length > 0
        ? flightChoice(context, { before: journeys, leg, onSale })
        : noFlights(context, leg);
    }
    journeys.push(flights);
  }
  return checkout(context, journeys);
}
