/*
 * Turns a list of connected flights into the HTML that shows a journey. legCard wraps journeyLines
 * with a day and a route; journeyLines gives the planned times, then what statusLine has to say
 * about cancellations, missed connections and delays, then the duration, stops and flight numbers.
 * The functions expect at least one flight, in the order they are flown.
 */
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

/** Counts calendar days, not periods of 24 hours. */
const daysBetween = (from: string, to: string): number =>
  Math.round((Date.parse(to.slice(0, 10)) - Date.parse(from.slice(0, 10))) / DAY);

/**
 * Cuts the digits out of the text instead of parsing a date, so the local time of the airport
 * stays as it is. In the store "us", hour 0 becomes 12 am, 12 stays 12 pm and 13 becomes 1 pm.
 */
function formatTime({ store }: PageContext, time: string): string {
  const [hour, minute] = [Number(time.slice(11, 13)), time.slice(14, 16)];
  return store === 'us'
    ? `${hour % 12 || 12}:${minute} ${hour < 12 ? 'am' : 'pm'}`
    : time.slice(11, 16);
}

/**
 * Adds a note if the journey lands on a later calendar day: 23:30 to 01:10 gets "+1 day". Both
 * times are local, so an arrival with an earlier local date gets no note.
 */
function timesText(context: PageContext, departure: string, arrival: string): string {
  const days = daysBetween(departure, arrival);
  const unit = days === 1 ? localize(context, 'día', 'day') : localize(context, 'días', 'days');
  const later = days > 0 ? ` <small>+${days} ${unit}</small>` : '';
  return `${formatTime(context, departure)} – ${formatTime(context, arrival)}${later}`;
}

const changedTimesText = (
  context: PageContext,
  flights: Flight[],
  departure: string,
  arrival: string,
) => {
  // The cards already name the day of the first flight, so the day is repeated only if the
  // departure falls on another one.
  const date = departure.slice(0, 10);
  const day = date === flights[0]!.date ? '' : `${formatDay(date, context.language)}, `;
  return day + timesText(context, departure, arrival);
};

/**
 * Gives the times from before the flights were moved by this many milliseconds. A positive number
 * means that they leave later now.
 */
export const formerTimes = (context: PageContext, flights: Flight[], movedBy: number): string => {
  // The local time is read as if it were UTC and written back the same way, so the server's time
  // zone plays no part. The result is good for its digits only, not as a moment: 00:20 less 50
  // minutes gives 23:30 of the day before.
  const toPreviousTime = (time: string) =>
    new Date(Date.parse(`${time.slice(0, 16)}Z`) - movedBy).toISOString();
  return changedTimesText(
    context,
    flights,
    toPreviousTime(flights[0]!.departure),
    toPreviousTime(flights.at(-1)!.arrival),
  );
};

/**
 * Describes canceled, missed and delayed flights. If `isWhole` is false, the flights are only a
 * part of the journey, and the text names their cities.
 */
function statusLine(context: PageContext, flights: Flight[], isWhole = true): string {
  const now = context.state.now().getTime();
  const live = flights.map((flight) => liveFlight(flight, now));
  // A cancellation comes first and hides any delay or missed connection.
  const canceled = flights.filter((_, index) => live[index]!.status === 'CANCELLED');
  if (canceled.length > 0) {
    // The numbers are named only if some of the flights still go; if all are canceled, the word is
    // enough.
    const flightNumbers =
      canceled.length < flights.length ? `: ${numbersText(context, canceled)}` : '';
    return `<p>${localize(context, 'Cancelado', 'Canceled')}${flightNumbers}</p>`;
  }
  const missedIndex = flights.findIndex((_, index) => isCanceledOrMissed(flights, index, now));
  // The first flight has none before it to be late, so only a later index counts; -1 means that
  // nothing is missed.
  if (missedIndex > 0) {
    const title = localize(context, 'No alcanzas tu conexión', 'Missed connection');
    const number = numbersText(context, [flights[missedIndex]!]);
    // The flights before the missed one are described by themselves, perhaps as delayed, and with
    // their cities. Taking the whole list instead would show a landing that these passengers won't
    // see.
    return `${statusLine(context, flights.slice(0, missedIndex), false)}<p>${title}: ${number}</p>`;
  }
  // A flight that left late keeps its delay until it lands.
  if (live.every(({ departsAt }, index) => departsAt === flights[index]!.departsAt)) return '';
  // The departure comes from the first flight and the arrival from the last, both with their
  // current times turned into the local time of their airports.
  const departure = localDeparture(flights[0]!, live[0]!.departsAt);
  const arrival = localArrival(flights.at(-1)!, live.at(-1)!.arrivesAt);
  const route = isWhole ? '' : `, ${escapeHtml(routeText(context, flights))}`;
  return `<p>${localize(context, 'Demorado', 'Delayed')}${route}: ${changedTimesText(context, flights, departure, arrival)}</p>`;
}

function formatDurationAndStops(context: PageContext, flights: Flight[]): string {
  // Taken from moments and not from local times, so time zones don't distort it. Waiting between
  // flights is included.
  const minutes = (flights.at(-1)!.arrivesAt - flights[0]!.departsAt) / MINUTE;
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
  // Parts that are zero are left out: 250 minutes give "4 h 10 min", 120 give "2 h" and 45 give
  // "45 min".
  const duration = [hours > 0 && `${hours} h`, rest > 0 && `${rest} min`].filter(Boolean).join(' ');
  // Lists each origin, followed by the stop within that flight if it has one, and then drops the
  // first, where the journey begins. MTY to MEX to CUN leaves just MEX.
  const stops = flights
    .flatMap(({ origin, stop }) => (stop ? [origin, stop] : [origin]))
    .slice(1)
    .map((airport) => getCityName(airport, context.language));
  const cities = stops.join(localize(context, ' y ', ' and '));
  const plural = stops.length > 1 ? 's' : '';
  const stopsText =
    stops.length === 0
      ? localize(context, 'Sin escalas', 'Nonstop')
      : localize(
          context,
          `${stops.length} escala${plural} en ${cities}`,
          `${stops.length} stop${plural} in ${cities}`,
        );
  return escapeHtml(`${duration} · ${stopsText}`);
}

/** Marks flights of partner airlines, because their passengers check in there. */
const numbersText = (context: PageContext, flights: Flight[]): string =>
  flights
    .filter((flight) => !isBridgeCrossing(flight))
    .map((flight) => {
      const partner = localize(context, 'opera un socio', 'flown by a partner');
      return formatFlightNumber(flight) + (isPartner(flight) ? ` (${partner})` : '');
    })
    .join(', ');

/**
 * The price goes into the markup as it is, so it must be ready for HTML. The large times stay the
 * planned ones; current times appear only in the status line below.
 */
export function journeyLines(context: PageContext, flights: Flight[], price = ''): string {
  const [first, last] = [flights[0]!, flights.at(-1)!];
  return `<div class="row"><span class="large">${timesText(context, first.departure, last.arrival)}</span><span class="end">${price}</span></div>${statusLine(context, flights)}
    <p class="quiet">${formatDurationAndStops(context, flights)}<br>${numbersText(context, flights)}</p>`;
}

/**
 * Returns plain text from the first origin to the last destination. Whoever puts it into markup
 * has to escape it, as legCard and statusLine do.
 */
export const routeText = ({ language }: PageContext, flights: Flight[]): string =>
  `${getCityName(flights[0]!.origin, language)} – ${getCityName(flights.at(-1)!.destination, language)}`;

/**
 * The footer is HTML and isn't escaped.
 */
export const legCard = (context: PageContext, flights: Flight[], footer = ''): string =>
  `<section><p class="quiet">${escapeHtml(formatDay(flights[0]!.date, context.language))}</p><h2>${escapeHtml(routeText(context, flights))}</h2>${journeyLines(context, flights)}${footer}</section>`;
