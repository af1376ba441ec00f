import { useCallback, useMemo } from 'react';

import {
  describeHeld,
  fareOf,
  isBarred,
  priceOfSeat,
  type SeatPrice,
  type SeatState,
  type useSeatChoice,
} from '#/components/seat-map';
import { listPaidSeats, withoutPrice } from '#/models/cart/paidSeats';
import { getCostOf } from '#/models/cart/purchases';
import { SEAT_TYPES } from '#/models/cart/seatClasses';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import type { CartPNR } from '#/models/cart/CartPNR';
import { isBooked } from '#/store/seatmapSelectors';

const isBetter = ({ choice }: SeatUIModel): boolean =>
  Boolean(choice && 'seatUpgradeType' in choice && choice.seatUpgradeType);

type Choice = Pick<
  ReturnType<typeof useSeatChoice>,
  'seatmap' | 'segmentCode' | 'holders' | 'active' | 'sitter' | 'travelers'
>;

/** The traveller's seat on the flight, where it costs nothing more. */
const findOwnSeat = (cart: CartPNR, id: string | undefined, segmentCode: string) => {
  const seat = cart.travelerInfo.find((one) => one.id === id)?.getSegmentChoice(segmentCode);
  const isDue = seat?.getUpgradeCurrencyTotal().total || seat?.getUpgradePointsTotal();
  return isDue ? undefined : seat?.getSeatCode();
};

/**
 * The travellers who choose, what they have chosen, and what each seat is for the one whose turn it is.
 * The cart tells no more of a booked seat once another one was saved.
 */
export const useParty = (choice: Choice, cart: CartPNR, booked = cart) => {
  const { seatmap, segmentCode, holders, active, sitter } = choice;
  const travelers = useMemo(() => choice.travelers.toArray().filter(isBooked), [choice.travelers]);
  const traveler = travelers[active];
  const isUpFront = traveler?.travelsUpFront(segmentCode) ?? false;
  /** Those whom a better fare moves to the front. */
  const movers = travelers.filter((one) => !one.travelsUpFront(segmentCode)).length;

  /** The seat that the traveller came with, who can go back to it. */
  const bookedSeat = findOwnSeat(booked, traveler?.id, segmentCode);
  const ownSeat = bookedSeat ?? findOwnSeat(cart, traveler?.id, segmentCode);
  const paidSeats = useMemo(() => listPaidSeats(booked, segmentCode), [booked, segmentCode]);
  const isPaidFor = useCallback(
    ({ code }: SeatUIModel) => isUpFront || code === ownSeat || paidSeats.includes(code),
    [isUpFront, ownSeat, paidSeats],
  );

  const own = traveler?.getSegmentChoice(segmentCode);
  const hasPaid = own !== undefined && own !== null && 'isPaid' in own;
  const stateOf = useCallback(
    (seat: SeatUIModel, sectionCode: string): SeatState => {
      const held = describeHeld(seat, holders, travelers);
      if (held) {
        if (holders[seat.code] === active) return { ...held, color: 'QV_RED' };
        return {
          ...held,
          look: hasPaid || isBarred(seat, sitter) ? 'barred' : 'held',
          isLocked: true,
        };
      }
      if (seat.status !== 'AVAILABLE' || !seat.choice) return { look: 'taken' };
      if (isUpFront && sectionCode !== SEAT_TYPES.FIRST_CLASS) return { look: 'taken' };
      // The fare is for everybody, and so has to be the room.
      const fare = isUpFront ? undefined : fareOf(seat);
      if ((fare?.seatsRemaining ?? movers) < movers) return { look: 'taken' };
      if (isBarred(seat, sitter)) return { look: 'barred' };
      const price = isPaidFor(seat) ? null : priceOfSeat(seat, seatmap ?? {}, traveler);
      return { look: 'free', price, isElsewhere: fare !== undefined };
    },
    [holders, active, travelers, traveler, hasPaid, isUpFront, isPaidFor, movers, sitter, seatmap],
  );

  /**
   * What the dearest seat of each part of the cabin costs that this traveller can have; 0 where a better one is a
   * gift.
   */
  const sectionPrices = useMemo(() => {
    const prices = new Map<string, SeatPrice>();
    if (isUpFront) return prices;
    for (const { code, rows } of seatmap?.sections ?? []) {
      for (const seat of rows.flatMap(({ seats }) => seats)) {
        const listed = priceOfSeat(seat, seatmap ?? {});
        if (seat.status !== 'AVAILABLE' || !(listed || isBetter(seat))) continue;
        if (isBarred(seat, sitter)) continue;
        const price = priceOfSeat(seat, seatmap ?? {}, traveler) ?? { ...listed, total: 0 };
        if (price.total >= (prices.get(code)?.total ?? 0)) prices.set(code, price);
      }
    }
    return prices;
  }, [seatmap, traveler, isUpFront, sitter]);

  return {
    travelers,
    traveler,
    movers,
    bookedSeat,
    stateOf,
    /** Whether the seat is in front, and comes with a better fare for who has none. */
    bringsFare: (seat: SeatUIModel) => !isUpFront && fareOf(seat) !== undefined,
    /** The seat as this traveller pays for it. */
    seatFor: (seat: SeatUIModel) => (isPaidFor(seat) ? withoutPrice(seat) : seat),
    /** A seat that a companion has paid is no other one: those who change places lose nothing. */
    isPaidByParty: ({ code }: SeatUIModel) => paidSeats.includes(code),
    sectionPrices,
    isSeated: travelers.every((one) => one.getSegmentChoice(segmentCode)),
    /** Of all flights, and not yet paid, with the better fares that seats in front have brought. */
    ...getCostOf(travelers, 'seat', 'upgrade'),
  };
};

export type Party = ReturnType<typeof useParty>;
