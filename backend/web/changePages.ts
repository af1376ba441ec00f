/*
 * Changes the flights of one leg of a booked trip, in steps that the query string carries from
 * request to request. changePage reads the query and settles on one answer: the choice of a leg,
 * the flights of a day, or the confirmation. flightChoice prices the other flights of that day and
 * links each one back to this page with its code. confirmChange shows the chosen flights with
 * their price on a GET and makes the change on a POST. Since time passes between the two,
 * makeChange plans and prices the change again and charges only if the sum is still the same.
 */
import { dayText } from '../content/language';
import { type Answer, leadTo } from '../server/answers';
import { todayAt } from '../network/airports';
import { addDays, isDate } from '../network/clock';
import { isBroken } from '../network/connections';
import type { Flight } from '../network/flight';
import { outcomeForTrip, refuseFor } from '../sales/cards';
import { hasOwnPremiumCabin, isPremium } from '../sales/fares';
import { currencyOf, moneyText, type Price } from '../sales/money';
import { pay, priceChanged } from '../sales/payment';
import { canChange, changeLeg, changePrice, legAhead, pointsToReturn } from '../trips/changeLeg';
import {
  findDayOfChange,
  listOtherFlights,
  type OtherFlights,
  planChange,
} from '../trips/otherFlights';
import { inTurn } from '../trips/turns';
import { type Leg, legCodeOf, originOf, type Trip } from '../trips/types';
import { cardForm, cardRequest, chargeOf, paymentProblem } from './cardForm';
import { changeNotes, seatsText } from './changeNotes';
import { journeyLines, legCard, routeText } from './flightCards';
import { escapeHtml } from './html';
import { acceptTimes, legChoice } from './legChoice';
import { payAsShown, paymentMark } from './payOnce';
import type { News } from './tripNews';
import { aboutTrip, changeAddress, lastNameOf, tripAddress } from './tripPages';
import { alert, hidden, linkWith, nowOf, say, show, type Visit, valueOf } from './visit';

/**
 * A positive amount is what the visitor still pays, a negative one what comes back. The sign is
 * taken off before formatting, so -500 reads as 500 returned and not as a negative sum.
 */
function priceText(visit: Visit, trip: Trip, amount: number): string {
  if (amount === 0) return say(visit, 'Sin costo', 'Free');
  const sum = moneyText(Math.abs(amount), currencyOf(trip.store));
  return amount > 0 ? `+ ${sum}` : say(visit, `Te devolvemos ${sum}`, `You get ${sum} back`);
}

/** Why nothing can be chosen on a day. Whoever may move the flight after it is led there. */
function noChoice(visit: Visit, trip: Trip, leg: Leg, date: string): string {
  // The leg is found by identity, so it has to be the very object from trip.legs: for a copy,
  // indexOf gives -1 and the first leg would pass for the next one. After the last leg this is
  // undefined.
  const next = trip.legs[trip.legs.indexOf(leg) + 1];
  // Dates in the form 2027-02-05 sort as text. If the next leg leaves on that day, 2027-02-04
  // simply has no flights, while 2027-02-05 and later days get the message about the next flight.
  if (!next || date < next.flights[0]!.date) {
    const none = say(
      visit,
      'No hay vuelos este día. Prueba otro.',
      'There are no flights on this day. Try another one.',
    );
    return `<section><p>${none}</p></section>`;
  }
  const isAhead = say(
    visit,
    'Para esa fecha, tu siguiente vuelo ya habrá salido.',
    'Your next flight will have left by then.',
  );
  // The link leads to the same page for the next leg, so it is offered only if that leg can be
  // changed itself. Otherwise the visitor would end up at the choice of legs again.
  if (!canChange(trip, next, nowOf(visit))) {
    const call = say(visit, 'Llámanos para cambiarlo.', 'Call us to change it.');
    return `<section><p>${isAhead} ${call}</p></section>`;
  }
  const first = say(visit, 'Cambia primero ese.', 'Change that one first.');
  const link = escapeHtml(changeAddress(visit, trip, next));
  const name = `${say(visit, 'Cambiar', 'Change')} ${routeText(visit, next.flights)}`;
  return `<section><p>${isAhead} ${first}</p><a class="button" href="${link}">${escapeHtml(name)}</a></section>`;
}

function flightChoice(
  visit: Visit,
  trip: Trip,
  leg: Leg,
  date: string,
  onOffer: OtherFlights[],
): Answer {
  // One reading of the clock serves the prices, the part of the leg still ahead and the earliest
  // day, so they agree within a page.
  const now = nowOf(visit);
  const left = legAhead(leg, now);
  const others = onOffer.filter(({ isOwn }) => !isOwn);
  const cards = others.map(({ flights, move }) => {
    const price = priceText(visit, trip, changePrice(trip, leg, flights, move, now));
    return `<section><a class="card" href="${linkWith(visit, { flight: legCodeOf(flights) })}">${journeyLines(visit, flights, price)}</a></section>`;
  });
  const today = todayAt(originOf(left), now);
  // Days before today at the place of departure are dropped. If today is 2027-02-01 and that day
  // is shown, only the link to 2027-02-02 remains.
  const neighbours = [-1, 1].map((step) => addDays(date, step)).filter((day) => day >= today);
  const days = neighbours.map((day) => {
    return `<a href="${linkWith(visit, { date: day })}">${escapeHtml(dayText(day, visit.language))}</a>`;
  });
  const day = dayText(date, visit.language);
  const later = say(
    visit,
    `Los siguientes vuelos salen el ${day}.`,
    `The next flights leave on ${day}.`,
  );
  // Nobody who reads times alone takes tomorrow's for today's.
  const isLater = !valueOf(visit, 'date') && date !== left.flights[0]!.date;
  // With no other flights the note is left out, because noChoice then speaks about the day
  // instead.
  const news = isLater && others.length > 0 ? `<section><p>${escapeHtml(later)}</p></section>` : '';
  // Sending a GET form replaces the whole query, so the other parameters, such as the leg, travel
  // along as hidden fields. The old date is left out, or it would be sent twice beside the new
  // one.
  const form = `<section><form method="get">${[...visit.call.query]
    .filter(([name]) => name !== 'date')
    .map(([name, value]) => hidden(name, value))
    .join('')}<label for="date">${say(visit, 'Nueva fecha', 'New date')}</label>
    <input id="date" name="date" type="date" min="${today}" value="${date}"><button class="second">${say(visit, 'Ver vuelos', 'See flights')}</button></form>
    <p class="row">${days.join('')}</p></section>`;
  // Without cards the joined text is empty and therefore falsy, which lets noChoice fill the place
  // of the list.
  return show(
    visit,
    {
      title: routeText(visit, left.flights),
      intro: isBroken(leg.flights, now)
        ? say(
            visit,
            'Elige tu nuevo vuelo, o llámanos si prefieres tu dinero.',
            'Choose your new flight, or call us if you would rather have your money back.',
          )
        : say(visit, 'Elige tu nuevo vuelo', 'Choose your new flight'),
    },
    form + news + (cards.join('') || noChoice(visit, trip, leg, date)),
  );
}

/** Pays for the change, or gives back what the new flights have no place for. */
async function makeChange(visit: Visit, trip: Trip, leg: Leg, flights: Flight[], price: number) {
  const { trips, members, now } = visit.world;
  // Read once, so that the price check, the payment and the change itself all count from the same
  // moment.
  const moment = now();
  // The plan from confirmChange dates from before the wait for this trip's turn, so the seats are
  // planned anew here. No plan means that the change can't be made as shown.
  const move = planChange(visit.world, trip, leg, flights);
  // The price must match exactly. If 1200 was shown and the change now costs 1300, this throws
  // before anything is charged.
  if (!move || changePrice(trip, leg, flights, move, moment.getTime()) !== price) {
    throw priceChanged();
  }
  // The payment runs as a callback while the seats are kept. For each flight, inFront counts all
  // travellers if the fare is premium and the flight has its own premium cabin, and otherwise just
  // the upgrades that move to that flight. A price below zero is paid as 0, since money that goes
  // back is noted on the trip further down.
  const { outcome } = await trips.seats.whileSeatsAreKept(
    flights.map((flight) => ({
      flight,
      seats: move.seats.filter(({ to }) => to === flight).map(({ code }) => code),
      inFront:
        isPremium(leg.fareType) && hasOwnPremiumCabin(flight)
          ? trip.travellers.length
          : move.upgrades.filter(({ to }) => to === flight).length,
    })),
    () =>
      pay({
        requests: [cardRequest(visit)],
        price: asPrice(Math.max(0, price)),
        currency: currencyOf(trip.store),
        now: moment,
        // No stored card is handed over here; the request is built from what the visitor sent.
        savedCard: () => undefined,
      }),
    trip.code,
  );
  // A deferred payment counts as declined here. This stands before the points and the leg are
  // touched, so a refusal thrown here leaves both as they were.
  refuseFor(outcome === 'deferred' ? 'declined' : outcomeForTrip(outcome));
  // Worked out while the trip still has its old flights, hence before changeLeg. Numbers without a
  // member are passed over.
  for (const [ffNumber, points] of pointsToReturn(trip, move)) {
    const member = members.find(ffNumber);
    if (member) member.balance += points;
  }
  changeLeg(trip, leg, flights, move, { now: moment.getTime(), book: trips });
  // Only a negative price is noted as returned: -500 becomes 500. A price of 0 or more clears what
  // an earlier change left here.
  trip.returned = price < 0 ? -price : undefined;
  trip.charged = chargeOf(visit, price);
  trips.closeCarts(trip);
}

/**
 * Puts the whole sum into the base and leaves the taxes empty, as a change has a single total:
 * 1200 becomes a base of 1200.
 */
const asPrice = (total: number): Price => ({ base: total, taxes: {} });

async function confirmChange(
  visit: Visit,
  trip: Trip,
  leg: Leg,
  { flights, move }: OtherFlights,
): Promise<Answer> {
  // This price is the one shown, and on a POST also the one that makeChange compares with its own.
  const price = changePrice(trip, leg, flights, move, nowOf(visit));
  const ask = (problem?: string) => {
    const button = say(visit, 'Confirmar el cambio', 'Confirm the change');
    const total = moneyText(price, currencyOf(trip.store));
    // Card fields appear only if there is something to pay. A free change or one that returns
    // money needs just the button, but still carries the payment mark.
    const form =
      price > 0
        ? cardForm(visit, asPrice(price), `${button} · ${total}`, problem)
        : `${alert(problem)}<form method="post">${paymentMark(visit, asPrice(price))}<button>${button}</button></form>`;
    const title = say(visit, 'Tu nuevo vuelo', 'Your new flight');
    const head = { title, status: problem ? 402 : 200 };
    const notes = changeNotes(visit, trip, leg, move, price);
    return show(
      visit,
      head,
      legCard(visit, flights) + seatsText(visit, move, flights) + notes + form,
    );
  };
  if (visit.call.method !== 'POST') return ask();
  const changed = tripAddress(visit, trip.code, lastNameOf(visit), 'changed');
  // Copied before the wait, because the leg object itself changes when another request is served
  // first. Comparing leg.code with itself later would show nothing.
  const { code } = leg;
  try {
    // The checks belong inside inTurn: made before the wait, they could miss a change that
    // finishes during it. If the leg already has the wanted flights, the visitor gets the page for
    // success without a second payment; any other new code counts as a changed price.
    return await payAsShown(visit, asPrice(price), () =>
      inTurn(trip, async () => {
        // Another tab was quicker.
        if (hasWanted(visit, leg)) return changed;
        if (leg.code !== code) throw priceChanged();
        await makeChange(visit, trip, leg, flights, price);
        return changed;
      }),
    );
  } catch (error) {
    // Errors from the payment and from the price check both end here, and the confirmation is
    // shown again with the problem and status 402.
    return ask(paymentProblem(visit, error));
  }
}

/** Whether the visitor confirms flights that the leg has by now: they have done so before, or in another tab. */
function hasWanted(visit: Visit, { code }: Leg): boolean {
  // The leg's code may be longer than the wanted one, so only its end is compared. The empty text
  // has to be ruled out, because every string ends with it. A GET never counts, as it confirms
  // nothing.
  const wanted = valueOf(visit, 'flight');
  return visit.call.method === 'POST' && wanted !== '' && code.endsWith(wanted);
}

/** Whether somebody on another phone was quicker. */
function isChangedMeanwhile(visit: Visit, { code }: Leg): boolean {
  // The link carries the leg's code as it was when the link was made. Without that parameter there
  // is nothing to compare, and the leg passes as unchanged.
  const from = valueOf(visit, 'from');
  return from !== '' && from !== code;
}

/** The leg whose place in the trip, from 0, comes under this name. */
const legNamedBy = (visit: Visit, name: string, { legs }: Trip): Leg | undefined =>
  legs[Number(valueOf(visit, name) || Number.NaN)];

/** Step by step: the flight to change, a new date and flight, and what it costs. */
export const changePage = aboutTrip((visit, trip) => {
  // An absent or empty parameter becomes NaN and finds no leg. Number('') alone would be 0 and
  // pick the first leg.
  const accepted = legNamedBy(visit, 'accept', trip);
  if (accepted && visit.call.method === 'POST') return acceptTimes(visit, trip, accepted);
  const leg = legNamedBy(visit, 'leg', trip);
  const tellOf = (news: News) => leadTo(tripAddress(visit, trip.code, lastNameOf(visit), news));
  // This has to come before isChangedMeanwhile. After a visitor's own change the leg has a new
  // code too, so sending the form again would otherwise blame somebody else.
  if (leg && hasWanted(visit, leg)) return tellOf('changed');
  if (leg && isChangedMeanwhile(visit, leg)) return tellOf('changedBefore');
  if (!leg || !canChange(trip, leg, nowOf(visit))) return legChoice(visit, trip);
  const typed = valueOf(visit, 'date');
  // Text that isn't a date is treated like no date at all, and the day is looked up.
  const date = isDate(typed) ? typed : findDayOfChange(visit.world, trip, leg);
  const onOffer = listOtherFlights(visit.world, trip, leg, date);
  // The flight is looked for only among those on offer for this day. One that has dropped out of
  // the offer leads back to the list instead of to an error.
  const chosen = onOffer.find(({ flights }) => legCodeOf(flights) === valueOf(visit, 'flight'));
  return chosen
    ? confirmChange(visit, trip, leg, chosen)
    : flightChoice(visit, trip, leg, date, onOffer);
});
