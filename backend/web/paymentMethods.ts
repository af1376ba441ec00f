import { type BookingCart, bookingPrice, getBookingCurrency } from '../booking/bookingCart';
import type { JsonRecord } from '../jsonRecords';
import type { Member } from '../members/types';
import { formatMoney, toPoints, type Price, getTotal } from '../sales/money';
import { cardFields, cardRequest } from './cardForm';
import { paymentKeyInputs } from './idempotentPayment';
import {
  renderInput,
  getLinkWithParams,
  localize,
  type PageContext,
  getParam,
} from './pageContext';

export const findSignedInMember = ({ request, state }: PageContext): Member | undefined =>
  state.members.findByToken(request.query.get('userToken') ?? '');

const isPointsPaymentRequested = ({ request }: PageContext): boolean =>
  request.query.get('payWithAltivaPoints') === 'true';

const isForPoints = (context: PageContext): boolean =>
  isPointsPaymentRequested(context) && Boolean(findSignedInMember(context));

/**
 * The app sells flights for money itself. It opens this page for payments with a voucher or with
 * points.
 */
const isFromAppSearch = (context: PageContext): boolean =>
  !isPointsPaymentRequested(context) &&
  context.request.query.get('utm_medium') === 'book_a_flight' &&
  context.request.query.has('cuba');

const isForVoucher = (context: PageContext): boolean =>
  (context.request.query.get('payWith') ?? (isFromAppSearch(context) && 'voucher')) === 'voucher';

export function paymentFields(context: PageContext, price: Price): string {
  if (isForPoints(context)) return paymentKeyInputs(context, price);
  if (!isForVoucher(context)) return cardFields(context, price);
  const label = localize(
    context,
    'Número de tu voucher (13 dígitos)',
    'Number of your voucher (13 digits)',
  );
  const attributes = 'inputmode="numeric" pattern="[0-9 \\-]{13,}"';
  return (
    paymentKeyInputs(context, price) +
    renderInput(context, ['voucherNumber', label, 'text', attributes])
  );
}

export function paymentRequest(context: PageContext): JsonRecord {
  if (isForPoints(context)) return { _meta: { class: 'PointsPaymentRequest' } };
  if (!isForVoucher(context)) return cardRequest(context);
  const cardCode = getParam(context, 'voucherNumber').replace(/\D/g, '');
  return { _meta: { class: 'MCOPaymentRequest' }, cardCode };
}

const payByCardLabel = (context: PageContext): string =>
  localize(context, 'Pagar con tarjeta', 'Pay with a card');

const cardLink = (context: PageContext, attributes = ''): string =>
  `<a${attributes} href="${getLinkWithParams(context, { payWith: 'card', payWithAltivaPoints: 'false' })}">${payByCardLabel(context)}</a>`;

export const pointsText = (context: PageContext, points: number): string =>
  `${points.toLocaleString('en-US')} ${localize(context, 'puntos', 'points')}`;

export function pointsNote(context: PageContext): string {
  if (!isPointsPaymentRequested(context)) return '';
  const member = findSignedInMember(context);
  const note = member
    ? `${localize(context, 'Pagas todo con puntos. Tienes', 'You pay for everything with points. You have')} ${pointsText(context, member.balance)}. ${cardLink(context)}`
    : localize(
        context,
        'Para pagar con puntos, inicia sesión en la app. Aquí pagas con tarjeta.',
        'To pay with points, sign in to the app. Here you pay with a card.',
      );
  return `<section><p>${note}</p></section>`;
}

/** Hidden while it is unknown whether the card was charged, because the visitor could pay twice. */
export function otherPaymentMethodLink(context: PageContext): string {
  if (context.state.orders.isPaymentUncertain(getParam(context, 'payment'))) return '';
  if (isPointsPaymentRequested(context)) return pointsNote(context);
  const [payWith, label] = isForVoucher(context)
    ? ['card', payByCardLabel(context)]
    : ['voucher', localize(context, 'Pagar con un voucher', 'Pay with a voucher')];
  return `<p><a href="${getLinkWithParams(context, { payWith })}">${label}</a></p>`;
}

const getPriceInPoints = (cart: BookingCart): number =>
  toPoints(getTotal(bookingPrice(cart)), getBookingCurrency(cart));

export const formatCartPrice = (context: PageContext, cart: BookingCart): string =>
  isForPoints(context)
    ? pointsText(context, getPriceInPoints(cart))
    : formatMoney(getTotal(bookingPrice(cart)), getBookingCurrency(cart));

export function tooFewPoints(context: PageContext, cart: BookingCart): string | undefined {
  const { balance } = findSignedInMember(context) ?? {};
  if (!isForPoints(context) || balance === undefined || balance >= getPriceInPoints(cart))
    return undefined;
  const [price, balanceText] = [formatCartPrice(context, cart), pointsText(context, balance)];
  const text = localize(
    context,
    `Este viaje cuesta ${price} y tienes ${balanceText}.`,
    `This trip costs ${price}, and you have ${balanceText}.`,
  );
  return `<section><p>${text}</p>${cardLink(context, ' class="button"')}</section>`;
}
