import { createRecordClass } from '../base/ComposableImmutable';
import type { AncillaryFields, AncillaryUIModel } from './BookingAncillary';
import { type AncillaryMetadata, ancillaryMetadataDefaults } from './ancillaryMetadata';

/**
 * A part of a bundle, such as the Zonda kit. `quantity` is 1 if the part is selected, and 0
 * otherwise.
 */
export interface AncillaryOption {
  ancillary: Pick<AncillaryFields, 'type' | 'currency'> & { isTravelInsuranceAncillary?: boolean };
  quantity: number;
}

export type Product = Pick<AncillaryFields, 'type'>;

export interface TravelerAncillaryFields extends AncillaryMetadata {
  ancillary: AncillaryUIModel | AncillaryOption['ancillary'] | null;
  benefitCodeId: string | null;
  /** Number of the electronic document (EMD) of an ancillary that is paid. */
  emd: string | null;
  applyBenefit: unknown;
  options: readonly AncillaryOption[] | null;
  quantity: number | null;
  /** Empty if the ancillary is for the whole trip. */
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

export class TravelerAncillaryUIModel extends createRecordClass(travelerAncillaryDefaults) {
  static create(data: Partial<TravelerAncillaryFields>): TravelerAncillaryUIModel {
    return new TravelerAncillaryUIModel(data);
  }

  addOptionsByCodes(selected: readonly Product[]): TravelerAncillaryUIModel {
    const types = new Set(selected.map(({ type }) => type));
    return this.change({
      options:
        this.options?.map((option) => ({
          ...option,
          quantity: types.has(option.ancillary.type) ? 1 : 0,
        })) ?? null,
      quantity: selected.length > 0 ? 1 : 0,
    });
  }
}
