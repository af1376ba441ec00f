import { getOwnValue } from '../jsonRecords';
import { getCurrency, formatMoney } from '../sales/money';
import { hoursToExpire } from '../trips/legStatus';
import type { Trip } from '../trips/types';
import { getNow, localize, type PageContext, getParam } from './pageContext';

export type TripNotice =
  'booked' | 'changed' | 'changedBefore' | 'accepted' | 'paid' | 'paidBefore';

interface NoticeText {
  title: string;
  intro: string;
}

export function refundText(context: PageContext, { store }: Trip, amount: number): string {
  const sum = formatMoney(amount, getCurrency(store));
  return localize(
    context,
    `Te devolvemos ${sum} a tu forma de pago, en 10 días hábiles.`,
    `You get ${sum} back to your form of payment, within 10 business days.`,
  );
}

export function timeToPay(context: PageContext, trip: Trip): string {
  const hours = Math.floor(hoursToExpire(trip, getNow(context)) ?? 0);
  if (hours < 1)
    return localize(
      context,
      'Paga pronto: el plazo está por vencer.',
      'Pay soon: the time is nearly up.',
    );
  return hours === 1
    ? localize(context, 'Te queda una hora para pagar.', 'You have an hour left to pay.')
    : localize(
        context,
        `Te quedan ${hours} horas para pagar.`,
        `You have ${hours} hours left to pay.`,
      );
}

export function notesBeforePayment(context: PageContext, trip: Trip): string {
  const { referenceNumbers = [] } = trip.shopPayment ?? {};
  const references = referenceNumbers.map(
    ({ establishments, referenceNumber }) =>
      `<p>${establishments}: <code>${referenceNumber}</code></p>`,
  );
  const storeText = localize(
    context,
    'Este viaje se paga en una tienda, con estos números. ¿Ya pagaste? No pagues otra vez: aparece pagado en cuanto la tienda nos avise.',
    "This trip is to be paid in a store, with these numbers. Already paid? Don't pay again: it shows as paid as soon as the store tells us.",
  );
  const duplicateText = localize(
    context,
    'Ya tienes este vuelo, pagado en otra reservación. Si no pagas esta, se cancela sola.',
    "You already have this flight, paid for in another booking. If you don't pay for this one, it will be canceled automatically.",
  );
  return [
    ...(references.length > 0
      ? [`<section><p>${storeText}</p>${references.join('')}</section>`]
      : []),
    ...(context.state.trips.hasPaidDuplicate(trip)
      ? [`<section><p>${duplicateText}</p></section>`]
      : []),
  ].join('');
}

const inAppText = (context: PageContext): string =>
  localize(
    context,
    'Ya lo ves en la app, en Mis viajes.',
    'You see it in the app, under My trips.',
  );

const refundNotice = (context: PageContext, trip: Trip): string =>
  trip.returned ? ` ${refundText(context, trip, trip.returned)}` : '';

const chargeNotice = (context: PageContext, { charged: payment, store }: Trip): string => {
  if (!payment) return '';
  const sum = formatMoney(payment.total, getCurrency(store));
  return localize(
    context,
    `Pagaste ${sum} con tu tarjeta ••••\u00a0${payment.card}. `,
    `You paid ${sum} with your card ••••\u00a0${payment.card}. `,
  );
};

const getHoldNotice = (context: PageContext, trip: Trip): NoticeText => {
  const text = localize(
    context,
    'Tu banco rechazó la tarjeta y no se hizo ningún cargo. Te guardamos tus lugares: copia esta clave, agrega el viaje a la app con ella y tus apellidos, y págalo ahí.',
    "Your bank declined the card and nothing was charged. We're holding your booking: copy this code, add the trip to the app with it and your last name, and pay there.",
  );
  return {
    title: localize(context, 'Falta pagar tu viaje', "Your trip isn't paid for yet"),
    intro: `${text} ${timeToPay(context, trip)}`,
  };
};

const getBookedNotice = (context: PageContext, { members }: Trip): NoticeText => {
  const toBeAdded = localize(
    context,
    'Copia esta clave: con ella y tus apellidos agregas el viaje a la app, en Mis viajes.',
    'Copy this code: with it and your last name you add the trip to the app, under My trips.',
  );
  return {
    title: localize(context, '¡Buen viaje!', 'Have a good trip!'),
    // The app shows a member's trips by itself.
    intro: members.size > 0 ? inAppText(context) : toBeAdded,
  };
};

const NOTICES: Record<TripNotice, (context: PageContext, trip: Trip) => NoticeText> = {
  booked: (context, trip) =>
    trip.status === 'PAID' ? getBookedNotice(context, trip) : getHoldNotice(context, trip),
  changed: (context, trip) => ({
    title: localize(context, 'Listo, cambiamos tu vuelo', 'Done, your flight is changed'),
    intro: chargeNotice(context, trip) + inAppText(context) + refundNotice(context, trip),
  }),
  changedBefore: (context, trip) => ({
    title: localize(context, 'Tu vuelo ya se cambió', 'Your flight was already changed'),
    intro:
      localize(
        context,
        'Abajo ves el nuevo. No hicimos otro cambio.',
        'You see the new one below. We made no other change.',
      ) + refundNotice(context, trip),
  }),
  accepted: (context) => ({
    title: localize(
      context,
      'Listo, tu nuevo horario está confirmado',
      'Done, your new time is confirmed',
    ),
    intro: inAppText(context),
  }),
  paid: (context, trip) => ({
    title: localize(context, 'Tu viaje está pagado', 'Your trip is paid'),
    intro: chargeNotice(context, trip) + inAppText(context),
  }),
  paidBefore: (context) => ({
    title: localize(context, 'Tu viaje ya estaba pagado', 'Your trip was already paid for'),
    intro: `${localize(context, 'No hicimos otro cargo.', 'Nothing else was charged.')} ${inAppText(context)}`,
  }),
};

/** The query parameter `news` selects the notice. */
export const findNotice = (context: PageContext, trip: Trip): NoticeText | undefined =>
  getOwnValue(NOTICES, getParam(context, 'news'))?.(context, trip);
