/*
 * Builds seat maps as nested models: a collection holds maps, a map holds sections, a section
 * holds rows and a row holds seats. Constructing the outer model builds the inner ones from plain
 * records in the same pass, with missing lists read as empty. Each seat gets the choice model that
 * its class name selects, and takes its label from it. Prices are found in three places: the
 * choice of a seat, the selection fee of the map and the summary by type of seat. Searches start
 * at the collection, which picks maps by segment code and then collects their seats.
 */
import { REGEX_PATTERNS } from '#/models/trips/regexPatterns';
import { SegmentUIModel, type SegmentRecord } from '#/models/trips/SegmentUIModel';
import {
  toWarnings,
  type WarningCollectionUIModel,
  type WarningRecord,
} from '#/models/trips/WarningCollectionUIModel';
import { createRecordClass } from '../base/ComposableImmutable';
import { CurrencyValueUIModel, type CurrencyValue } from '../base/CurrencyValueUIModel';
import { AircraftTypes, isAltivaOneAircraft } from './aircraftTypes';
import {
  SeatChoiceFareUpgradeUIModel,
  SeatChoiceUIModel,
  SeatChoiceUpsellUIModel,
  type AnySeatRecord,
} from './seatChoices';
import { SEAT_CHOICE_CLASSES, SEAT_TYPES } from './seatClasses';

/** Prices by type of seat. The misspelled names are those of the API. */
export interface SeatmapSeatSummary {
  daZavi?: unknown;
  coach?: unknown;
  coachPrice?: number;
  coachPricePoints?: number;
  exitRow?: unknown;
  highestDaZaviPrice?: number;
  highestDaZaviPricePoints?: number;
  highestCoachPrice?: number;
  highestCoachPricePoints?: number;
  highestExitRowPrice?: number;
  highestExitRowPricePoints?: number;
  highestFirstClassPrice?: number;
  highestFirstClassPricePoints?: number;
  highestPreferedPrice?: number;
  highestPreferedPricePoints?: number;
  lowestExitRowPrice?: number;
  lowestExitRowPricePoints?: number;
  lowestPreferedPrice?: number;
  lowestPreferedPricePoints?: number;
  preferred?: unknown;
  price?: number;
}

/**
 * Maps a section code to the summary fields that hold its prices. Only exit rows and preferred
 * seats have a lowest price.
 */
const SECTION_PRICES: Readonly<
  Record<string, { highest: keyof SeatmapSeatSummary; lowest?: keyof SeatmapSeatSummary }>
> = {
  [SEAT_TYPES.QV_PLUS]: { highest: 'highestDaZaviPrice' },
  [SEAT_TYPES.COACH]: { highest: 'highestCoachPrice' },
  [SEAT_TYPES.EXIT_ROW]: { highest: 'highestExitRowPrice', lowest: 'lowestExitRowPrice' },
  [SEAT_TYPES.FIRST_CLASS]: { highest: 'highestFirstClassPrice' },
  [SEAT_TYPES.PREFERRED]: { highest: 'highestPreferedPrice', lowest: 'lowestPreferedPrice' },
};

export class SeatmapSeatSummaryUIModel extends createRecordClass<SeatmapSeatSummary>({
  daZavi: undefined,
  coach: undefined,
  coachPrice: undefined,
  coachPricePoints: undefined,
  exitRow: undefined,
  highestDaZaviPrice: undefined,
  highestDaZaviPricePoints: undefined,
  highestCoachPrice: undefined,
  highestCoachPricePoints: undefined,
  highestExitRowPrice: undefined,
  highestExitRowPricePoints: undefined,
  highestFirstClassPrice: undefined,
  highestFirstClassPricePoints: undefined,
  highestPreferedPrice: undefined,
  highestPreferedPricePoints: undefined,
  lowestExitRowPrice: undefined,
  lowestExitRowPricePoints: undefined,
  lowestPreferedPrice: undefined,
  lowestPreferedPricePoints: undefined,
  preferred: undefined,
  price: undefined,
}) {
  /**
   * Returns null if the section is unknown, if it has no field for the requested price, or if the
   * summary lacks the value. COACH with showHighest false gives null even when highestCoachPrice
   * is set.
   */
  getPriceBySectionCode(sectionCode: string, showHighest: boolean): number | null {
    const names = SECTION_PRICES[sectionCode];
    const name = showHighest ? names?.highest : names?.lowest;
    const price = name && this[name];
    // The type is tested instead of the truth value, so a price of 0 is returned as 0 and not as
    // null.
    return typeof price === 'number' ? price : null;
  }
}

export interface SeatRecord {
  choice?: AnySeatRecord | null;
  code?: string;
  seatChoiceClass?: string | null;
  status?: string;
  noInfant?: boolean;
}

export class SeatUIModel {
  readonly code: string;
  readonly seatChoiceClass: string;
  readonly status: string;
  readonly noInfant?: boolean;
  readonly choice?: SeatChoiceUIModel | SeatChoiceUpsellUIModel | SeatChoiceFareUpgradeUIModel;

  constructor({ choice, code, seatChoiceClass, status, noInfant }: SeatRecord) {
    this.code = code ?? '';
    this.seatChoiceClass = seatChoiceClass ?? '';
    this.status = status ?? '';
    this.noInfant = noInfant;
    // The choice stays undefined if the record has none or if its class is not one of the three
    // below. Such a seat can still be listed, but it has no label, so callers must allow for both.
    if (!choice) return;
    if (seatChoiceClass === SEAT_CHOICE_CLASSES.SEAT_CHOICE) {
      this.choice = new SeatChoiceUIModel(choice);
    } else if (seatChoiceClass === SEAT_CHOICE_CLASSES.SEAT_CHOICE_UPSELL) {
      this.choice = new SeatChoiceUpsellUIModel(choice);
    } else if (seatChoiceClass === SEAT_CHOICE_CLASSES.SEAT_CHOICE_FARE_UPGRADE) {
      this.choice = new SeatChoiceFareUpgradeUIModel(choice);
    }
  }

  getSeatLabel(): string | undefined {
    // Undefined means that the seat has no choice, while an empty string comes from an upsell
    // whose type has no label.
    return this.choice?.getSeatLabel();
  }

  getSeatLetter(): string {
    return this.code.replace(REGEX_PATTERNS.NON_ALPHA_CHARS, '');
  }
}

export interface SeatmapRowRecord {
  code?: string | number;
  seats?: readonly SeatRecord[];
  sectionCode?: string;
}

export class SeatmapRowUIModel {
  readonly code: string | number;
  readonly seats: readonly SeatUIModel[];
  readonly sectionCode: string;

  /**
   * Builds the seats in the order of the record, which is the order in which searches return them.
   */
  constructor({ code, seats, sectionCode }: SeatmapRowRecord) {
    this.code = code ?? '';
    this.seats = (seats ?? []).map((seat) => new SeatUIModel(seat));
    this.sectionCode = sectionCode ?? '';
  }
}

export interface SeatmapSectionRecord {
  bestSeatUpgrade?: AnySeatRecord | null;
  bestSeatUpgradeClass?: string | null;
  code?: string;
  rows?: readonly SeatmapRowRecord[];
}

export class SeatmapSectionUIModel {
  readonly code: string;
  readonly rows: readonly SeatmapRowUIModel[];
  readonly bestSeatUpgrade?: SeatChoiceUpsellUIModel | SeatChoiceFareUpgradeUIModel;

  constructor({ bestSeatUpgrade, bestSeatUpgradeClass, code, rows }: SeatmapSectionRecord) {
    this.code = code ?? '';
    this.rows = (rows ?? []).map((row) => new SeatmapRowUIModel(row));
    if (!bestSeatUpgrade) return;
    // Only an upsell or a fare upgrade can be the best upgrade. For another class, such as a
    // standard seat, the property stays undefined.
    if (bestSeatUpgradeClass === SEAT_CHOICE_CLASSES.SEAT_CHOICE_UPSELL) {
      this.bestSeatUpgrade = new SeatChoiceUpsellUIModel(bestSeatUpgrade);
    } else if (bestSeatUpgradeClass === SEAT_CHOICE_CLASSES.SEAT_CHOICE_FARE_UPGRADE) {
      this.bestSeatUpgrade = new SeatChoiceFareUpgradeUIModel(bestSeatUpgrade);
    }
  }
}

export interface SeatmapRecord {
  seatSelectionFee?: CurrencyValue | null;
  sections?: readonly SeatmapSectionRecord[];
  segment?: SegmentRecord;
  status?: string;
  seatSummary?: SeatmapSeatSummary | null;
}

export class SeatmapUIModel {
  readonly isAvailable: boolean;
  readonly sections: readonly SeatmapSectionUIModel[];
  readonly segment: SegmentUIModel;
  readonly hasFirstClassSection: boolean;
  readonly seatSelectionFee?: CurrencyValueUIModel;
  readonly seatSummary?: SeatmapSeatSummaryUIModel;

  constructor({ seatSelectionFee, sections, segment, status, seatSummary }: SeatmapRecord) {
    // Only this exact status counts, so a map without a status is not available.
    this.isAvailable = status === 'AVAILABLE';
    this.sections = (sections ?? []).map((section) => new SeatmapSectionUIModel(section));
    // A missing segment becomes a model of an empty record. The methods below can read its fields
    // without a null check, though the fields may be undefined.
    this.segment = new SegmentUIModel(segment ?? {});
    // Reads the section models, so it must come after they are assigned.
    this.hasFirstClassSection = this.sections.some(({ code }) => code === SEAT_TYPES.FIRST_CLASS);
    // Without a fee the property stays undefined, and getCurrencyCode then returns undefined as
    // well. A fee record whose total is 0 still gives a model.
    if (seatSelectionFee) this.seatSelectionFee = new CurrencyValueUIModel(seatSelectionFee);
    if (seatSummary) this.seatSummary = new SeatmapSeatSummaryUIModel(seatSummary);
  }

  /**
   * The flag of the segment is not enough: the aircraft must also be of this one type.
   */
  getIsSegmentAltivaLight(): boolean {
    return Boolean(this.segment.isAltivaLight) && this.segment.aircraftType === AircraftTypes.JC2;
  }

  /**
   * Needs both the segment's flag and a matching aircraft. With the flag unset the answer is
   * false, even where getSeatsAltivaOne is true.
   */
  getIsSegmentAltivaOne(): boolean {
    return Boolean(this.segment.isAltivaOne) && this.getSeatsAltivaOne();
  }

  /** True if the aircraft has the Altiva One layout, whichever cabin is sold. */
  getSeatsAltivaOne(): boolean {
    return isAltivaOneAircraft(this.segment.aircraftType);
  }

  getCurrencyCode(): string | undefined {
    return this.seatSelectionFee?.currencyCode;
  }
}

export interface SeatmapCollectionRecord {
  seatmaps?: readonly SeatmapRecord[];
  warnings?: readonly WarningRecord[];
}

export class SeatmapCollectionUIModel {
  readonly _seatmapsBySegment: readonly SeatmapUIModel[];
  readonly warnings?: WarningCollectionUIModel;

  constructor({ seatmaps, warnings }: SeatmapCollectionRecord = {}) {
    // Keeps the order of the record, which the index in getAvailableSeats depends on.
    this._seatmapsBySegment = (seatmaps ?? []).map((seatmap) => new SeatmapUIModel(seatmap));
    // An empty list of warnings is treated like a missing one, so a defined value means that there
    // was at least one warning.
    if (warnings?.length) this.warnings = toWarnings(warnings);
  }

  /** Accepts a list of segment codes, or a leg code, which contains the codes of its segments. */
  getSeatmapsByLeg(segments: readonly string[] | string): SeatmapUIModel[] {
    // On a list, includes compares whole codes; on a string, it looks for a part. A map without a
    // segment code is dropped first, because a leg code contains the empty string too. The result
    // follows the order of the collection, not that of the argument.
    return this._seatmapsBySegment.filter(
      ({ segment }) => segment.segmentCode && segments.includes(segment.segmentCode),
    );
  }

  getAvailableSeats(segments: readonly string[] | string, index: number): SeatUIModel[] {
    // The index counts the maps of this leg, not those of the whole collection: 0 is the leg's
    // first segment. An index past the end, or a leg without maps, gives an empty list.
    const sections = this.getSeatmapsByLeg(segments)[index]?.sections ?? [];
    // Flattens sections into rows and rows into seats, so the seats come out section by section.
    return sections
      .flatMap(({ rows }) => rows)
      .flatMap(({ seats }) => seats)
      .filter(({ status }) => status === 'AVAILABLE');
  }
}
