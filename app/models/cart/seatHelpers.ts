/*
 * Works out which fee a seat falls under, whether a traveler's benefit waives it, and whether the
 * traveler has already paid for the seat. The fee types are the link between the functions:
 * getSeatUpgradeType and the section table supply them, and checkSeatBenefit decides on them. Two
 * further lookups find a seat in a seat map and the rows without a window. Nothing here keeps
 * state.
 */
import type { BenefitUIModel } from './benefits';
import type { SeatChoice } from './seatChoices';
import { SeatUpgradeTypes } from './seatClasses';
import type { SeatmapUIModel, SeatUIModel } from './seatmaps';
import type { SegmentChoice } from './segmentChoices';

/**
 * True if the flight's selection fee applies to this seat. Other seats of the flight can be free.
 */
export const isSubjectToFee = (seat?: object | null): boolean =>
  Boolean(seat && 'subjectToSeatSelectionFee' in seat && seat.subjectToSeatSelectionFee);

export const getSeatUpgradeType = (choice: SeatChoice): string | undefined => {
  // Upsell and fare upgrade models have this property, and its value is final even if it is
  // undefined. Only the other models are tested for the selection fee.
  if ('seatUpgradeType' in choice) return choice.seatUpgradeType ?? undefined;
  return isSubjectToFee(choice) ? SeatUpgradeTypes.SEAT_SELECTION_FEE : undefined;
};

/**
 * Types under which standard seats are sold to travelers with a basic fare. Seats in the first row
 * have their own type.
 */
const STANDARD_SEAT_UPGRADES: readonly (string | null | undefined)[] = [
  SeatUpgradeTypes.SEAT_SELECTION_FEE,
  'COACH_UPGRADE',
];

/**
 * Reads the first benefit item only, and waives nothing if it has no feeRequired. A type that no
 * case covers, such as FIRST_UPGRADE, is not waived either.
 */
export function checkSeatBenefit(
  traveler: { readonly benefit?: BenefitUIModel | null },
  seatUpgradeType?: string | null,
): boolean {
  const feeRequired = traveler.benefit?.items?.[0]?.seatBenefits?.feeRequired;
  if (!feeRequired) return false;
  if (seatUpgradeType === SeatUpgradeTypes.DAZAVI_UPGRADE) return !feeRequired.daZaviUgrade;
  // Needs an explicit false, whereas the other cases also accept a missing flag. An empty
  // feeRequired therefore waives DAZAVI_UPGRADE but not SEAT_SELECTION_FEE.
  if (STANDARD_SEAT_UPGRADES.includes(seatUpgradeType)) return feeRequired.seatSelection === false;
  return (
    (seatUpgradeType === SeatUpgradeTypes.EXIT_ROW_UPGRADE ||
      seatUpgradeType === SeatUpgradeTypes.PREFERRED_UPGRADE) &&
    !feeRequired.prefferedUpgrade
  );
}

const SECTION_UPGRADES: Readonly<Record<string, string | undefined>> = {
  QV_PLUS: SeatUpgradeTypes.DAZAVI_UPGRADE,
  PREFERRED: SeatUpgradeTypes.PREFERRED_UPGRADE,
  EXIT_ROW: SeatUpgradeTypes.EXIT_ROW_UPGRADE,
  COACH: SeatUpgradeTypes.SEAT_SELECTION_FEE,
};

/**
 * A section outside the table, such as FIRST_CLASS, gives an undefined type, for which the answer
 * is false.
 */
export const checkSectionBenefit = (
  traveler: Parameters<typeof checkSeatBenefit>[0],
  sectionCode: string,
): boolean => checkSeatBenefit(traveler, SECTION_UPGRADES[sectionCode]);

const noWindow: Readonly<Record<string, readonly number[] | undefined>> = {
  AIRCRAFT_787_800: [30],
  AIRCRAFT_787_900: [37],
};

export function isSeatNoWindow(
  aircraftDrawingType?: string | null,
  seatCode?: string | null,
): boolean {
  // Takes the first run of digits, so 37K gives 37. A code without digits becomes NaN, which is in
  // none of the lists.
  const row = /\d+/.exec(seatCode ?? '')?.[0];
  return noWindow[aircraftDrawingType ?? '']?.includes(Number(row)) ?? false;
}

export function getSeatUIModelFromSeatmapUIModel(
  seatCode: string | null | undefined,
  seatmap?: Pick<SeatmapUIModel, 'sections'> | null,
): SeatUIModel | null {
  for (const { rows } of seatmap?.sections ?? []) {
    for (const { seats } of rows) {
      const seat = seats.find(({ code }) => code === seatCode);
      if (seat) return seat;
    }
  }
  return null;
}

interface SeatedTraveler {
  readonly segmentChoices: {
    readonly items: { get(segmentCode: string): SegmentChoice | undefined };
  };
}

export function hasCurrentTravelerPayedSeat(
  seatCode: string,
  seatmap: SeatmapUIModel,
  traveler: SeatedTraveler,
): boolean {
  const choice = traveler.segmentChoices.items.get(seatmap.segment.segmentCode ?? '');
  // The traveler must hold a paid choice in this segment for exactly this seat.
  if (!choice || !('isPaid' in choice) || choice.seat?.code !== seatCode) return false;
  const offered = getSeatUIModelFromSeatmapUIModel(seatCode, seatmap)?.choice;
  if (!offered) return false;
  const price = 'currency' in offered ? offered.currency : undefined;
  // A seat under the selection fee is priced by the map, another by its own currency. A fee of 150
  // gives true; a seat with neither falls back to 0 and gives false.
  return ((isSubjectToFee(offered) ? seatmap.seatSelectionFee : price)?.total ?? 0) > 0;
}
