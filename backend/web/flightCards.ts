import { dayText } from '../content/language';
import { cityOf } from '../network/airports';
import { DAY } from '../network/clock';
import { isCrossing } from '../network/bridge';
import type { Flight } from '../network/flight';
import { liveFlight, localArrival, localDeparture } from '../network/live';
import { escapeHtml } from './html';
import { say, type Visit } from './visit';

/** The days by which a local time is later than another one, as calendars count. */
const daysBetween = (from: string, to: string): number =>
  Math.round((Date.parse(to.slice(0, 10)) - Date.parse(from.slice(0, 10))) / DAY);

/** "15:05", and "3:05 pm" in the United States: as the app writes it there. */
function clockText({ store }: Visit, time: string): string {
  const [hour, minute] = [Number(time.slice(11, 13)), time.slice(14, 16)];
  return store === 'us'
    ? `${hour % 12 || 12}:${minute} ${hour < 12 ? 'am' : 'pm'}`
    : time.slice(11, 16);
}

/** Departure and arrival, and how many days later it lands. */
function timesText(visit: Visit, departure: string, arrival: string): string {
  const days = daysBetween(departure, arrival);
  const unit = days === 1 ? say(visit, 'día', 'day') : say(visit, 'días', 'days');
  const later = days > 0 ? ` <small>+${days} ${unit}</small>` : '';
  return `${clockText(visit, departure)} – ${clockText(visit, arrival)}${later}`;
}

/** When a journey was to leave and land before the airline moved it. */
export const formerTimes = (visit: Visit, flights: Flight[], movedBy: number): string => {
  const before = (time: string) =>
    new Date(Date.parse(`${time.slice(0, 16)}Z`) - movedBy).toISOString();
  return timesText(visit, before(flights[0]!.departure), before(flights.at(-1)!.arrival));
};

/** When a late journey leaves and lands, as far as that is known. */
function lateLine(visit: Visit, flights: Flight[]): string {
  const now = visit.world.now().getTime();
  if (!flights.some((flight) => liveFlight(flight, now).status === 'DELAYED')) return '';
  const [first, last] = [flights[0]!, flights.at(-1)!];
  const departure = localDeparture(first, liveFlight(first, now).departsAt);
  const arrival = localArrival(last, liveFlight(last, now).arrivesAt);
  return `<p>${say(visit, 'Demorado', 'Delayed')}: ${timesText(visit, departure, arrival)}</p>`;
}

/** Times, airports and flight numbers of a journey. */
export function journeyLines(visit: Visit, flights: Flight[], end = ''): string {
  const [first, last] = [flights[0]!, flights.at(-1)!];
  const stops = flights.filter((flight) => !isCrossing(flight)).length - 1;
  const plural = stops > 1 ? 's' : '';
  const kind =
    stops === 0
      ? say(visit, 'Sin escalas', 'Non-stop')
      : say(visit, `${stops} escala${plural}`, `${stops} stop${plural}`);
  const numbers = flights
    .filter((flight) => !isCrossing(flight))
    .map(({ number }) => `QV ${number}`)
    .join(', ');
  return `<div class="row"><span class="large">${timesText(visit, first.departure, last.arrival)}</span><span class="end">${end}</span></div>${lateLine(visit, flights)}
    <p class="quiet">${kind} · ${numbers}</p>`;
}

export const routeText = ({ language }: Visit, flights: Flight[]): string =>
  `${cityOf(flights[0]!.origin, language)} – ${cityOf(flights.at(-1)!.destination, language)}`;

/** A leg of a trip with its date. */
export const legCard = (visit: Visit, flights: Flight[], below = ''): string =>
  `<section><p class="quiet">${escapeHtml(dayText(flights[0]!.date, visit.language))}</p><h2>${escapeHtml(routeText(visit, flights))}</h2>${journeyLines(visit, flights)}${below}</section>`;
