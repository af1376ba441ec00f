import { formatDay } from '../content/language';
import { type ApiResponse, redirectTo } from '../server/responses';
import { getLocalDate } from '../network/airports';
import { addDays, isDate } from '../network/clock';
import { hasCanceledOrMissedFlight } from '../network/connections';
import type { Flight } from '../network/flight';
import { getPaymentStatusForTrip, assertPaymentAccepted } from '../sales/cards';
import { hasPremiumCabin, isPremium } from '../sales/fares';
import { getCurrency, formatMoney, type Price } from '../sales/money';
import { pay, priceChangedError } from '../sales/payment';
import {
  canChange,
  changeLeg,
  changePrice,
  getRemainingLeg,
  pointsToReturn,
} from '../trips/changeLeg';
import {
  findDayOfChange,
  listOtherFlights,
  type OtherFlights,
  planChange,
} from '../trips/otherFlights';
import { runExclusive } from '../trips/tripMutex';
import { type Leg, getLegCode, getOrigin, type Trip } from '../trips/types';
import { cardForm, cardRequest, getChargeSummary, paymentProblem } from './cardForm';
import { changeNotes, seatsText } from './changeNotes';
import { journeyLines, legCard, routeText } from './flightCards';
import { escapeHtml } from './html';
import { acceptTimes, legChoice } from './legChoice';
import { payShownPrice, paymentKeyInputs } from './idempotentPayment';
import type { TripNotice } from './tripNotices';
import { withTrip, getChangeUrl, getLastName, getTripUrl } from './tripPages';
import {
  alert,
  hiddenInput,
  linkWith,
  getNow,
  localize,
  show,
  type PageContext,
  getParam,
} from './pageContext';

function formatChangePrice(visit: PageContext, trip: Trip, amount: number): string {
  if (amount === 0) return localize(visit, 'Sin costo', 'Free');
  const sum = formatMoney(Math.abs(amount), getCurrency(trip.store));
  return amount > 0 ? `+ ${sum}` : localize(visit, `Te devolvemos ${sum}`, `You get ${sum} back`);
}

/**
 * Explains why there are no flights on a day. If the next leg leaves too early for them and can be
 * changed, links to it.
 */
function getNoFlightsNotice(visit: PageContext, trip: Trip, leg: Leg, date: string): string {
  const next = trip.legs[trip.legs.indexOf(leg) + 1];
  if (!next || date < next.flights[0]!.date) {
    const none = localize(
      visit,
      'No hay vuelos este día. Prueba otro.',
      'There are no flights on this day. Try another one.',
    );
    return `<section><p>${none}</p></section>`;
  }
  const reason = localize(
    visit,
    'Para esa fecha, tu siguiente vuelo ya habrá salido.',
    'Your next flight will have left by then.',
  );
  if (!canChange(trip, next, getNow(visit))) {
    const callText = localize(visit, 'Llámanos para cambiarlo.', 'Call us to change it.');
    return `<section><p>${reason} ${callText}</p></section>`;
  }
  const instruction = localize(visit, 'Cambia primero ese.', 'Change that one first.');
  const link = escapeHtml(getChangeUrl(visit, trip, next));
  const name = `${localize(visit, 'Cambiar', 'Change')} ${routeText(visit, next.flights)}`;
  return `<section><p>${reason} ${instruction}</p><a class="button" href="${link}">${escapeHtml(name)}</a></section>`;
}

function flightChoice(
  visit: PageContext,
  trip: Trip,
  leg: Leg,
  date: string,
  offers: OtherFlights[],
): ApiResponse {
  const now = getNow(visit);
  const remaining = getRemainingLeg(leg, now);
  const others = offers.filter(({ isAlreadyBooked }) => !isAlreadyBooked);
  const cards = others.map(({ flights, move }) => {
    const price = formatChangePrice(visit, trip, changePrice(trip, leg, flights, move, now));
    return `<section><a class="card" href="${linkWith(visit, { flight: getLegCode(flights) })}">${journeyLines(visit, flights, price)}</a></section>`;
  });
  const today = getLocalDate(getOrigin(remaining), now);
  const adjacentDates = [-1, 1].map((step) => addDays(date, step)).filter((day) => day >= today);
  const days = adjacentDates.map((day) => {
    return `<a href="${linkWith(visit, { date: day })}">${escapeHtml(formatDay(day, visit.language))}</a>`;
  });
  const day = formatDay(date, visit.language);
  const later = localize(
    visit,
    `Los siguientes vuelos salen el ${day}.`,
    `The next flights leave on ${day}.`,
  );
  // If the list is not for the day of the old flight, name the day: visitors may only look at the
  // times.
  const isLater = !getParam(visit, 'date') && date !== remaining.flights[0]!.date;
  const notice =
    isLater && others.length > 0 ? `<section><p>${escapeHtml(later)}</p></section>` : '';
  const form = `<section><form method="get">${[...visit.call.query]
    .filter(([name]) => name !== 'date')
    .map(([name, value]) => hiddenInput(name, value))
    .join('')}<label for="date">${localize(visit, 'Nueva fecha', 'New date')}</label>
    <input id="date" name="date" type="date" min="${today}" value="${date}"><button class="second">${localize(visit, 'Ver vuelos', 'See flights')}</button></form>
    <p class="row">${days.join('')}</p></section>`;
  return show(
    visit,
    {
      title: routeText(visit, remaining.flights),
      intro: hasCanceledOrMissedFlight(leg.flights, now)
        ? localize(
            visit,
            'Elige tu nuevo vuelo, o llámanos si prefieres tu dinero.',
            'Choose your new flight, or call us if you would rather have your money back.',
          )
        : localize(visit, 'Elige tu nuevo vuelo', 'Choose your new flight'),
    },
    form + notice + (cards.join('') || getNoFlightsNotice(visit, trip, leg, date)),
  );
}

/** Charges or refunds the price, and then changes the flights. */
async function makeChange(
  visit: PageContext,
  trip: Trip,
  leg: Leg,
  flights: Flight[],
  price: number,
) {
  const { trips, members, now } = visit.state;
  const moment = now();
  const move = planChange(visit.state, trip, leg, flights);
  if (!move || changePrice(trip, leg, flights, move, moment.getTime()) !== price) {
    throw priceChangedError();
  }
  const { outcome } = await trips.seats.withReservedSeats(
    flights.map((flight) => ({
      flight,
      seats: move.seats.filter(({ to }) => to === flight).map(({ code }) => code),
      premiumSeatCount:
        isPremium(leg.fareType) && hasPremiumCabin(flight)
          ? trip.travellers.length
          : move.upgrades.filter(({ to }) => to === flight).length,
    })),
    () =>
      pay({
        requests: [cardRequest(visit)],
        price: asPrice(Math.max(0, price)),
        currency: getCurrency(trip.store),
        now: moment,
        savedCard: () => undefined,
      }),
    trip.code,
  );
  assertPaymentAccepted(outcome === 'deferred' ? 'declined' : getPaymentStatusForTrip(outcome));
  for (const [ffNumber, points] of pointsToReturn(trip, move)) {
    const member = members.find(ffNumber);
    if (member) member.balance += points;
  }
  changeLeg(trip, leg, flights, move, { now: moment.getTime(), book: trips });
  trip.returned = price < 0 ? -price : undefined;
  trip.charged = getChargeSummary(visit, price);
  trips.closeCarts(trip);
}

const asPrice = (total: number): Price => ({ base: total, taxes: {} });

async function confirmChange(
  visit: PageContext,
  trip: Trip,
  leg: Leg,
  { flights, move }: OtherFlights,
): Promise<ApiResponse> {
  const price = changePrice(trip, leg, flights, move, getNow(visit));
  const showForm = (problem?: string) => {
    const button = localize(visit, 'Confirmar el cambio', 'Confirm the change');
    const total = formatMoney(price, getCurrency(trip.store));
    const form =
      price > 0
        ? cardForm(visit, asPrice(price), `${button} · ${total}`, problem)
        : `${alert(problem)}<form method="post">${paymentKeyInputs(visit, asPrice(price))}<button>${button}</button></form>`;
    const title = localize(visit, 'Tu nuevo vuelo', 'Your new flight');
    const head = { title, status: problem ? 402 : 200 };
    const notes = changeNotes(visit, trip, leg, move, price);
    return show(
      visit,
      head,
      legCard(visit, flights) + seatsText(visit, move, flights) + notes + form,
    );
  };
  if (visit.call.method !== 'POST') return showForm();
  const changed = getTripUrl(visit, trip.code, getLastName(visit), 'changed');
  const { code } = leg;
  try {
    return await payShownPrice(visit, asPrice(price), () =>
      runExclusive(trip, async () => {
        // The change was already made in another tab.
        if (hasRequestedFlights(visit, leg)) return changed;
        if (leg.code !== code) throw priceChangedError();
        await makeChange(visit, trip, leg, flights, price);
        return changed;
      }),
    );
  } catch (error) {
    return showForm(paymentProblem(visit, error));
  }
}

/**
 * True if the leg already has the requested flights, because the form was submitted before or in
 * another tab.
 */
function hasRequestedFlights(visit: PageContext, { code }: Leg): boolean {
  const requestedCode = getParam(visit, 'flight');
  return visit.call.method === 'POST' && requestedCode !== '' && code.endsWith(requestedCode);
}

/** True if the leg was changed on another device after this page was opened. */
function isChangedMeanwhile(visit: PageContext, { code }: Leg): boolean {
  const from = getParam(visit, 'from');
  return from !== '' && from !== code;
}

/** Returns the leg whose index, from 0, is the value of a parameter. */
const findLegByParam = (visit: PageContext, name: string, { legs }: Trip): Leg | undefined =>
  legs[Number(getParam(visit, name) || Number.NaN)];

/** Shows the legs of the trip, then flights for the selected leg, and then the price. */
export const changePage = withTrip((visit, trip) => {
  const accepted = findLegByParam(visit, 'accept', trip);
  if (accepted && visit.call.method === 'POST') return acceptTimes(visit, trip, accepted);
  const leg = findLegByParam(visit, 'leg', trip);
  const redirectToTrip = (news: TripNotice) =>
    redirectTo(getTripUrl(visit, trip.code, getLastName(visit), news));
  if (leg && hasRequestedFlights(visit, leg)) return redirectToTrip('changed');
  if (leg && isChangedMeanwhile(visit, leg)) return redirectToTrip('changedBefore');
  if (!leg || !canChange(trip, leg, getNow(visit))) return legChoice(visit, trip);
  const enteredDate = getParam(visit, 'date');
  const date = isDate(enteredDate) ? enteredDate : findDayOfChange(visit.state, trip, leg);
  const offers = listOtherFlights(visit.state, trip, leg, date);
  const selected = offers.find(({ flights }) => getLegCode(flights) === getParam(visit, 'flight'));
  return selected
    ? confirmChange(visit, trip, leg, selected)
    : flightChoice(visit, trip, leg, date, offers);
});
