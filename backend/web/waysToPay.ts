import { type BookingCart, bookingPrice, currencyOfBooking } from '../booking/bookingCart';
import type { JsonRecord } from '../jsonRecords';
import type { Member } from '../members/types';
import { moneyText, pointsFor, type Price, totalOf } from '../sales/money';
import { cardFields, cardRequest } from './cardForm';
import { paymentMark } from './payOnce';
import { input, linkWith, say, type Visit, valueOf } from './visit';

/** Who is signed in in the app that shows this page. */
export const memberOf = ({ call, world }: Visit): Member | undefined =>
  world.members.withToken(call.query.get('userToken') ?? '');

const asksForPoints = ({ call }: Visit): boolean =>
  call.query.get('payWithAltivaPoints') === 'true';

const isForPoints = (visit: Visit): boolean => asksForPoints(visit) && Boolean(memberOf(visit));

/** The app sells its own flights. A search that it hands over is to be paid by voucher, unless it is for points. */
const isHandedOver = (visit: Visit): boolean =>
  !asksForPoints(visit) &&
  visit.call.query.get('utm_medium') === 'book_a_flight' &&
  visit.call.query.has('cuba');

const isForVoucher = (visit: Visit): boolean =>
  (visit.call.query.get('payWith') ?? (isHandedOver(visit) && 'voucher')) === 'voucher';

/** Asks for what pays the price. Points need nothing but the member. */
export function paymentFields(visit: Visit, price: Price): string {
  if (isForPoints(visit)) return paymentMark(visit, price);
  if (!isForVoucher(visit)) return cardFields(visit, price);
  const label = say(
    visit,
    'Número de tu voucher (13 dígitos)',
    'Number of your voucher (13 digits)',
  );
  const attributes = 'inputmode="numeric" pattern="[0-9 \\-]{13,}"';
  return paymentMark(visit, price) + input(visit, ['voucherNumber', label, 'text', attributes]);
}

export function paymentRequest(visit: Visit): JsonRecord {
  if (isForPoints(visit)) return { _meta: { class: 'PointsPaymentRequest' } };
  if (!isForVoucher(visit)) return cardRequest(visit);
  const cardCode = valueOf(visit, 'voucherNumber').replace(/\D/g, '');
  return { _meta: { class: 'MCOPaymentRequest' }, cardCode };
}

const payByCard = (visit: Visit): string => say(visit, 'Pagar con tarjeta', 'Pay with a card');

const cardLink = (visit: Visit, look = ''): string =>
  `<a${look} href="${linkWith(visit, { payWith: 'card', payWithAltivaPoints: 'false' })}">${payByCard(visit)}</a>`;

export const pointsText = (visit: Visit, points: number): string =>
  `${points.toLocaleString('en-US')} ${say(visit, 'puntos', 'points')}`;

/** Tells those who want to pay with points how many they have, before they choose anything. */
export function pointsNote(visit: Visit): string {
  if (!asksForPoints(visit)) return '';
  const member = memberOf(visit);
  const note = member
    ? `${say(visit, 'Tienes', 'You have')} ${pointsText(visit, member.balance)}. ${cardLink(visit)}`
    : say(
        visit,
        'Para pagar con puntos, inicia sesión en la app. Aquí pagas con tarjeta.',
        'To pay with points, sign in to the app. Here you pay with a card.',
      );
  return `<section><p>${note}</p></section>`;
}

/** Leads from one way to pay to another, except those whose card was perhaps charged: they could pay twice. */
export function otherWayToPay(visit: Visit): string {
  if (visit.world.orders.isUncertain(valueOf(visit, 'payment'))) return '';
  if (asksForPoints(visit)) return pointsNote(visit);
  const [payWith, words] = isForVoucher(visit)
    ? ['card', payByCard(visit)]
    : ['voucher', say(visit, 'Pagar con un voucher', 'Pay with a voucher')];
  return `<p><a href="${linkWith(visit, { payWith })}">${words}</a></p>`;
}

const pointsOf = (cart: BookingCart): number =>
  pointsFor(totalOf(bookingPrice(cart)), currencyOfBooking(cart));

export const priceText = (visit: Visit, cart: BookingCart): string =>
  isForPoints(visit)
    ? pointsText(visit, pointsOf(cart))
    : moneyText(totalOf(bookingPrice(cart)), currencyOfBooking(cart));

/** Offers the card to whoever has too few points, before they type anything. */
export function tooFewPoints(visit: Visit, cart: BookingCart): string | undefined {
  const { balance } = memberOf(visit) ?? {};
  if (!isForPoints(visit) || balance === undefined || balance >= pointsOf(cart)) return undefined;
  const [price, own] = [priceText(visit, cart), pointsText(visit, balance)];
  const text = say(
    visit,
    `Este viaje cuesta ${price} y tienes ${own}.`,
    `This trip costs ${price}, and you have ${own}.`,
  );
  return `<section><p>${text}</p>${cardLink(visit, ' class="button"')}</section>`;
}
