import { createRecordClass } from '../base/ComposableImmutable';
import type { AncillaryFields, AncillaryUIModel } from './BookingAncillary';
import { type AncillaryMetadata, ancillaryMetadataDefaults } from './ancillaryMetadata';

/** A part of a bundle: the product as plain data, chosen (1) or not (0). */
export interface AncillaryOption {
  ancillary: Pick<AncillaryFields, 'type' | 'currency'> & { isTravelInsuranceAncillary?: boolean };
  quantity: number;
}

/** A product by its code, whatever else is known of it. */
export type Product = Pick<AncillaryFields, 'type'>;

export interface TravelerAncillaryFields extends AncillaryMetadata {
  ancillary: AncillaryUIModel | AncillaryOption['ancillary'] | null;
  benefitCodeId: string | null;
  /** The document of a product that is paid. */
  emd: string | null;
  applyBenefit: unknown;
  options: readonly AncillaryOption[] | null;
  /** 0 for a product that the traveller has given up. */
  quantity: number | null;
  /** None for a product of the whole trip. */
  legCode: string | null;
  segmentCode: string | null;
}

export const travelerAncillaryDefaults: TravelerAncillaryFields = {
  ancillary: null,
  benefitCodeId: null,
  emd: null,
  applyBenefit: null,
  options: null,
  quantity: null,
  legCode: null,
  segmentCode: null,
  ...ancillaryMetadataDefaults,
};

/** One extra of one traveller. */
export class TravelerAncillaryUIModel extends createRecordClass(travelerAncillaryDefaults) {
  static create(data: Partial<TravelerAncillaryFields>): TravelerAncillaryUIModel {
    return new TravelerAncillaryUIModel(data);
  }

  /** Chooses these parts of the bundle and no others. */
  addOptionsByCodes(chosen: readonly Product[]): TravelerAncillaryUIModel {
    const types = new Set(chosen.map(({ type }) => type));
    return this.change({
      options:
        this.options?.map((option) => ({
          ...option,
          quantity: types.has(option.ancillary.type) ? 1 : 0,
        })) ?? null,
      quantity: chosen.length > 0 ? 1 : 0,
    });
  }
}
