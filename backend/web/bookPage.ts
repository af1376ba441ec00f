import { dayText } from '../content/language';
import { purchaseBooking } from '../booking/purchaseBooking';
import {
  type BookingCart,
  bookingPrice,
  currencyOfBooking,
  seatsNeeded,
  travellersOf,
} from '../booking/bookingCart';
import { leavesAfter } from '../booking/chosenLegs';
import { airportOf, airports, cityOf } from '../network/airports';
import { addDays, dateOf, isDate, toLocal } from '../network/clock';
import type { Flight } from '../network/flight';
import type { JsonRecord } from '../jsonRecords';
import { readCoupon } from '../sales/fares';
import { moneyText, pointsFor, type Price, totalOf } from '../sales/money';
import { type DayOfRoute, journeysOnSale } from '../sales/onSale';
import type { PaxType } from '../sales/paxType';
import type { Answer } from '../server/answers';
import { legCodeOf } from '../trips/types';
import { cardFields, cardRequest, paymentProblem } from './cardForm';
import { journeyLines, legCard } from './flightCards';
import { escapeHtml } from './html';
import { paymentMark, payOnce } from './payOnce';
import { tripAddress } from './tripPages';
import { alert, input, linkWith, say, show, type Visit, valueOf } from './visit';

const FARE = 'COACH_CL';
const MOST_LEGS = 3;

/** Who can travel, and how many of them in one booking. */
const GROUPS = [
  { name: 'adults', es: 'Adultos', en: 'Adults', least: 1, most: 6 },
  { name: 'children', es: 'Niños (2 a 11)', en: 'Children (2 to 11)', least: 0, most: 4 },
  { name: 'infants', es: 'Bebés (0 a 1)', en: 'Infants (0 to 1)', least: 0, most: 2 },
];

/** MEX_CUN_2027-05-01.CUN_MEX_2027-05-08, or the fields of the search form. */
function readLegs({ call: { query } }: Visit): DayOfRoute[] {
  const [from, to, dates] = ['from', 'to', 'date'].map((name) => query.getAll(name)) as [
    string[],
    string[],
    string[],
  ];
  const typed = from.map((origin, index) => [origin, to[index] ?? '', dates[index] ?? '']);
  const given = (query.get('itinerary') ?? '').split('.').map((leg) => leg.split('_'));
  return [...given, ...typed].flatMap(([origin = '', destination = '', date = '']) =>
    airports.has(origin) && airports.has(destination) && origin !== destination && isDate(date)
      ? [{ origin, destination, date }]
      : [],
  );
}

function searchForm(visit: Visit): Answer {
  const { query } = visit.call;
  const today = dateOf(toLocal(visit.world.now().getTime(), airportOf('MEX').zone));
  const options = (chosen: string) =>
    `<option value=""></option>${[...airports.keys()]
      .map((code) => [cityOf(code, visit.language), code] as const)
      .toSorted(([a], [b]) => a.localeCompare(b))
      .map(
        ([city, code]) =>
          `<option value="${code}"${code === chosen ? ' selected' : ''}>${escapeHtml(city)}</option>`,
      )
      .join('')}`;
  const length = query.has('multicity') ? MOST_LEGS : 1;
  const legs = Array.from({ length }, (_, index) => {
    const typed = (name: string, initial: string) => query.getAll(name)[index] ?? initial;
    const date = escapeHtml(typed('date', addDays(today, 14 + index * 4)));
    const heading = `<h2>${say(visit, 'Vuelo', 'Flight')} ${index + 1}</h2>`;
    return `<section>${length > 1 ? heading : ''}<div class="pair">
      <div><label>${say(visit, 'De', 'From')}<select name="from">${options(typed('from', index === 0 ? 'MEX' : ''))}</select></label></div>
      <div><label>${say(visit, 'A', 'To')}<select name="to">${options(typed('to', query.get('destination') ?? ''))}</select></label></div></div>
      <label>${say(visit, 'Fecha', 'Date')}<input name="date" type="date" min="${today}" value="${date}"></label></section>`;
  });
  const [adults, ...young] = GROUPS.map(({ name, least, most, ...label }) => {
    const counts = Array.from({ length: most - least + 1 }, (_, index) => least + index);
    const choice = counts
      .map(
        (count) =>
          `<option${query.get(name) === String(count) ? ' selected' : ''}>${count}</option>`,
      )
      .join('');
    return `<div><label>${say(visit, label.es, label.en)}<select name="${name}">${choice}</select></label></div>`;
  });
  const title = say(visit, '¿A dónde vamos?', 'Where to?');
  const button = say(visit, 'Buscar vuelos', 'Search flights');
  const problem = query.has('from')
    ? say(visit, 'Elige dos ciudades y una fecha.', 'Choose two cities and a date.')
    : undefined;
  return show(
    visit,
    { title },
    `${alert(problem)}<form method="get">${legs.join('')}<section>${adults}<div class="pair">${young.join('')}</div></section><button>${button}</button></form>`,
  );
}

/** A2_C1_I0_PH0_PC0, or the fields of the search form. */
function readTravellers({ call: { query } }: Visit): string {
  const [adults, children, infants] = GROUPS.map(({ name, least, most }) =>
    Math.min(Math.max(Number(query.get(name)) || 0, least), most),
  );
  return query.get('travelers') ?? `A${adults}_C${children}_I${infants}_PH0_PC0`;
}

function cartWith(visit: Visit, journeys: Flight[][]): BookingCart {
  const cart = visit.world.bookings.open(visit.store);
  cart.travellersCode = readTravellers(visit);
  cart.travellers = travellersOf(cart.travellersCode);
  cart.legs = journeys.map((flights) => ({ flights, fareType: FARE }));
  cart.coupon = readCoupon(visit.call.query.get('couponCode'));
  return cart;
}

const isForPoints = ({ call }: Visit): boolean => call.query.get('payWithAltivaPoints') === 'true';

/** The app sells its own flights. A search that it hands over is to be paid by voucher, unless points pay. */
const isHandedOver = ({ call: { query } }: Visit): boolean =>
  query.get('utm_medium') === 'book_a_flight' && query.has('cuba');

const isForVoucher = (visit: Visit): boolean =>
  (visit.call.query.get('payWith') ?? (isHandedOver(visit) && 'voucher')) === 'voucher';

/** Asks for what pays the price. Points need nothing but the member. */
function paymentFields(visit: Visit, price: Price): string {
  if (isForPoints(visit)) return paymentMark(visit, price);
  if (!isForVoucher(visit)) return cardFields(visit, price);
  const label = say(
    visit,
    'Número de tu voucher (13 dígitos)',
    'Number of your voucher (13 digits)',
  );
  const attributes = 'inputmode="numeric" pattern="[0-9 ]{13,}"';
  return paymentMark(visit, price) + input(visit, ['voucherNumber', label, 'text', attributes]);
}

function paymentRequest(visit: Visit): JsonRecord {
  if (isForPoints(visit)) return { _meta: { class: 'PointsPaymentRequest' } };
  if (!isForVoucher(visit)) return cardRequest(visit);
  return { _meta: { class: 'MCOPaymentRequest' }, cardCode: valueOf(visit, 'voucherNumber') };
}

/** Leads from a card to a voucher, and back. */
function otherWayToPay(visit: Visit): string {
  if (isForPoints(visit)) return '';
  const [payWith, words] = isForVoucher(visit)
    ? ['card', say(visit, 'Pagar con tarjeta', 'Pay with a card')]
    : ['voucher', say(visit, 'Pagar con un voucher', 'Pay with a voucher')];
  return `<p><a href="${linkWith(visit, { payWith })}">${words}</a></p>`;
}

function priceText(visit: Visit, cart: BookingCart): string {
  const [total, currency] = [totalOf(bookingPrice(cart)), currencyOfBooking(cart)];
  if (!isForPoints(visit)) return moneyText(total, currency);
  const points = pointsFor(total, currency).toLocaleString('en-US');
  return `${points} ${say(visit, 'puntos', 'points')}`;
}

/** The ways to travel once one has landed from the legs before, with a seat for everybody. */
function journeysAfter(visit: Visit, before: Flight[][], leg: DayOfRoute): Flight[][] {
  const { timetable, bookings, now } = visit.world;
  const party = seatsNeeded({ travellers: travellersOf(readTravellers(visit)) });
  return journeysOnSale(timetable, leg, now().getTime()).filter(
    (flights) =>
      leavesAfter(before.at(-1), flights) && bookings.stock.seatsFor(party, flights, FARE) > 0,
  );
}

function flightChoice(visit: Visit, before: Flight[][], leg: DayOfRoute): Answer {
  const cards = journeysAfter(visit, before, leg).map((flights) => {
    const choice = [...before, flights].map(legCodeOf).join('~');
    return `<section><a class="card" href="${linkWith(visit, { choice })}">${journeyLines(visit, flights, priceText(visit, cartWith(visit, [flights])))}</a></section>`;
  });
  const none = `<section><p>${say(visit, 'No hay vuelos este día. Prueba otra fecha.', 'There are no flights on this day. Try another date.')}</p></section>`;
  const title = `${cityOf(leg.origin, visit.language)} – ${cityOf(leg.destination, visit.language)}`;
  const fare = say(
    visit,
    'tarifa Clásica, precio de todos los pasajeros',
    'Classic fare, price for all passengers',
  );
  return show(
    visit,
    { title, intro: `${dayText(leg.date, visit.language)}, ${fare}` },
    cards.join('') || none,
  );
}

const kindOf = (visit: Visit, paxType: PaxType): string =>
  paxType === 'ADULT'
    ? ''
    : ` · ${paxType === 'CHILD' ? say(visit, 'niño', 'child') : say(visit, 'bebé', 'infant')}`;

async function checkout(visit: Visit, journeys: Flight[][]): Promise<Answer> {
  const cart = cartWith(visit, journeys);
  const price = bookingPrice(cart);
  const [first, last, birth] = [
    say(visit, 'Nombre', 'First name'),
    say(visit, 'Apellido', 'Last name'),
    say(visit, 'Fecha de nacimiento', 'Date of birth'),
  ];
  const flights = journeys.map((journey) => legCard(visit, journey)).join('');
  const ask = (problem?: string) => {
    const people = cart.travellers.map(
      ({
        id,
        paxType,
      }) => `<section><h2>${say(visit, 'Pasajero', 'Passenger')} ${id}${kindOf(visit, paxType)}</h2><div class="pair">
        ${input(visit, [`firstName${id}`, first, 'text'])}${input(visit, [`lastName${id}`, last, 'text'])}</div>
        ${input(visit, [`dateOfBirth${id}`, birth, 'date'])}</section>`,
    );
    const email = input(visit, [
      'email',
      say(visit, 'Correo para tus boletos', 'E-mail for your tickets'),
      'email',
    ]);
    const button = `${say(visit, 'Pagar', 'Pay')} ${priceText(visit, cart)}`;
    const title = say(visit, 'Casi listo', 'Nearly done');
    return show(
      visit,
      { title, status: problem ? 402 : 200 },
      `${alert(problem)}${flights}${otherWayToPay(visit)}<form method="post">${people.join('')}<section>${email}${paymentFields(visit, price)}<button>${button}</button></section></form>`,
    );
  };
  if (visit.call.method !== 'POST') return ask();
  for (const traveller of cart.travellers) {
    const fields = ['firstName', 'lastName', 'dateOfBirth'] as const;
    traveller.fields = Object.fromEntries(
      fields.map((name) => [name, valueOf(visit, name + traveller.id)]),
    );
    traveller.fields.email = valueOf(visit, 'email');
  }
  try {
    return await payOnce(visit, price, async () => {
      const order = { cartId: cart.id, paymentInfo: { _collection: [paymentRequest(visit)] } };
      const headers = { 'user-token': visit.call.query.get('userToken') ?? '' };
      const member = visit.world.members.visitor({ ...visit.call, headers });
      const { pnr } = await purchaseBooking(order, visit.world, member);
      return tripAddress(visit, pnr, valueOf(visit, 'lastName1'), 'booked');
    });
  } catch (error) {
    return ask(paymentProblem(visit, error));
  }
}

/** Sells flights one after the other, also those of trips with several cities. */
export function bookPage(visit: Visit): Answer | Promise<Answer> {
  const legs = readLegs(visit);
  if (legs.length === 0) return searchForm(visit);
  const chosen = (visit.call.query.get('choice') ?? '').split('~');
  const journeys: Flight[][] = [];
  for (const [index, leg] of legs.entries()) {
    const onSale = journeysAfter(visit, journeys, leg);
    const flights = onSale.find((one) => legCodeOf(one) === chosen[index]);
    // Still to be chosen, or no longer on sale.
    if (!flights) return flightChoice(visit, journeys, leg);
    journeys.push(flights);
  }
  return checkout(visit, journeys);
}
