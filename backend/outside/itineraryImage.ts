import { randomUUID } from 'node:crypto';
import { dayText, type Language, toLanguage } from '../content/language';
import { bookingPrice, currencyOfBooking } from '../booking/bookingCart';
import { cityOf } from '../network/airports';
import { isCrossing } from '../network/bridge';
import { type Flight, flightName } from '../network/flight';
import { drawPng } from '../pictures/draw';
import { iconSvg } from '../pictures/icons';
import { moneyText, totalOf } from '../sales/money';
import { json, Refusal } from '../server/answers';
import type { Call } from '../server/call';
import type { Endpoint } from '../server/endpoints';
import { tripUnknown } from '../trips/tripBook';
import { escapeHtml } from '../web/html';
import type { World } from '../world';
import type { Itinerary } from './itinerary';

const PATH = '/api/v2/app/itinerary/share';
const WIDTH = 900;

interface Style {
  size: number;
  weight?: number;
  colour?: string;
  anchor?: 'end' | 'middle';
}

const text = (x: number, y: number, words: string, style: Style) =>
  `<text x="${x}" y="${y}" font-family="Inter" font-size="${style.size}" font-weight="${style.weight ?? 400}" fill="${style.colour ?? '#0C1F3F'}" text-anchor="${style.anchor ?? 'start'}">${escapeHtml(words)}</text>`;

const QUIET = { size: 28, colour: '#5B6779' };
const AIRPORT = { size: 84, weight: 300 };
const TIME = { size: 36, weight: 500 };
const SKY =
  '<defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#0C1F3F"/><stop offset=".7" stop-color="#17408B"/><stop offset="1" stop-color="#3F7FC4"/></linearGradient></defs>';

/** One leg, as wide as the picture: its ends on both sides, and the way between them. */
function legCard(flights: Flight[], top: number, language: Language): string {
  const [first, last] = [flights[0]!, flights.at(-1)!];
  const aircraft = flights.find((flight) => !isCrossing(flight))!;
  const [left, right] = [76, WIDTH - 76];
  const side = (flight: Flight, isEnd: boolean) => {
    const x = isEnd ? right : left;
    const anchor = isEnd ? ({ anchor: 'end' } as const) : {};
    const airport = isEnd ? flight.destination : flight.origin;
    const moment = isEnd ? flight.arrival : flight.departure;
    // Whoever comes to the airport for them reads on which day.
    const isLater = moment.slice(0, 10) !== first.date;
    const time = (isLater ? `${dayText(moment, language)} · ` : '') + moment.slice(11, 16);
    return `${text(x, top + 158, airport, { ...AIRPORT, ...anchor })}
      ${text(x, top + 212, cityOf(airport, language), { ...QUIET, ...anchor })}
      ${text(x, top + 262, time, { ...TIME, ...anchor })}`;
  };
  return `<rect x="32" y="${top}" width="${WIDTH - 64}" height="300" rx="32" fill="#fff"/>
    ${text(left, top + 58, dayText(first.date, language), { ...QUIET, weight: 500 })}
    ${text(right, top + 58, flightName(aircraft), { ...QUIET, anchor: 'end' })}
    <path stroke="#C4CCD9" stroke-width="4" stroke-linecap="round" stroke-dasharray="1 14" d="M330 ${top + 130}h240"/>
    <rect x="390" y="${top + 70}" width="120" height="120" fill="#fff"/><g transform="translate(402 ${top + 82})">${iconSvg('plane', '#0B6BBF')}</g>
    ${side(first, false)}${side(last, true)}`;
}

async function draw({ legs, price }: Itinerary, language: Language): Promise<string> {
  const height = 232 + legs.length * 324 + (price ? 96 : 8);
  const city = cityOf(legs[0]!.at(-1)!.destination, language);
  const title = language === 'es' ? `Vamos a ${city}` : `Off to ${city}`;
  const content = `${SKY}<rect width="${WIDTH}" height="${height}" fill="#F4F6FA"/><rect width="${WIDTH}" height="340" fill="url(#sky)"/>
    ${text(48, 84, 'norvane', { size: 38, weight: 600, colour: '#fff' })}${text(48, 172, title, { size: Math.min(60, 1500 / title.length), weight: 300, colour: '#fff' })}
    ${legs.map((flights, index) => legCard(flights, 232 + index * 324, language)).join('')}
    ${text(WIDTH / 2, height - 40, price, { size: 40, weight: 500, anchor: 'middle' })}`;
  return Buffer.from(await drawPng({ width: WIDTH, height, content })).toString('base64');
}

function fromCart({ query }: Call, { bookings }: World): Itinerary {
  const cart = bookings.cart(query.get('cartId'));
  if (cart.legs.length === 0) throw new Refusal(400, '11330201', 'No flight is chosen.', 'FIX');
  return {
    legs: cart.legs.map(({ flights }) => flights),
    price: moneyText(totalOf(bookingPrice(cart)), currencyOfBooking(cart)),
  };
}

function fromTrip(code: string, { trips }: World): Itinerary {
  const trip = trips.byCode(code);
  if (!trip) throw tripUnknown();
  return { legs: trip.legs.map(({ flights }) => flights), price: '' };
}

export const itineraryImageEndpoints: Endpoint[] = [
  {
    method: 'POST',
    path: PATH,
    access: 'token',
    answer(call, world) {
      const _id = randomUUID();
      world.itineraries.set(_id, fromCart(call, world));
      return json({ _id });
    },
  },
  {
    method: 'GET',
    path: PATH,
    access: 'token',
    async answer({ query }, world) {
      const code = query.get('pnr');
      const itinerary = code
        ? fromTrip(code, world)
        : world.itineraries.get(query.get('shareId') ?? '');
      if (!itinerary) throw new Refusal(404, 'SHARE_UNKNOWN', 'Nothing was shared.', 'FIX');
      return { text: await draw(itinerary, toLanguage(query.get('language'))) };
    },
  },
];
