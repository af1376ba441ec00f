import { type ApiResponse, redirectTo } from '../server/responses';
import { hasCanceledOrMissedFlight } from '../network/connections';
import { assertPaymentAccepted } from '../sales/cards';
import { getCurrency, formatMoney, getTotal } from '../sales/money';
import { canChange } from '../trips/changeLeg';
import { cartPrice } from '../trips/cartPrice';
import { isHoldCanceled, isCheckinOpen, getManageStatus } from '../trips/legStatus';
import { purchase } from '../trips/purchase';
import type { Leg, Trip } from '../trips/types';
import { cardForm, cardRequest, getChargeSummary, paymentProblem } from './cardForm';
import { legCard } from './flightCards';
import { escapeHtml } from './html';
import { payShownPrice } from './idempotentPayment';
import { type TripNotice, findNotice, notesBeforePayment, timeToPay } from './tripNotices';
import {
  input,
  getNow,
  type Page,
  localize,
  show,
  messagePage,
  type PageContext,
  getParam,
} from './pageContext';

export const getLastName = (visit: PageContext): string =>
  ['last-name', 'lastName', 'name'].map((name) => getParam(visit, name)).find(Boolean) ?? '';

const expiredHoldPage = (visit: PageContext): ApiResponse => {
  const title = localize(visit, 'El plazo para pagar terminó', 'The time to pay has run out');
  // The text says "this payment", because a fare lock has already been paid for.
  const text = localize(
    visit,
    'Este pago no se hizo. Busca tu vuelo otra vez en la app.',
    'This payment was not made. Search for your flight again in the app.',
  );
  return messagePage(visit, { title, status: 410 }, text);
};

const canceledTripPage = (visit: PageContext): ApiResponse => {
  const title = localize(visit, 'Tu viaje fue cancelado', 'Your trip was canceled');
  const text = localize(
    visit,
    'No tienes que pagarlo. Busca otro vuelo en la app.',
    'You don’t have to pay for it. Search for another one in the app.',
  );
  return messagePage(visit, { title, status: 410 }, text);
};

export const tripInputs = (visit: PageContext): string =>
  input(visit, ['pnr', localize(visit, 'Clave de reservación', 'Booking code'), 'text']) +
  input(visit, ['lastName', localize(visit, 'Apellidos', 'Last name'), 'text'], getLastName(visit));

const tripFormPage = (visit: PageContext, title: string, status = 200): ApiResponse => {
  const button = localize(visit, 'Ver mi viaje', 'See my trip');
  const form = `<section><form>${tripInputs(visit)}<button>${button}</button></form></section>`;
  return show(visit, { title, status }, form);
};

/** Shows the page only to visitors who know the reservation code and the last name. */
export const withTrip =
  (page: (visit: PageContext, trip: Trip) => ApiResponse | Promise<ApiResponse>): Page =>
  (visit) => {
    const { trips } = visit.state;
    const credentials = [getParam(visit, 'pnr'), getLastName(visit)] as const;
    const trip = trips.findOrNone(...credentials);
    if (trip) return page(visit, trip);
    if (trips.hasLapsed(...credentials)) return expiredHoldPage(visit);
    if (!credentials[0]) return tripFormPage(visit, localize(visit, 'Tu viaje', 'Your trip'));
    const title = localize(visit, 'No encontramos tu reservación', 'We can’t find your booking');
    return tripFormPage(visit, title, 404);
  };

/** Redirects to the folder that contains all pages about trips. */
export const findTripPage: Page = ({ language, store }) =>
  redirectTo(`/${language}-${store}/administra-tu-viaje/trips`);

export const getTitle = (visit: PageContext, { code }: Trip) =>
  `${localize(visit, 'Reservación', 'Booking')} ${code}`;

/** Returns the URL of the trip page, with a notice about what was done. */
export function getTripUrl(
  visit: PageContext,
  pnr: string,
  lastName: string,
  news: TripNotice,
): string {
  const path = visit.call.path.replace(/[^/]*$/, 'trips');
  return `${path}?${new URLSearchParams({ pnr, 'last-name': lastName, news })}`;
}

export function getChangeUrl(visit: PageContext, { code, legs }: Trip, leg: Leg): string {
  const path = visit.call.path.replace(/[^/]*$/, localize(visit, 'cambios', 'changes'));
  const query = { pnr: code, 'last-name': getLastName(visit), from: leg.code };
  return `${path}?${new URLSearchParams({ ...query, leg: String(legs.indexOf(leg)) })}`;
}

/** Returns a link if the leg needs another flight, or can be changed for free. */
function changeLink(visit: PageContext, trip: Trip, leg: Leg): string {
  const now = getNow(visit);
  const isLost = hasCanceledOrMissedFlight(leg.flights, now);
  if (!canChange(trip, leg, now) || !(isLost || leg.isFreeToMove)) return '';
  const label = isLost
    ? localize(visit, 'Elegir otro vuelo', 'Choose another flight')
    : localize(
        visit,
        'Mover también este vuelo, sin costo',
        'Move this flight too, free of charge',
      );
  const buttonClass = isLost ? 'button' : 'button second';
  return `<a class="${buttonClass}" href="${escapeHtml(getChangeUrl(visit, trip, leg))}">${label}</a>`;
}

export const tripPage = withTrip((visit, trip) => {
  const cards = trip.legs
    .map((leg) => legCard(visit, leg.flights, changeLink(visit, trip, leg)))
    .join('');
  const now = getNow(visit);
  const isCheckedIn = trip.legs.some(
    (leg) =>
      isCheckinOpen(leg, now) &&
      trip.travellers.some(({ checkedInLegs }) => checkedInLegs.has(leg.code)),
  );
  const help = isCheckedIn
    ? localize(
        visit,
        'Tus pases de abordar, tus asientos y tus maletas están en la app.',
        'Your boarding passes, seats and bags are in the app.',
      )
    : localize(
        visit,
        'En la app haces check-in, eliges asientos y agregas maletas.',
        'Check in, choose seats and add bags in the app.',
      );
  const isAhead = trip.legs.some(
    (leg) => isCheckinOpen(leg, now) || getManageStatus(leg, now) === 'OPEN',
  );
  const notice = findNotice(visit, trip);
  const code = `<section><p class="quiet">${localize(visit, 'Reservación', 'Booking')}</p><p class="large"><code>${trip.code}</code></p></section>`;
  return show(
    visit,
    notice ?? { title: getTitle(visit, trip) },
    `${notice ? code : ''}${cards}${trip.status === 'PAID' && isAhead ? `<p class="quiet">${help}</p>` : ''}`,
  );
});

export const paymentPage = withTrip(async (visit, trip) => {
  const { trips } = visit.state;
  const cards = trip.legs.map(({ flights }) => legCard(visit, flights)).join('');
  const getNoticeUrl = (news: TripNotice) => getTripUrl(visit, trip.code, getLastName(visit), news);
  // The trip may have been paid in the app in the meantime.
  if (trip.status === 'PAID') return redirectTo(getNoticeUrl('paidBefore'));
  if (isHoldCanceled(trip, getNow(visit))) return canceledTripPage(visit);
  const { store, legs } = trip;
  const cart = trips.openCart({ trip, kind: 'manage', legs, store, language: visit.language });
  const price = cartPrice(cart);
  const showForm = (problem?: string) => {
    const total = formatMoney(getTotal(price), getCurrency(store));
    const button = `${localize(visit, 'Pagar', 'Pay')} ${total}`;
    const intro = timeToPay(visit, trip);
    const head = { title: getTitle(visit, trip), intro, status: problem ? 402 : 200 };
    const notes = notesBeforePayment(visit, trip);
    return show(visit, head, cards + notes + cardForm(visit, price, button, problem));
  };
  if (visit.call.method !== 'POST') return showForm();
  try {
    return await payShownPrice(visit, price, async () => {
      const paymentInfo = { _collection: [cardRequest(visit)] };
      await purchase({ body: { cartId: cart.id, paymentInfo } }, visit.state);
      if (trips.byCode(trip.code)?.status !== 'PAID') assertPaymentAccepted('declined');
      trip.charged = getChargeSummary(visit, getTotal(price));
      return getNoticeUrl('paid');
    });
  } catch (error) {
    return showForm(paymentProblem(visit, error));
  }
});
