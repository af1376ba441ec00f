import { hasCanceledOrMissedFlight } from '../network/connections';
import { type ApiResponse, redirectTo } from '../server/responses';
import { canChange, getRemainingTravelers } from '../trips/changeLeg';
import { isBoardingClosed } from '../trips/legStatus';
import { runExclusive } from '../trips/tripMutex';
import type { Leg, Trip } from '../trips/types';
import { allPassengersText } from './changeNotes';
import { formerTimes, legCard, routeText } from './flightCards';
import { escapeHtml } from './html';
import { getLastName, getTitle, getTripUrl } from './tripPages';
import {
  getLinkWithParams,
  getNow,
  localize,
  renderPage,
  type PageContext,
  getParam,
} from './pageContext';

const hasNewTimes = (leg: Leg, now: number): boolean =>
  leg.movedBy !== undefined &&
  !isBoardingClosed(leg, now) &&
  !hasCanceledOrMissedFlight(leg.flights, now);

function getIntro(context: PageContext, hasLost: boolean, hasMoved: boolean): string {
  if (hasLost) {
    return localize(
      context,
      'No puedes tomar uno de tus vuelos. Elige otro, sin costo.',
      "You can't take one of your flights. Choose another one for free.",
    );
  }
  if (!hasMoved)
    return localize(context, '¿Qué vuelo quieres cambiar?', 'Which flight do you want to change?');
  return getParam(context, 'news') === 'accepted'
    ? localize(
        context,
        'Listo. También cambió el horario de otro vuelo: acéptalo o elige otro sin costo.',
        'Done. The time of another flight changed too: accept it, or choose another flight for free.',
      )
    : localize(
        context,
        'Cambiamos el horario de tu vuelo. Acepta el nuevo horario o elige otro vuelo sin costo.',
        'We changed the time of your flight. Accept the new time, or choose another flight for free.',
      );
}

export function legChoice(context: PageContext, trip: Trip): ApiResponse {
  const now = getNow(context);
  const lost = trip.legs.filter(
    (leg) => canChange(trip, leg, now) && hasCanceledOrMissedFlight(leg.flights, now),
  );
  const change = localize(context, 'Cambiar este vuelo', 'Change this flight');
  const cannotChange = localize(
    context,
    'Este vuelo no se puede cambiar.',
    "This flight can't be changed.",
  );
  const cards = [...new Set([...lost, ...trip.legs])].map((leg) => {
    const index = trip.legs.indexOf(leg);
    const link = getLinkWithParams(context, { leg: String(index), from: leg.code });
    const isSecond = hasNewTimes(leg, now) || (lost.length > 0 && !lost.includes(leg));
    const name = `${change}: ${routeText(context, leg.flights)}`;
    const choice = canChange(trip, leg, now)
      ? `<a class="button${isSecond ? ' second' : ''}" href="${link}" aria-label="${escapeHtml(name)}">${change}</a>`
      : `<p class="quiet">${cannotChange}</p>`;
    return legCard(context, leg.flights, newTimes(context, leg, index) + choice);
  });
  const hasMoved = trip.legs.some((leg) => hasNewTimes(leg, now));
  const intro = getIntro(context, lost.length > 0, hasMoved);
  const note = trip.legs
    .filter((leg) => canChange(trip, leg, now))
    .map((leg) => allPassengersText(context, getRemainingTravelers(trip, leg, now)))
    .find(Boolean);
  return renderPage(
    context,
    { title: getTitle(context, trip), intro },
    (note ? `<section><p>${note}</p></section>` : '') + cards.join(''),
  );
}

function newTimes(context: PageContext, leg: Leg, index: number): string {
  const { flights, movedBy = 0 } = leg;
  if (!hasNewTimes(leg, getNow(context))) return '';
  const before = localize(context, 'Antes', 'Before');
  const accept = localize(context, 'Aceptar el nuevo horario', 'Accept the new time');
  return `<p class="quiet">${before}: <s>${formerTimes(context, flights, movedBy)}</s></p>
    <form method="post"><button name="accept" value="${index}">${accept}</button></form>`;
}

export const acceptTimes = (context: PageContext, trip: Trip, leg: Leg): Promise<ApiResponse> =>
  runExclusive(trip, async () => {
    // The flights may have been canceled since the page was opened.
    if (leg.movedBy !== undefined && !hasNewTimes(leg, getNow(context)))
      return legChoice(context, trip);
    leg.movedBy = undefined;
    context.state.trips.closeCarts(trip);
    if (trip.legs.some((tripLeg) => hasNewTimes(tripLeg, getNow(context)))) {
      const { path, query } = context.request;
      return redirectTo(
        `${path}?${new URLSearchParams({ ...Object.fromEntries(query), news: 'accepted' })}`,
      );
    }
    return redirectTo(getTripUrl(context, trip.code, getLastName(context), 'accepted'));
  });
