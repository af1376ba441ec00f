import type { ColorKey } from '#/config/theme';
import { checkSeatBenefit, getSeatUpgradeType } from '#/models/cart/seatHelpers';
import type { SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';
import type { SeatOccupant } from '#/store/seatmapSelectors';

/** What a seat is for the traveller who is choosing. The flow around the map decides it. */
export interface SeatState {
  /** `barred` is not for this traveller, though free or a companion's. */
  look: 'free' | 'taken' | 'barred' | 'held';
  /** Of who holds it. */
  initials?: string;
  name?: string;
  /** That of its part of the cabin, where none is named. */
  color?: ColorKey;
  /** A held seat that reacts to no press. */
  isLocked?: boolean;
  /** Free in another cabin: the map opens at one of the traveller's own. */
  isInOtherCabin?: boolean;
  /** What it costs. None is told without it. */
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

/** How a seat looks that one of the travellers holds; nothing where none does. */
export const getSelectedSeatState = (
  { code }: SeatUIModel,
  holders: Readonly<Record<string, number | undefined>>,
  travelers: readonly SeatHolder[],
): SeatState | undefined => {
  const place = holders[code];
  const holder = place === undefined ? undefined : travelers[place];
  return (
    holder && {
      look: 'held',
      initials: holder.getTravelerInitials().toUpperCase(),
      name: holder.firstName ?? '',
    }
  );
};

/** Exit rows want grown-ups with free hands; some seats have no oxygen mask for an infant. */
export const isSeatRestricted = (
  seat: SeatUIModel,
  { isAdult, carriesInfant }: SeatOccupant,
): boolean =>
  (carriesInfant && Boolean(seat.noInfant)) ||
  (Boolean(seat.choice?.isExitRowSeat) && (carriesInfant || !isAdult));

/** The better fare that a seat in front comes with. */
export const getUpsellFare = ({ choice }: SeatUIModel) =>
  choice && 'upsell' in choice ? choice.upsell.legFare : undefined;

type Traveler = Parameters<typeof checkSeatBenefit>[0];

/** What choosing the seat costs the traveller; null where it costs nothing. */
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
