import { hasCanceledOrMissedFlight } from '../network/connections';
import { type ApiResponse, redirectTo } from '../server/responses';
import { canChange } from '../trips/changeLeg';
import { isBoardingClosed } from '../trips/legStatus';
import { runExclusive } from '../trips/tripMutex';
import type { Leg, Trip } from '../trips/types';
import { formerTimes, legCard, routeText } from './flightCards';
import { escapeHtml } from './html';
import { getLastName, getTitle, getTripUrl } from './tripPages';
import { linkWith, getNow, localize, show, type PageContext, getParam } from './pageContext';

/** False if the flights are canceled, missed or closed. */
const hasNewTimes = (leg: Leg, now: number): boolean =>
  leg.movedBy !== undefined &&
  !isBoardingClosed(leg, now) &&
  !hasCanceledOrMissedFlight(leg.flights, now);

/** Canceled flights are more urgent than new times. */
function getIntro(visit: PageContext, hasLost: boolean, hasMoved: boolean): string {
  if (hasLost) {
    return localize(
      visit,
      'No puedes tomar uno de tus vuelos. Elige otro, sin costo.',
      'You can’t take one of your flights. Choose another one, free of charge.',
    );
  }
  if (!hasMoved)
    return localize(visit, '¿Qué vuelo quieres cambiar?', 'Which flight do you want to change?');
  return getParam(visit, 'news') === 'accepted'
    ? localize(
        visit,
        'Listo. También cambió el horario de otro vuelo: acéptalo o elige otro sin costo.',
        'Done. The time of another flight changed too: accept it, or choose another flight for free.',
      )
    : localize(
        visit,
        'Cambiamos el horario de tu vuelo. Acepta la nueva hora o elige otro vuelo sin costo.',
        'We changed the time of your flight. Accept the new time, or choose another flight for free.',
      );
}

/** Lists the legs with canceled or missed flights first. */
export function legChoice(visit: PageContext, trip: Trip): ApiResponse {
  const now = getNow(visit);
  const lost = trip.legs.filter(
    (leg) => canChange(trip, leg, now) && hasCanceledOrMissedFlight(leg.flights, now),
  );
  const change = localize(visit, 'Cambiar este vuelo', 'Change this flight');
  const cannotChange = localize(
    visit,
    'Este vuelo no se puede cambiar.',
    'This flight cannot be changed.',
  );
  const cards = [...new Set([...lost, ...trip.legs])].map((leg) => {
    const index = trip.legs.indexOf(leg);
    const link = linkWith(visit, { leg: String(index), from: leg.code });
    const isSecond = hasNewTimes(leg, now) || (lost.length > 0 && !lost.includes(leg));
    const name = `${change}: ${routeText(visit, leg.flights)}`;
    const choice = canChange(trip, leg, now)
      ? `<a class="button${isSecond ? ' second' : ''}" href="${link}" aria-label="${escapeHtml(name)}">${change}</a>`
      : `<p class="quiet">${cannotChange}</p>`;
    return legCard(visit, leg.flights, newTimes(visit, leg, index) + choice);
  });
  const hasMoved = trip.legs.some((leg) => hasNewTimes(leg, now));
  const intro = getIntro(visit, lost.length > 0, hasMoved);
  return show(visit, { title: getTitle(visit, trip), intro }, cards.join(''));
}

/** Shows the previous times, and a button that accepts the new ones. */
function newTimes(visit: PageContext, leg: Leg, index: number): string {
  const { flights, movedBy = 0 } = leg;
  if (!hasNewTimes(leg, getNow(visit))) return '';
  const before = localize(visit, 'Antes', 'Before');
  const accept = localize(visit, 'Aceptar el nuevo horario', 'Accept the new time');
  return `<p class="quiet">${before}: <s>${formerTimes(visit, flights, movedBy)}</s></p>
    <form method="post"><button name="accept" value="${index}">${accept}</button></form>`;
}

export const acceptTimes = (visit: PageContext, trip: Trip, leg: Leg): Promise<ApiResponse> =>
  runExclusive(trip, async () => {
    // The flights may have been canceled since the page was opened.
    if (leg.movedBy !== undefined && !hasNewTimes(leg, getNow(visit)))
      return legChoice(visit, trip);
    leg.movedBy = undefined;
    visit.state.trips.closeCarts(trip);
    if (trip.legs.some((one) => hasNewTimes(one, getNow(visit)))) {
      const { path, query } = visit.call;
      return redirectTo(
        `${path}?${new URLSearchParams({ ...Object.fromEntries(query), news: 'accepted' })}`,
      );
    }
    return redirectTo(getTripUrl(visit, trip.code, getLastName(visit), 'accepted'));
  });
