import type { CartPNR } from './CartPNR';
import { SEAT_CHOICE_CLASSES } from './seatClasses';
import { SeatUIModel } from './seatmaps';

/**
 * Returns the seats on a flight that any traveler of the trip has paid for. Another of them can
 * move there without paying again.
 */
export const getPaidSeatCodes = (cart: CartPNR, segmentCode: string): string[] =>
  cart.getTravelerArray().flatMap((traveler) => {
    const seat = traveler.getSegmentChoice(segmentCode);
    return seat && 'isPaid' in seat ? (seat.getSeatCode() ?? []) : [];
  });

export const removeSeatPrice = (seat: SeatUIModel): SeatUIModel =>
  new SeatUIModel({
    ...seat,
    seatChoiceClass: SEAT_CHOICE_CLASSES.SEAT_CHOICE,
    choice: { code: seat.code, seatCharacteristics: seat.choice?.seatCharacteristics },
  });
