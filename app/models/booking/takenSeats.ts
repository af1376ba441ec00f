import { SeatChoiceUIModel } from './bookingSeatChoices';
import type { BookingShoppingCartUIModel } from './BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';

/** A seat of a new booking. What it costs the airline tells. */
export interface TakenSeat {
  travelerId: string;
  segmentCode: string;
  code: string;
}

/** Who sits where. */
export const listSeats = (travelers: readonly BookingTravelerUIModel[]): TakenSeat[] =>
  travelers.flatMap(({ id, segmentChoices }) =>
    segmentChoices.collection.toArray().flatMap((choice) => {
      const code = choice.getSeatCode();
      return code ? [{ travelerId: id ?? '', segmentCode: choice.segmentCode ?? '', code }] : [];
    }),
  );

const describeSeats = (cart: BookingShoppingCartUIModel): string =>
  listSeats(cart.getNonInfantTravelersCollection() ?? [])
    .map(({ travelerId, segmentCode, code }) => [travelerId, segmentCode, code].join(' '))
    .sort()
    .join();

export const hasSameSeats = (
  one: BookingShoppingCartUIModel,
  other: BookingShoppingCartUIModel,
): boolean => describeSeats(one) === describeSeats(other);

/** The cart with these seats on its flights, and no others. */
export const takeSeats = (
  cart: BookingShoppingCartUIModel,
  seats: readonly TakenSeat[],
): BookingShoppingCartUIModel => {
  const flights = cart.getSegmentCodesForSeatmap() ?? [];
  const travelers = (cart.getNonInfantTravelersCollection() ?? []).map((traveler) => {
    const own = seats.filter(
      ({ travelerId, segmentCode }) => travelerId === traveler.id && flights.includes(segmentCode),
    );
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
