import { type BookingCart, bookingPrice, getBookingCurrency } from '../booking/bookingCart';
import type { JsonRecord } from '../jsonRecords';
import type { Member } from '../members/types';
import { formatMoney, toPoints, type Price, getTotal } from '../sales/money';
import { cardFields, cardRequest } from './cardForm';
import { paymentKeyInputs } from './idempotentPayment';
import { input, linkWith, localize, type PageContext, getParam } from './pageContext';

/** Returns the member who is signed in to the app that shows this page. */
export const findSignedInMember = ({ call, state }: PageContext): Member | undefined =>
  state.members.findByToken(call.query.get('userToken') ?? '');

const isPointsPaymentRequested = ({ call }: PageContext): boolean =>
  call.query.get('payWithAltivaPoints') === 'true';

const isForPoints = (visit: PageContext): boolean =>
  isPointsPaymentRequested(visit) && Boolean(findSignedInMember(visit));

/**
 * The app sells flights for money itself. It opens this page for payments with a voucher or with
 * points.
 */
const isFromAppSearch = (visit: PageContext): boolean =>
  !isPointsPaymentRequested(visit) &&
  visit.call.query.get('utm_medium') === 'book_a_flight' &&
  visit.call.query.has('cuba');

const isForVoucher = (visit: PageContext): boolean =>
  (visit.call.query.get('payWith') ?? (isFromAppSearch(visit) && 'voucher')) === 'voucher';

/** A payment with points needs no further data. */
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

const cardLink = (visit: PageContext, attributes = ''): string =>
  `<a${attributes} href="${linkWith(visit, { payWith: 'card', payWithAltivaPoints: 'false' })}">${payByCardLabel(visit)}</a>`;

export const pointsText = (visit: PageContext, points: number): string =>
  `${points.toLocaleString('en-US')} ${localize(visit, 'puntos', 'points')}`;

/** Shows members their points before they select a flight. */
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

/** Hidden while it is unknown whether the card was charged, because the visitor could pay twice. */
export function otherPaymentMethodLink(visit: PageContext): string {
  if (visit.state.orders.isPaymentUncertain(getParam(visit, 'payment'))) return '';
  if (isPointsPaymentRequested(visit)) return pointsNote(visit);
  const [payWith, label] = isForVoucher(visit)
    ? ['card', payByCardLabel(visit)]
    : ['voucher', localize(visit, 'Pagar con un voucher', 'Pay with a voucher')];
  return `<p><a href="${linkWith(visit, { payWith })}">${label}</a></p>`;
}

const getPriceInPoints = (cart: BookingCart): number =>
  toPoints(getTotal(bookingPrice(cart)), getBookingCurrency(cart));

export const formatCartPrice = (visit: PageContext, cart: BookingCart): string =>
  isForPoints(visit)
    ? pointsText(visit, getPriceInPoints(cart))
    : formatMoney(getTotal(bookingPrice(cart)), getBookingCurrency(cart));

/** Returns an offer to pay by card if the member has too few points. */
export function tooFewPoints(visit: PageContext, cart: BookingCart): string | undefined {
  const { balance } = findSignedInMember(visit) ?? {};
  if (!isForPoints(visit) || balance === undefined || balance >= getPriceInPoints(cart))
    return undefined;
  const [price, balanceText] = [formatCartPrice(visit, cart), pointsText(visit, balance)];
  const text = localize(
    visit,
    `Este viaje cuesta ${price} y tienes ${balanceText}.`,
    `This trip costs ${price}, and you have ${balanceText}.`,
  );
  return `<section><p>${text}</p>${cardLink(visit, ' class="button"')}</section>`;
}
