import type { List } from 'immutable';

import type { LostItem } from '#/models/purchases/lostItems';
import type { WarningRecord } from '#/models/trips/WarningCollectionUIModel';

import type { BaseModel } from '../base/BaseModel';
import { createRecordClass } from '../base/ComposableImmutable';
import { type MoneyAndPoints, sumAmounts } from '../base/money';
import { SEAT_TYPES, type SeatType } from '../cart/seatClasses';
import type { BookingSegmentUIModel } from './BookingSegmentUIModel';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';
import { isPremiumFare } from './brandedFares';
import type { ChosenFare, ChosenLegFare } from './FareChoiceUIModel';
import { FareChoicesCollectionUIModel } from './FareChoicesCollectionUIModel';
import type { FareUpsellCollection, UpsellEvents } from './FareUpsellCollection';
import type { CartMeta } from './moneyTransformers';
import { parseTravelersCode } from './passengerTypes';
import { countSeats } from './searchCodes';
import type { TripType } from './tripTypes';

export interface BookingCartFields {
  meta: CartMeta | null;
  fareChoices: FareChoicesCollectionUIModel | null;
  travelerInfo: { collection: List<BookingTravelerUIModel> } | null;
  isBasicFareFamily: boolean | null;
  isFareLockOfferSelected: boolean;
  /** Contains `price` and `currency`. */
  fareLockOffer: BaseModel | null;
  typeFlightMarket: string | null;
  fingerprintSessionId: string | null;
  rateModel: unknown;
  regionCode: string | null;
  /** Number of travelers by type, such as A2_C1_I0_PH0_PC0 for two adults and a child. */
  travelersCode: string | null;
  tripSummary: FareUpsellCollection | null;
  upsellEvents: UpsellEvents | null;
  upsellOffers: FareUpsellCollection | null;
  isMadeUpsell: boolean | null;
  warnings: readonly WarningRecord[] | null;
  /** What the last save has sent, but the server has left out. */
  lostItems: readonly LostItem[];
  /**
   * True after the user has selected a seat that upgrades the fare of a booking with a Basic fare.
   */
  upsellSeatMapBasic: boolean | null;
  shouldPrioritizeTripSummaryUpsellOffers: boolean;
  hasTUACharge: boolean;
  /** Price of the selected seats and ancillaries that the server's total already includes. */
  pricedChoices: number;
}

const PREMIUM_SECTIONS: readonly SeatType[] = [SEAT_TYPES.FIRST_CLASS];
const ALL_SECTIONS: readonly SeatType[] = [
  SEAT_TYPES.QV_PLUS,
  SEAT_TYPES.COACH,
  SEAT_TYPES.EXIT_ROW,
  SEAT_TYPES.PREFERRED,
  SEAT_TYPES.FIRST_CLASS,
];

export abstract class BookingCartFares extends createRecordClass<BookingCartFields>({
  meta: null,
  fareChoices: null,
  travelerInfo: null,
  isBasicFareFamily: null,
  isFareLockOfferSelected: false,
  fareLockOffer: null,
  typeFlightMarket: null,
  fingerprintSessionId: null,
  rateModel: null,
  regionCode: null,
  travelersCode: null,
  tripSummary: null,
  upsellEvents: null,
  upsellOffers: null,
  isMadeUpsell: null,
  warnings: null,
  lostItems: [],
  upsellSeatMapBasic: null,
  shouldPrioritizeTripSummaryUpsellOffers: false,
  hasTUACharge: false,
  pricedChoices: 0,
}) {
  setFingerprintSessionId(id: string | null): this {
    return this.set('fingerprintSessionId', id);
  }

  /** Removes the fares of all other legs. */
  setTravelersCodeAndFareChoice(travelersCode: string, choice: ChosenFare): this {
    return this.change({
      travelersCode,
      fareChoices: FareChoicesCollectionUIModel.create({ collection: [choice] }),
    });
  }

  addFareChoice(choice: ChosenFare, legIndex?: number): this {
    const choices = this.fareChoices ?? new FareChoicesCollectionUIModel();
    return this.set('fareChoices', choices.addFareChoice(choice, legIndex));
  }

  changeLegFare(legFare: ChosenLegFare, legIndex: number): this {
    return this.set('fareChoices', this.fareChoices?.replaceLegFare(legFare, legIndex) ?? null);
  }

  setFareLockOfferSelect(isSelected: boolean): this {
    return this.set('isFareLockOfferSelected', isSelected);
  }

  getUpsellOffers(): FareUpsellCollection | null {
    return this.shouldPrioritizeTripSummaryUpsellOffers ? this.tripSummary : this.upsellOffers;
  }

  hasUpsellOffers(): boolean {
    return (this.upsellOffers?.collection.length ?? 0) > 0;
  }

  getUpsellPriceDifference(): number | null {
    const price = this.getUpsellOffers()?.getSubTotal() ?? null;
    return price !== null && this.fareChoices
      ? sumAmounts([price, -this.fareChoices.getSubTotal()])
      : null;
  }

  addAcceptUpsellEvent({ type, collection }: FareUpsellCollection): this {
    return this.change({
      fareChoices: this.fareChoices?.replaceLegFares(collection) ?? null,
      upsellEvents: { collection: [{ type, event: 'ACCEPT' }] },
    });
  }

  addRejectUpsellEvent(type?: string | null): this {
    return this.set('upsellEvents', { collection: [{ type, event: 'REJECT' }] });
  }

  getCartId(): string | null {
    return this.meta?.cartId ?? null;
  }

  getCurrencyCode(): string | null {
    return this.meta?.total?.currency?.currencyCode ?? null;
  }

  getFareLockPrice(): MoneyAndPoints | null {
    const price = this.fareLockOffer?.get<number>('price');
    if (price === undefined) return null;
    const currencyCode = this.fareLockOffer?.get<string>('currency');
    return {
      money: price,
      points: 0,
      currencyCode: currencyCode ?? this.getCurrencyCode() ?? undefined,
    };
  }

  getTUATotal(): number | null {
    return this.hasTUACharge ? (this.meta?.total?.currency?.taxDetails?.TUA ?? null) : null;
  }

  getTUAChargePerTraveler(): number | null {
    const total = this.getTUATotal();
    const travelers = this.getNonInfantTravelersNumber();
    return total !== null && travelers > 0 ? total / travelers : null;
  }

  getCurrentAdultFarePrice(legIndex: number): number | null {
    return this.fareChoices?.getCurrentAdultFarePrice(legIndex) ?? null;
  }

  getTravelersNumberByCodeFromTravelersCode(): Record<string, number | undefined> {
    return parseTravelersCode(this.travelersCode);
  }

  getNonInfantTravelersNumberFromTravelersCode(): number {
    return countSeats(this.travelersCode);
  }

  getNonInfantTravelersNumber(): number {
    return this.travelerInfo
      ? this.travelerInfo.collection.count(({ paxType }) => paxType !== 'INFANT')
      : this.getNonInfantTravelersNumberFromTravelersCode();
  }

  getTripType(): TripType | null {
    return this.fareChoices?.getTripType() ?? null;
  }

  hasFlights(): boolean {
    return Boolean(this.fareChoices?.collection.size);
  }

  getAllSegments(): (readonly BookingSegmentUIModel[])[] {
    return this.fareChoices?.getAllSegments() ?? [];
  }

  getSegmentCodes() {
    return this.fareChoices?.getSegmentCodes() ?? null;
  }

  getSegmentCodesForSeatmap() {
    return this.fareChoices?.getSegmentCodesForSeatmap() ?? null;
  }

  getSegmentCodesByLegIndex(legIndex: number) {
    return this.fareChoices?.getSegmentCodesByLegIndex(legIndex) ?? null;
  }

  getSegment(legIndex: number, segmentIndex: number): BookingSegmentUIModel | null {
    return this.fareChoices?.getSegment(legIndex, segmentIndex) ?? null;
  }

  getSegmentBySegmentIndex(index: number): BookingSegmentUIModel | null {
    return this.fareChoices?.getSegmentBySegmentIndex(index) ?? null;
  }

  getSegmentBySegmentIndexForSeatmap(index: number): BookingSegmentUIModel | null {
    return this.fareChoices?.getSegmentBySegmentIndexForSeatmap(index) ?? null;
  }

  getRelativeSegmentIndexBySegmentIndex(index: number, isForSeatmap = false) {
    return this.fareChoices?.getRelativeSegmentIndexBySegmentIndex(index, isForSeatmap) ?? null;
  }

  /** `index` counts segments as the seat map does, without the walk across the border bridge. */
  getLegIndexBySegmentIndex(index: number): number | null {
    return this.getRelativeSegmentIndexBySegmentIndex(index, true)?.legIndex ?? null;
  }

  getOriginByLegIndex(legIndex: number): string | null {
    return this.getSegment(legIndex, 0)?.departureAirport ?? null;
  }

  getDestinationByLegIndex(legIndex: number): string | null {
    return this.fareChoices?.getLastSegment(legIndex)?.arrivalAirport ?? null;
  }

  getLegFareByIndex(legIndex: number): ChosenLegFare | null {
    return this.fareChoices?.getLegFareByIndex(legIndex) ?? null;
  }

  getLegFareId(legIndex: number): string | null {
    return this.fareChoices?.getLegFareId(legIndex) ?? null;
  }

  getLegFareType(legIndex: number): string | null {
    return this.fareChoices?.getLegFareType(legIndex) ?? null;
  }

  getLegFareTypeBySegmentIndex(index: number): string | null {
    return this.fareChoices?.getLegFareTypeBySegmentIndex(index) ?? null;
  }

  allowsUpgradeInAnyLeg(): boolean | null {
    return this.fareChoices?.allowsUpgradeInAnyLeg() ?? null;
  }

  getAvailableSelectingFares(segmentIndex: number): readonly SeatType[] {
    const fareType = this.getLegFareTypeBySegmentIndex(segmentIndex);
    return isPremiumFare(fareType) ? PREMIUM_SECTIONS : ALL_SECTIONS;
  }
}
