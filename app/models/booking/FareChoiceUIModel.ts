import { createRecordClass } from '../base/ComposableImmutable';
import type { SegmentCollection } from './BookingSegmentUIModel';
import type { FareTotal, LegFareEstimate } from './LegFareEstimate';
import type { BookingCurrencyValue, TaxDetails } from './moneyTransformers';

export interface PassengerFare {
  classOfServices: unknown;
  currency: BookingCurrencyValue | null;
  fareBasisCode: string | null;
  internalPaxTypeCode: string | null;
  paxType: string | null;
  points: number | null;
}

export interface FareItem {
  item: PassengerFare | null;
  quantity: number | null;
  totalBaseForPassengersType: number | null;
  totalFeesForPassengersType: Readonly<Record<string, number>> | null;
  totalFlightAndFeesForPassengersType: number | null;
  totalTaxDetailsForPassengersType: TaxDetails | null;
  totalForPassengersType: number | null;
  totalTaxForPassengersType: number | null;
}

export interface PricedLegFare {
  couponCode: string | null;
  discounted: boolean | null;
  fareId: string | null;
  fareTotal: FareTotal | null;
  fareType: string | null;
  items: { collection: readonly FareItem[] } | null;
  seatsRemaining: number | null;
  legCode: string | null;
}

/** An estimate until the server has calculated the price of the booking. */
export type ChosenLegFare = LegFareEstimate | PricedLegFare;

export interface ChosenFare {
  fareAndCabinName?: string | null;
  legFare: ChosenLegFare | null;
  segments: SegmentCollection | null;
}

export class FareChoiceUIModel extends createRecordClass<Required<ChosenFare>>({
  fareAndCabinName: null,
  legFare: null,
  segments: null,
}) {
  static create(data: Partial<ChosenFare>): FareChoiceUIModel {
    return new FareChoiceUIModel(data);
  }
}

/** Returns the price of the leg for one adult, or null while there is only an estimate. */
export const getAdultPrice = (legFare: ChosenLegFare | null): BookingCurrencyValue | null => {
  const items = legFare && 'items' in legFare ? legFare.items?.collection : undefined;
  return items?.find(({ item }) => item?.paxType === 'ADULT')?.item?.currency ?? null;
};
