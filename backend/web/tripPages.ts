import { type ApiResponse, redirectTo } from '../server/responses';
import { hasCanceledOrMissedFlight } from '../network/connections';
import { assertPaymentAccepted } from '../sales/cards';
import { getCurrency, formatMoney, getTotal } from '../sales/money';
import { canChange } from '../trips/changeLeg';
import { cartPrice } from '../trips/cartPrice';
import { isHoldCanceled, isCheckinOpen, getManageStatus } from '../trips/legStatus';
import { purchase } from '../trips/purchase';
import { waitForPendingOrder } from '../trips/tripMutex';
import type { Leg, Trip } from '../trips/types';
import { cardForm, cardRequest, getChargeSummary, paymentProblem } from './cardForm';
import { legCard } from './flightCards';
import { escapeHtml } from './html';
import { payShownPrice } from './idempotentPayment';
import { type TripNotice, findNotice, notesBeforePayment, timeToPay } from './tripNotices';
import {
  renderInput,
  getNow,
  type Page,
  localize,
  renderPage,
  messagePage,
  type PageContext,
  getParam,
} from './pageContext';

export const getLastName = (context: PageContext): string =>
  ['last-name', 'lastName', 'name'].map((name) => getParam(context, name)).find(Boolean) ?? '';

const expiredHoldPage = (context: PageContext): ApiResponse => {
  const title = localize(context, 'El plazo para pagar terminó', 'The time to pay has run out');
  // The text says "this payment", because a fare lock has already been paid for.
  const text = localize(
    context,
    'Este pago no se hizo. Busca tu vuelo otra vez en la app.',
    "This payment didn't go through. Search for your flight again in the app.",
  );
  return messagePage(context, { title, status: 410 }, text);
};

const canceledTripPage = (context: PageContext): ApiResponse => {
  const title = localize(context, 'Tu viaje fue cancelado', 'Your trip was canceled');
  const text = localize(
    context,
    'No tienes que pagarlo. Busca otro vuelo en la app.',
    "You don't have to pay for it. Search for another one in the app.",
  );
  return messagePage(context, { title, status: 410 }, text);
};

export const tripInputs = (context: PageContext): string =>
  renderInput(context, [
    'pnr',
    localize(context, 'Clave de reservación', 'Confirmation code'),
    'text',
  ]) +
  renderInput(context, ['lastName', localize(context, 'Apellidos', 'Last name'), 'text'], {
    value: getLastName(context),
  });

const tripFormPage = (context: PageContext, title: string, status = 200): ApiResponse => {
  const button = localize(context, 'Ver mi viaje', 'See my trip');
  const form = `<section><form>${tripInputs(context)}<button>${button}</button></form></section>`;
  return renderPage(context, { title, status }, form);
};

/** Shows the page only to visitors who know the reservation code and the last name. */
export const withTrip =
  (page: (context: PageContext, trip: Trip) => ApiResponse | Promise<ApiResponse>): Page =>
  (context) => {
    const { trips } = context.state;
    const code = getParam(context, 'pnr');
    const lastName = getLastName(context);
    const trip = trips.findTrip(code, lastName);
    if (trip) return page(context, trip);
    if (trips.isExpiredHold(code, lastName)) return expiredHoldPage(context);
    if (!code) return tripFormPage(context, localize(context, 'Tu viaje', 'Your trip'));
    const title = localize(context, 'No encontramos tu reservación', "We can't find your booking");
    return tripFormPage(context, title, 404);
  };

export const findTripPage: Page = ({ language, store }) =>
  redirectTo(`/${language}-${store}/administra-tu-viaje/trips`);

export const getTitle = (context: PageContext, { code }: Trip) =>
  `${localize(context, 'Reservación', 'Booking')} ${code}`;

export function getTripUrl(
  context: PageContext,
  pnr: string,
  lastName: string,
  notice: TripNotice,
): string {
  const path = context.request.path.replace(/[^/]*$/, 'trips');
  return `${path}?${new URLSearchParams({ pnr, 'last-name': lastName, news: notice })}`;
}

export function getChangeUrl(context: PageContext, { code, legs }: Trip, leg: Leg): string {
  const path = context.request.path.replace(/[^/]*$/, localize(context, 'cambios', 'changes'));
  const query = { pnr: code, 'last-name': getLastName(context), from: leg.code };
  return `${path}?${new URLSearchParams({ ...query, leg: String(legs.indexOf(leg)) })}`;
}

function changeLink(context: PageContext, trip: Trip, leg: Leg): string {
  const now = getNow(context);
  const isLost = hasCanceledOrMissedFlight(leg.flights, now);
  if (!canChange(trip, leg, now) || !(isLost || leg.isFreeToMove)) return '';
  const label = isLost
    ? localize(context, 'Elegir otro vuelo', 'Choose another flight')
    : localize(context, 'Mover también este vuelo, sin costo', 'Move this flight for free, too');
  const buttonClass = isLost ? 'button' : 'button second';
  return `<a class="${buttonClass}" href="${escapeHtml(getChangeUrl(context, trip, leg))}">${label}</a>`;
}

export const tripPage = withTrip((context, trip) => {
  const cards = trip.legs
    .map((leg) => legCard(context, leg.flights, changeLink(context, trip, leg)))
    .join('');
  const now = getNow(context);
  const isCheckedIn = trip.legs.some(
    (leg) =>
      isCheckinOpen(leg, now) &&
      trip.travellers.some(({ checkedInLegs }) => checkedInLegs.has(leg.code)),
  );
  const help = isCheckedIn
    ? localize(
        context,
        'Tus pases de abordar, tus asientos y tus maletas están en la app.',
        'Your boarding passes, seats and bags are in the app.',
      )
    : localize(
        context,
        'En la app haces check-in, eliges asientos y agregas maletas.',
        'Check in, choose seats and add bags in the app.',
      );
  const isAhead = trip.legs.some(
    (leg) => isCheckinOpen(leg, now) || getManageStatus(leg, now) === 'OPEN',
  );
  const notice = findNotice(context, trip);
  const code = `<section><p class="quiet">${localize(context, 'Reservación', 'Booking')}</p><p class="large"><code>${trip.code}</code></p></section>`;
  return renderPage(
    context,
    notice ?? { title: getTitle(context, trip) },
    `${notice ? code : ''}${cards}${trip.status === 'PAID' && isAhead ? `<p class="quiet">${help}</p>` : ''}`,
  );
});

export const paymentPage = withTrip(async (context, trip) => {
  const { orders, trips } = context.state;
  const cards = trip.legs.map(({ flights }) => legCard(context, flights)).join('');
  const getNoticeUrl = (notice: TripNotice) =>
    getTripUrl(context, trip.code, getLastName(context), notice);
  // Another phone may have paid for the trip, or be paying for it right now.
  await waitForPendingOrder(trip);
  if (trip.status === 'PAID') return redirectTo(getNoticeUrl('paidBefore'));
  if (isHoldCanceled(trip, getNow(context))) return canceledTripPage(context);
  const { store, legs } = trip;
  const cart = trips.openCart({ trip, kind: 'manage', legs, store });
  const price = cartPrice(cart);
  const showForm = (problem?: string) => {
    const total = formatMoney(getTotal(price), getCurrency(store));
    const button = `${localize(context, 'Pagar', 'Pay')} ${total}`;
    const intro = timeToPay(context, trip);
    const head = { title: getTitle(context, trip), intro, status: problem ? 402 : 200 };
    const notes = notesBeforePayment(context, trip);
    return renderPage(context, head, cards + notes + cardForm(context, price, button, problem));
  };
  if (context.request.method !== 'POST') return showForm();
  try {
    return await payShownPrice(context, price, async () => {
      const paymentInfo = { _collection: [cardRequest(context)] };
      // While it is unknown whether the trip was paid, a new form does not charge it either.
      await orders.placeOnce(`hold ${trip.code}`, true, async () => {
        await purchase({ body: { cartId: cart.id, paymentInfo } }, context.state);
        if (trips.byCode(trip.code)?.status !== 'PAID') assertPaymentAccepted('declined');
        return {};
      });
      trip.charged = getChargeSummary(context, getTotal(price));
      return getNoticeUrl('paid');
    });
  } catch (error) {
    return showForm(paymentProblem(context, error));
  }
});
