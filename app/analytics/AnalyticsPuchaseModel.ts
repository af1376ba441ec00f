/*
 * Turns one leg of a paid booking into the flat records that analytics receive. The constructor
 * reads the cart once and keeps the segments and fares of the chosen leg; the methods derive their
 * values from these, from the purchase and from the booking state, and change none of them. Two
 * getters gather the results: trackData describes the sale of the leg, and upsellTrackData the
 * fare change and the flexibility bought with it. Both carry the same transaction ID and ticket
 * numbers, which tie the two records together.
 */
import { QV } from '#/models/cart/carriers';
import { MARKETS, REGION_CODES } from '#/models/cart/markets';
import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { sumAmounts } from '#/models/base/money';
import { TripTypes } from '#/models/booking/tripTypes';
import type { PaymentMethod } from '#/models/booking/BookingPurchaseOrder';
import { toWallClock } from '#/models/trips/dates';
import type { BookingState } from '#/reducers/bookingState';

import { type PurchasedFare, type PurchasedSegment, readPurchasedCart } from './purchasedCart';
import { UPSELL_CONSTANTS } from './purchaseLabels';
import {
  getFlightTypeByIndexLeg,
  getPassengersHash,
  getSavedCardStatus,
  transformTime,
} from './tripParameters';

/**
 * The airline's answer plus what the cart does not tell. The flight type is required because the
 * product name is derived from it; the payment type decides whether the form of payment is a fixed
 * word or comes from the payment summary.
 */
export interface TrackedPurchase extends BookingPurchase {
  transactionId?: string;
  transactionTime?: string;
  flightType: string;
  paymentType?: PaymentMethod;
}

const NOT_AVAILABLE = 'NA';

/**
 * A market without an entry gets an empty category. The entry for TRANSBORDER holds only while the
 * region is not Canada, which transformProductCategory checks first.
 */
const CATEGORIES: Readonly<Record<string, string | undefined>> = {
  [MARKETS.DOMESTIC]: 'Domestic',
  [MARKETS.TRANSBORDER]: 'Transborder US',
  [MARKETS.CENTROAMERICA_CARIBE]: 'CyC',
  [MARKETS.EUROPA]: 'Europe',
  [MARKETS.SUDAMERICA_ASIA]: 'AyS',
};

/**
 * Used when the booking state has no upsell, so that the record still has both fare names and
 * numeric amounts.
 */
const NO_UPSELL: NonNullable<BookingState['upsell']> = {
  previousFamilyFare: UPSELL_CONSTANTS.STATUS_NO_UPSELL,
  nextFamilyFare: UPSELL_CONSTANTS.STATUS_NO_UPSELL,
  revenueUpsell: 0,
  revenueWithoutUpsell: 0,
};

/**
 * The quantity and the revenue both use this filter, so they cover the same passengers. A change
 * here changes both.
 */
const isNonInfantFare = ({ item }: PurchasedFare): boolean => item.paxType !== 'INFANT';

/**
 * Gives an empty text if no time can be read. The date field in trackData then keeps its colon
 * with nothing on that side.
 */
const formatAirportTime = (time?: string): string => {
  const moment = toWallClock(time);
  return moment ? transformTime(moment) : '';
};

export class AnalyticsPuchaseModel {
  readonly #cart;
  readonly #segments: readonly PurchasedSegment[];
  readonly #fares: readonly PurchasedFare[];

  constructor(
    readonly purchase: TrackedPurchase,
    readonly legIndex: number,
    readonly stateBooking: BookingState,
  ) {
    this.#cart = readPurchasedCart(purchase);
    const leg = this.#cart.legs[legIndex];
    this.#segments = leg?.segments ?? [];
    this.#fares = leg?.fares ?? [];
    // Later methods read the first and last segment and the first fare without a check, and rely
    // on this one. An index beyond the legs also ends here, because both lists are then empty.
    if (!this.#segments.length || !this.#fares.length) throw new Error('The leg was not bought');
  }

  /**
   * Joins the two ends of the whole leg: segments AAA to BBB and BBB to CCC give "AAA|CCC".
   */
  getRoute(): string {
    return `${this.#segments[0]!.departureAirport}|${this.#segments.at(-1)!.arrivalAirport}`;
  }

  /**
   * Uses the first segment alone: segments AAA to BBB and BBB to CCC give "AAA-BBB".
   */
  transformProductID(): string {
    return `${this.#segments[0]!.departureAirport}-${this.#segments[0]!.arrivalAirport}`;
  }

  /**
   * On a multicity trip each leg has the same name, whatever its index. On other trips the index
   * decides, together with the flight type.
   */
  transformProductName(): string {
    const { flightType } = this.purchase;
    return flightType === TripTypes.MULTICITY
      ? 'MC'
      : getFlightTypeByIndexLeg(flightType, this.legIndex);
  }

  transformProductCategory(): string {
    const { typeFlightMarket = '', regionCode } = this.#cart;
    // The region matters only in the transborder market. In another market a Canadian region code
    // changes nothing.
    const isCanada = typeFlightMarket === MARKETS.TRANSBORDER && regionCode === REGION_CODES.CAN;
    return isCanada ? 'Transborder CA' : (CATEGORIES[typeFlightMarket] ?? '');
  }

  getOperatingCarriersName(): string {
    // The Set drops repeated codes and keeps the order of first appearance, so two segments flown
    // by QV give one name, not two.
    const carriers = new Set(this.#segments.map(({ operatingCarrier }) => operatingCarrier));
    return [...carriers].map((carrier) => (carrier === QV ? 'Norvane' : 'Delta')).join('-');
  }

  getFlightNumbers(): string {
    return this.#segments.map(({ marketingFlightCode }) => marketingFlightCode).join(':');
  }

  /**
   * Both times belong to the first segment. In a leg with a connection, the arrival is therefore
   * the one at the connecting airport.
   */
  getProductFDate(): { departure: string; arrival: string } {
    const { departureDateTime, arrivalDateTime } = this.#segments[0]!;
    return {
      departure: formatAirportTime(departureDateTime),
      arrival: formatAirportTime(arrivalDateTime),
    };
  }

  /**
   * One fare entry can stand for several passengers, so the quantities are added instead of
   * counting entries: adult entries with the quantities 2 and 1 give 3. A type without a fare
   * gives 0.
   */
  getTypePax() {
    const count = (paxType: string) =>
      this.#fares
        .filter(({ item }) => item.paxType === paxType)
        .reduce((sum, { quantity }) => sum + quantity, 0);
    return { ADULT: count('ADULT'), CHILD: count('CHILD'), INFANT: count('INFANT') };
  }

  getQuantityWOInfants(): number {
    return this.#fares.filter(isNonInfantFare).reduce((sum, { quantity }) => sum + quantity, 0);
  }

  /**
   * The price in a fare is for one passenger, so it is multiplied by the quantity: two adults at
   * 100 and one child at 80 give 280. A fare without a total adds 0.
   */
  getTotalRevenue(): number {
    return sumAmounts(
      this.#fares
        .filter(isNonInfantFare)
        .map(({ item, quantity }) => (item.currency.total ?? 0) * quantity),
    );
  }

  getTicketNumbers(): string {
    // An empty list disappears in flatMap, so travelers without a ticket number leave no stray
    // colon. If nobody has one, the joined text is empty and becomes NA.
    const numbers = this.#cart.travelers.flatMap(({ ticketNumber }) => ticketNumber || []);
    return numbers.join(':') || NOT_AVAILABLE;
  }

  getFareType(): string | undefined {
    return this.#cart.legs[this.legIndex]?.fareType;
  }

  getFormOfPayment(): string {
    switch (this.purchase.paymentType) {
      case 'FAILED':
        return NOT_AVAILABLE;
      case 'CASH':
        return 'EFECTIVO';
      case 'UATP':
        return 'UATP';
      // Other payment types, and a missing one, take the card type of the first payment in the
      // summary. Each step is optional, so an absent summary or an empty list ends in NA.
      default: {
        const payments = this.purchase.paymentSummary as
          { _collection?: readonly { cardType?: string }[] } | undefined;
        return payments?._collection?.[0]?.cardType ?? NOT_AVAILABLE;
      }
    }
  }

  getUpsellPurchased(): NonNullable<BookingState['upsell']> {
    return this.stateBooking.upsell ?? NO_UPSELL;
  }

  /**
   * Without a choice in the booking state, the result means no flexibility at no extra price.
   */
  getFlexibilityPurchased(): NonNullable<BookingState['flexibility']> {
    return this.stateBooking.flexibility ?? { hasFlexibility: false, diff: 0 };
  }

  getTransactionId(): string {
    const { transactionId, transactionTime } = this.purchase;
    return `${transactionId}-${transformTime(transactionTime)}`;
  }

  /**
   * The price and the value are those of one passenger in the first fare, while the revenue covers
   * the whole leg without infants. If the first fare is 100 for two adults and the second 80 for a
   * child, the value is 100 and the revenue "280". The departure appears twice: within
   * productFDate and alone as flightTripDate.
   */
  get trackData() {
    const { currency } = this.#fares[0]!.item;
    const { departure, arrival } = this.getProductFDate();
    return {
      pnr: this.purchase.pnr,
      productID: this.transformProductID(),
      productName: this.transformProductName(),
      productBrand: this.getOperatingCarriersName(),
      productPrice: String(currency.total),
      totalRevenue: String(this.getTotalRevenue()),
      productCategory: this.transformProductCategory(),
      productSubcategory: this.getFlightNumbers(),
      transaction_id: this.getTransactionId(),
      productFDate: `${departure}:${arrival}`,
      emd: this.getTicketNumbers(),
      isSavedCC: getSavedCardStatus(this.stateBooking.isSavedCard),
      quantity: String(this.getQuantityWOInfants()),
      currency: currency.currencyCode,
      value: currency.total,
      cardName: this.getFormOfPayment(),
      affiliation: 'Booking',
      flightType: this.purchase.flightType,
      route: this.getRoute(),
      passengers: getPassengersHash(this.getTypePax()),
      familyFare: this.getFareType(),
      flightTripDate: departure,
    };
  }

  /**
   * The flexible price is sent as text, the upsell amounts as they are in the state. With neither
   * in the state, the record says NO, "0" and the values of NO_UPSELL.
   */
  get upsellTrackData() {
    const { hasFlexibility, diff } = this.getFlexibilityPurchased();
    const upsell = this.getUpsellPurchased();
    return {
      flexibleTravel: hasFlexibility ? 'YES' : 'NO',
      flexiblePrice: String(diff),
      originalClassTypeUPSELL: upsell.previousFamilyFare,
      newClassTypeUPSELL: upsell.nextFamilyFare,
      revenueUPSELL: upsell.revenueUpsell,
      originalPriceUPSELL: upsell.revenueWithoutUpsell,
      transaction_id: this.getTransactionId(),
      affiliation: 'Booking',
      emd: this.getTicketNumbers(),
    };
  }
}
