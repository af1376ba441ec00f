import { SeatChoiceUIModel } from './bookingSeatChoices';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';

/** A seat of a new booking. What it costs the airline tells. */
export interface SelectedSeat {
  travelerId: string;
  segmentCode: string;
  code: string;
}

/** Who sits where. */
export const toSelectedSeats = (travelers: readonly BookingTravelerUIModel[]): SelectedSeat[] =>
  travelers.flatMap(({ id, segmentChoices }) =>
    segmentChoices.collection.toArray().flatMap((choice) => {
      const code = choice.getSeatCode();
      return code ? [{ travelerId: id ?? '', segmentCode: choice.segmentCode ?? '', code }] : [];
    }),
  );

const serializeSeats = (cart: BookingShoppingCartUIModel): string =>
  toSelectedSeats(cart.getNonInfantTravelersCollection() ?? [])
    .map(({ travelerId, segmentCode, code }) => [travelerId, segmentCode, code].join(' '))
    .sort()
    .join();

export const hasSameSeats = (
  one: BookingShoppingCartUIModel,
  other: BookingShoppingCartUIModel,
): boolean => serializeSeats(one) === serializeSeats(other);

/** The cart with these seats, and no others. Those on other flights are of a booking in another tab of the browser. */
export const replaceSeats = (
  cart: BookingShoppingCartUIModel,
  seats: readonly SelectedSeat[],
): BookingShoppingCartUIModel => {
  const flights = cart.getSegmentCodesForSeatmap() ?? [];
  const isOwn = ({ segmentCode }: SelectedSeat) => flights.includes(segmentCode);
  if (seats.length > 0 && !seats.some(isOwn)) return cart;
  const travelers = (cart.getNonInfantTravelersCollection() ?? []).map((traveler) => {
    const own = seats.filter((seat) => seat.travelerId === traveler.id && isOwn(seat));
    return own
      .filter(
        ({ segmentCode, code }) =>
          traveler.getSegmentChoiceBySegmentCode(segmentCode)?.getSeatCode() !== code,
      )
      .reduce(
        (seated, { segmentCode, code }) =>
          seated.addSegmentChoice(
            { choice: SeatChoiceUIModel.create({ code }) },
            null,
            segmentCode,
          ),
        traveler.removeSegmentChoices(own.map(({ segmentCode }) => segmentCode)),
      );
  });
  return cart.updateNonInfantTravelers(travelers);
};
