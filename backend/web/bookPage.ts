import { purchaseBooking } from '../booking/purchaseBooking';
import { type BookingCart, bookingPrice, seatsNeeded, travellersOf } from '../booking/bookingCart';
import { leavesAfter } from '../booking/chosenLegs';
import { FARE_RULES } from '../content/fareRules';
import { dayText } from '../content/language';
import { textOf } from '../jsonRecords';
import { cityOf } from '../network/airports';
import type { Flight } from '../network/flight';
import { type FareType, readCoupon } from '../sales/fares';
import { type DayOfRoute, journeysOnSale } from '../sales/onSale';
import type { PaxType } from '../sales/paxType';
import type { Answer } from '../server/answers';
import { findMember } from '../trips/travelAs';
import { legCodeOf } from '../trips/types';
import { paymentProblem } from './cardForm';
import { journeyLines, legCard } from './flightCards';
import { boughtTrip, payAsShown } from './payOnce';
import { formPart } from './html';
import { noFlights, partyProblem, readLegs, readTravellers, searchForm } from './searchForm';
import { tripAddress } from './tripPages';
import { alert, input, linkWith, say, show, type Visit, valueOf } from './visit';
import {
  memberOf,
  otherWayToPay,
  paymentFields,
  paymentRequest,
  pointsNote,
  priceText,
  tooFewPoints,
} from './waysToPay';

/** Offers lead to the lowest fare, which they tell. Everybody else gets the one with a bag. */
const isBasicAsked = ({ call }: Visit): boolean => call.query.get('fare') === 'basic';

const fareOf = (visit: Visit): FareType => (isBasicAsked(visit) ? 'COACH_EC' : 'COACH_CL');

const fareText = (visit: Visit): string =>
  isBasicAsked(visit)
    ? say(
        visit,
        'Tarifa Básica, sin maleta documentada ni cambios',
        'Basic fare, without a checked bag or changes',
      )
    : say(visit, 'Tarifa Clásica, con una maleta documentada', 'Classic fare, with a checked bag');

function cartWith(visit: Visit, journeys: Flight[][]): BookingCart {
  const cart = visit.world.bookings.open(visit.store);
  cart.travellersCode = readTravellers(visit);
  cart.travellers = travellersOf(cart.travellersCode);
  cart.legs = journeys.map((flights) => ({ flights, fareType: fareOf(visit) }));
  cart.coupon = readCoupon(visit.call.query.get('couponCode'));
  return cart;
}

/** The ways to travel once one has landed from the legs before, with a seat for everybody. */
function journeysAfter(visit: Visit, before: Flight[][], leg: DayOfRoute): Flight[][] {
  const { timetable, bookings, now } = visit.world;
  const party = seatsNeeded({ travellers: travellersOf(readTravellers(visit)) });
  const moment = now().getTime();
  return journeysOnSale(timetable, leg, moment).filter(
    (flights) =>
      leavesAfter(before.at(-1), flights, moment) &&
      bookings.stock.seatsFor(party, flights, fareOf(visit)) > 0,
  );
}

/** Whoever typed a code that takes nothing off learns it before choosing, as in the app. */
function unknownCoupon(visit: Visit): string {
  const code = visit.call.query.get('couponCode')?.trim();
  if (!code || readCoupon(code)) return '';
  return alert(
    say(
      visit,
      `No conocemos el código ${code}. Estos precios son sin descuento.`,
      `We don’t know the code ${code}. These prices are without a discount.`,
    ),
  );
}

interface Choice {
  before: Flight[][];
  leg: DayOfRoute;
  onSale: Flight[][];
}

function flightChoice(visit: Visit, { before, leg, onSale }: Choice): Answer {
  const cards = onSale.map((flights) => {
    const choice = [...before, flights].map(legCodeOf).join('~');
    return `<section><a class="card" href="${linkWith(visit, { choice })}">${journeyLines(visit, flights, priceText(visit, cartWith(visit, [flights])))}</a></section>`;
  });
  const title = `${cityOf(leg.origin, visit.language)} – ${cityOf(leg.destination, visit.language)}`;
  const price = say(visit, 'Precio de todos los pasajeros', 'Price for all passengers');
  return show(
    visit,
    { title, intro: `${dayText(leg.date, visit.language)}. ${fareText(visit)}. ${price}.` },
    unknownCoupon(visit) + pointsNote(visit) + cards.join(''),
  );
}

/** What the terms promise to show before anybody pays. */
const fareRules = (visit: Visit): string =>
  `<section><details><summary>${say(visit, 'Reglas de tu tarifa', 'Rules of your fare')}</summary><p>${FARE_RULES[visit.language].replaceAll('<br>', '</p><p>')}</p></details></section>`;

const kindOf = (visit: Visit, paxType: PaxType): string =>
  paxType === 'ADULT'
    ? ''
    : ` · ${paxType === 'CHILD' ? say(visit, 'niño', 'child') : say(visit, 'bebé', 'infant')}`;

/** Whoever has paid comes back here, perhaps as they never got the answer: they read that the flights are theirs. */
function heldAlready(visit: Visit, journeys: Flight[][]): string | undefined {
  const wanted = journeys.map(legCodeOf).join();
  const trips = visit.world.trips.ofMember(memberOf(visit)?.ffNumber ?? '');
  const held =
    boughtTrip(visit) ?? trips.find(({ legs }) => legs.map(({ code }) => code).join() === wanted);
  return (
    held &&
    say(
      visit,
      `Ya tienes este viaje: es la reservación ${held.code}. Si pagas aquí, compras otro.`,
      `You already have this trip: it is booking ${held.code}. If you pay here, you buy another one.`,
    )
  );
}

/** Asks who flies. The first passenger is the member who is signed in, until somebody types another name. */
function passengerFields(visit: Visit, { travellers }: BookingCart, isFirstTry: boolean): string {
  const own = (isFirstTry && memberOf(visit)?.person.fields) || {};
  const [first, last, birth] = [
    say(visit, 'Nombre', 'First name'),
    say(visit, 'Apellidos', 'Last name'),
    say(visit, 'Fecha de nacimiento', 'Date of birth'),
  ];
  const parts = travellers.map(({ id, paxType }) => {
    const field = (name: string, label: string, type: string) =>
      input(
        visit,
        [name + id, label, type],
        valueOf(visit, name + id) || (id === '1' ? textOf(own[name]) : ''),
      );
    return formPart(
      `${say(visit, 'Pasajero', 'Passenger')} ${id}${kindOf(visit, paxType)}`,
      `<div class="pair">
        ${field('firstName', first, 'text')}${field('lastName', last, 'text')}</div>
        ${field('dateOfBirth', birth, 'date')}`,
    );
  });
  return parts.join('');
}

/** What is bought, and the form that pays it. */
function checkoutForm(
  visit: Visit,
  journeys: Flight[][],
  cart: BookingCart,
  problem?: string,
): Answer {
  const flights = journeys.map((journey) => legCard(visit, journey)).join('');
  const news = alert(problem ?? heldAlready(visit, journeys));
  const tooFew = tooFewPoints(visit, cart);
  if (tooFew) {
    const title = say(visit, 'No te alcanzan los puntos', 'You don’t have enough points');
    return show(visit, { title }, news + flights + tooFew);
  }
  const email = input(
    visit,
    ['email', say(visit, 'Correo para tus boletos', 'Email for your tickets'), 'email'],
    valueOf(visit, 'email') || textOf(memberOf(visit)?.person.fields.email),
  );
  const button = `${say(visit, 'Pagar', 'Pay')} ${priceText(visit, cart)}`;
  const title = say(visit, 'Casi listo', 'Nearly done');
  const names = say(
    visit,
    'Escribe los nombres como están en la identificación o el pasaporte.',
    'Enter the names as they appear on the ID or passport.',
  );
  return show(
    visit,
    { title, intro: fareText(visit), status: problem ? 402 : 200 },
    `${news}${flights}${fareRules(visit)}${otherWayToPay(visit)}<form method="post"><p>${names}</p>${passengerFields(visit, cart, !problem)}<section>${email}${paymentFields(visit, bookingPrice(cart))}<button>${button}</button></section></form>`,
  );
}

/** Takes over who flies from the form that was sent. */
function namePassengers(visit: Visit, { travellers }: BookingCart) {
  for (const traveller of travellers) {
    const fields = ['firstName', 'lastName', 'dateOfBirth'] as const;
    traveller.fields = Object.fromEntries(
      fields.map((name) => [name, valueOf(visit, name + traveller.id)]),
    );
    traveller.fields.email = valueOf(visit, 'email');
    // Nobody is asked for their number here, and it brings along their free bags.
    const frequentFlyerNumber = memberOf(visit)?.ffNumber;
    traveller.member = findMember({ ...traveller.fields, frequentFlyerNumber }, visit.world);
  }
}

async function checkout(visit: Visit, journeys: Flight[][]): Promise<Answer> {
  const cart = cartWith(visit, journeys);
  if (visit.call.method !== 'POST') return checkoutForm(visit, journeys, cart);
  namePassengers(visit, cart);
  try {
    return await payAsShown(visit, bookingPrice(cart), async () => {
      const order = { cartId: cart.id, paymentInfo: { _collection: [paymentRequest(visit)] } };
      // Whose session has ended books as a guest.
      const { pnr } = await purchaseBooking(order, visit.world, memberOf(visit));
      return tripAddress(visit, pnr, valueOf(visit, 'lastName1'), 'booked');
    });
  } catch (error) {
    return checkoutForm(visit, journeys, cart, paymentProblem(visit, error));
  }
}

/** Sells flights one after the other, also those of trips with several cities. */
export function bookPage(visit: Visit): Answer | Promise<Answer> {
  const legs = readLegs(visit);
  if (!Array.isArray(legs)) return searchForm(visit, legs.problem);
  const problem = partyProblem(visit);
  if (problem) return searchForm(visit, problem);
  const chosen = (visit.call.query.get('choice') ?? '').split('~');
  const journeys: Flight[][] = [];
  for (const [index, leg] of legs.entries()) {
    const onSale = journeysAfter(visit, journeys, leg);
    const flights = onSale.find((one) => legCodeOf(one) === chosen[index]);
    // Still to be chosen, or no longer on sale.
    if (!flights) {
      return onSale.length > 0
        ? flightChoice(visit, { before: journeys, leg, onSale })
        : noFlights(visit, leg);
    }
    journeys.push(flights);
  }
  return checkout(visit, journeys);
}
