import { createRecordClass } from '../base/ComposableImmutable';
import type { CurrencyValue } from '../base/CurrencyValueUIModel';
import { NO_UPGRADE_COST, type SeatChoice, type UpgradeTotal } from '../cart/seatChoices';
import { SeatUpgradeTypes } from '../cart/seatClasses';
import type { FareUpsell } from './LegFareEstimate';

export interface SeatChoiceFields {
  subjectToSeatSelectionFee: boolean | null;
  code: string | null;
  seatCharacteristics: readonly string[] | null;
  applyBenefit: unknown;
  farelogixPrice: unknown;
  farelogixDesignator: unknown;
}

export const seatChoiceDefaults: SeatChoiceFields = {
  subjectToSeatSelectionFee: null,
  code: null,
  seatCharacteristics: null,
  applyBenefit: null,
  farelogixPrice: null,
  farelogixDesignator: null,
};

export class SeatChoiceUIModel extends createRecordClass(seatChoiceDefaults) {
  static create(data: Partial<SeatChoiceFields>): SeatChoiceUIModel {
    return new SeatChoiceUIModel(data);
  }

  getUpgradeCurrencyTotal(): UpgradeTotal {
    return NO_UPGRADE_COST;
  }
}

export interface SeatChoiceUpsellFields extends SeatChoiceFields {
  currency: CurrencyValue | null;
  type: string | null;
}

export class SeatChoiceUpsellUIModel extends createRecordClass<SeatChoiceUpsellFields>({
  ...seatChoiceDefaults,
  currency: null,
  type: null,
}) {
  static create(data: Partial<SeatChoiceUpsellFields>): SeatChoiceUpsellUIModel {
    return new SeatChoiceUpsellUIModel(data);
  }

  getUpgradeCurrencyTotal(): UpgradeTotal {
    return {
      currencyCode: this.currency?.currencyCode ?? '',
      total: this.currency?.total ?? 0,
      upgradeType: SeatUpgradeTypes.FIRST_UPGRADE,
    };
  }
}

interface SeatChoiceFareUpgradeFields extends SeatChoiceFields {
  upsell: FareUpsell | null;
}

/** A seat in the premium cabin, which changes the fare of the whole leg. */
export class SeatChoiceFareUpgradeUIModel extends createRecordClass<SeatChoiceFareUpgradeFields>({
  ...seatChoiceDefaults,
  upsell: null,
}) {
  static create(data: Partial<SeatChoiceFareUpgradeFields>): SeatChoiceFareUpgradeUIModel {
    return new SeatChoiceFareUpgradeUIModel(data);
  }

  getUpgradeCurrencyTotal(): UpgradeTotal {
    const estimate = this.upsell?.legFare?.estimate;
    return {
      currencyCode: estimate?.currency?.currencyCode ?? '',
      total: estimate?.upsellDifference ?? 0,
      upgradeType: SeatUpgradeTypes.FIRST_UPGRADE,
    };
  }
}

/**
 * `SeatChoice` comes from the seat map when the user selects a seat. The other types come from the
 * server's cart.
 */
export type BookingSeat =
  SeatChoiceUIModel | SeatChoiceUpsellUIModel | SeatChoiceFareUpgradeUIModel | SeatChoice;
