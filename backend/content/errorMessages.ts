import ages from '../../app/static/seeds/ages.json';
import type { LocalizedText } from './language';

/** Messages for users. The app has its own text for codes that are not listed here. */
const MESSAGES: Record<string, LocalizedText> = {
  '500010': {
    es: 'El número y la contraseña no coinciden. Revísalos e inténtalo de nuevo.',
    en: "Your number and password don't match. Check them and try again.",
  },
  '500003': {
    es: 'Este correo ya tiene una cuenta. Usa otro.',
    en: 'This email already has an account. Use another one.',
  },
  '500004': {
    es: 'Esto ya no está en tu perfil. Ábrelo otra vez para ver lo que hay.',
    en: 'This is no longer in your profile. Open it again to see what is there.',
  },
  '500101': {
    es: 'El número de la tarjeta no es correcto. Revísalo e inténtalo de nuevo.',
    en: "The card number isn't right. Check it and try again.",
  },
  '500102': {
    es: 'Esta tarjeta ya está guardada en tu perfil.',
    en: 'This card is already saved in your profile.',
  },
  '500103': {
    es: 'Esta tarjeta ya venció. Guarda otra.',
    en: 'This card has expired. Save another one.',
  },
  '500104': {
    es: 'El número de la tarjeta de regalo no es correcto. Revísalo e inténtalo de nuevo.',
    en: "The gift card number isn't right. Check it and try again.",
  },
  '500105': {
    es: 'Tu tarjeta de regalo no tiene saldo suficiente. No te cobramos nada: paga con otra tarjeta.',
    en: "Your gift card doesn't have enough on it. You weren't charged: use another card.",
  },
  VOUCHER_UNKNOWN: {
    es: 'El número del voucher no es correcto. Revísalo e inténtalo de nuevo.',
    en: "The voucher number isn't right. Check it and try again.",
  },
  VOUCHER_SPENT: {
    es: 'Tu voucher no tiene saldo suficiente. No te cobramos nada: paga con tarjeta.',
    en: "Your voucher doesn't have enough on it. You weren't charged: use a card.",
  },
  '500300': {
    es: 'El programa de puntos no responde. Tu viaje no cambia; inténtalo más tarde.',
    en: "The points program isn't responding. Your trip is safe; try again later.",
  },
  '22111301': {
    es: 'Nuestro sistema no responde en este momento. Inténtalo de nuevo en unos minutos.',
    en: "Our system isn't responding right now. Try again in a few minutes.",
  },
  '22111303': {
    es: 'No encontramos esa reservación. Revisa la clave y escribe los apellidos como están en el boleto.',
    en: "We can't find that booking. Check the code and enter the last name as it appears on the ticket.",
  },
  '22111310': {
    es: 'Tu banco rechazó la tarjeta y no se hizo ningún cargo. Inténtalo de nuevo o usa otra.',
    en: 'Your bank declined the card and nothing was charged. Try again or use another one.',
  },
  '22111311': {
    es: 'No te alcanzan los puntos y no te cobramos nada. Regresa para pagar algo con tarjeta o quitarlo.',
    en: "You don't have enough points, and nothing was charged. Go back to pay for something by card or remove it.",
  },
  '22111320': {
    es: 'No pudimos hacer tu check-in porque falta un dato de tu viaje, como la visa. Revisa a los pasajeros o ve al mostrador.',
    en: "We couldn't check you in: something is missing, such as a visa. Check the passengers' details or go to the counter.",
  },
  '22111322': {
    es: 'Puede que tu banco haya hecho el cargo. Llámanos antes de pagar otra vez.',
    en: 'Your bank may have charged you. Call us before you pay again.',
  },
  '22330301': { es: 'Este vuelo ya salió.', en: 'This flight has already left.' },
  '22330302': {
    es: 'Este vuelo fue cancelado. Elige otro sin costo en Mis viajes.',
    en: 'This flight was canceled. Choose another one for free in My trips.',
  },
  '22111323': {
    es: 'Puede que tu banco haya hecho el cargo. Llámanos antes de pagar otra vez.',
    en: 'Your bank may have charged you. Call us before you pay again.',
  },
  '22330304': {
    es: 'El check-in de este vuelo ya cerró. No se hizo ningún cargo.',
    en: 'Check-in for this flight has closed. Nothing was charged.',
  },
  UNPAID_CANCELLED: {
    es: 'Tu viaje fue cancelado y no se hizo ningún cargo. Busca otro vuelo.',
    en: 'Your trip was canceled and nothing was charged. Search for another one.',
  },
  TRIP_UNPAID: {
    es: 'Falta pagar este viaje. Págalo en Mis viajes.',
    en: "This trip isn't paid for yet. Pay for it in My trips.",
  },
  CART_EXPIRATION_ERROR: {
    es: 'Tu viaje cambió, o pasó mucho tiempo desde que empezaste.',
    en: 'Your trip has changed, or it has been a while since you began.',
  },
  CART_PAID: {
    es: 'No hicimos otro cargo. En Mis viajes ves lo que tienes, y puedes agregar más.',
    en: "You weren't charged again. In My trips, you can see what you have and add more.",
  },
  SEAT_TAKEN: {
    es: 'Alguien tomó ese asiento hace un momento y no se hizo ningún cargo. Elige otro.',
    en: 'Someone took that seat a moment ago and nothing was charged. Choose another one.',
  },
  CABIN_FULL: {
    es: 'Ya no hay asientos al frente para todos y no se hizo ningún cargo. Elige otros asientos u otra tarifa.',
    en: 'There are no longer enough seats at the front for everyone, and nothing was charged. Choose other seats or another fare.',
  },
  SEAT_NOT_ALLOWED: {
    es: `En las salidas de emergencia va quien tiene ${ages.grownUpAge} años o más y no lleva bebé. Elige otro asiento.`,
    en: `Exit rows are for people aged ${ages.grownUpAge} or older without an infant. Choose another seat.`,
  },
  PRICE_CHANGED: {
    es: 'El precio cambió y no se hizo ningún cargo. Revisa el nuevo antes de pagar.',
    en: 'The price has changed and nothing was charged. Check the new one before you pay.',
  },
  CASH_TOO_LATE: {
    es: 'Tu vuelo sale pronto y ya no da tiempo de pagar en una tienda. Paga con tarjeta.',
    en: 'Your flight leaves too soon to pay in a store. Pay by card.',
  },
  CARD_EXPIRED: {
    es: 'Tu tarjeta ya venció y no se hizo ningún cargo. Paga con otra.',
    en: 'Your card has expired and nothing was charged. Pay with another one.',
  },
  PAYMENT_INVALID: {
    es: 'Revisa los datos de tu tarjeta. No se hizo ningún cargo.',
    en: 'Check the details of your card. Nothing was charged.',
  },
  '11330201': {
    es: 'Este vuelo ya no está a la venta con esa tarifa. Elige otro.',
    en: 'This flight is no longer sold at that fare. Choose another one.',
  },
  '11330204': {
    es: 'Pasó mucho tiempo desde que empezaste. Busca tu vuelo otra vez.',
    en: 'It has been a while since you began. Search for your flight again.',
  },
  '11330205': {
    es: 'Faltan datos de tus pasajeros. No se hizo ningún cargo.',
    en: 'Something about your passengers is missing. Nothing was charged.',
  },
  '11330206': {
    es: 'Alguien tomó los últimos lugares con esa tarifa. Elige otra.',
    en: 'Somebody took the last seats at that fare. Choose another one.',
  },
  '11330208': {
    es: 'La edad de un pasajero no corresponde a su tarifa. Revisa las fechas de nacimiento.',
    en: "A passenger's age doesn't match their fare. Check the dates of birth.",
  },
  CHILD_ALONE: {
    es: `Los menores de ${ages.adultAge} años deben viajar con alguien de ${ages.grownUpAge} o más. Los menores de ${ages.aloneAge}, con alguien de ${ages.aloneAge} o más. No se hizo ningún cargo. Si viajan sin compañía, llámanos y los cuidamos.`,
    en: `Children under ${ages.adultAge} must travel with someone ${ages.grownUpAge} or older. Anyone under ${ages.aloneAge} must travel with someone ${ages.aloneAge} or older. Nothing was charged. If a child travels alone, call us and we'll look after them.`,
  },
  INFANT_TOO_YOUNG: {
    es: `Un bebé puede volar a partir de los ${ages.infantDays} días de nacido. No se hizo ningún cargo.`,
    en: `An infant can fly from ${ages.infantDays} days of age. Nothing was charged.`,
  },
  '11330207': {
    es: 'Con Básica de ida, el regreso también va en Básica.',
    en: 'With a Basic outbound flight, the return is Basic too.',
  },
  '11333801': {
    es: 'La reservación fue cancelada y no se hizo ningún cargo.',
    en: 'The booking was canceled and nothing was charged.',
  },
  '11333802': {
    es: 'El pago no se completó y no te cobramos.',
    en: "The payment wasn't completed and you weren't charged.",
  },
  '11333803': {
    es: 'El banco rechazó el pago y la reservación ya no está disponible.',
    en: 'The bank declined the payment and the booking is no longer available.',
  },
};

export function errorMessages(code: string, language: keyof LocalizedText) {
  const copy = MESSAGES[code]?.[language];
  return copy ? [{ errorMessage: { identifier: code, copy } }] : [];
}
