import { formatMoney, getCurrency } from '../sales/money';
import { type Flight, formatFlightNumber } from '../network/flight';
import { getPremiumCabinName } from '../sales/fares';
import {
  getChangeFee,
  getCredit,
  getFareDifference,
  getRemainingTravelers,
  hasChangeFee,
  keepsCheckin,
  pointsToReturn,
} from '../trips/changeLeg';
import type { OtherFlights } from '../trips/otherFlights';
import type { TransferPlan } from '../trips/transferPlan';
import { isForLegs, type Leg, requestedServices, type Traveler, type Trip } from '../trips/types';
import { routeText } from './flightCards';
import { escapeHtml } from './html';
import { refundText } from './tripNotices';
import { getNow, localize, type PageContext } from './pageContext';
import { pointsText } from './paymentMethods';

/** Lists the new seats for each flight, such as "Ana Rivera: 8A → 9A". */
export function seatsText(
  context: PageContext,
  { seats }: TransferPlan,
  flights: Flight[],
): string {
  if (seats.length === 0) return '';
  const lists = flights.map((flight) => {
    const lines = seats
      .filter(({ to }) => to === flight)
      .map(({ traveler: { firstName, lastName }, previousSeat, code }) => {
        const change = previousSeat.code === code ? code : `${previousSeat.code} → ${code}`;
        return `<li>${escapeHtml(`${firstName} ${lastName}: ${change}`)}</li>`;
      });
    const route =
      flights.length > 1 ? `<p class="quiet">${escapeHtml(routeText(context, [flight]))}</p>` : '';
    return lines.length > 0 ? `${route}<ul>${lines.join('')}</ul>` : '';
  });
  const title = localize(context, 'Tus asientos en el nuevo vuelo', 'Your seats on the new flight');
  return `<section><p>${title}</p>${lists.join('')}</section>`;
}

function premiumCabinText(
  context: PageContext,
  { flightsWithoutPremiumSeats }: TransferPlan,
): string | false {
  if (flightsWithoutPremiumSeats.size === 0) return false;
  const numbers = [...flightsWithoutPremiumSeats].map(formatFlightNumber).join(', ');
  return localize(
    context,
    `En ${numbers} no hay lugar al frente: tu ascenso no aplica en ese vuelo.`,
    `${numbers} has no room at the front: your upgrade doesn't apply there.`,
  );
}

const cabinChangesText = (context: PageContext, { cabinChanges }: TransferPlan): string =>
  cabinChanges
    .map(({ from, to }) => {
      const number = formatFlightNumber(to);
      const [oldCabin, cabin] = [from, to].map(getPremiumCabinName);
      return localize(
        context,
        `En ${number} viajas en ${cabin}, no en ${oldCabin}.`,
        `On ${number}, you travel in ${cabin}, not in ${oldCabin}.`,
      );
    })
    .join(' ');

function lostPurchasesText(context: PageContext, { lostPurchases }: TransferPlan): string {
  const names = {
    upgrade: localize(context, 'lugar en la cabina del frente', 'room in the front cabin'),
    seat: localize(context, 'asientos como los que pagaste', 'seats like those you paid for'),
    priority: localize(context, 'abordaje prioritario', 'priority boarding'),
  };
  const lost = [...new Set(lostPurchases.map(({ kind }) => names[kind]))].join(', ');
  return localize(
    context,
    `Tu nuevo vuelo no tiene: ${lost}.`,
    `Your new flight doesn't have: ${lost}.`,
  );
}

export const allPassengersText = (context: PageContext, travelers: Traveler[]): string | false =>
  travelers.length > 1 &&
  localize(
    context,
    'El cambio es para todos los pasajeros. Si es solo para uno, llámanos.',
    "The change is for all passengers. If it's for only one, call us.",
  );

/** Pets and children who travel alone are booked by phone, for one flight each. */
const BOOKED_BY_PHONE = ['PETC', 'AVIH', 'UMNR'];

export function changeNotes(
  context: PageContext,
  trip: Trip,
  leg: Leg,
  { flights, transferPlan }: OtherFlights,
  price: number,
): string {
  const now = getNow(context);
  const travelers = getRemainingTravelers(trip, leg, now);
  const isCheckedIn = travelers.some(({ checkedInLegs }) => checkedInLegs.has(leg.code));
  const points = [...pointsToReturn(trip, transferPlan).values()].reduce(
    (sum, each) => sum + each,
    0,
  );
  const returned = pointsText(context, points);
  const currency = getCurrency(trip.store);
  const fee = formatMoney(getChangeFee(trip, leg, now), currency);
  const difference = formatMoney(getFareDifference(trip, leg, flights, now), currency);
  const hasMore =
    transferPlan.upgrades.length > 0 ||
    travelers.some(({ extras }) => extras.some((extra) => isForLegs([leg], extra)));
  const notes = [
    allPassengersText(context, travelers),
    travelers.flatMap(requestedServices).some((service) => BOOKED_BY_PHONE.includes(service)) &&
      localize(
        context,
        'Una mascota, o un menor que viaja sin compañía, necesita su lugar en el nuevo vuelo: llámanos antes de confirmar.',
        'A pet, or a child who travels alone, needs a place on the new flight: call us before you confirm.',
      ),
    hasMore &&
      transferPlan.lostPurchases.length === 0 &&
      transferPlan.flightsWithoutPremiumSeats.size === 0 &&
      transferPlan.cabinChanges.length === 0 &&
      localize(
        context,
        'Todo lo que pagaste para tu vuelo anterior pasa al nuevo.',
        'Everything you paid for moves to your new flight.',
      ),
    price > 0 &&
      (hasChangeFee(trip, leg)
        ? localize(
            context,
            `Cargo por cambio: ${fee}. Diferencia de tarifa: ${difference}.`,
            `Change fee: ${fee}. Fare difference: ${difference}.`,
          )
        : localize(
            context,
            'Solo pagas la diferencia de tarifa.',
            'You only pay the fare difference.',
          )),
    isCheckedIn &&
      (keepsCheckin(leg, flights, now)
        ? localize(
            context,
            'Tu check-in sigue listo: en la app están tus nuevos pases de abordar.',
            'You stay checked in: your new boarding passes are in the app.',
          )
        : localize(
            context,
            'Ya hiciste check-in. Hazlo otra vez para tu nuevo vuelo.',
            "You're already checked in. Check in again for your new flight.",
          )),
    cabinChangesText(context, transferPlan),
    premiumCabinText(context, transferPlan),
    transferPlan.lostPurchases.length > 0 && lostPurchasesText(context, transferPlan),
    getCredit(transferPlan) > 0 &&
      price >= 0 &&
      localize(context, 'Ese importe ya está descontado.', 'That amount is already taken off.'),
    price < 0 && refundText(context, trip, -price),
    points > 0 && localize(context, `Te devolvemos ${returned}.`, `You get ${returned} back.`),
  ].filter(Boolean);
  return notes.length > 0 ? `<section><p>${notes.join('</p><p>')}</p></section>` : '';
}
