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
import { isBookedTraveler } from '#/store/cart/seatmapSelectors';

const hasSeatUpgradeType = ({ choice }: SeatUIModel): boolean =>
  Boolean(choice && 'seatUpgradeType' in choice && choice.seatUpgradeType);

type SeatSelection = Pick<
  ReturnType<typeof useSeatSelection>,
  | 'seatmap'
  | 'segmentCode'
  | 'travelerIndexBySeat'
  | 'currentTravelerIndex'
  | 'restriction'
  | 'travelers'
>;

const findSeatWithoutAmountDue = (cart: CartPNR, id: string | undefined, segmentCode: string) => {
  const seat = cart.travelerInfo
    .find((traveler) => traveler.id === id)
    ?.getSegmentChoice(segmentCode);
  const isDue = seat?.getUpgradeCurrencyTotal().total || seat?.getUpgradePointsTotal();
  return isDue ? undefined : seat?.getSeatCode();
};

/**
 * Returns the travelers who select seats, and what each seat is for the active one. `booked` is the
 * cart as it was booked: once another seat is saved, `cart` no longer contains the booked one.
 */
export const useTravelerSeats = (selection: SeatSelection, cart: CartPNR, booked = cart) => {
  const { seatmap, segmentCode, travelerIndexBySeat, currentTravelerIndex, restriction } =
    selection;
  const travelers = useMemo(
    () => selection.travelers.toArray().filter(isBookedTraveler),
    [selection.travelers],
  );
  const traveler = travelers[currentTravelerIndex];
  const isInPremiumCabin = traveler?.isBookedInPremiumCabin(segmentCode) ?? false;
  const upgradeCount = travelers.filter(
    (person) => !person.isBookedInPremiumCabin(segmentCode),
  ).length;

  /** The seat that the traveler had before. They can return to it for free. */
  const bookedSeat = findSeatWithoutAmountDue(booked, traveler?.id, segmentCode);
  const freeSeat = bookedSeat ?? findSeatWithoutAmountDue(cart, traveler?.id, segmentCode);
  const paidSeats = useMemo(() => getPaidSeatCodes(booked, segmentCode), [booked, segmentCode]);
  const isPaidFor = useCallback(
    ({ code }: SeatUIModel) => isInPremiumCabin || code === freeSeat || paidSeats.includes(code),
    [isInPremiumCabin, freeSeat, paidSeats],
  );

  const currentSeat = traveler?.getSegmentChoice(segmentCode);
  const hasPaid = currentSeat !== undefined && currentSeat !== null && 'isPaid' in currentSeat;
  const getSeatState = useCallback(
    (seat: SeatUIModel, sectionCode: string): SeatState => {
      const selectedState = getSelectedSeatState(seat, travelerIndexBySeat, travelers);
      if (selectedState) {
        if (travelerIndexBySeat[seat.code] === currentTravelerIndex)
          return { ...selectedState, color: 'QV_RED' };
        return {
          ...selectedState,
          look: hasPaid || isSeatRestricted(seat, restriction) ? 'restricted' : 'selected',
          isLocked: true,
        };
      }
      if (seat.status !== 'AVAILABLE' || !seat.choice) return { look: 'occupied' };
      if (isInPremiumCabin && sectionCode !== SEAT_TYPES.FIRST_CLASS) return { look: 'occupied' };
      // The better fare applies to all travelers, so it needs a seat for each of them.
      const fare = isInPremiumCabin ? undefined : getUpsellFare(seat);
      if ((fare?.seatsRemaining ?? upgradeCount) < upgradeCount) return { look: 'occupied' };
      if (isSeatRestricted(seat, restriction)) return { look: 'restricted' };
      const price = isPaidFor(seat) ? null : getSeatPrice(seat, seatmap ?? {}, traveler);
      return { look: 'available', price, isInOtherCabin: fare !== undefined };
    },
    [
      travelerIndexBySeat,
      currentTravelerIndex,
      travelers,
      traveler,
      hasPaid,
      isInPremiumCabin,
      isPaidFor,
      upgradeCount,
      restriction,
      seatmap,
    ],
  );

  /**
   * Price of the most expensive seat in each section that this traveler may take. It is 0 if better
   * seats are free for them.
   */
  const sectionPrices = useMemo(() => {
    const prices = new Map<string, SeatPrice>();
    if (isInPremiumCabin) return prices;
    for (const { code, rows } of seatmap?.sections ?? []) {
      for (const seat of rows.flatMap(({ seats }) => seats)) {
        const listed = getSeatPrice(seat, seatmap ?? {});
        if (seat.status !== 'AVAILABLE' || !(listed || hasSeatUpgradeType(seat))) continue;
        if (isSeatRestricted(seat, restriction)) continue;
        const price = getSeatPrice(seat, seatmap ?? {}, traveler) ?? { ...listed, total: 0 };
        if (price.total >= (prices.get(code)?.total ?? 0)) prices.set(code, price);
      }
    }
    return prices;
  }, [seatmap, traveler, isInPremiumCabin, restriction]);

  return {
    travelers,
    traveler,
    upgradeCount,
    bookedSeat,
    getSeatState,
    needsFareUpgrade: (seat: SeatUIModel) => !isInPremiumCabin && getUpsellFare(seat) !== undefined,
    withTravelerPrice: (seat: SeatUIModel) => (isPaidFor(seat) ? removeSeatPrice(seat) : seat),
    /** Travelers can swap the seats that they have paid for without losing money. */
    isPaidByAnyTraveler: ({ code }: SeatUIModel) => paidSeats.includes(code),
    sectionPrices,
    /** True if all travelers have a seat on this flight. */
    hasEveryoneSeat: travelers.every((person) => person.getSegmentChoice(segmentCode)),
    /** Price of the unpaid seats and upgrades on all flights of the cart. */
    cost: getPurchaseCost(travelers, 'seat', 'upgrade'),
  };
};

export type TravelerSeats = ReturnType<typeof useTravelerSeats>;
