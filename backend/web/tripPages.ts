import { type Answer, leadTo } from '../server/answers';
import { isBroken } from '../network/connections';
import { refuseFor } from '../sales/cards';
import { currencyOf, moneyText, totalOf } from '../sales/money';
import { canChange } from '../trips/changeLeg';
import { cartPrice } from '../trips/cartPrice';
import { isCancelledUnpaid, isCheckinOpen, manageStatusOf } from '../trips/legStatus';
import { purchase } from '../trips/purchase';
import type { Leg, Trip } from '../trips/types';
import { cardForm, cardRequest, chargeOf, paymentProblem } from './cardForm';
import { legCard } from './flightCards';
import { escapeHtml } from './html';
import { payAsShown } from './payOnce';
import { type News, newsOf, notesBeforePayment, timeToPay } from './tripNews';
import { input, nowOf, type Page, say, show, tell, type Visit, valueOf } from './visit';

export const lastNameOf = (visit: Visit): string =>
  ['last-name', 'lastName', 'name'].map((name) => valueOf(visit, name)).find(Boolean) ?? '';

const tellLapsed = (visit: Visit): Answer => {
  const title = say(visit, 'El plazo para pagar terminó', 'The time to pay has run out');
  // Whoever has locked a fare has paid for that before.
  const text = say(
    visit,
    'Este pago no se hizo. Busca tu vuelo otra vez en la app.',
    'This payment was not made. Search for your flight again in the app.',
  );
  return tell(visit, { title, status: 410 }, text);
};

const tellCancelled = (visit: Visit): Answer => {
  const title = say(visit, 'Tu viaje fue cancelado', 'Your trip was canceled');
  const text = say(
    visit,
    'No tienes que pagarlo. Busca otro vuelo en la app.',
    'You don’t have to pay for it. Search for another one in the app.',
  );
  return tell(visit, { title, status: 410 }, text);
};

export const tripInputs = (visit: Visit): string =>
  input(visit, ['pnr', say(visit, 'Clave de reservación', 'Booking code'), 'text']) +
  input(visit, ['lastName', say(visit, 'Apellidos', 'Last name'), 'text'], lastNameOf(visit));

const askForTrip = (visit: Visit, title: string, status = 200): Answer => {
  const button = say(visit, 'Ver mi viaje', 'See my trip');
  const form = `<section><form>${tripInputs(visit)}<button>${button}</button></form></section>`;
  return show(visit, { title, status }, form);
};

/** A page about a reservation, for those who know its code and last name. */
export const aboutTrip =
  (page: (visit: Visit, trip: Trip) => Answer | Promise<Answer>): Page =>
  (visit) => {
    const { trips } = visit.world;
    const asked = [valueOf(visit, 'pnr'), lastNameOf(visit)] as const;
    const trip = trips.findOrNone(...asked);
    if (trip) return page(visit, trip);
    if (trips.hasLapsed(...asked)) return tellLapsed(visit);
    if (!asked[0]) return askForTrip(visit, say(visit, 'Tu viaje', 'Your trip'));
    const title = say(visit, 'No encontramos tu reservación', 'We can’t find your booking');
    return askForTrip(visit, title, 404);
  };

/** Leads to the site on which the pages about trips stand beside each other. */
export const findTripPage: Page = ({ language, store }) =>
  leadTo(`/${language}-${store}/administra-tu-viaje/trips`);

export const titleOf = (visit: Visit, { code }: Trip) =>
  `${say(visit, 'Reservación', 'Booking')} ${code}`;

/** The page of a trip, next to this one, that tells what was done. */
export function tripAddress(visit: Visit, pnr: string, lastName: string, news: News): string {
  const path = visit.call.path.replace(/[^/]*$/, 'trips');
  return `${path}?${new URLSearchParams({ pnr, 'last-name': lastName, news })}`;
}

/** The page, next to this one, on which a leg of the trip is changed. */
export function changeAddress(visit: Visit, { code, legs }: Trip, leg: Leg): string {
  const path = visit.call.path.replace(/[^/]*$/, say(visit, 'cambios', 'changes'));
  const query = { pnr: code, 'last-name': lastNameOf(visit), from: leg.code };
  return `${path}?${new URLSearchParams({ ...query, leg: String(legs.indexOf(leg)) })}`;
}

/** Leads whoever is owed other flights there: one is lost, or moving this one too is free for now. */
function changeLink(visit: Visit, trip: Trip, leg: Leg): string {
  const now = nowOf(visit);
  const isLost = isBroken(leg.flights, now);
  if (!canChange(trip, leg, now) || !(isLost || leg.isFreeToMove)) return '';
  const words = isLost
    ? say(visit, 'Elegir otro vuelo', 'Choose another flight')
    : say(visit, 'Mover también este vuelo, sin costo', 'Move this flight too, free of charge');
  const look = isLost ? 'button' : 'button second';
  return `<a class="${look}" href="${escapeHtml(changeAddress(visit, trip, leg))}">${words}</a>`;
}

export const tripPage = aboutTrip((visit, trip) => {
  const cards = trip.legs
    .map((leg) => legCard(visit, leg.flights, changeLink(visit, trip, leg)))
    .join('');
  const now = nowOf(visit);
  const isCheckedIn = trip.legs.some(
    (leg) =>
      isCheckinOpen(leg, now) &&
      trip.travellers.some(({ checkedInLegs }) => checkedInLegs.has(leg.code)),
  );
  const help = isCheckedIn
    ? say(
        visit,
        'Tus pases de abordar, tus asientos y tus maletas están en la app.',
        'Your boarding passes, seats and bags are in the app.',
      )
    : say(
        visit,
        'En la app haces check-in, eliges asientos y agregas maletas.',
        'Check in, choose seats and add bags in the app.',
      );
  const isAhead = trip.legs.some(
    (leg) => isCheckinOpen(leg, now) || manageStatusOf(leg, now) === 'OPEN',
  );
  const news = newsOf(visit, trip);
  const code = `<section><p class="quiet">${say(visit, 'Reservación', 'Booking')}</p><p class="large"><code>${trip.code}</code></p></section>`;
  return show(
    visit,
    news ?? { title: titleOf(visit, trip) },
    `${news ? code : ''}${cards}${trip.status === 'PAID' && isAhead ? `<p class="quiet">${help}</p>` : ''}`,
  );
});

/** Pays a reservation that is held. */
export const paymentPage = aboutTrip(async (visit, trip) => {
  const { trips } = visit.world;
  const cards = trip.legs.map(({ flights }) => legCard(visit, flights)).join('');
  const tellOf = (news: News) => tripAddress(visit, trip.code, lastNameOf(visit), news);
  // It may have been paid in the app meanwhile.
  if (trip.status === 'PAID') return leadTo(tellOf('paidBefore'));
  if (isCancelledUnpaid(trip, nowOf(visit))) return tellCancelled(visit);
  const { store, legs } = trip;
  const cart = trips.openCart({ trip, kind: 'manage', legs, store, language: visit.language });
  const price = cartPrice(cart);
  const ask = (problem?: string) => {
    const total = moneyText(totalOf(price), currencyOf(store));
    const button = `${say(visit, 'Pagar', 'Pay')} ${total}`;
    const intro = timeToPay(visit, trip);
    const head = { title: titleOf(visit, trip), intro, status: problem ? 402 : 200 };
    const notes = notesBeforePayment(visit, trip);
    return show(visit, head, cards + notes + cardForm(visit, price, button, problem));
  };
  if (visit.call.method !== 'POST') return ask();
  try {
    return await payAsShown(visit, price, async () => {
      const paymentInfo = { _collection: [cardRequest(visit)] };
      await purchase({ body: { cartId: cart.id, paymentInfo } }, visit.world);
      if (trips.byCode(trip.code)?.status !== 'PAID') refuseFor('declined');
      trip.charged = chargeOf(visit, totalOf(price));
      return tellOf('paid');
    });
  } catch (error) {
    return ask(paymentProblem(visit, error));
  }
});
