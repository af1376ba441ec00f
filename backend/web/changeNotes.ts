import { type Flight, flightName } from '../network/flight';
import { creditOf, hasChangeFee, legAhead, pointsToReturn } from '../trips/changeLeg';
import type { Move } from '../trips/moveSeats';
import { isFor, type Leg, requestedServices, type Trip } from '../trips/types';
import { routeText } from './flightCards';
import { escapeHtml } from './html';
import { returnText } from './tripNews';
import { nowOf, say, type Visit } from './visit';
import { pointsText } from './waysToPay';

/** Where everybody sits on the new flights, one after the other: "Ana Rivera: 8A → 9A". */
export function seatsText(visit: Visit, { seats }: Move, flights: Flight[]): string {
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
    `En ${numbers} no hay lugar adelante: tu ascenso no aplica en ese vuelo.`,
    `${numbers} has no room at the front: your upgrade doesn’t apply there.`,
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

/** A pet in the cabin or in the hold, and a child who flies alone: they are booked by phone, for one flight each. */
const BOOKED_BY_PHONE = ['PETC', 'AVIH', 'UMNR'];

/** What else the travellers should know before they confirm. */
export function changeNotes(visit: Visit, trip: Trip, leg: Leg, move: Move, price: number): string {
  const isCheckedIn = trip.travellers.some(({ checkedInLegs }) => checkedInLegs.has(leg.code));
  const isOnTheWay = legAhead(leg, nowOf(visit)).flights.length < leg.flights.length;
  const points = [...pointsToReturn(trip, move).values()].reduce((sum, each) => sum + each, 0);
  const returned = pointsText(visit, points);
  const hasMore =
    move.upgrades.length > 0 ||
    trip.travellers.some(({ extras }) => extras.some((extra) => isFor([leg], extra)));
  const notes = [
    trip.travellers.length > 1 &&
      say(
        visit,
        'El cambio es para todos los pasajeros. Si es solo para uno, llámanos.',
        'The change is for all passengers. If it is for only one, call us.',
      ),
    trip.travellers
      .flatMap(requestedServices)
      .some((service) => BOOKED_BY_PHONE.includes(service)) &&
      say(
        visit,
        'Una mascota, o un menor que viaja sin compañía, necesita su lugar en el nuevo vuelo: llámanos antes de confirmar.',
        'A pet, or a child who travels alone, needs a place on the new flight: call us before you confirm.',
      ),
    hasMore &&
      move.losses.length === 0 &&
      move.fullInFront.size === 0 &&
      say(
        visit,
        'Todo lo que pagaste para tu vuelo anterior pasa al nuevo.',
        'Everything you paid for on your old flight comes along.',
      ),
    price > 0 &&
      (hasChangeFee(trip, leg)
        ? say(
            visit,
            'Pagas el cargo por cambio y, si la hay, la diferencia de tarifa.',
            'You pay the change fee and any difference in fare.',
          )
        : say(
            visit,
            'Solo pagas la diferencia de tarifa.',
            'You only pay the difference in fare.',
          )),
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
