import { type BookingCart, bookingPrice, getBookingCurrency } from '../booking/bookingCart';
import type { JsonRecord } from '../jsonRecords';
import type { Member } from '../members/types';
import { formatMoney, toPoints, type Price, getTotal } from '../sales/money';
import { cardFields, cardRequest } from './cardForm';
import { paymentKeyInputs } from './idempotentPayment';
import { input, linkWith, localize, type PageContext, getParam } from './pageContext';

/** Who is signed in in the app that shows this page. */
export const findSignedInMember = ({ call, state }: PageContext): Member | undefined =>
  state.members.findByToken(call.query.get('userToken') ?? '');

const isPointsPaymentRequested = ({ call }: PageContext): boolean =>
  call.query.get('payWithAltivaPoints') === 'true';

const isForPoints = (visit: PageContext): boolean =>
  isPointsPaymentRequested(visit) && Boolean(findSignedInMember(visit));

/** The app sells its own flights. A search that it hands over is to be paid by voucher, unless it is for points. */
const isFromAppSearch = (visit: PageContext): boolean =>
  !isPointsPaymentRequested(visit) &&
  visit.call.query.get('utm_medium') === 'book_a_flight' &&
  visit.call.query.has('cuba');

const isForVoucher = (visit: PageContext): boolean =>
  (visit.call.query.get('payWith') ?? (isFromAppSearch(visit) && 'voucher')) === 'voucher';

/** Asks for what pays the price. Points need nothing but the member. */
export function paymentFields(visit: PageContext, price: Price): string {
  if (isForPoints(visit)) return paymentKeyInputs(visit, price);
  if (!isForVoucher(visit)) return cardFields(visit, price);
  const label = localize(
    visit,
    'Número de tu voucher (13 dígitos)',
    'Number of your voucher (13 digits)',
  );
  const attributes = 'inputmode="numeric" pattern="[0-9 \\-]{13,}"';
  return (
    paymentKeyInputs(visit, price) + input(visit, ['voucherNumber', label, 'text', attributes])
  );
}

export function paymentRequest(visit: PageContext): JsonRecord {
  if (isForPoints(visit)) return { _meta: { class: 'PointsPaymentRequest' } };
  if (!isForVoucher(visit)) return cardRequest(visit);
  const cardCode = getParam(visit, 'voucherNumber').replace(/\D/g, '');
  return { _meta: { class: 'MCOPaymentRequest' }, cardCode };
}

const payByCardLabel = (visit: PageContext): string =>
  localize(visit, 'Pagar con tarjeta', 'Pay with a card');

const cardLink = (visit: PageContext, look = ''): string =>
  `<a${look} href="${linkWith(visit, { payWith: 'card', payWithAltivaPoints: 'false' })}">${payByCardLabel(visit)}</a>`;

export const pointsText = (visit: PageContext, points: number): string =>
  `${points.toLocaleString('en-US')} ${localize(visit, 'puntos', 'points')}`;

/** Tells those who want to pay with points how many they have, before they choose anything. */
export function pointsNote(visit: PageContext): string {
  if (!isPointsPaymentRequested(visit)) return '';
  const member = findSignedInMember(visit);
  const note = member
    ? `${localize(visit, 'Tienes', 'You have')} ${pointsText(visit, member.balance)}. ${cardLink(visit)}`
    : localize(
        visit,
        'Para pagar con puntos, inicia sesión en la app. Aquí pagas con tarjeta.',
        'To pay with points, sign in to the app. Here you pay with a card.',
      );
  return `<section><p>${note}</p></section>`;
}

/** Leads from one way to pay to another, except those whose card was perhaps charged: they could pay twice. */
export function otherPaymentMethodLink(visit: PageContext): string {
  if (visit.state.orders.isPaymentUncertain(getParam(visit, 'payment'))) return '';
  if (isPointsPaymentRequested(visit)) return pointsNote(visit);
  const [payWith, words] = isForVoucher(visit)
    ? ['card', payByCardLabel(visit)]
    : ['voucher', localize(visit, 'Pagar con un voucher', 'Pay with a voucher')];
  return `<p><a href="${linkWith(visit, { payWith })}">${words}</a></p>`;
}

const getPriceInPoints = (cart: BookingCart): number =>
  toPoints(getTotal(bookingPrice(cart)), getBookingCurrency(cart));

export const formatCartPrice = (visit: PageContext, cart: BookingCart): string =>
  isForPoints(visit)
    ? pointsText(visit, getPriceInPoints(cart))
    : formatMoney(getTotal(bookingPrice(cart)), getBookingCurrency(cart));

/** Offers the card to whoever has too few points, before they type anything. */
export function tooFewPoints(visit: PageContext, cart: BookingCart): string | undefined {
  const { balance } = findSignedInMember(visit) ?? {};
  if (!isForPoints(visit) || balance === undefined || balance >= getPriceInPoints(cart))
    return undefined;
  const [price, own] = [formatCartPrice(visit, cart), pointsText(visit, balance)];
  const text = localize(
    visit,
    `Este viaje cuesta ${price} y tienes ${own}.`,
    `This trip costs ${price}, and you have ${own}.`,
  );
  return `<section><p>${text}</p>${cardLink(visit, ' class="button"')}</section>`;
}
