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

/** Why nothing can be chosen on a day. Whoever may move the flight after it is led there. */
function noChoice(visit: PageContext, trip: Trip, leg: Leg, date: string): string {
  const next = trip.legs[trip.legs.indexOf(leg) + 1];
  if (!next || date < next.flights[0]!.date) {
    const none = localize(
      visit,
      'No hay vuelos este día. Prueba otro.',
      'There are no flights on this day. Try another one.',
    );
    return `<section><p>${none}</p></section>`;
  }
  const isAhead = localize(
    visit,
    'Para esa fecha, tu siguiente vuelo ya habrá salido.',
    'Your next flight will have left by then.',
  );
  if (!canChange(trip, next, getNow(visit))) {
    const request = localize(visit, 'Llámanos para cambiarlo.', 'Call us to change it.');
    return `<section><p>${isAhead} ${request}</p></section>`;
  }
  const first = localize(visit, 'Cambia primero ese.', 'Change that one first.');
  const link = escapeHtml(getChangeUrl(visit, trip, next));
  const name = `${localize(visit, 'Cambiar', 'Change')} ${routeText(visit, next.flights)}`;
  return `<section><p>${isAhead} ${first}</p><a class="button" href="${link}">${escapeHtml(name)}</a></section>`;
}

function flightChoice(
  visit: PageContext,
  trip: Trip,
  leg: Leg,
  date: string,
  onOffer: OtherFlights[],
): ApiResponse {
  const now = getNow(visit);
  const left = getRemainingLeg(leg, now);
  const others = onOffer.filter(({ isAlreadyBooked }) => !isAlreadyBooked);
  const cards = others.map(({ flights, move }) => {
    const price = formatChangePrice(visit, trip, changePrice(trip, leg, flights, move, now));
    return `<section><a class="card" href="${linkWith(visit, { flight: getLegCode(flights) })}">${journeyLines(visit, flights, price)}</a></section>`;
  });
  const today = getLocalDate(getOrigin(left), now);
  const neighbours = [-1, 1].map((step) => addDays(date, step)).filter((day) => day >= today);
  const days = neighbours.map((day) => {
    return `<a href="${linkWith(visit, { date: day })}">${escapeHtml(formatDay(day, visit.language))}</a>`;
  });
  const day = formatDay(date, visit.language);
  const later = localize(
    visit,
    `Los siguientes vuelos salen el ${day}.`,
    `The next flights leave on ${day}.`,
  );
  // Nobody who reads times alone takes tomorrow's for today's.
  const isLater = !getParam(visit, 'date') && date !== left.flights[0]!.date;
  const news = isLater && others.length > 0 ? `<section><p>${escapeHtml(later)}</p></section>` : '';
  const form = `<section><form method="get">${[...visit.call.query]
    .filter(([name]) => name !== 'date')
    .map(([name, value]) => hiddenInput(name, value))
    .join('')}<label for="date">${localize(visit, 'Nueva fecha', 'New date')}</label>
    <input id="date" name="date" type="date" min="${today}" value="${date}"><button class="second">${localize(visit, 'Ver vuelos', 'See flights')}</button></form>
    <p class="row">${days.join('')}</p></section>`;
  return show(
    visit,
    {
      title: routeText(visit, left.flights),
      intro: hasCanceledOrMissedFlight(leg.flights, now)
        ? localize(
            visit,
            'Elige tu nuevo vuelo, o llámanos si prefieres tu dinero.',
            'Choose your new flight, or call us if you would rather have your money back.',
          )
        : localize(visit, 'Elige tu nuevo vuelo', 'Choose your new flight'),
    },
    form + news + (cards.join('') || noChoice(visit, trip, leg, date)),
  );
}

/** Pays for the change, or gives back what the new flights have no place for. */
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
  const ask = (problem?: string) => {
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
  if (visit.call.method !== 'POST') return ask();
  const changed = getTripUrl(visit, trip.code, getLastName(visit), 'changed');
  const { code } = leg;
  try {
    return await payShownPrice(visit, asPrice(price), () =>
      runExclusive(trip, async () => {
        // Another tab was quicker.
        if (hasRequestedFlights(visit, leg)) return changed;
        if (leg.code !== code) throw priceChangedError();
        await makeChange(visit, trip, leg, flights, price);
        return changed;
      }),
    );
  } catch (error) {
    return ask(paymentProblem(visit, error));
  }
}

/** Whether the visitor confirms flights that the leg has by now: they have done so before, or in another tab. */
function hasRequestedFlights(visit: PageContext, { code }: Leg): boolean {
  const wanted = getParam(visit, 'flight');
  return visit.call.method === 'POST' && wanted !== '' && code.endsWith(wanted);
}

/** Whether somebody on another phone was quicker. */
function isChangedMeanwhile(visit: PageContext, { code }: Leg): boolean {
  const from = getParam(visit, 'from');
  return from !== '' && from !== code;
}

/** The leg whose place in the trip, from 0, comes under this name. */
const legNamedBy = (visit: PageContext, name: string, { legs }: Trip): Leg | undefined =>
  legs[Number(getParam(visit, name) || Number.NaN)];

/** Step by step: the flight to change, a new date and flight, and what it costs. */
export const changePage = withTrip((visit, trip) => {
  const accepted = legNamedBy(visit, 'accept', trip);
  if (accepted && visit.call.method === 'POST') return acceptTimes(visit, trip, accepted);
  const leg = legNamedBy(visit, 'leg', trip);
  const tellOf = (news: TripNotice) =>
    redirectTo(getTripUrl(visit, trip.code, getLastName(visit), news));
  if (leg && hasRequestedFlights(visit, leg)) return tellOf('changed');
  if (leg && isChangedMeanwhile(visit, leg)) return tellOf('changedBefore');
  if (!leg || !canChange(trip, leg, getNow(visit))) return legChoice(visit, trip);
  const typed = getParam(visit, 'date');
  const date = isDate(typed) ? typed : findDayOfChange(visit.state, trip, leg);
  const onOffer = listOtherFlights(visit.state, trip, leg, date);
  const chosen = onOffer.find(({ flights }) => getLegCode(flights) === getParam(visit, 'flight'));
  return chosen
    ? confirmChange(visit, trip, leg, chosen)
    : flightChoice(visit, trip, leg, date, onOffer);
});
