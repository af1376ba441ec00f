import { createRecordClass } from '../base/ComposableImmutable';
import { travelInsuranceAncillaryTypes } from '../cart/ancillaryTypes';
import type { BookingCurrencyValue } from './moneyTransformers';

/** A price that holds for one leg, one passenger or one segment. */
type ScopedPrice<Place> = Place & { currency: BookingCurrencyValue | null };

interface BaggageWeight {
  baggageMaxWeight?: number;
  baggageFreeWeight?: number;
  baggageWeightUnit: string;
}

/** What documents the sale of the product. It goes back to the airline as it came. */
// prettier-ignore
const saleAttributeDefaults = {
  rficCode: null, rficSubcode: null, ssrCode: null, vendor: null, emdType: null, emdCoupon: null,
  emdConsummedAtIssuance: null, owningCarrierCode: null, feeApplicationIndicator: null,
  segmentIndicator: null, refundIndicator: null, refundFormIndicator: null,
  commisionIndicator: null, interlineIndicator: null, bookingIndicator: null,
  fareGuaranteedIndicator: null, ticketingIndicator: null, taxExemption: null, bookingSource: null,
  ticketUsedForEMDPricing: null, equipmentType: null, perUnit: null, redeemed: null,
};
type SaleAttributes = Record<keyof typeof saleAttributeDefaults, unknown>;

export interface AncillaryFields extends SaleAttributes {
  /** The product code, such as "PRI" for priority boarding. */
  type: string | null;
  /** The price of one. */
  currency: BookingCurrencyValue | null;
  currencyPerLegArray: readonly ScopedPrice<{ legCode: string }>[] | null;
  discountPrice: unknown;
  offerCode: string | null;
  points: number | null;
  groupCode: string | null;
  commercialName: string | null;
  isChubbPrice: boolean | null;
  currencyPerPassengerArray: readonly ScopedPrice<{ passengerId: string | number }>[] | null;
  currencyPerSegmentArray: readonly ScopedPrice<{ segmentCode: string }>[] | null;
  farelogixPrice: unknown;
  farelogixDesignator: unknown;
  /** One entry for each system of weights. */
  baggageWeightCollection: readonly BaggageWeight[] | null;
}

/** In this order the fields are written. */
export const ancillaryDefaults: AncillaryFields = {
  type: null,
  currency: null,
  currencyPerLegArray: null,
  discountPrice: null,
  offerCode: null,
  points: null,
  groupCode: null,
  commercialName: null,
  ...saleAttributeDefaults,
  isChubbPrice: null,
  currencyPerPassengerArray: null,
  currencyPerSegmentArray: null,
  farelogixPrice: null,
  farelogixDesignator: null,
  baggageWeightCollection: null,
};

export const isTravelInsurance = (type?: string | null): boolean =>
  travelInsuranceAncillaryTypes.includes(type ?? '');

/** A product that the airline sells with a booking. */
export class AncillaryUIModel extends createRecordClass<
  AncillaryFields & { isTravelInsuranceAncillary: boolean }
>({ ...ancillaryDefaults, isTravelInsuranceAncillary: false }) {
  static create(data: Partial<AncillaryFields>): AncillaryUIModel {
    return new AncillaryUIModel({
      ...data,
      isTravelInsuranceAncillary: isTravelInsurance(data.type),
    });
  }

  /** The price for the leg, or the general one where the leg has none. */
  getCurrency(legCode?: string | null): BookingCurrencyValue | null {
    const ofLeg =
      legCode && this.currencyPerLegArray?.find((price) => price.legCode === legCode)?.currency;
    return ofLeg || this.currency;
  }

  getTotal(legCode?: string | null): number | null {
    return this.getCurrency(legCode)?.total ?? null;
  }

  getCurrencyCode(legCode?: string | null): string | null {
    return this.getCurrency(legCode)?.currencyCode ?? null;
  }

  getSegments(): AncillaryFields['currencyPerSegmentArray'];
  getSegments(segmentCode: string): ScopedPrice<{ segmentCode: string }> | null;
  getSegments(segmentCode?: string) {
    const prices = this.currencyPerSegmentArray;
    return segmentCode
      ? (prices?.find((price) => price.segmentCode === segmentCode) ?? null)
      : prices;
  }
}
