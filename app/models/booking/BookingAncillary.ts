import { createRecordClass } from '../base/ComposableImmutable';
import { travelInsuranceAncillaryTypes } from '../cart/ancillaryTypes';
import type { BookingCurrencyValue } from './moneyTransformers';

type ScopedPrice<Scope> = Scope & { currency: BookingCurrencyValue | null };

interface BaggageWeight {
  baggageMaxWeight?: number;
  baggageFreeWeight?: number;
  baggageWeightUnit: string;
}

/** The app does not use these fields. It sends them back to the server unchanged. */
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
  /** Product code, such as "PRI" for priority boarding. */
  type: string | null;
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
  /** One entry in kilograms and one in pounds. */
  baggageWeightCollection: readonly BaggageWeight[] | null;
}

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

export class AncillaryUIModel extends createRecordClass<
  AncillaryFields & { isTravelInsuranceAncillary: boolean }
>({ ...ancillaryDefaults, isTravelInsuranceAncillary: false }) {
  static create(data: Partial<AncillaryFields>): AncillaryUIModel {
    return new AncillaryUIModel({
      ...data,
      isTravelInsuranceAncillary: isTravelInsurance(data.type),
    });
  }

  getCurrency(legCode?: string | null): BookingCurrencyValue | null {
    const legPrice =
      legCode && this.currencyPerLegArray?.find((price) => price.legCode === legCode)?.currency;
    return legPrice || this.currency;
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
