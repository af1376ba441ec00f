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
  getRemainingTravelers,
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
  errorAlert,
  hiddenInput,
  getLinkWithParams,
  getNow,
  localize,
  renderPage,
  type PageContext,
  getParam,
} from './pageContext';

function formatChangePrice(context: PageContext, trip: Trip, amount: number): string {
  if (amount === 0) return localize(context, 'Sin costo', 'Free');
  const sum = formatMoney(Math.abs(amount), getCurrency(trip.store));
  return amount > 0 ? `+ ${sum}` : localize(context, `Te devolvemos ${sum}`, `You get ${sum} back`);
}

function getNoFlightsNotice(context: PageContext, trip: Trip, leg: Leg, date: string): string {
  const next = trip.legs[trip.legs.indexOf(leg) + 1];
  if (!next || date < next.flights[0]!.date) {
    const none = localize(
      context,
      'No hay vuelos este día. Prueba otro.',
      'There are no flights on this day. Try another one.',
    );
    return `<section><p>${none}</p></section>`;
  }
  const reason = localize(
    context,
    'Para esa fecha, tu siguiente vuelo ya habrá salido.',
    'Your next flight will have left by then.',
  );
  if (!canChange(trip, next, getNow(context))) {
    const callText = localize(context, 'Llámanos para cambiarlo.', 'Call us to change it.');
    return `<section><p>${reason} ${callText}</p></section>`;
  }
  const instruction = localize(context, 'Cambia primero ese.', 'Change that one first.');
  const link = escapeHtml(getChangeUrl(context, trip, next));
  const name = `${localize(context, 'Cambiar', 'Change')} ${routeText(context, next.flights)}`;
  return `<section><p>${reason} ${instruction}</p><a class="button" href="${link}">${escapeHtml(name)}</a></section>`;
}

function flightChoice(
  context: PageContext,
  trip: Trip,
  leg: Leg,
  date: string,
  offers: OtherFlights[],
): ApiResponse {
  const now = getNow(context);
  const remaining = getRemainingLeg(leg, now);
  const others = offers.filter(({ isAlreadyBooked }) => !isAlreadyBooked);
  const cards = others.map(({ flights, transferPlan }) => {
    const price = formatChangePrice(
      context,
      trip,
      changePrice(trip, leg, flights, transferPlan, now),
    );
    return `<section><a class="card" href="${getLinkWithParams(context, { flight: getLegCode(flights) })}">${journeyLines(context, flights, price)}</a></section>`;
  });
  const today = getLocalDate(getOrigin(remaining), now);
  const adjacentDates = [-1, 1].map((step) => addDays(date, step)).filter((day) => day >= today);
  const days = adjacentDates.map((day) => {
    return `<a href="${getLinkWithParams(context, { date: day })}">${escapeHtml(formatDay(day, context.language))}</a>`;
  });
  const day = formatDay(date, context.language);
  const later = localize(
    context,
    `Los siguientes vuelos salen el ${day}.`,
    `The next flights leave on ${day}.`,
  );
  // If the list is not for the day of the old flight, name the day: visitors may only look at the
  // times.
  const isLater = !getParam(context, 'date') && date !== remaining.flights[0]!.date;
  const notice =
    isLater && others.length > 0 ? `<section><p>${escapeHtml(later)}</p></section>` : '';
  const form = `<section><form method="get">${[...context.request.query]
    .filter(([name]) => name !== 'date')
    .map(([name, value]) => hiddenInput(name, value))
    .join('')}<label for="date">${localize(context, 'Nueva fecha', 'New date')}</label>
    <input id="date" name="date" type="date" min="${today}" value="${date}"><button class="second">${localize(context, 'Ver vuelos', 'See flights')}</button></form>
    <p class="row">${days.join('')}</p></section>`;
  return renderPage(
    context,
    {
      title: routeText(context, remaining.flights),
      intro: hasCanceledOrMissedFlight(leg.flights, now)
        ? localize(
            context,
            'Elige tu nuevo vuelo, o llámanos si prefieres que te devolvamos tu dinero.',
            'Choose your new flight, or call us if you would rather have your money back.',
          )
        : getRemainingTravelers(trip, leg, now).length > 1
          ? localize(
              context,
              'Elige tu nuevo vuelo. Los precios son para todos los pasajeros.',
              'Choose your new flight. Prices are for all passengers together.',
            )
          : localize(context, 'Elige tu nuevo vuelo', 'Choose your new flight'),
    },
    form + notice + (cards.join('') || getNoFlightsNotice(context, trip, leg, date)),
  );
}

async function makeChange(
  context: PageContext,
  trip: Trip,
  leg: Leg,
  flights: Flight[],
  price: number,
) {
  const { trips, members, now } = context.state;
  const moment = now();
  const transferPlan = planChange(context.state, trip, leg, flights);
  if (!transferPlan || changePrice(trip, leg, flights, transferPlan, moment.getTime()) !== price) {
    throw priceChangedError();
  }
  const { outcome } = await trips.seats.withReservedSeats(
    flights.map((flight) => ({
      flight,
      seats: transferPlan.seats.filter(({ to }) => to === flight).map(({ code }) => code),
      premiumSeatCount:
        isPremium(leg.fareType) && hasPremiumCabin(flight)
          ? getRemainingTravelers(trip, leg, moment.getTime()).length
          : transferPlan.upgrades.filter(({ to }) => to === flight).length,
    })),
    () =>
      pay({
        requests: [cardRequest(context)],
        price: asPrice(Math.max(0, price)),
        currency: getCurrency(trip.store),
        now: moment,
        findSavedCard: () => undefined,
        redeemGiftCard: (payment) => context.state.giftCards.redeem(payment),
      }),
    trip.code,
  );
  assertPaymentAccepted(outcome === 'deferred' ? 'declined' : getPaymentStatusForTrip(outcome));
  for (const [ffNumber, points] of pointsToReturn(trip, transferPlan)) {
    const member = members.find(ffNumber);
    if (member) member.balance += points;
  }
  changeLeg(trip, leg, flights, transferPlan, { now: moment.getTime(), tripRepository: trips });
  trip.returned = price < 0 ? -price : undefined;
  trip.charged = getChargeSummary(context, price);
  trips.closeCarts(trip);
}

const asPrice = (total: number): Price => ({ base: total, taxes: {} });

async function confirmChange(
  context: PageContext,
  trip: Trip,
  leg: Leg,
  offer: OtherFlights,
): Promise<ApiResponse> {
  const { flights, transferPlan } = offer;
  const price = changePrice(trip, leg, flights, transferPlan, getNow(context));
  const showForm = (problem?: string) => {
    const button = localize(context, 'Confirmar el cambio', 'Confirm the change');
    const total = formatMoney(price, getCurrency(trip.store));
    const form =
      price > 0
        ? cardForm(context, asPrice(price), `${button} · ${total}`, problem)
        : `${errorAlert(problem)}<form method="post">${paymentKeyInputs(context, asPrice(price))}<button>${button}</button></form>`;
    const title = localize(context, 'Tu nuevo vuelo', 'Your new flight');
    const head = { title, status: problem ? 402 : 200 };
    const notes = changeNotes(context, trip, leg, offer, price);
    return renderPage(
      context,
      head,
      legCard(context, flights) + seatsText(context, transferPlan, flights) + notes + form,
    );
  };
  if (context.request.method !== 'POST') return showForm();
  const changed = getTripUrl(context, trip.code, getLastName(context), 'changed');
  const { code } = leg;
  try {
    return await payShownPrice(context, asPrice(price), () =>
      runExclusive(trip, async () => {
        // The change was already made in another tab.
        if (hasRequestedFlights(context, leg)) return changed;
        if (leg.code !== code) throw priceChangedError();
        await makeChange(context, trip, leg, flights, price);
        return changed;
      }),
    );
  } catch (error) {
    return showForm(paymentProblem(context, error));
  }
}

/**
 * True if the leg already has the requested flights, because the form was submitted before or in
 * another tab.
 */
function hasRequestedFlights(context: PageContext, { code }: Leg): boolean {
  const requestedCode = getParam(context, 'flight');
  return context.request.method === 'POST' && requestedCode !== '' && code.endsWith(requestedCode);
}

function isChangedMeanwhile(context: PageContext, { code }: Leg): boolean {
  const from = getParam(context, 'from');
  return from !== '' && from !== code;
}

const findLegByParam = (context: PageContext, name: string, { legs }: Trip): Leg | undefined =>
  legs[Number(getParam(context, name) || Number.NaN)];

export const changePage = withTrip((context, trip) => {
  const accepted = findLegByParam(context, 'accept', trip);
  if (accepted && context.request.method === 'POST') return acceptTimes(context, trip, accepted);
  const leg = findLegByParam(context, 'leg', trip);
  const redirectToTrip = (notice: TripNotice) =>
    redirectTo(getTripUrl(context, trip.code, getLastName(context), notice));
  if (leg && hasRequestedFlights(context, leg)) return redirectToTrip('changed');
  if (leg && isChangedMeanwhile(context, leg)) return redirectToTrip('changedBefore');
  if (!leg || !canChange(trip, leg, getNow(context))) return legChoice(context, trip);
  const enteredDate = getParam(context, 'date');
  const date = isDate(enteredDate) ? enteredDate : findDayOfChange(context.state, trip, leg);
  const offers = listOtherFlights(context.state, trip, leg, date);
  const selected = offers.find(
    ({ flights }) => getLegCode(flights) === getParam(context, 'flight'),
  );
  return selected
    ? confirmChange(context, trip, leg, selected)
    : flightChoice(context, trip, leg, date, offers);
});
