import { getOwnValue } from '../jsonRecords';
import { getCurrency, formatMoney } from '../sales/money';
import { hoursToExpire } from '../trips/legStatus';
import type { Trip } from '../trips/types';
import { getNow, localize, type PageContext, getParam } from './pageContext';

/** What a visitor has just done, as the page of the trip tells it. */
export type TripNotice =
  'booked' | 'changed' | 'changedBefore' | 'accepted' | 'paid' | 'paidBefore';

interface NoticeText {
  title: string;
  intro: string;
}

/** Tells of money that goes back. */
export function refundText(visit: PageContext, { store }: Trip, amount: number): string {
  const sum = formatMoney(amount, getCurrency(store));
  return localize(
    visit,
    `Te devolvemos ${sum} a tu forma de pago, en 10 días hábiles.`,
    `You get ${sum} back to your form of payment, within 10 business days.`,
  );
}

/** How long a held trip can still be paid, in whole hours. */
export function timeToPay(visit: PageContext, trip: Trip): string {
  const hours = Math.floor(hoursToExpire(trip, getNow(visit)) ?? 0);
  if (hours < 1)
    return localize(
      visit,
      'Paga pronto: el plazo está por vencer.',
      'Pay soon: the time is nearly up.',
    );
  return hours === 1
    ? localize(visit, 'Te queda una hora para pagar.', 'You have an hour left to pay.')
    : localize(
        visit,
        `Te quedan ${hours} horas para pagar.`,
        `You have ${hours} hours left to pay.`,
      );
}

/** What whoever is about to pay a held trip has to know: it may be paid already, in a shop or with another booking. */
export function notesBeforePayment(visit: PageContext, trip: Trip): string {
  const { referenceNumbers = [] } = trip.shopPayment ?? {};
  const references = referenceNumbers.map(
    ({ establishments, referenceNumber }) =>
      `<p>${establishments}: <code>${referenceNumber}</code></p>`,
  );
  const inShop = localize(
    visit,
    'Este viaje se paga en una tienda, con estos números. ¿Ya pagaste? No pagues otra vez: aparece pagado en cuanto la tienda nos avise.',
    'This trip is to be paid in a store, with these numbers. Already paid? Don’t pay again: it shows as paid as soon as the store tells us.',
  );
  const again = localize(
    visit,
    'Ya tienes este vuelo, pagado en otra reservación. Si no pagas esta, se cancela sola.',
    'You already have this flight, paid for in another booking. If you don’t pay for this one, it cancels itself.',
  );
  return [
    ...(references.length > 0 ? [`<section><p>${inShop}</p>${references.join('')}</section>`] : []),
    ...(visit.state.trips.hasPaidDuplicate(trip) ? [`<section><p>${again}</p></section>`] : []),
  ].join('');
}

const inApp = (visit: PageContext): string =>
  localize(visit, 'Ya lo ves en la app, en Mis viajes.', 'You see it in the app, under My trips.');

/** After a change, where the new flight costs less. */
const returned = (visit: PageContext, trip: Trip): string =>
  trip.returned ? ` ${refundText(visit, trip, trip.returned)}` : '';

const charged = (visit: PageContext, { charged: payment, store }: Trip): string => {
  if (!payment) return '';
  const sum = formatMoney(payment.total, getCurrency(store));
  return localize(
    visit,
    `Pagaste ${sum} con tu tarjeta ••••\u00a0${payment.card}. `,
    `You paid ${sum} with your card ••••\u00a0${payment.card}. `,
  );
};

const getHoldNotice = (visit: PageContext, trip: Trip): NoticeText => {
  const text = localize(
    visit,
    'Tu banco rechazó la tarjeta y no se hizo ningún cargo. Te guardamos tus lugares: copia esta clave, agrega el viaje a la app con ella y tus apellidos, y págalo ahí.',
    'Your bank declined the card and nothing was charged. We hold your places: copy this code, add the trip to the app with it and your last name, and pay there.',
  );
  return {
    title: localize(visit, 'Falta pagar tu viaje', 'Your trip is not paid for yet'),
    intro: `${text} ${timeToPay(visit, trip)}`,
  };
};

const getBookedNotice = (visit: PageContext, { members }: Trip): NoticeText => {
  const toBeAdded = localize(
    visit,
    'Copia esta clave: con ella y tus apellidos agregas el viaje a la app, en Mis viajes.',
    'Copy this code: with it and your last name you add the trip to the app, under My trips.',
  );
  return {
    title: localize(visit, '¡Buen viaje!', 'Have a good trip!'),
    // A member's trip comes by itself.
    intro: members.size > 0 ? inApp(visit) : toBeAdded,
  };
};

const NOTICES: Record<TripNotice, (visit: PageContext, trip: Trip) => NoticeText> = {
  booked: (visit, trip) =>
    trip.status === 'PAID' ? getBookedNotice(visit, trip) : getHoldNotice(visit, trip),
  changed: (visit, trip) => ({
    title: localize(visit, 'Listo, cambiamos tu vuelo', 'Done, your flight is changed'),
    intro: charged(visit, trip) + inApp(visit) + returned(visit, trip),
  }),
  changedBefore: (visit, trip) => ({
    title: localize(visit, 'Tu vuelo ya se cambió', 'Your flight was already changed'),
    intro:
      localize(
        visit,
        'Abajo ves el nuevo. No hicimos otro cambio.',
        'You see the new one below. We made no other change.',
      ) + returned(visit, trip),
  }),
  accepted: (visit) => ({
    title: localize(
      visit,
      'Listo, tu nuevo horario está confirmado',
      'Done, your new time is confirmed',
    ),
    intro: inApp(visit),
  }),
  paid: (visit, trip) => ({
    title: localize(visit, 'Tu viaje está pagado', 'Your trip is paid'),
    intro: charged(visit, trip) + inApp(visit),
  }),
  paidBefore: (visit) => ({
    title: localize(visit, 'Tu viaje ya estaba pagado', 'Your trip was already paid for'),
    intro: `${localize(visit, 'No hicimos otro cargo.', 'Nothing else was charged.')} ${inApp(visit)}`,
  }),
};

/** What the address of the page says of it, if anything. */
export const findNotice = (visit: PageContext, trip: Trip): NoticeText | undefined =>
  getOwnValue(NOTICES, getParam(visit, 'news'))?.(visit, trip);
