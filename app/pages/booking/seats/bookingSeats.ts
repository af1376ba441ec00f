import { isBarred } from '#/components/seat-map/seatRules';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { SegmentChoiceUIModel } from '#/models/booking/SegmentChoiceUIModel';
import { sumAmounts } from '#/models/base/money';
import type { SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';

type Traveler = BookingTravelerUIModel;

/** A fare that includes a seat with more room for the legs. */
export const isQvPlusFare = (fareType?: string | null): boolean =>
  fareType === 'COACH_QV' || fareType === 'COACH_AF';

/** What a chosen seat costs. */
export const priceOfChoice = (choice?: SegmentChoiceUIModel | null): number =>
  choice?.seatSelectionFee?.total ?? choice?.getUpgradeCurrencyTotal()?.total ?? 0;

const seatsTotal = (travelers: Iterable<Traveler>): number =>
  sumAmounts(
    [...travelers].flatMap(({ segmentChoices }) =>
      segmentChoices.collection.toArray().map(priceOfChoice),
    ),
  );

/** The airline's total, with the seats that were chosen since it was asked. */
export const totalWith = (
  cart: BookingShoppingCartUIModel,
  travelers: Iterable<Traveler>,
): number =>
  sumAmounts([
    cart.meta?.total?.currency?.total ?? 0,
    seatsTotal(travelers),
    -seatsTotal(cart.getNonInfantTravelersCollection() ?? []),
  ]);

interface Party {
  travelers: readonly Traveler[];
  /** By the id of who carries them. */
  assignedInfants: Readonly<Record<string, string>>;
  holders: Readonly<Record<string, number>>;
}

/** A free seat of the fare for each traveller who has none: never one that asks something of its passenger. */
export function assignSeats(
  seatmap: SeatmapUIModel,
  { travelers, assignedInfants, holders }: Party,
): { index: number; seat: SeatUIModel }[] {
  const free = seatmap.sections
    .flatMap(({ rows }) => rows.flatMap(({ seats }) => seats))
    .filter(
      ({ status, seatChoiceClass, choice, code }) =>
        status === 'AVAILABLE' &&
        seatChoiceClass === 'SeatChoiceUpsell' &&
        !choice?.isExitRowSeat &&
        holders[code] === undefined,
    );
  const seated = Object.values(holders);
  return travelers.flatMap(({ id, paxType }, index) => {
    if (seated.includes(index)) return [];
    const sitter = { paxType, carriesInfant: id !== null && id in assignedInfants };
    const place = free.findIndex((seat) => !isBarred(seat, sitter));
    return place < 0 ? [] : [{ index, seat: free.splice(place, 1)[0]! }];
  });
}

/** The seats that still stand after the leg got another fare: on its flights those of the cabin that it allows. */
export const keepAllowedSeats = (
  cart: BookingShoppingCartUIModel,
  chosen: readonly Traveler[],
  seatmaps: readonly SeatmapUIModel[],
): Traveler[] => {
  const codes = cart.getSegmentCodesForSeatmap() ?? [];
  const isAllowed = ({ segmentCode, seat }: SegmentChoiceUIModel): boolean => {
    const sections = cart.getAvailableSelectingFares(codes.indexOf(segmentCode)) as string[];
    const section = seatmaps
      .find((map) => map.segment.segmentCode === segmentCode)
      ?.sections.find(({ rows }) =>
        rows.some(({ seats }) => seats.some(({ code }) => code === seat?.code)),
      );
    return section !== undefined && sections.includes(section.code);
  };
  return chosen.map((traveler) =>
    traveler.segmentChoices.collection
      .filterNot(isAllowed)
      .reduce((rest, { segmentCode }) => rest.removeSegmentChoice(segmentCode ?? ''), traveler),
  );
};
