import { formatDay } from '../content/language';
import { getCityName } from '../network/airports';
import { DAY, MINUTE } from '../network/clock';
import { isBridgeCrossing } from '../network/bridge';
import { isCanceledOrMissed } from '../network/connections';
import { type Flight, formatFlightNumber } from '../network/flight';
import { liveFlight, localArrival, localDeparture } from '../network/liveFlight';
import { isPartner } from '../network/routes';
import { escapeHtml } from './html';
import { localize, type PageContext } from './pageContext';

/** The days by which a local time is later than another one, as calendars count. */
const daysBetween = (from: string, to: string): number =>
  Math.round((Date.parse(to.slice(0, 10)) - Date.parse(from.slice(0, 10))) / DAY);

/** "15:05", and "3:05 pm" in the United States: as the app writes it there. */
function formatTime({ store }: PageContext, time: string): string {
  const [hour, minute] = [Number(time.slice(11, 13)), time.slice(14, 16)];
  return store === 'us'
    ? `${hour % 12 || 12}:${minute} ${hour < 12 ? 'am' : 'pm'}`
    : time.slice(11, 16);
}

/** Departure and arrival, and how many days later it lands. */
function timesText(visit: PageContext, departure: string, arrival: string): string {
  const days = daysBetween(departure, arrival);
  const unit = days === 1 ? localize(visit, 'día', 'day') : localize(visit, 'días', 'days');
  const later = days > 0 ? ` <small>+${days} ${unit}</small>` : '';
  return `${formatTime(visit, departure)} – ${formatTime(visit, arrival)}${later}`;
}

/** Other times than the journey has by plan, with their day where that is another one, too. */
const otherTimes = (visit: PageContext, flights: Flight[], departure: string, arrival: string) => {
  const date = departure.slice(0, 10);
  const day = date === flights[0]!.date ? '' : `${formatDay(date, visit.language)}, `;
  return day + timesText(visit, departure, arrival);
};

/** When a journey was to leave and land before the airline moved it. */
export const formerTimes = (visit: PageContext, flights: Flight[], movedBy: number): string => {
  const before = (time: string) =>
    new Date(Date.parse(`${time.slice(0, 16)}Z`) - movedBy).toISOString();
  return otherTimes(visit, flights, before(flights[0]!.departure), before(flights.at(-1)!.arrival));
};

/**
 * What has become of a journey: a flight is cancelled or missed, or when a late one leaves and lands. What ends before
 * the journey does names its cities.
 */
function statusLine(visit: PageContext, flights: Flight[], isWhole = true): string {
  const now = visit.state.now().getTime();
  const live = flights.map((flight) => liveFlight(flight, now));
  const cancelled = flights.filter((_, index) => live[index]!.status === 'CANCELLED');
  if (cancelled.length > 0) {
    const which = cancelled.length < flights.length ? `: ${numbersText(visit, cancelled)}` : '';
    return `<p>${localize(visit, 'Cancelado', 'Canceled')}${which}</p>`;
  }
  const missed = flights.findIndex((_, index) => isCanceledOrMissed(flights, index, now));
  if (missed > 0) {
    const title = localize(visit, 'No alcanzas tu conexión', 'Missed connection');
    const number = numbersText(visit, [flights[missed]!]);
    return `${statusLine(visit, flights.slice(0, missed), false)}<p>${title}: ${number}</p>`;
  }
  // One that has left late still lands late.
  if (live.every(({ departsAt }, index) => departsAt === flights[index]!.departsAt)) return '';
  const departure = localDeparture(flights[0]!, live[0]!.departsAt);
  const arrival = localArrival(flights.at(-1)!, live.at(-1)!.arrivesAt);
  const where = isWhole ? '' : `, ${escapeHtml(routeText(visit, flights))}`;
  return `<p>${localize(visit, 'Demorado', 'Delayed')}${where}: ${otherTimes(visit, flights, departure, arrival)}</p>`;
}

/** How long a journey takes from take-off to landing, and where it stops: "6 h 30 min · 1 stop in Mexico City". */
function formatDurationAndStops(visit: PageContext, journey: Flight[]): string {
  const flights = journey.filter((flight) => !isBridgeCrossing(flight));
  const minutes = (flights.at(-1)!.arrivesAt - flights[0]!.departsAt) / MINUTE;
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
  const duration = [hours > 0 && `${hours} h`, rest > 0 && `${rest} min`].filter(Boolean).join(' ');
  const stops = flights
    .flatMap(({ origin, stop }) => (stop ? [origin, stop] : [origin]))
    .slice(1)
    .map((airport) => getCityName(airport, visit.language));
  const where = stops.join(localize(visit, ' y ', ' and '));
  const plural = stops.length > 1 ? 's' : '';
  const kind =
    stops.length === 0
      ? localize(visit, 'Sin escalas', 'Non-stop')
      : localize(
          visit,
          `${stops.length} escala${plural} en ${where}`,
          `${stops.length} stop${plural} in ${where}`,
        );
  return escapeHtml(`${duration} · ${kind}`);
}

/** Who flies with a partner checks in there, and knows it before they pay. */
const numbersText = (visit: PageContext, flights: Flight[]): string =>
  flights
    .filter((flight) => !isBridgeCrossing(flight))
    .map((flight) => {
      const partner = localize(visit, 'opera un socio', 'flown by a partner');
      return formatFlightNumber(flight) + (isPartner(flight) ? ` (${partner})` : '');
    })
    .join(', ');

/** Times, airports and flight numbers of a journey. */
export function journeyLines(visit: PageContext, flights: Flight[], end = ''): string {
  const [first, last] = [flights[0]!, flights.at(-1)!];
  return `<div class="row"><span class="large">${timesText(visit, first.departure, last.arrival)}</span><span class="end">${end}</span></div>${statusLine(visit, flights)}
    <p class="quiet">${formatDurationAndStops(visit, flights)}<br>${numbersText(visit, flights)}</p>`;
}

export const routeText = ({ language }: PageContext, flights: Flight[]): string =>
  `${getCityName(flights[0]!.origin, language)} – ${getCityName(flights.at(-1)!.destination, language)}`;

/** A leg of a trip with its date. */
export const legCard = (visit: PageContext, flights: Flight[], below = ''): string =>
  `<section><p class="quiet">${escapeHtml(formatDay(flights[0]!.date, visit.language))}</p><h2>${escapeHtml(routeText(visit, flights))}</h2>${journeyLines(visit, flights)}${below}</section>`;
