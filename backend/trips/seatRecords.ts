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

function assignedSeatRecord(assignedSeat: AssignedSeat, flight: Flight) {
  const section = findSeatSection(flight.aircraft, assignedSeat.code);
  if (!section) return [];
  // From the type, the app knows what the seat includes, and does not sell it again.
  const type = SEAT_UPGRADES[section.code];
  return [
    {
      _meta: { class: assignedSeat.isPaid ? 'PaidSegmentChoice' : 'SegmentChoice' },
      segmentCode: flight.code,
      ...(assignedSeat.isPaid && { paidSeat: true }),
      redeemedLQ: assignedSeat.pointsOf !== undefined,
      seat: {
        _meta: { class: assignedSeat.isPaid && type ? 'SeatChoiceUpsell' : 'SeatChoice' },
        code: assignedSeat.code,
        type,
        seatCharacteristics: getSeatCharacteristics(flight.aircraft, section, assignedSeat.code),
        subjectToSeatSelectionFee: false,
        blocked: assignedSeat.keptFree ?? null,
      },
    },
  ];
}

export function seatRecords(cart: TripCart, traveler: Traveler) {
  const choices = getChoices(cart, traveler);
  type SeatOfFlight =
    | ReturnType<typeof assignedSeatRecord>[number]
    | (ReturnType<typeof selectedSeatRecord> & { redeemedLQ: boolean });
  return getCartFlights(cart).flatMap((flight): SeatOfFlight[] => {
    const context = getTripSeatContext(cart, traveler, flight);
    const selected = choices.seats.get(flight.code);
    if (selected?.paid) return assignedSeatRecord({ code: selected.code, isPaid: false }, flight);
    const seat = selected && findSeatChoice(selected.code, context);
    if (seat)
      return [
        { ...selectedSeatRecord(seat, context), redeemedLQ: selected.pointsOf !== undefined },
      ];
    const retained = getRetainedSeat(cart, traveler, flight);
    // A traveler with an upgrade in the cart gives up the main-cabin seat.
    if (choices.upgradedSegments.has(flight.code)) return [];
    const unpaid =
      cart.trip.owedExtras && retained?.isPaid && findSeatChoice(retained.code, context);
    if (unpaid) return [{ ...selectedSeatRecord(unpaid, context), redeemedLQ: false }];
    return retained ? assignedSeatRecord(retained, flight) : [];
  });
}
