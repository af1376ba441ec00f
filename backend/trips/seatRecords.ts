import type { Flight } from '../network/flight';
import { moneyRecord } from '../sales/money';
import { characteristicsOf, findSeat } from '../seats/cabins';
import { SEAT_UPGRADES, type SeatContext, selectionFee } from '../seats/prices';
import { chosenSeat } from '../seats/seatMap';
import { choicesOf, flightsOf, keptSeat, type LegCart, seatContext } from './legCart';
import type { HeldSeat, Traveller } from './types';

type SeatRecord = NonNullable<ReturnType<typeof chosenSeat>>;

export function chosenSeatRecord(seat: SeatRecord, context: SeatContext) {
  const hasFee = 'subjectToSeatSelectionFee' in seat && seat.subjectToSeatSelectionFee;
  return {
    _meta: { class: 'SegmentChoice' },
    segmentCode: context.flight.code,
    seat,
    seatSelectionFee: hasFee ? moneyRecord(selectionFee(context), context.currency) : null,
  };
}

/** A seat that the traveller has costs nothing more, whether it was paid for or given. */
function heldSeatRecord(held: HeldSeat, flight: Flight) {
  const section = findSeat(flight.aircraft, held.code);
  if (!section) return [];
  // What comes with a better seat is not sold again.
  const type = SEAT_UPGRADES[section.code];
  return [
    {
      _meta: { class: held.isPaid ? 'PaidSegmentChoice' : 'SegmentChoice' },
      segmentCode: flight.code,
      ...(held.isPaid && { paidSeat: true }),
      redeemedLQ: held.pointsOf !== undefined,
      seat: {
        _meta: { class: held.isPaid && type ? 'SeatChoiceUpsell' : 'SeatChoice' },
        code: held.code,
        type,
        seatCharacteristics: characteristicsOf(flight.aircraft, section, held.code),
        subjectToSeatSelectionFee: false,
        blocked: held.keptFree ?? null,
      },
    },
  ];
}

export function seatRecords(cart: LegCart, traveller: Traveller) {
  const choices = choicesOf(cart, traveller);
  type SeatOfFlight =
    | ReturnType<typeof heldSeatRecord>[number]
    | (ReturnType<typeof chosenSeatRecord> & { redeemedLQ: boolean });
  return flightsOf(cart).flatMap((flight): SeatOfFlight[] => {
    const context = seatContext(cart, traveller, flight);
    const chosen = choices.seats.get(flight.code);
    if (chosen?.paid) return heldSeatRecord({ code: chosen.code, isPaid: false }, flight);
    const seat = chosen && chosenSeat(chosen.code, context);
    if (seat)
      return [{ ...chosenSeatRecord(seat, context), redeemedLQ: chosen.pointsOf !== undefined }];
    const held = keptSeat(cart, traveller, flight);
    // Who is about to change cabin leaves the seat further back.
    if (choices.upgradedSegments.has(flight.code)) return [];
    const owed = cart.trip.owedExtras && held?.isPaid && chosenSeat(held.code, context);
    if (owed) return [{ ...chosenSeatRecord(owed, context), redeemedLQ: false }];
    return held ? heldSeatRecord(held, flight) : [];
  });
}
