/*
 * Builds the start page of the demo, which lists the bookings, members, cards and codes to try and
 * what each one does. Nearly all rows come from the same constants that are imported from the
 * other modules, so the page follows when those change. The rows pass through list, which escapes
 * them, and guide joins the sections into one page.
 */
import { DEMO_MEMBERS, DEMO_PASSWORD } from '../demo/members';
import { getFlightNumbers } from '../demo/createDemoTrip';
import { type NumberedTrip, TRIPS_BY_SITUATION } from '../demo/trips';
import { FAULT_CODES } from '../faults';
import { FAILING_ACCOUNTS } from '../members/accountEndpoints';
import { COMPANIES } from '../members/companies';
import { REJECTED_DOCUMENT_NUMBER } from '../members/documents';
import { BORDER_TERMINAL } from '../network/airports';
import { type PaymentStatus, TEST_CARDS } from '../sales/cards';
import { COUPONS } from '../sales/fares';
import { formatMoney } from '../sales/money';
import { GIFT_CARDS, VOUCHERS } from '../sales/giftCards';
import { ALWAYS_FREE_SEATS } from '../seats/seatMap';
import { htmlResponse } from '../server/responses';
import type { Endpoint } from '../server/endpoints';
import { escapeHtml, htmlPage } from './html';
import { CASH_PAYMENT_FORM } from './cashPayment';

/**
 * The Record type asks for a text for every status, so a new PaymentStatus won't compile until it
 * is described here.
 */
const PAYMENT_STATUS_TEXTS: Record<PaymentStatus, string> = {
  pays: 'Pays',
  declined: 'Declined; nothing is charged',
  'perhaps-charged': 'The bank gives no answer: the card may have been charged',
  deferred: 'The bank asks the card holder first (check-in and manage booking)',
  'reservation-cancelled': 'A new booking was canceled meanwhile; for a trip, declined',
  'payment-not-completed': "The payment isn't completed",
  'declined-and-cancelled': 'Declined, and a new booking is gone',
  'declined-and-held': 'Declined; a new booking is held for 12 hours, to be paid later',
  slow: 'Pays after 12 seconds',
};

/**
 * Makes one row for each number: an amount above 0 is shown as the balance at the start, and 0
 * reads "Is empty". The amounts are the initial ones, so the page doesn't follow what has been
 * spent since.
 */
const describeAmounts = (name: string, amounts: Readonly<Record<string, number>>) =>
  Object.entries(amounts).map(([number, pesos]): [string, string] => [
    `${name} ${number}`,
    pesos > 0
      ? `Has ${formatMoney(pesos, 'MXN')} at first, and less after each payment`
      : 'Is empty',
  ]);

/**
 * Put together once, when the module loads. Coupons are stored as shares, hence the factor: 0.25
 * is shown as 25 %.
 */
const SITUATIONS: [where: string, what: string][] = [
  [`Seats ${[...ALWAYS_FREE_SEATS].join(', ')}`, 'Always free, where the aircraft has them'],
  ['Seat 20D', 'Someone else takes it the moment you choose it'],
  [
    'The last flight of the day on a busy route',
    'Has few seats left and no basic fare; its last QV Plus fare is sold the moment you continue with it',
  ],
  [
    `Passport or visa ${REJECTED_DOCUMENT_NUMBER}`,
    'The profile refuses the document; check-in sends the traveler to the counter',
  ],
  ...describeAmounts('Gift card', GIFT_CARDS),
  ...describeAmounts('Voucher on the web site', VOUCHERS),
  ...COMPANIES.map(({ number, name }): [string, string] => [
    `Company number ${number}`,
    `Books on the account of ${name ?? 'a company without a name'}: a free bag, better seats`,
  ]),
  [
    `Flights to ${BORDER_TERMINAL}`,
    'Lead over the border bridge to San Diego; the pass is included',
  ],
  ...Object.entries(COUPONS).map(([code, share]): [string, string] => [
    `Coupon ${code}`,
    `${share * 100} % off every fare`,
  ]),
];

/**
 * Escapes both columns, so rows have to be plain text. Markup in a row would show up as typed.
 */
const list = (rows: [what: string, about: string][]): string =>
  `<dl>${rows
    .map(([what, about]) => `<dt>${escapeHtml(what)}</dt><dd>${escapeHtml(about)}</dd>`)
    .join('')}</dl>`;

/**
 * Each leg counts on from the trip's number by its position: for a trip with number 40, the first
 * leg is asked for with 40 and the second with 41. The order of the legs therefore matters.
 */
const formatFlightNumbers = ({ legs, number }: NumberedTrip): string =>
  legs.flatMap((leg, index) => getFlightNumbers(leg, number + index)).join(', ');

/**
 * Also made once at loading. The non-breaking space keeps "QV" on the same line as the first
 * number.
 */
const reservations = TRIPS_BY_SITUATION.map(
  ({ title, trips }) =>
    `<h3>${escapeHtml(title)}</h3>${list(
      trips.map((trip) => [trip.code, `${trip.about}. QV\u00a0${formatFlightNumbers(trip)}`]),
    )}`,
).join('');

/**
 * The title and text go into the page as HTML, unlike the rows, which is why the password is
 * escaped here by hand. The rows are functions and are called each time the page is built.
 */
const SECTIONS: [title: string, text: string, rows: () => [what: string, about: string][]][] = [
  [
    'Members',
    `Password <b>${escapeHtml(DEMO_PASSWORD)}</b>. The email address works too.`,
    () =>
      DEMO_MEMBERS.map(({ ffNumber, firstName, lastName, tier, about }) => [
        ffNumber,
        `${firstName} ${lastName}, ${tier}. ${about}`,
      ]),
  ],
  [
    'Cards',
    'Any date ahead and any three digits. Every other valid number pays.',
    () =>
      Object.entries(TEST_CARDS).map(([number, outcome]) => [
        number,
        PAYMENT_STATUS_TEXTS[outcome],
      ]),
  ],
  [
    'Failures of a look-up',
    'Use the code with any last name.',
    () => Object.entries(FAULT_CODES).map(([code, { about }]) => [code, about]),
  ],
  [
    'Failures of a sign-in',
    'With any password.',
    () =>
      Object.entries(FAILING_ACCOUNTS).map(([number, { code, msg }]) => [
        number,
        `${code}: ${msg.en}`,
      ]),
  ],
  ['And more', '', () => SITUATIONS],
];

const BOOKING = `<section><h2>Book a flight</h2><p>The airline's web site sells every flight, also one for tomorrow: <a href="/en-us/book">in English</a> or <a href="/es-mx/reserva">in Spanish</a>. The app sells them too, under Book. What you have booked on the web comes into the app under My trips, by its code.</p></section>`;

/**
 * The bookings stand apart from SECTIONS because they are grouped under headings of their own, one
 * for each situation.
 */
const guide = (): string =>
  htmlPage({
    title: 'Everything to try',
    language: 'en',
    content: `${BOOKING}${CASH_PAYMENT_FORM}<section><h2>Bookings</h2><p class="quiet">Last name <b>Rivera</b>. The numbers are those of the flights. When a situation is over the trip starts anew. One that you have changed does so after its last flight.</p>${reservations}</section>${SECTIONS.map(
      ([title, text, rows]) =>
        `<section><h2>${title}</h2><p class="quiet">${text}</p>${list(rows())}</section>`,
    ).join('')}`,
  });

export const guideEndpoint: Endpoint = {
  method: 'GET',
  path: '/',
  access: 'open',
  // The page is put together again for every request, though the bookings and situations in it
  // stay as they were at loading.
  handler: () => htmlResponse(guide()),
};
