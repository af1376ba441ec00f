import { SeatChoiceUIModel } from './bookingSeatChoices';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';

export interface SelectedSeat {
  travelerId: string;
  segmentCode: string;
  code: string;
}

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
  a: BookingShoppingCartUIModel,
  b: BookingShoppingCartUIModel,
): boolean => serializeSeats(a) === serializeSeats(b);

/** Replaces all seats in the cart. */
export const replaceSeats = (
  cart: BookingShoppingCartUIModel,
  seats: readonly SelectedSeat[],
): BookingShoppingCartUIModel => {
  const flights = cart.getSegmentCodesForSeatmap() ?? [];
  const isInCart = ({ segmentCode }: SelectedSeat) => flights.includes(segmentCode);
  const travelers = (cart.getNonInfantTravelersCollection() ?? []).map((traveler) => {
    const travelerSeats = seats.filter((seat) => seat.travelerId === traveler.id && isInCart(seat));
    return travelerSeats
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
        traveler.removeSegmentChoices(travelerSeats.map(({ segmentCode }) => segmentCode)),
      );
  });
  return cart.updateNonInfantTravelers(travelers);
};
