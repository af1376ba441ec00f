import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';
import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';

interface Listed<Item> {
  _collection?: readonly Item[];
}

export interface BoughtSegment {
  departureAirport: string;
  arrivalAirport: string;
  operatingCarrier?: string;
  marketingFlightCode?: string | number;
  /** By the clock of the airport. */
  departureDateTime?: string;
  arrivalDateTime?: string;
}

/** What the passengers of one kind pay each. */
export interface BoughtFare {
  quantity: number;
  item: { paxType: string; currency: CurrencyValue };
}

export interface BoughtExtra {
  quantity?: number;
  ancillary: { type: string; currency?: CurrencyValue };
  emd?: string | null;
  /** The parts of a kit. The chosen ones stand beside it too. */
  options?: readonly Pick<BoughtExtra, 'quantity' | 'ancillary'>[] | null;
}

interface BoughtLeg {
  segments: Listed<BoughtSegment>;
  legFare: { fareType?: string; items: Listed<BoughtFare> };
}

interface BoughtCart {
  fareChoices?: Listed<BoughtLeg>;
  travelerInfo?: Listed<{ ticketNumber?: string | null; ancillaries?: Listed<BoughtExtra> }>;
  typeFlightMarket?: string;
  regionCode?: string;
}

/** The booking inside the airline's answer to a payment, as far as analytics read it. */
export const readBoughtCart = ({ cart }: BookingPurchase) => {
  const { fareChoices, travelerInfo, typeFlightMarket, regionCode } = (cart ?? {}) as BoughtCart;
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
