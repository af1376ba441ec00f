import { useCallback, useMemo } from 'react';

import {
  isBarred,
  priceOfSeat,
  type SeatPrice,
  type SeatState,
  type useSeatChoice,
} from '#/components/seat-map';
import { sumAmounts } from '#/models/base/money';
import { travelerColorList } from '#/models/booking/travelerColorList';
import { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import type { SeatedTraveler } from '#/reducers/seatmap/cart';

import { FRONT_CLASS } from '../shared/openOffers';

export const colorOf = (index: number) => travelerColorList[index % travelerColorList.length]!;

/** The seat map serves new bookings too, whose travellers are others. */
export const isOfLeg = (one: SeatedTraveler): one is BookedTraveler =>
  one instanceof BookedTraveler;

const fareOf = ({ choice }: SeatUIModel) =>
  choice && 'upsell' in choice ? choice.upsell.legFare : undefined;

/** A seat of the front cabin, which comes with a better fare. */
export const isUpFront = (seat: SeatUIModel): boolean => fareOf(seat) !== undefined;

/** The travellers who choose, what they have chosen, and what each seat is for the one whose turn it is. */
export const useParty = (choice: ReturnType<typeof useSeatChoice>) => {
  const { seatmap, segmentCode, holders, active } = choice;
  const { paxType, carriesInfant } = choice.sitter;
  const travelers = useMemo(() => choice.travelers.toArray().filter(isOfLeg), [choice.travelers]);
  const traveler = travelers[active];
  /** Those whom a better fare moves to the front. */
  const movers = travelers.filter(
    (one) => !one.getTravelerSegmentCodesWithBookingClass(FRONT_CLASS).includes(segmentCode),
  ).length;

  const stateOf = useCallback(
    (seat: SeatUIModel): SeatState => {
      const holder = holders[seat.code];
      const sitting = holder === undefined ? undefined : travelers[holder];
      if (sitting) {
        return {
          look: 'held',
          initials: sitting.getTravelerInitials(),
          name: sitting.firstName ?? '',
          color: colorOf(holder!),
        };
      }
      if (seat.status !== 'AVAILABLE' || !seat.choice) return { look: 'taken' };
      // The fare is for everybody, and so has to be the room.
      if ((fareOf(seat)?.seatsRemaining ?? movers) < movers) return { look: 'taken' };
      if (isBarred(seat, { paxType, carriesInfant })) return { look: 'barred' };
      const price = priceOfSeat(seat, seatmap ?? {}, traveler);
      return { look: 'free', price, isElsewhere: isUpFront(seat) };
    },
    [holders, travelers, traveler, movers, paxType, carriesInfant, seatmap],
  );

  /** What the dearest seat of each part of the cabin costs this traveller, whose tier may give it. */
  const sectionPrices = useMemo(() => {
    const prices = new Map<string, SeatPrice>();
    for (const { code, rows } of seatmap?.sections ?? []) {
      for (const seat of rows.flatMap(({ seats }) => seats)) {
        const price = priceOfSeat(seat, seatmap ?? {}, traveler);
        if (price && price.total > (prices.get(code)?.total ?? 0)) prices.set(code, price);
      }
    }
    return prices;
  }, [seatmap, traveler]);

  return {
    travelers,
    traveler,
    movers,
    stateOf,
    sectionPrices,
    isSeated: travelers.every((one) => one.getSegmentChoice(segmentCode)),
    /** Of all flights, and not yet paid. */
    money: sumAmounts(travelers.map((one) => one.getSegmentChoiceCurrencyTotal().total)),
    points: sumAmounts(travelers.map((one) => one.getTotalSegmentChoicePoints())),
  };
};

export type Party = ReturnType<typeof useParty>;
