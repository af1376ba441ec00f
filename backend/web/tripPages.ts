import { dayText } from '../content/language';
import { entryOf } from '../jsonRecords';
import type { Answer } from '../server/answers';
import { airportOf } from '../network/airports';
import { addDays, dateOf, isDate, toLocal } from '../network/clock';
import type { Flight } from '../network/flight';
import { fareTypesOf } from '../sales/fares';
import { refuseFor } from '../sales/cards';
import { currencyOf, moneyText, totalOf } from '../sales/money';
import { journeysOnSale } from '../sales/onSale';
import { pay, priceChanged } from '../sales/payment';
import { canChange, changeLeg, changePrice } from '../trips/changeLeg';
import { cartPrice } from '../trips/cartPrice';
import { hoursToExpire } from '../trips/legStatus';
import { type Move, planMove } from '../trips/moveSeats';
import { purchase } from '../trips/purchase';
import { inTurn } from '../trips/turns';
import { destinationOf, type Leg, legCodeOf, originOf, type Trip } from '../trips/types';
import { cardForm, cardRequest, paymentProblem } from './cardForm';
import { formerTimes, journeyLines, legCard, routeText } from './flightCards';
import { escapeHtml } from './html';
import { paymentMark, payOnce } from './payOnce';
import { alert, linkWith, say, show, tell, type Visit, valueOf } from './visit';

const LARGEST_CHOICE = 12;

const lastNameOf = (visit: Visit): string =>
  ['last-name', 'lastName', 'name'].map((name) => valueOf(visit, name)).find(Boolean) ?? '';

/** A page about a reservation, for those who know its code and last name. */
const aboutTrip =
  (page: (visit: Visit, trip: Trip) => Answer | Promise<Answer>) =>
  (visit: Visit): Answer | Promise<Answer> => {
    const trip = visit.world.trips.findOrNone(valueOf(visit, 'pnr'), lastNameOf(visit));
    if (trip) return page(visit, trip);
    const title = say(visit, 'No encontramos tu reservación', 'We can’t find your reservation');
    const text = say(
      visit,
      'Revisa la clave y el apellido, o vuelve a la app.',
      'Check the code and the last name, or go back to the app.',
    );
    return tell(visit, { title, status: 404 }, text);
  };

const titleOf = (visit: Visit, { code }: Trip) =>
  `${say(visit, 'Reservación', 'Reservation')} ${code}`;

const nowOf = ({ world }: Visit) => world.now().getTime();

type News = 'booked' | 'changed' | 'accepted' | 'paid';

/** The page of a trip, next to this one, that tells what was done. */
export function tripAddress(visit: Visit, pnr: string, lastName: string, news: News): string {
  const path = visit.call.path.replace(/[^/]*$/, 'trips');
  return `${path}?${new URLSearchParams({ pnr, 'last-name': lastName, news })}`;
}

/** What a visitor has just done, if anything. */
function newsOf(visit: Visit, trip: Trip): { title: string; intro: string } | undefined {
  const inApp = say(
    visit,
    'Ya lo ves en la app, en Mis viajes.',
    'You see it in the app, under My trips.',
  );
  const held = {
    title: say(visit, 'Falta pagar tu viaje', 'Your trip is not paid yet'),
    intro: say(
      visit,
      'Tu banco rechazó la tarjeta y no se hizo ningún cargo. Te guardamos tus lugares: agrega el viaje a la app con esta clave y tu apellido, y págalo ahí.',
      'Your bank declined the card and nothing was charged. We hold your places: add the trip to the app with this code and your last name, and pay there.',
    ),
  };
  const news: Record<string, { title: string; intro: string }> = {
    booked:
      trip.status !== 'PAID'
        ? held
        : {
            title: say(visit, '¡Buen viaje!', 'Have a good trip!'),
            intro: say(
              visit,
              'Agrégalo a la app en Mis viajes, con esta clave y tu apellido.',
              'Add it to the app under My trips, with this code and your last name.',
            ),
          },
    changed: {
      title: say(visit, 'Listo, cambiamos tu vuelo', 'Done, your flight is changed'),
      intro: inApp,
    },
    accepted: {
      title: say(
        visit,
        'Listo, tu nuevo horario está confirmado',
        'Done, your new time is confirmed',
      ),
      intro: inApp,
    },
    paid: { title: say(visit, 'Tu viaje está pagado', 'Your trip is paid'), intro: inApp },
  };
  return entryOf(news, valueOf(visit, 'news'));
}

export const tripPage = aboutTrip((visit, trip) => {
  const cards = trip.legs.map(({ flights }) => legCard(visit, flights)).join('');
  const help = say(
    visit,
    'En la app puedes hacer check-in, elegir asientos y agregar maletas.',
    'In the app you can check in, choose seats and add bags.',
  );
  const news = newsOf(visit, trip);
  const code = `<section><p class="quiet">${say(visit, 'Reservación', 'Reservation')}</p><p class="large"><code>${trip.code}</code></p></section>`;
  return show(
    visit,
    news ?? { title: titleOf(visit, trip) },
    `${news ? code : ''}${cards}${trip.status === 'PAID' ? `<p class="quiet">${help}</p>` : ''}`,
  );
});

function legChoice(visit: Visit, trip: Trip): Answer {
  const now = nowOf(visit);
  const change = say(visit, 'Cambiar este vuelo', 'Change this flight');
  const fixed = say(
    visit,
    'Este vuelo ya no se puede cambiar.',
    'This flight can no longer be changed.',
  );
  const cards = trip.legs.map((leg, index) => {
    const link = linkWith(visit, { leg: String(index) });
    const choice = canChange(trip, leg, now)
      ? `<a class="button${leg.movedBy ? ' second' : ''}" href="${link}">${change}</a>`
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

const priceText = (visit: Visit, trip: Trip, amount: number) =>
  amount === 0 ? say(visit, 'Sin costo', 'Free') : `+ ${moneyText(amount, currencyOf(trip.store))}`;

const planFor = ({ world }: Visit, trip: Trip, leg: Leg, flights: Flight[]): Move | undefined =>
  planMove(trip, leg, flights, world.trips);

/** The flights of a day to which a leg can be changed, between the legs before and after it. */
function choicesFor(visit: Visit, trip: Trip, leg: Leg, date: string): Flight[][] {
  const { legs } = trip;
  const now = nowOf(visit);
  const route = { origin: originOf(leg), destination: destinationOf(leg), date };
  const place = legs.indexOf(leg);
  const landsAt = legs[place - 1]?.flights.at(-1)?.arrivesAt ?? 0;
  const leavesAt = legs[place + 1]?.flights[0]?.departsAt ?? Infinity;
  return journeysOnSale(visit.world.timetable, route, now)
    .filter((flights) => fareTypesOf(flights).includes(leg.fareType))
    .filter((flights) => flights[0]!.departsAt > landsAt && flights.at(-1)!.arrivesAt < leavesAt)
    .filter((flights) => planFor(visit, trip, leg, flights))
    .slice(0, LARGEST_CHOICE)
    .sort(([one], [other]) => one!.departsAt - other!.departsAt);
}

function flightChoice(
  visit: Visit,
  trip: Trip,
  leg: Leg,
  date: string,
  journeys: Flight[][],
): Answer {
  const now = nowOf(visit);
  const others = journeys.filter((flights) => legCodeOf(flights) !== leg.code);
  const cards = others.map((flights) => {
    const price = priceText(visit, trip, totalOf(changePrice(trip, leg, flights, now)));
    return `<section><a class="card" href="${linkWith(visit, { flight: legCodeOf(flights) })}">${journeyLines(visit, flights, price)}</a></section>`;
  });
  const today = dateOf(toLocal(now, airportOf(originOf(leg)).zone));
  const neighbours = [-1, 1].map((step) => addDays(date, step)).filter((day) => day >= today);
  const days = neighbours.map((day) => {
    return `<a href="${linkWith(visit, { date: day })}">${escapeHtml(dayText(day, visit.language))}</a>`;
  });
  const none = `<section><p>${say(visit, 'No hay vuelos este día. Prueba otro.', 'There are no flights on this day. Try another one.')}</p></section>`;
  const form = `<section><form method="get">${[...visit.call.query]
    .filter(([name]) => name !== 'date')
    .map(
      ([name, value]) =>
        `<input type="hidden" name="${escapeHtml(name)}" value="${escapeHtml(value)}">`,
    )
    .join('')}<label for="date">${say(visit, 'Nueva fecha', 'New date')}</label>
    <input id="date" name="date" type="date" min="${today}" value="${date}" onchange="this.form.submit()"><noscript><button>OK</button></noscript></form>
    <p class="row">${days.join('')}</p></section>`;
  return show(
    visit,
    {
      title: routeText(visit, leg.flights),
      intro: say(visit, 'Elige tu nuevo vuelo', 'Choose your new flight'),
    },
    form + (cards.join('') || none),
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

async function confirmChange(
  visit: Visit,
  trip: Trip,
  leg: Leg,
  flights: Flight[],
): Promise<Answer> {
  const price = changePrice(trip, leg, flights, nowOf(visit));
  const currency = currencyOf(trip.store);
  const total = totalOf(price);
  const ask = (problem?: string) => {
    const button = say(visit, 'Confirmar el cambio', 'Confirm the change');
    const form =
      total > 0
        ? cardForm(visit, price, `${button} · ${moneyText(total, currency)}`, problem)
        : `${alert(problem)}<form method="post">${paymentMark(visit, price)}<button>${button}</button></form>`;
    const title = say(visit, 'Tu nuevo vuelo', 'Your new flight');
    const move = planFor(visit, trip, leg, flights);
    const seats = move ? seatsText(visit, move, flights) : '';
    const head = { title, status: problem ? 402 : 200 };
    return show(visit, head, legCard(visit, flights) + seats + form);
  };
  if (visit.call.method !== 'POST') return ask();
  const changed = tripAddress(visit, trip.code, lastNameOf(visit), 'changed');
  const { code } = leg;
  if (code === legCodeOf(flights)) return { status: 303, headers: { location: changed }, text: '' };
  try {
    const change = async () => {
      // Another tab was quicker.
      if (leg.code === legCodeOf(flights)) return changed;
      const move = planFor(visit, trip, leg, flights);
      if (leg.code !== code || !move) throw priceChanged();
      const now = visit.world.now();
      const requests = [cardRequest(visit)];
      const { trips } = visit.world;
      const { outcome } = await trips.whileSeatsAreKept(
        move.seats.map((seat) => ({ flight: seat.to, seats: [seat.code] })),
        () => pay({ requests, price, currency, now, savedCard: () => undefined }),
        trip.code,
      );
      refuseFor(outcome === 'deferred' ? 'declined' : outcome);
      changeLeg(trip, leg, flights, move, trips);
      trips.closeCarts(trip);
      return changed;
    };
    return await payOnce(visit, price, () => inTurn(trip, change));
  } catch (error) {
    return ask(paymentProblem(visit, error));
  }
}

/** Step by step: the flight to change, a new date and flight, and what it costs. */
export const changePage = aboutTrip((visit, trip) => {
  const accepted = trip.legs[Number(valueOf(visit, 'accept') || Number.NaN)];
  if (accepted && visit.call.method === 'POST') return acceptTimes(visit, trip, accepted);
  const leg = trip.legs[Number(valueOf(visit, 'leg') || Number.NaN)];
  if (!leg || !canChange(trip, leg, nowOf(visit))) return legChoice(visit, trip);
  const typed = valueOf(visit, 'date');
  const date = isDate(typed) ? typed : leg.flights[0]!.date;
  const journeys = choicesFor(visit, trip, leg, date);
  const flights = journeys.find((journey) => legCodeOf(journey) === valueOf(visit, 'flight'));
  return flights
    ? confirmChange(visit, trip, leg, flights)
    : flightChoice(visit, trip, leg, date, journeys);
});

/** How long a held trip can still be paid, in whole hours. */
function timeToPay(visit: Visit, trip: Trip): string {
  const hours = Math.floor(hoursToExpire(trip, nowOf(visit)) ?? 0);
  if (hours < 1)
    return say(visit, 'Págala pronto: está por vencer.', 'Pay soon: it is about to lapse.');
  return hours === 1
    ? say(visit, 'Te queda una hora para pagarla.', 'You have an hour left to pay.')
    : say(visit, `Te quedan ${hours} horas para pagarla.`, `You have ${hours} hours left to pay.`);
}

/** Pays a reservation that is held. */
export const paymentPage = aboutTrip(async (visit, trip) => {
  const { trips } = visit.world;
  const cards = trip.legs.map(({ flights }) => legCard(visit, flights)).join('');
  const paid = tripAddress(visit, trip.code, lastNameOf(visit), 'paid');
  if (trip.status === 'PAID') return { status: 303, headers: { location: paid }, text: '' };
  const { store, legs } = trip;
  const cart = trips.openCart({ trip, kind: 'manage', legs, store, language: visit.language });
  const price = cartPrice(cart);
  const ask = (problem?: string) => {
    const total = moneyText(totalOf(price), currencyOf(store));
    const button = `${say(visit, 'Pagar', 'Pay')} ${total}`;
    const intro = timeToPay(visit, trip);
    const head = { title: titleOf(visit, trip), intro, status: problem ? 402 : 200 };
    return show(visit, head, cards + cardForm(visit, price, button, problem));
  };
  if (visit.call.method !== 'POST') return ask();
  try {
    return await payOnce(visit, price, async () => {
      const paymentInfo = { _collection: [cardRequest(visit)] };
      await purchase({ cartId: cart.id, paymentInfo }, visit.world);
      if (trips.byCode(trip.code)?.status !== 'PAID') refuseFor('declined');
      return paid;
    });
  } catch (error) {
    return ask(paymentProblem(visit, error));
  }
});
