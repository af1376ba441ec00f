import type { Flight } from '../network/flight';
import { moneyRecord } from '../sales/money';
import { getSeatCharacteristics, findSeatSection } from '../seats/cabins';
import { SEAT_UPGRADES, type SeatContext, selectionFee } from '../seats/prices';
import { findSeatChoice } from '../seats/seatMap';
import {
  getChoices,
  getCartFlights,
  getRetainedSeat,
  type TripCart,
  getTripSeatContext,
} from './tripCart';
import type { AssignedSeat, Traveler } from './types';

type SeatRecord = NonNullable<ReturnType<typeof findSeatChoice>>;

export function selectedSeatRecord(seat: SeatRecord, context: SeatContext) {
  const hasFee = 'subjectToSeatSelectionFee' in seat && seat.subjectToSeatSelectionFee;
  return {
    _meta: { class: 'SegmentChoice' },
    segmentCode: context.flight.code,
    seat,
    seatSelectionFee: hasFee ? moneyRecord(selectionFee(context), context.currency) : null,
  };
}

/** A seat that the traveller has costs nothing more, whether it was paid for or given. */
function assignedSeatRecord(held: AssignedSeat, flight: Flight) {
  const section = findSeatSection(flight.aircraft, held.code);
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
        seatCharacteristics: getSeatCharacteristics(flight.aircraft, section, held.code),
        subjectToSeatSelectionFee: false,
        blocked: held.keptFree ?? null,
      },
    },
  ];
}

export function seatRecords(cart: TripCart, traveller: Traveler) {
  const choices = getChoices(cart, traveller);
  type SeatOfFlight =
    | ReturnType<typeof assignedSeatRecord>[number]
    | (ReturnType<typeof selectedSeatRecord> & { redeemedLQ: boolean });
  return getCartFlights(cart).flatMap((flight): SeatOfFlight[] => {
    const context = getTripSeatContext(cart, traveller, flight);
    const chosen = choices.seats.get(flight.code);
    if (chosen?.paid) return assignedSeatRecord({ code: chosen.code, isPaid: false }, flight);
    const seat = chosen && findSeatChoice(chosen.code, context);
    if (seat)
      return [{ ...selectedSeatRecord(seat, context), redeemedLQ: chosen.pointsOf !== undefined }];
    const held = getRetainedSeat(cart, traveller, flight);
    // Who is about to change cabin leaves the seat further back.
    if (choices.upgradedSegments.has(flight.code)) return [];
    const owed = cart.trip.owedExtras && held?.isPaid && findSeatChoice(held.code, context);
    if (owed) return [{ ...selectedSeatRecord(owed, context), redeemedLQ: false }];
    return held ? assignedSeatRecord(held, flight) : [];
  });
}
