import { dayText } from '../content/language';
import type { Answer } from '../server/answers';
import { todayAt } from '../network/airports';
import { addDays, isDate } from '../network/clock';
import { isBroken } from '../network/connections';
import { type Flight, flightName } from '../network/flight';
import { outcomeForTrip, refuseFor } from '../sales/cards';
import { currencyOf, moneyText, type Price } from '../sales/money';
import { pay, priceChanged } from '../sales/payment';
import {
  canChange,
  changeLeg,
  changePrice,
  creditOf,
  hasChangeFee,
  legAhead,
  pointsToReturn,
} from '../trips/changeLeg';
import type { Move } from '../trips/moveSeats';
import {
  findDayOfChange,
  listOtherFlights,
  type OtherFlights,
  planChange,
} from '../trips/otherFlights';
import { inTurn } from '../trips/turns';
import { isFor, type Leg, legCodeOf, originOf, type Trip } from '../trips/types';
import { cardForm, cardRequest, paymentProblem } from './cardForm';
import { formerTimes, journeyLines, legCard, routeText } from './flightCards';
import { escapeHtml } from './html';
import { paymentMark, payOnce } from './payOnce';
import { aboutTrip, lastNameOf, nowOf, returnText, titleOf, tripAddress } from './tripPages';
import { alert, hidden, linkWith, say, show, type Visit, valueOf } from './visit';
import { pointsText } from './waysToPay';

function legChoice(visit: Visit, trip: Trip): Answer {
  const now = nowOf(visit);
  const change = say(visit, 'Cambiar este vuelo', 'Change this flight');
  const fixed = say(
    visit,
    'Este vuelo ya no se puede cambiar.',
    'This flight can no longer be changed.',
  );
  const cards = trip.legs.map((leg, index) => {
    const link = linkWith(visit, { leg: String(index), from: leg.code });
    const name = `${change}: ${routeText(visit, leg.flights)}`;
    const choice = canChange(trip, leg, now)
      ? `<a class="button${leg.movedBy ? ' second' : ''}" href="${link}" aria-label="${escapeHtml(name)}">${change}</a>`
      : `<p class="quiet">${fixed}</p>`;
    return legCard(visit, leg.flights, newTimes(visit, leg, index) + choice);
  });
  const question = say(visit, '¿Qué vuelo quieres cambiar?', 'Which flight do you want to change?');
  const moved = say(
    visit,
    'Cambiamos el horario de tu vuelo. Acepta la nueva hora o elige otro vuelo sin costo.',
    'We changed the time of your flight. Accept the new time, or choose another flight for free.',
  );
  const intro = trip.legs.some(({ movedBy }) => movedBy) ? moved : question;
  return show(visit, { title: titleOf(visit, trip), intro }, cards.join(''));
}

/** What the airline has moved: the times before, and a button that accepts those above. */
function newTimes(visit: Visit, { flights, movedBy }: Leg, index: number): string {
  if (!movedBy) return '';
  const before = say(visit, 'Antes', 'Before');
  const accept = say(visit, 'Aceptar el nuevo horario', 'Accept the new time');
  return `<p class="quiet">${before}: <s>${formerTimes(visit, flights, movedBy)}</s></p>
    <form method="post"><button name="accept" value="${index}">${accept}</button></form>`;
}

const acceptTimes = (visit: Visit, trip: Trip, leg: Leg): Promise<Answer> =>
  inTurn(trip, async () => {
    leg.movedBy = undefined;
    visit.world.trips.closeCarts(trip);
    const location = tripAddress(visit, trip.code, lastNameOf(visit), 'accepted');
    return { status: 303, headers: { location }, text: '' };
  });

function priceText(visit: Visit, trip: Trip, amount: number): string {
  if (amount === 0) return say(visit, 'Sin costo', 'Free');
  const sum = moneyText(Math.abs(amount), currencyOf(trip.store));
  return amount > 0 ? `+ ${sum}` : say(visit, `Te devolvemos ${sum}`, `You get ${sum} back`);
}

function flightChoice(
  visit: Visit,
  trip: Trip,
  leg: Leg,
  date: string,
  onOffer: OtherFlights[],
): Answer {
  const now = nowOf(visit);
  const left = legAhead(leg, now);
  const others = onOffer.filter(({ isOwn }) => !isOwn);
  const cards = others.map(({ flights, move }) => {
    const price = priceText(visit, trip, changePrice(trip, leg, flights, move, now));
    return `<section><a class="card" href="${linkWith(visit, { flight: legCodeOf(flights) })}">${journeyLines(visit, flights, price)}</a></section>`;
  });
  const today = todayAt(originOf(left), now);
  const neighbours = [-1, 1].map((step) => addDays(date, step)).filter((day) => day >= today);
  const days = neighbours.map((day) => {
    return `<a href="${linkWith(visit, { date: day })}">${escapeHtml(dayText(day, visit.language))}</a>`;
  });
  const next = trip.legs[trip.legs.indexOf(leg) + 1];
  const why =
    next && date >= next.flights[0]!.date
      ? say(
          visit,
          'Para entonces ya sale tu siguiente vuelo. Cambia primero ese, o llámanos.',
          'Your next flight leaves by then. Change that one first, or call us.',
        )
      : say(
          visit,
          'No hay vuelos este día. Prueba otro.',
          'There are no flights on this day. Try another one.',
        );
  const none = `<section><p>${why}</p></section>`;
  const day = dayText(date, visit.language);
  const later = say(
    visit,
    `Los siguientes vuelos salen el ${day}.`,
    `The next flights leave on ${day}.`,
  );
  // Nobody who reads times alone takes tomorrow's for today's.
  const isLater = !valueOf(visit, 'date') && date !== left.flights[0]!.date;
  const news = isLater && others.length > 0 ? `<section><p>${escapeHtml(later)}</p></section>` : '';
  const form = `<section><form method="get">${[...visit.call.query]
    .filter(([name]) => name !== 'date')
    .map(([name, value]) => hidden(name, value))
    .join('')}<label for="date">${say(visit, 'Nueva fecha', 'New date')}</label>
    <input id="date" name="date" type="date" min="${today}" value="${date}"><button class="second">${say(visit, 'Ver vuelos', 'See flights')}</button></form>
    <p class="row">${days.join('')}</p></section>`;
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
    form + news + (cards.join('') || none),
  );
}

/** Where everybody sits on the new flights, one after the other: "Ana Rivera: 8A → 9A". */
function seatsText(visit: Visit, { seats }: Move, flights: Flight[]): string {
  if (seats.length === 0) return '';
  const lists = flights.map((flight) => {
    const lines = seats
      .filter(({ to }) => to === flight)
      .map(({ traveller: { firstName, lastName }, held, code }) => {
        const change = held.code === code ? code : `${held.code} → ${code}`;
        return `<li>${escapeHtml(`${firstName} ${lastName}: ${change}`)}</li>`;
      });
    const route =
      flights.length > 1 ? `<p class="quiet">${escapeHtml(routeText(visit, [flight]))}</p>` : '';
    return lines.length > 0 ? `${route}<ul>${lines.join('')}</ul>` : '';
  });
  const title = say(visit, 'Tus asientos en el nuevo vuelo', 'Your seats on the new flight');
  return `<section><p>${title}</p>${lists.join('')}</section>`;
}

/** Whoever has paid for the front does not sit there on each new flight. */
function frontText(visit: Visit, { fullInFront }: Move): string | false {
  if (fullInFront.size === 0) return false;
  const numbers = [...fullInFront].map(flightName).join(', ');
  return say(
    visit,
    `En ${numbers} no hay lugar adelante: tu ascenso no vale ahí.`,
    `${numbers} has no room in front: your upgrade does not count there.`,
  );
}

/** What was paid for the old flight and is not to be had on the new one. */
function lossText(visit: Visit, { losses }: Move): string {
  const names = {
    front: say(visit, 'lugar en la cabina del frente', 'room in the front cabin'),
    seat: say(visit, 'asientos como los que pagaste', 'seats like those you paid for'),
    priority: say(visit, 'abordaje prioritario', 'priority boarding'),
  };
  const lost = [...new Set(losses.map(({ of }) => names[of]))].join(', ');
  return say(visit, `Tu nuevo vuelo no tiene: ${lost}.`, `Your new flight does not have: ${lost}.`);
}

/** What else the travellers should know before they confirm. */
function changeNotes(visit: Visit, trip: Trip, leg: Leg, move: Move, price: number): string {
  const isCheckedIn = trip.travellers.some(({ checkedInLegs }) => checkedInLegs.has(leg.code));
  const isOnTheWay = legAhead(leg, nowOf(visit)).flights.length < leg.flights.length;
  const points = [...pointsToReturn(trip, move).values()].reduce((sum, each) => sum + each, 0);
  const returned = pointsText(visit, points);
  const hasMore =
    move.upgrades.length > 0 ||
    trip.travellers.some(({ extras }) => extras.some((extra) => isFor([leg], extra)));
  const notes = [
    hasMore &&
      move.losses.length === 0 &&
      move.fullInFront.size === 0 &&
      say(
        visit,
        'Todo lo que pagaste para tu vuelo anterior pasa al nuevo.',
        'Everything you paid for on your old flight comes along.',
      ),
    price > 0 &&
      !hasChangeFee(trip, leg) &&
      say(visit, 'Solo pagas la diferencia de tarifa.', 'You only pay the difference in fare.'),
    isCheckedIn &&
      (isOnTheWay
        ? say(
            visit,
            'Tu check-in sigue listo: en la app están tus nuevos pases de abordar.',
            'You stay checked in: your new boarding passes are in the app.',
          )
        : say(
            visit,
            'Ya hiciste check-in. Hazlo otra vez para tu nuevo vuelo.',
            'You are already checked in. Check in again for your new flight.',
          )),
    frontText(visit, move),
    move.losses.length > 0 && lossText(visit, move),
    creditOf(move) > 0 &&
      price >= 0 &&
      say(visit, 'Ese importe ya está descontado.', 'That amount is already taken off.'),
    price < 0 && returnText(visit, trip, -price),
    points > 0 && say(visit, `Te devolvemos ${returned}.`, `You get ${returned} back.`),
  ].filter(Boolean);
  return notes.length > 0 ? `<section><p>${notes.join('</p><p>')}</p></section>` : '';
}

/** Pays for the change, or gives back what the new flights have no place for. */
async function makeChange(visit: Visit, trip: Trip, leg: Leg, flights: Flight[], price: number) {
  const { trips, members, now } = visit.world;
  const moment = now();
  const move = planChange(visit.world, trip, leg, flights);
  if (!move || changePrice(trip, leg, flights, move, moment.getTime()) !== price) {
    throw priceChanged();
  }
  const { outcome } = await trips.whileSeatsAreKept(
    move.seats.map((seat) => ({ flight: seat.to, seats: [seat.code] })),
    () =>
      pay({
        requests: [cardRequest(visit)],
        price: asPrice(Math.max(0, price)),
        currency: currencyOf(trip.store),
        now: moment,
        savedCard: () => undefined,
      }),
    trip.code,
  );
  refuseFor(outcome === 'deferred' ? 'declined' : outcomeForTrip(outcome));
  for (const [ffNumber, points] of pointsToReturn(trip, move)) {
    const member = members.find(ffNumber);
    if (member) member.balance += points;
  }
  changeLeg(trip, leg, flights, move, { now: moment.getTime(), book: trips });
  trip.returned = price < 0 ? -price : undefined;
  trips.closeCarts(trip);
}

const asPrice = (total: number): Price => ({ base: total, taxes: {} });

async function confirmChange(
  visit: Visit,
  trip: Trip,
  leg: Leg,
  { flights, move }: OtherFlights,
): Promise<Answer> {
  const price = changePrice(trip, leg, flights, move, nowOf(visit));
  const ask = (problem?: string) => {
    const button = say(visit, 'Confirmar el cambio', 'Confirm the change');
    const total = moneyText(price, currencyOf(trip.store));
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
  const { code } = leg;
  const isDone = () => leg.code.endsWith(legCodeOf(flights));
  if (isDone()) return { status: 303, headers: { location: changed }, text: '' };
  try {
    return await payOnce(visit, asPrice(price), () =>
      inTurn(trip, async () => {
        // Another tab was quicker.
        if (isDone()) return changed;
        if (leg.code !== code) throw priceChanged();
        await makeChange(visit, trip, leg, flights, price);
        return changed;
      }),
    );
  } catch (error) {
    return ask(paymentProblem(visit, error));
  }
}

/** Whether somebody on another phone was quicker, unless they took the same flights as this visitor. */
function isChangedMeanwhile(visit: Visit, { code }: Leg): boolean {
  const [from, wanted] = [valueOf(visit, 'from'), valueOf(visit, 'flight')];
  const isDone = visit.call.method === 'POST' && wanted !== '' && code.endsWith(wanted);
  return from !== '' && from !== code && !isDone;
}

/** Step by step: the flight to change, a new date and flight, and what it costs. */
export const changePage = aboutTrip((visit, trip) => {
  const accepted = trip.legs[Number(valueOf(visit, 'accept') || Number.NaN)];
  if (accepted && visit.call.method === 'POST') return acceptTimes(visit, trip, accepted);
  const leg = trip.legs[Number(valueOf(visit, 'leg') || Number.NaN)];
  if (leg && isChangedMeanwhile(visit, leg)) {
    const location = tripAddress(visit, trip.code, lastNameOf(visit), 'changedBefore');
    return { status: 303, headers: { location }, text: '' };
  }
  if (!leg || !canChange(trip, leg, nowOf(visit))) return legChoice(visit, trip);
  const typed = valueOf(visit, 'date');
  const date = isDate(typed) ? typed : findDayOfChange(visit.world, trip, leg);
  const onOffer = listOtherFlights(visit.world, trip, leg, date);
  const chosen = onOffer.find(({ flights }) => legCodeOf(flights) === valueOf(visit, 'flight'));
  return chosen
    ? confirmChange(visit, trip, leg, chosen)
    : flightChoice(visit, trip, leg, date, onOffer);
});
