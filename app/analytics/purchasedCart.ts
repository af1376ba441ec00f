import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';
import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';

interface ApiCollection<Item> {
  _collection?: readonly Item[];
}

export interface PurchasedSegment {
  departureAirport: string;
  arrivalAirport: string;
  operatingCarrier?: string;
  marketingFlightCode?: string | number;
  departureDateTime?: string;
  arrivalDateTime?: string;
}

export interface PurchasedFare {
  quantity: number;
  item: { paxType: string; currency: CurrencyValue };
}

export interface PurchasedAncillary {
  quantity?: number;
  ancillary: { type: string; currency?: CurrencyValue };
  emd?: string | null;
  /** The parts of a kit. Selected parts are also listed beside the kit. */
  options?: readonly Pick<PurchasedAncillary, 'quantity' | 'ancillary'>[] | null;
}

interface PurchasedLeg {
  segments: ApiCollection<PurchasedSegment>;
  legFare: { fareType?: string; items: ApiCollection<PurchasedFare> };
}

interface PurchasedCart {
  fareChoices?: ApiCollection<PurchasedLeg>;
  travelerInfo?: ApiCollection<{
    ticketNumber?: string | null;
    ancillaries?: ApiCollection<PurchasedAncillary>;
  }>;
  typeFlightMarket?: string;
  regionCode?: string;
}

export const readPurchasedCart = ({ cart }: BookingPurchase) => {
  const { fareChoices, travelerInfo, typeFlightMarket, regionCode } = (cart ?? {}) as PurchasedCart;
  return {
    legs: (fareChoices?._collection ?? []).map(({ segments, legFare }) => ({
      segments: segments._collection ?? [],
      fareType: legFare.fareType,
      fares: legFare.items._collection ?? [],
    })),
    travelers: (travelerInfo?._collection ?? []).map(({ ticketNumber, ancillaries }) => ({
      ticketNumber,
      extras: ancillaries?._collection ?? [],
    })),
    typeFlightMarket,
    regionCode,
  };
};
