import type { ColorKey } from '#/config/theme';
import { checkSeatBenefit, getSeatUpgradeType } from '#/models/cart/seatHelpers';
import type { SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';
import type { SeatRestriction } from '#/store/cart/seatmapSelectors';

export interface SeatState {
  look: 'available' | 'occupied' | 'restricted' | 'selected';
  initials?: string;
  name?: string;
  color?: ColorKey;
  /** The seat is selected, but does not react to a press. */
  isLocked?: boolean;
  /**
   * The seat is free, but in another cabin than the traveler's. The map does not open at such a
   * seat.
   */
  isInOtherCabin?: boolean;
  price?: SeatPrice | null;
}

export interface SeatPrice {
  total: number;
  currencyCode?: string;
}

interface SeatHolder {
  firstName?: string | null;
  getTravelerInitials: () => string;
}

/**
 * Returns the state of a seat that one of the travelers has selected. `holders` has their indexes
 * by seat code.
 */
export const getSelectedSeatState = (
  { code }: SeatUIModel,
  holders: Readonly<Record<string, number | undefined>>,
  travelers: readonly SeatHolder[],
): SeatState | undefined => {
  const travelerIndex = holders[code];
  const holder = travelerIndex === undefined ? undefined : travelers[travelerIndex];
  return (
    holder && {
      look: 'selected',
      initials: holder.getTravelerInitials().toUpperCase(),
      name: holder.firstName ?? '',
    }
  );
};

export const isSeatRestricted = (
  { choice, noInfant }: SeatUIModel,
  restriction: SeatRestriction | undefined,
): boolean =>
  (Boolean(choice?.isExitRowSeat) && restriction !== undefined) ||
  (Boolean(noInfant) && restriction === 'infant');

export const getUpsellFare = ({ choice }: SeatUIModel) =>
  choice && 'upsell' in choice ? choice.upsell.legFare : undefined;

type Traveler = Parameters<typeof checkSeatBenefit>[0];

export function getSeatPrice(
  { choice }: SeatUIModel,
  { seatSelectionFee }: Pick<SeatmapUIModel, 'seatSelectionFee'>,
  traveler: Traveler = {},
): SeatPrice | null {
  if (!choice || checkSeatBenefit(traveler, getSeatUpgradeType(choice))) return null;
  if ('subjectToSeatSelectionFee' in choice) {
    const { total, currencyCode } = seatSelectionFee ?? {};
    return choice.subjectToSeatSelectionFee && total ? { total, currencyCode } : null;
  }
  const { total, currencyCode } = choice.getUpgradeCurrencyTotal();
  return total ? { total, currencyCode } : null;
}
