/*
 * Draws an itinerary as a PNG picture and returns it as base64 text. The POST handler stores the
 * legs and price of a cart in state.itineraries and returns an id. The GET handler takes that id,
 * or a reservation code instead. Both sources are reduced to an Itinerary, for which
 * renderItinerary builds SVG content with one card per leg, and drawPng makes the picture.
 */
import { randomUUID } from 'node:crypto';
import { formatDay, type Language, toLanguage } from '../content/language';
import { bookingPrice, getBookingCurrency } from '../booking/bookingCart';
import { getCityName } from '../network/airports';
import { isBridgeCrossing } from '../network/bridge';
import { type Flight, formatFlightNumber } from '../network/flight';
import { drawPng } from '../pictures/draw';
import { iconSvg } from '../pictures/icons';
import { formatMoney, getTotal } from '../sales/money';
import { json, ApiError } from '../server/responses';
import type { ApiRequest } from '../server/apiRequest';
import type { Endpoint } from '../server/endpoints';
import { tripNotFoundError } from '../trips/tripRepository';
import { escapeHtml } from '../web/html';
import type { AirlineState } from '../airlineState';
import type { Itinerary } from './itinerary';

const PATH = '/api/v2/app/itinerary/share';
const WIDTH = 900;

interface Style {
  size: number;
  weight?: number;
  color?: string;
  anchor?: 'end' | 'middle';
}

/**
 * The content is escaped here, so callers pass plain text. The style values are inserted as they
 * are.
 */
const text = (x: number, y: number, content: string, style: Style) =>
  `<text x="${x}" y="${y}" font-family="Inter" font-size="${style.size}" font-weight="${style.weight ?? 400}" fill="${style.color ?? '#0C1F3F'}" text-anchor="${style.anchor ?? 'start'}">${escapeHtml(content)}</text>`;

const SECONDARY_TEXT = { size: 28, color: '#5B6779' };
const AIRPORT = { size: 84, weight: 300 };
const TIME = { size: 36, weight: 500 };
const SKY =
  '<defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#0C1F3F"/><stop offset=".7" stop-color="#17408B"/><stop offset="1" stop-color="#3F7FC4"/></linearGradient></defs>';

/**
 * All vertical positions are offsets from top, so cards can be stacked freely.
 */
function drawLegCard(flights: Flight[], top: number, language: Language): string {
  const [first, last] = [flights[0]!, flights.at(-1)!];
  // The card shows one flight number, that of the first flight that is not a bridge crossing. Each
  // leg must have such a flight.
  const aircraft = flights.find((flight) => !isBridgeCrossing(flight))!;
  // The card spans 32 to 868, so text from 76 to 824 keeps 44 units of space on both sides.
  const [left, right] = [76, WIDTH - 76];
  const side = (flight: Flight, isEnd: boolean) => {
    const x = isEnd ? right : left;
    const anchor = isEnd ? ({ anchor: 'end' } as const) : {};
    const airport = isEnd ? flight.destination : flight.origin;
    const moment = isEnd ? flight.arrival : flight.departure;
    // The day is added only if it differs from the first flight's date. If a leg starts on
    // 2026-12-24 and arrives at 2026-12-25T04:30, the arrival shows the day before 04:30.
    const isLater = moment.slice(0, 10) !== first.date;
    // The time is cut from the text instead of parsed, so no time zone conversion can shift it.
    const time = (isLater ? `${formatDay(moment, language)} · ` : '') + moment.slice(11, 16);
    return `${text(x, top + 158, airport, { ...AIRPORT, ...anchor })}
      ${text(x, top + 212, getCityName(airport, language), { ...SECONDARY_TEXT, ...anchor })}
      ${text(x, top + 262, time, { ...TIME, ...anchor })}`;
  };
  // The order matters: the white square covers the middle of the dotted line, and the plane is
  // drawn in that gap.
  return `<rect x="32" y="${top}" width="${WIDTH - 64}" height="300" rx="32" fill="#fff"/>
    ${text(left, top + 58, formatDay(first.date, language), { ...SECONDARY_TEXT, weight: 500 })}
    ${text(right, top + 58, formatFlightNumber(aircraft), { ...SECONDARY_TEXT, anchor: 'end' })}
    <path stroke="#C4CCD9" stroke-width="4" stroke-linecap="round" stroke-dasharray="1 14" d="M330 ${top + 130}h240"/>
    <rect x="390" y="${top + 70}" width="120" height="120" fill="#fff"/><g transform="translate(402 ${top + 82})">${iconSvg('plane', '#0B6BBF')}</g>
    ${side(first, false)}${side(last, true)}`;
}

async function renderItinerary({ legs, price }: Itinerary, language: Language): Promise<string> {
  // Each card takes 324 units, 300 for itself and 24 for the gap, below a header of 232. Two legs
  // with a price give 232 + 648 + 96 = 976.
  const height = 232 + legs.length * 324 + (price ? 96 : 8);
  // The last flight of the first leg names the city, so a return trip is titled by its destination
  // and not by the way home.
  const city = getCityName(legs[0]!.at(-1)!.destination, language);
  const title = language === 'es' ? `Vamos a ${city}` : `Off to ${city}`;
  // Titles of up to 25 characters keep size 60, and longer ones shrink: 30 characters give 50. The
  // sky ends at 340, behind the first card, which starts at 232.
  const content = `${SKY}<rect width="${WIDTH}" height="${height}" fill="#F4F6FA"/><rect width="${WIDTH}" height="340" fill="url(#sky)"/>
    ${text(48, 84, 'norvane', { size: 38, weight: 600, color: '#fff' })}${text(48, 172, title, { size: Math.min(60, 1500 / title.length), weight: 300, color: '#fff' })}
    ${legs.map((flights, index) => drawLegCard(flights, 232 + index * 324, language)).join('')}
    ${text(WIDTH / 2, height - 40, price, { size: 40, weight: 500, anchor: 'middle' })}`;
  return Buffer.from(await drawPng({ width: WIDTH, height, content })).toString('base64');
}

function fromCart({ query }: ApiRequest, { bookings }: AirlineState): Itinerary {
  const cart = bookings.getCart(query.get('cartId'));
  // Without a leg, renderItinerary would have no city for its title.
  if (cart.legs.length === 0) throw new ApiError(400, '11330201', 'No flight is chosen.', 'FIX');
  return {
    legs: cart.legs.map(({ flights }) => flights),
    price: formatMoney(getTotal(bookingPrice(cart)), getBookingCurrency(cart)),
  };
}

function fromTrip(code: string, { trips }: AirlineState): Itinerary {
  const trip = trips.byCode(code);
  if (!trip) throw tripNotFoundError();
  // The empty price also makes renderItinerary leave out the space for it.
  return { legs: trip.legs.map(({ flights }) => flights), price: '' };
}

export const itineraryImageEndpoints: Endpoint[] = [
  {
    method: 'POST',
    path: PATH,
    access: 'token',
    handler(request, state) {
      const _id = randomUUID();
      // The price is stored as finished text, so later changes to the cart do not alter it.
      state.itineraries.set(_id, fromCart(request, state));
      return json({ _id });
    },
  },
  {
    method: 'GET',
    path: PATH,
    access: 'token',
    async handler({ query }, state) {
      const code = query.get('pnr');
      // A reservation code takes precedence over a shareId. An unknown code already fails in
      // fromTrip, so the check below is for unknown ids.
      const itinerary = code
        ? fromTrip(code, state)
        : state.itineraries.get(query.get('shareId') ?? '');
      if (!itinerary) throw new ApiError(404, 'SHARE_UNKNOWN', 'Nothing was shared.', 'FIX');
      return { text: await renderItinerary(itinerary, toLanguage(query.get('language'))) };
    },
  },
];
