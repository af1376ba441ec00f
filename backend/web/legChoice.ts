import { isBroken } from '../network/connections';
import { type Answer, leadTo } from '../server/answers';
import { canChange } from '../trips/changeLeg';
import { hasClosed } from '../trips/legStatus';
import { inTurn } from '../trips/turns';
import type { Leg, Trip } from '../trips/types';
import { formerTimes, legCard, routeText } from './flightCards';
import { escapeHtml } from './html';
import { lastNameOf, titleOf, tripAddress } from './tripPages';
import { linkWith, nowOf, say, show, type Visit, valueOf } from './visit';

/** Whether the travellers have new times to accept: not of flights that are canceled, missed or gone. */
const hasNewTimes = (leg: Leg, now: number): boolean =>
  leg.movedBy !== undefined && !hasClosed(leg, now) && !isBroken(leg.flights, now);

/** What the page is for: a lost flight comes before new times, and both before a change of one's own accord. */
function introOf(visit: Visit, hasLost: boolean, hasMoved: boolean): string {
  if (hasLost) {
    return say(
      visit,
      'No puedes tomar uno de tus vuelos. Elige otro, sin costo.',
      'You can’t take one of your flights. Choose another one, free of charge.',
    );
  }
  if (!hasMoved)
    return say(visit, '¿Qué vuelo quieres cambiar?', 'Which flight do you want to change?');
  return valueOf(visit, 'news') === 'accepted'
    ? say(
        visit,
        'Listo. También cambió el horario de otro vuelo: acéptalo o elige otro sin costo.',
        'Done. The time of another flight changed too: accept it, or choose another flight for free.',
      )
    : say(
        visit,
        'Cambiamos el horario de tu vuelo. Acepta la nueva hora o elige otro vuelo sin costo.',
        'We changed the time of your flight. Accept the new time, or choose another flight for free.',
      );
}

/** Which leg is to be changed, those first that cannot be flown, and the new times of those that the airline has moved. */
export function legChoice(visit: Visit, trip: Trip): Answer {
  const now = nowOf(visit);
  const lost = trip.legs.filter((leg) => canChange(trip, leg, now) && isBroken(leg.flights, now));
  const change = say(visit, 'Cambiar este vuelo', 'Change this flight');
  const fixed = say(visit, 'Este vuelo no se puede cambiar.', 'This flight cannot be changed.');
  const cards = [...new Set([...lost, ...trip.legs])].map((leg) => {
    const index = trip.legs.indexOf(leg);
    const link = linkWith(visit, { leg: String(index), from: leg.code });
    const isSecond = hasNewTimes(leg, now) || (lost.length > 0 && !lost.includes(leg));
    const name = `${change}: ${routeText(visit, leg.flights)}`;
    const choice = canChange(trip, leg, now)
      ? `<a class="button${isSecond ? ' second' : ''}" href="${link}" aria-label="${escapeHtml(name)}">${change}</a>`
      : `<p class="quiet">${fixed}</p>`;
    return legCard(visit, leg.flights, newTimes(visit, leg, index) + choice);
  });
  const hasMoved = trip.legs.some((leg) => hasNewTimes(leg, now));
  const intro = introOf(visit, lost.length > 0, hasMoved);
  return show(visit, { title: titleOf(visit, trip), intro }, cards.join(''));
}

/** What the airline has moved: the times before, and a button that accepts those above. */
function newTimes(visit: Visit, leg: Leg, index: number): string {
  const { flights, movedBy = 0 } = leg;
  if (!hasNewTimes(leg, nowOf(visit))) return '';
  const before = say(visit, 'Antes', 'Before');
  const accept = say(visit, 'Aceptar el nuevo horario', 'Accept the new time');
  return `<p class="quiet">${before}: <s>${formerTimes(visit, flights, movedBy)}</s></p>
    <form method="post"><button name="accept" value="${index}">${accept}</button></form>`;
}

export const acceptTimes = (visit: Visit, trip: Trip, leg: Leg): Promise<Answer> =>
  inTurn(trip, async () => {
    // They may have been canceled since the page was opened.
    if (leg.movedBy !== undefined && !hasNewTimes(leg, nowOf(visit))) return legChoice(visit, trip);
    leg.movedBy = undefined;
    visit.world.trips.closeCarts(trip);
    if (trip.legs.some((one) => hasNewTimes(one, nowOf(visit)))) {
      const { path, query } = visit.call;
      return leadTo(
        `${path}?${new URLSearchParams({ ...Object.fromEntries(query), news: 'accepted' })}`,
      );
    }
    return leadTo(tripAddress(visit, trip.code, lastNameOf(visit), 'accepted'));
  });
