import { createRecordClass } from '../base/ComposableImmutable';
import { CurrencyValueUIModel, type CurrencyValue } from '../base/CurrencyValueUIModel';
import { AncillaryUIModel, type AncillaryRecord } from './AncillaryUIModel';

export interface TravelerTag {
  index: number;
  name: string;
}

export interface CabinUpgradeRecord {
  ancillaryClass?: string;
  ancillary?: AncillaryRecord | AncillaryUIModel | null;
  segmentCode?: string | null;
  seatsRemaining?: number | null;
  currency?: CurrencyValue | null;
  quantity?: number;
  upgradeAvailable?: boolean;
  legCode?: string | null;
}

/** An upgrade that is sent with this quantity is removed from the cart by the API. */
export const REMOVED_UPGRADE_QUANTITY = 10;

interface CabinUpgradeFields extends Required<Omit<CabinUpgradeRecord, 'ancillaryClass'>> {
  isCabinUpgradeAncillary: true;
  travelerData: TravelerTag | null;
}

/**
 * The cabin upgrade of one segment: an offer in the cart or, once selected, an ancillary of a
 * traveler.
 */
export class CabinUpgradeAncillaryUIModel extends createRecordClass<CabinUpgradeFields>({
  isCabinUpgradeAncillary: true,
  ancillary: null,
  segmentCode: null,
  seatsRemaining: null,
  currency: null,
  quantity: 0,
  upgradeAvailable: false,
  legCode: null,
  travelerData: null,
}) {
  static create(record: CabinUpgradeRecord = {}): CabinUpgradeAncillaryUIModel {
    const { ancillary, segmentCode, seatsRemaining, currency } = record;
    const { quantity, upgradeAvailable, legCode } = record;
    return new CabinUpgradeAncillaryUIModel({
      ancillary: ancillary ? new AncillaryUIModel(ancillary) : null,
      segmentCode,
      seatsRemaining,
      currency: currency ? new CurrencyValueUIModel(currency) : null,
      quantity,
      upgradeAvailable,
      legCode,
    });
  }

  getTotal(): number {
    return this.ancillary?.currency?.total || 0;
  }

  getType(): string | undefined {
    return this.ancillary?.type;
  }

  updateQuantity(quantity: number): this {
    return this.set('quantity', quantity);
  }
}

export class CabinUpgradeAncillaryCollectionUIModel {
  readonly _upsellOffers: readonly CabinUpgradeAncillaryUIModel[];

  constructor(offers: readonly CabinUpgradeRecord[] = []) {
    this._upsellOffers = offers.map((offer) => new CabinUpgradeAncillaryUIModel(offer));
  }

  getBoughtAncillaries(): CabinUpgradeAncillaryUIModel[] {
    return this._upsellOffers.filter(({ quantity }) => quantity > 0);
  }

  getAncillaries(): readonly CabinUpgradeAncillaryUIModel[] {
    return this._upsellOffers;
  }

  /** Includes offers with exactly `count` seats left, despite the name. */
  getWithMoreSeatsThan(count: number): CabinUpgradeAncillaryUIModel[] {
    return this._upsellOffers.filter(({ seatsRemaining }) => (seatsRemaining ?? 0) >= count);
  }
}
