import { randomUUID } from 'node:crypto';
import { type Language, toLanguage } from '../content/language';
import { bookingPrice, currencyOfBooking } from '../booking/bookingCart';
import { cityOf } from '../network/airports';
import type { Flight } from '../network/flight';
import { drawPng } from '../pictures/draw';
import { totalOf } from '../sales/money';
import { json, Refusal } from '../server/answers';
import type { Call, Endpoint } from '../server/endpoints';
import { escapeHtml } from '../web/html';
import type { World } from '../world';

interface Itinerary {
  title: string;
  legs: Flight[][];
  price: string;
}

const PATH = '/api/v2/app/itinerary/share';
const WIDTH = 900;

/** What was shared, as it was in that moment. */
const shared = new Map<string, Itinerary>();

const text = (
  x: number,
  y: number,
  size: number,
  words: string,
  colour = '#0C1F3F',
  weight = 400,
) =>
  `<text x="${x}" y="${y}" font-family="Inter" font-size="${size}" font-weight="${weight}" fill="${colour}">${escapeHtml(words)}</text>`;

function legCard(flights: Flight[], index: number, language: Language): string {
  const [first, last] = [flights[0]!, flights.at(-1)!];
  const top = 190 + index * 250;
  const stops = language === 'es' ? 'con conexión' : 'with a connection';
  const direct = language === 'es' ? 'sin escalas' : 'non-stop';
  return `<rect x="30" y="${top}" width="${WIDTH - 60}" height="220" rx="24" fill="#fff"/>
    ${text(64, top + 52, 26, first.date, '#5B6779')}
    ${text(64, top + 122, 56, first.departure.slice(11, 16))}${text(560, top + 122, 56, last.arrival.slice(11, 16))}
    ${text(64, top + 164, 26, `${first.origin} · ${cityOf(first.origin, language)}`)}
    ${text(560, top + 164, 26, `${last.destination} · ${cityOf(last.destination, language)}`)}
    ${text(64, top + 200, 22, `QV ${first.number}, ${flights.length > 1 ? stops : direct}`, '#5B6779')}`;
}

async function draw({ title, legs, price }: Itinerary, language: Language): Promise<string> {
  const height = 190 + legs.length * 250 + (price ? 100 : 30);
  const content = `<rect width="${WIDTH}" height="${height}" fill="#F4F6FA"/><rect width="${WIDTH}" height="150" fill="#0C1F3F"/>
    ${text(40, 70, 36, 'norvane', '#fff', 600)}${text(40, 118, 28, title, '#E6F1FB')}
    ${legs.map((flights, index) => legCard(flights, index, language)).join('')}
    ${price && text(40, height - 44, 36, price, '#0C1F3F', 500)}`;
  return Buffer.from(await drawPng({ width: WIDTH, height, content })).toString('base64');
}

function fromCart({ query }: Call, { bookings }: World): Itinerary {
  const cart = bookings.cart(query.get('cartId'));
  if (cart.legs.length === 0) throw new Refusal(400, '11330201', 'No flight is chosen.', 'FIX');
  const total = totalOf(bookingPrice(cart)).toLocaleString('en-US');
  return {
    title: toLanguage(query.get('language')) === 'es' ? 'Tu itinerario' : 'Your itinerary',
    legs: cart.legs.map(({ flights }) => flights),
    price: `$${total} ${currencyOfBooking(cart)}`,
  };
}

function fromTrip(code: string, { trips }: World): Itinerary {
  const trip = trips.byCode(code);
  if (!trip) throw new Refusal(404, '22111301', 'No reservation has this code.', 'FIX');
  return { title: trip.code, legs: trip.legs.map(({ flights }) => flights), price: '' };
}

export const itineraryImageEndpoints: Endpoint[] = [
  {
    method: 'POST',
    path: PATH,
    access: 'token',
    answer(call, world) {
      const _id = randomUUID();
      shared.set(_id, fromCart(call, world));
      return json({ _id });
    },
  },
  {
    method: 'GET',
    path: PATH,
    access: 'token',
    async answer({ query }, world) {
      const code = query.get('pnr');
      const itinerary = code ? fromTrip(code, world) : shared.get(query.get('shareId') ?? '');
      if (!itinerary) throw new Refusal(404, 'SHARE_UNKNOWN', 'Nothing was shared.', 'FIX');
      return { text: await draw(itinerary, toLanguage(query.get('language'))) };
    },
  },
];
