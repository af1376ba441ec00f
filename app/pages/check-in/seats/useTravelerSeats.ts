import { useCallback, useMemo } from 'react';

import {
  getSelectedSeatState,
  getUpsellFare,
  isSeatRestricted,
  getSeatPrice,
  type SeatPrice,
  type SeatState,
  type useSeatSelection,
} from '#/components/seat-map';
import { getPaidSeatCodes, removeSeatPrice } from '#/models/cart/paidSeats';
import { getPurchaseCost } from '#/models/cart/purchases';
import { SEAT_TYPES } from '#/models/cart/seatClasses';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import type { CartPNR } from '#/models/cart/CartPNR';
import { isBookedTraveler } from '#/store/seatmapSelectors';

const hasSeatUpgradeType = ({ choice }: SeatUIModel): boolean =>
  Boolean(choice && 'seatUpgradeType' in choice && choice.seatUpgradeType);

type SeatSelection = Pick<
  ReturnType<typeof useSeatSelection>,
  'seatmap' | 'segmentCode' | 'holders' | 'active' | 'occupant' | 'travelers'
>;

/** The traveller's seat on the flight, where it costs nothing more. */
const findSeatWithoutAmountDue = (cart: CartPNR, id: string | undefined, segmentCode: string) => {
  const seat = cart.travelerInfo.find((one) => one.id === id)?.getSegmentChoice(segmentCode);
  const isDue = seat?.getUpgradeCurrencyTotal().total || seat?.getUpgradePointsTotal();
  return isDue ? undefined : seat?.getSeatCode();
};

/**
 * The travellers who choose, what they have chosen, and what each seat is for the one whose turn it is.
 * The cart tells no more of a booked seat once another one was saved.
 */
export const useTravelerSeats = (choice: SeatSelection, cart: CartPNR, booked = cart) => {
  const { seatmap, segmentCode, holders, active, occupant } = choice;
  const travelers = useMemo(
    () => choice.travelers.toArray().filter(isBookedTraveler),
    [choice.travelers],
  );
  const traveler = travelers[active];
  const isUpFront = traveler?.isBookedInPremiumCabin(segmentCode) ?? false;
  /** Those whom a better fare moves to the front. */
  const upgradeCount = travelers.filter((one) => !one.isBookedInPremiumCabin(segmentCode)).length;

  /** The seat that the traveller came with, who can go back to it. */
  const bookedSeat = findSeatWithoutAmountDue(booked, traveler?.id, segmentCode);
  const ownSeat = bookedSeat ?? findSeatWithoutAmountDue(cart, traveler?.id, segmentCode);
  const paidSeats = useMemo(() => getPaidSeatCodes(booked, segmentCode), [booked, segmentCode]);
  const isPaidFor = useCallback(
    ({ code }: SeatUIModel) => isUpFront || code === ownSeat || paidSeats.includes(code),
    [isUpFront, ownSeat, paidSeats],
  );

  const own = traveler?.getSegmentChoice(segmentCode);
  const hasPaid = own !== undefined && own !== null && 'isPaid' in own;
  const getSeatState = useCallback(
    (seat: SeatUIModel, sectionCode: string): SeatState => {
      const held = getSelectedSeatState(seat, holders, travelers);
      if (held) {
        if (holders[seat.code] === active) return { ...held, color: 'QV_RED' };
        return {
          ...held,
          look: hasPaid || isSeatRestricted(seat, occupant) ? 'barred' : 'held',
          isLocked: true,
        };
      }
      if (seat.status !== 'AVAILABLE' || !seat.choice) return { look: 'taken' };
      if (isUpFront && sectionCode !== SEAT_TYPES.FIRST_CLASS) return { look: 'taken' };
      // The fare is for everybody, and so has to be the room.
      const fare = isUpFront ? undefined : getUpsellFare(seat);
      if ((fare?.seatsRemaining ?? upgradeCount) < upgradeCount) return { look: 'taken' };
      if (isSeatRestricted(seat, occupant)) return { look: 'barred' };
      const price = isPaidFor(seat) ? null : getSeatPrice(seat, seatmap ?? {}, traveler);
      return { look: 'free', price, isInOtherCabin: fare !== undefined };
    },
    [
      holders,
      active,
      travelers,
      traveler,
      hasPaid,
      isUpFront,
      isPaidFor,
      upgradeCount,
      occupant,
      seatmap,
    ],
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
        const listed = getSeatPrice(seat, seatmap ?? {});
        if (seat.status !== 'AVAILABLE' || !(listed || hasSeatUpgradeType(seat))) continue;
        if (isSeatRestricted(seat, occupant)) continue;
        const price = getSeatPrice(seat, seatmap ?? {}, traveler) ?? { ...listed, total: 0 };
        if (price.total >= (prices.get(code)?.total ?? 0)) prices.set(code, price);
      }
    }
    return prices;
  }, [seatmap, traveler, isUpFront, occupant]);

  return {
    travelers,
    traveler,
    upgradeCount,
    bookedSeat,
    getSeatState,
    /** Whether the seat is in front, and comes with a better fare for who has none. */
    needsFareUpgrade: (seat: SeatUIModel) => !isUpFront && getUpsellFare(seat) !== undefined,
    /** The seat as this traveller pays for it. */
    withTravelerPrice: (seat: SeatUIModel) => (isPaidFor(seat) ? removeSeatPrice(seat) : seat),
    /** A seat that a companion has paid is no other one: those who change places lose nothing. */
    isPaidByAnyTraveler: ({ code }: SeatUIModel) => paidSeats.includes(code),
    sectionPrices,
    hasEveryoneSeat: travelers.every((one) => one.getSegmentChoice(segmentCode)),
    /** Of all flights, and not yet paid, with the better fares that seats in front have brought. */
    ...getPurchaseCost(travelers, 'seat', 'upgrade'),
  };
};

export type TravelerSeats = ReturnType<typeof useTravelerSeats>;
