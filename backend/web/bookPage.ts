import { purchaseBooking } from '../booking/purchaseBooking';
import {
  type BookingCart,
  bookingPrice,
  seatsNeeded,
  createTravelersFromCode,
} from '../booking/bookingCart';
import { canConnect } from '../booking/selectedLegs';
import { FARE_RULES } from '../content/fareRules';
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
import { alert, input, linkWith, localize, show, type PageContext, getParam } from './pageContext';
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
const isBasicFareRequested = ({ call }: PageContext): boolean => call.query.get('fare') === 'basic';

const getFareType = (visit: PageContext): FareType =>
  isBasicFareRequested(visit) ? 'COACH_EC' : 'COACH_CL';

const fareText = (visit: PageContext): string =>
  isBasicFareRequested(visit)
    ? localize(
        visit,
        'Tarifa Básica, sin maleta documentada ni cambios',
        'Basic fare, without a checked bag or changes',
      )
    : localize(
        visit,
        'Tarifa Clásica, con una maleta documentada',
        'Classic fare, with a checked bag',
      );

function cartWith(visit: PageContext, journeys: Flight[][]): BookingCart {
  const cart = visit.state.bookings.open(visit.store);
  cart.travellersCode = parseTravelersCode(visit);
  cart.travellers = createTravelersFromCode(cart.travellersCode);
  cart.legs = journeys.map((flights) => ({ flights, fareType: getFareType(visit) }));
  cart.coupon = parseCoupon(visit.call.query.get('couponCode'));
  return cart;
}

/**
 * Returns the flights that the travelers can take after the previous legs, with enough seats for
 * all of them.
 */
function journeysAfter(
  visit: PageContext,
  previousJourneys: Flight[][],
  leg: RouteDate,
): Flight[][] {
  const { timetable, bookings, now } = visit.state;
  const seatCount = seatsNeeded({ travellers: createTravelersFromCode(parseTravelersCode(visit)) });
  const moment = now().getTime();
  return journeysOnSale(timetable, leg, moment).filter(
    (flights) =>
      canConnect(previousJourneys.at(-1), flights, moment) &&
      bookings.fareInventory.getAvailableSeats(seatCount, flights, getFareType(visit)) > 0,
  );
}

/** Tells visitors that their coupon is unknown before they select a flight. */
function unknownCoupon(visit: PageContext): string {
  const code = visit.call.query.get('couponCode')?.trim();
  if (!code || parseCoupon(code)) return '';
  return alert(
    localize(
      visit,
      `No conocemos el código ${code}. Estos precios son sin descuento.`,
      `We don’t know the code ${code}. These prices are without a discount.`,
    ),
  );
}

interface Choice {
  before: Flight[][];
  leg: RouteDate;
  onSale: Flight[][];
}

function flightChoice(visit: PageContext, { before, leg, onSale }: Choice): ApiResponse {
  const cards = onSale.map((flights) => {
    const choice = [...before, flights].map(getLegCode).join('~');
    return `<section><a class="card" href="${linkWith(visit, { choice })}">${journeyLines(visit, flights, formatCartPrice(visit, cartWith(visit, [flights])))}</a></section>`;
  });
  const title = `${getCityName(leg.origin, visit.language)} – ${getCityName(leg.destination, visit.language)}`;
  const price = localize(visit, 'Precio de todos los pasajeros', 'Price for all passengers');
  return show(
    visit,
    { title, intro: `${formatDay(leg.date, visit.language)}. ${fareText(visit)}. ${price}.` },
    unknownCoupon(visit) + pointsNote(visit) + cards.join(''),
  );
}

/** According to the terms of sale, these rules are shown before the payment. */
const fareRules = (visit: PageContext): string =>
  `<section><details><summary>${localize(visit, 'Reglas de tu tarifa', 'Rules of your fare')}</summary><p>${FARE_RULES[visit.language].replaceAll('<br>', '</p><p>')}</p></details></section>`;

const getPaxTypeSuffix = (visit: PageContext, paxType: PaxType): string =>
  paxType === 'ADULT'
    ? ''
    : ` · ${paxType === 'CHILD' ? localize(visit, 'niño', 'child') : localize(visit, 'bebé', 'infant')}`;

/**
 * Visitors may return to this page after the payment, for example because they did not receive the
 * response.
 */
function getAlreadyBookedText(visit: PageContext, journeys: Flight[][]): string | undefined {
  const legCodes = journeys.map(getLegCode).join();
  const trips = visit.state.trips.ofMember(findSignedInMember(visit)?.ffNumber ?? '');
  const bookedTrip =
    findPurchasedTrip(visit) ??
    trips.find(({ legs }) => legs.map(({ code }) => code).join() === legCodes);
  return (
    bookedTrip &&
    localize(
      visit,
      `Ya tienes este viaje: es la reservación ${bookedTrip.code}. Si pagas aquí, compras otro.`,
      `You already have this trip: it is booking ${bookedTrip.code}. If you pay here, you buy another one.`,
    )
  );
}

/**
 * If a member is signed in, the first passenger is filled in. After an error, the form keeps the
 * entered names.
 */
function passengerFields(
  visit: PageContext,
  { travellers }: BookingCart,
  isFirstTry: boolean,
): string {
  const memberFields = (isFirstTry && findSignedInMember(visit)?.person.fields) || {};
  const [first, last, birth] = [
    localize(visit, 'Nombre', 'First name'),
    localize(visit, 'Apellidos', 'Last name'),
    localize(visit, 'Fecha de nacimiento', 'Date of birth'),
  ];
  const parts = travellers.map(({ id, paxType }) => {
    const field = (name: string, label: string, type: string) =>
      input(
        visit,
        [name + id, label, type],
        getParam(visit, name + id) || (id === '1' ? toText(memberFields[name]) : ''),
      );
    return formPart(
      `${localize(visit, 'Pasajero', 'Passenger')} ${id}${getPaxTypeSuffix(visit, paxType)}`,
      `<div class="pair">
        ${field('firstName', first, 'text')}${field('lastName', last, 'text')}</div>
        ${field('dateOfBirth', birth, 'date')}`,
    );
  });
  return parts.join('');
}

function checkoutForm(
  visit: PageContext,
  journeys: Flight[][],
  cart: BookingCart,
  problem?: string,
): ApiResponse {
  const flights = journeys.map((journey) => legCard(visit, journey)).join('');
  const notice = alert(problem ?? getAlreadyBookedText(visit, journeys));
  const pointsNotice = tooFewPoints(visit, cart);
  if (pointsNotice) {
    const title = localize(visit, 'No te alcanzan los puntos', 'You don’t have enough points');
    return show(visit, { title }, notice + flights + pointsNotice);
  }
  const email = input(
    visit,
    ['email', localize(visit, 'Correo para tus boletos', 'Email for your tickets'), 'email'],
    getParam(visit, 'email') || toText(findSignedInMember(visit)?.person.fields.email),
  );
  const button = `${localize(visit, 'Pagar', 'Pay')} ${formatCartPrice(visit, cart)}`;
  const title = localize(visit, 'Casi listo', 'Nearly done');
  const names = localize(
    visit,
    'Escribe los nombres como están en la identificación o el pasaporte.',
    'Enter the names as they appear on the ID or passport.',
  );
  return show(
    visit,
    { title, intro: fareText(visit), status: problem ? 402 : 200 },
    `${notice}${flights}${fareRules(visit)}${otherPaymentMethodLink(visit)}<form method="post"><p>${names}</p>${passengerFields(visit, cart, !problem)}<section>${email}${paymentFields(visit, bookingPrice(cart))}<button>${button}</button></section></form>`,
  );
}

function applyPassengerNames(visit: PageContext, { travellers }: BookingCart) {
  for (const traveler of travellers) {
    const fields = ['firstName', 'lastName', 'dateOfBirth'] as const;
    traveler.fields = Object.fromEntries(
      fields.map((name) => [name, getParam(visit, name + traveler.id)]),
    );
    traveler.fields.email = getParam(visit, 'email');
    // The form does not ask for member numbers. With the number of the signed-in member, free bags
    // are included.
    const frequentFlyerNumber = findSignedInMember(visit)?.ffNumber;
    traveler.member = findMember({ ...traveler.fields, frequentFlyerNumber }, visit.state);
  }
}

async function checkout(visit: PageContext, journeys: Flight[][]): Promise<ApiResponse> {
  const cart = cartWith(visit, journeys);
  if (visit.call.method !== 'POST') return checkoutForm(visit, journeys, cart);
  applyPassengerNames(visit, cart);
  try {
    return await payShownPrice(visit, bookingPrice(cart), async () => {
      const order = { cartId: cart.id, paymentInfo: { _collection: [paymentRequest(visit)] } };
      // If the session has expired, the visitor books as a guest.
      const { pnr } = await purchaseBooking(order, visit.state, findSignedInMember(visit));
      return getTripUrl(visit, pnr, getParam(visit, 'lastName1'), 'booked');
    });
  } catch (error) {
    return checkoutForm(visit, journeys, cart, paymentProblem(visit, error));
  }
}

/** Asks for one flight after the other, and then for the payment. */
export function bookPage(visit: PageContext): ApiResponse | Promise<ApiResponse> {
  const legs = parseLegs(visit);
  if (!Array.isArray(legs)) return searchForm(visit, legs.problem);
  const problem = getPassengersError(visit);
  if (problem) return searchForm(visit, problem);
  const selectedCodes = (visit.call.query.get('choice') ?? '').split('~');
  const journeys: Flight[][] = [];
  for (const [index, leg] of legs.entries()) {
    const onSale = journeysAfter(visit, journeys, leg);
    const flights = onSale.find((one) => getLegCode(one) === selectedCodes[index]);
    // The flight is not selected yet, or no longer on sale.
    if (!flights) {
      return onSale.length > 0
        ? flightChoice(visit, { before: journeys, leg, onSale })
        : noFlights(visit, leg);
    }
    journeys.push(flights);
  }
  return checkout(visit, journeys);
}
