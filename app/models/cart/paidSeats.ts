import type { CartPNR } from './CartPNR';
import { SEAT_CHOICE_CLASSES } from './seatClasses';
import { SeatUIModel } from './seatmaps';

/** What somebody of the trip has paid on a flight. Whoever of them sits there owes nothing more. */
export const getPaidSeatCodes = (cart: CartPNR, segmentCode: string): string[] =>
  cart.getTravelerArray().flatMap((traveler) => {
    const seat = traveler.getSegmentChoice(segmentCode);
    return seat && 'isPaid' in seat ? (seat.getSeatCode() ?? []) : [];
  });

/** The seat for somebody who has it paid already, or its cabin. */
export const removeSeatPrice = (seat: SeatUIModel): SeatUIModel =>
  new SeatUIModel({
    ...seat,
    seatChoiceClass: SEAT_CHOICE_CLASSES.SEAT_CHOICE,
    choice: { code: seat.code, seatCharacteristics: seat.choice?.seatCharacteristics },
  });
