/*
 * Holds the contents of a cart and derives leg, segment, price and traveler data from them.
 * Filling it from a plain record numbers the fare choices 1, 2, 3 and so on, and these numbers are
 * the keys of two maps: the segments here and the legFares of the base cart. Code that needs both
 * maps pairs them by position, so whatever writes one must keep the other in step. The setters
 * return the changed cart, so calls can be chained and the result must be kept.
 */
import { List, OrderedMap } from 'immutable';
import { getAge } from '#/models/person/getAge';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import { composeModel, createModelMixin } from '../base/ComposableImmutable';
import { sumAmounts } from '../base/money';
import { BaseCart, type BaseCartRecord } from './BaseCart';
import {
  FareUpsellCollectionUIModel,
  LegFareUIModel,
  LegUIModel,
  SegmentCollectionUIModel,
  UpsellEventUIModel,
  type FareUpsellCollectionRecord,
  type LegFare,
  type LegFareRecord,
  type SegmentCollectionRecord,
} from './shoppingCartLegs';
import { Traveler, type ShoppingCartPassengerValues } from './Traveler';
import type { BaseTravelerRecord } from './travelerFields';

export interface RentalCar {
  rateReference?: unknown;
  [field: string]: unknown;
}

/**
 * The keys of segments are leg numbers, as in legFares. After a removal they can have gaps, so a
 * key is not a position.
 */
interface ShoppingCartFields {
  car?: RentalCar;
  couponCode?: string;
  couponTotal?: number;
  discountCode?: string;
  discountTotal?: number;
  mealSelectionAllowed?: boolean;
  travelerInfo: List<Traveler>;
  segments: OrderedMap<number, SegmentCollectionUIModel>;
  upsellEvents: readonly UpsellEventUIModel[] | null;
  upsellOffers: FareUpsellCollectionUIModel | null;
}

/**
 * The plain input of init. The order of fareChoices matters, because a leg gets its number from
 * its place in that list.
 */
export interface ShoppingCartRecord extends BaseCartRecord {
  car?: RentalCar | null;
  couponCode?: string;
  couponTotal?: number;
  discountCode?: string;
  discountTotal?: number;
  mealSelectionAllowed?: boolean;
  fareChoices?: readonly { segments?: SegmentCollectionRecord; legFare: LegFareRecord }[];
  upsellEvents?: readonly { type?: string; event?: string }[] | null;
  upsellOffers?: FareUpsellCollectionRecord | null;
}

/**
 * Length of the part of a segment code that ends with the carrier: in MEX_GDL_QV_ that is 3 + 1 +
 * 3 + 1 + 2 + 1 = 11 characters, including the last underscore.
 */
const CARRIER_END_INDEX = 11;
/**
 * In minutes. It serves both as the delay after landing and as the rounding step of the rental
 * times, so changing it changes both.
 */
const HALF_HOUR = 30;

abstract class ShoppingCartMixin extends createModelMixin<BaseCart, ShoppingCartFields>(BaseCart, {
  car: undefined,
  couponCode: undefined,
  couponTotal: undefined,
  discountCode: undefined,
  discountTotal: undefined,
  mealSelectionAllowed: undefined,
  travelerInfo: List(),
  segments: OrderedMap(),
  upsellEvents: null,
  upsellOffers: null,
}) {
  getFareUpsells() {
    return this.upsellOffers?.getFareUpsells();
  }

  getNumberOfFareUpsells(): number | undefined {
    return this.upsellOffers?.getNumberOfFareUpsells();
  }

  /**
   * Takes the adult price from fares that are LegFareUIModel instances. Other kinds of fare have
   * no such method here, so their currencyTotal is counted instead.
   */
  getAdultFarePriceTotal(): number {
    return sumAmounts(
      this.legFares
        .valueSeq()
        .map((fare) =>
          fare instanceof LegFareUIModel ? fare.getAdultFarePrice() : fare.currencyTotal,
        ),
    );
  }

  getUpsellTotal(): number | undefined {
    return this.upsellOffers?.getFareUpsellTotal();
  }

  getUpsellPriceDifferencePerPerson(): number {
    // Subtracts by adding a negated amount: an upsell total of 250 against current adult fares of
    // 203 gives 47. Once setFareUpsells has replaced the fares, the comparison is with the new
    // ones.
    return sumAmounts([this.getUpsellTotal(), -this.getAdultFarePriceTotal()]);
  }

  getNumberOfLegs(): number {
    return this.legFares.size;
  }

  getLegArray(): SegmentCollectionUIModel[] {
    return this.segments.valueSeq().toArray();
  }

  getSelectedSegments(): SegmentCollectionUIModel[] {
    return this.getLegArray();
  }

  getSelectedSegmentsAsLegUIModels(): LegUIModel[] {
    const fares = this.legFares.valueSeq().toArray();
    // Pairs legs and fares by position, not by number, which still works when removals have left
    // gaps. It relies on both maps having the same legs in the same order; a missing fare would
    // reach LegUIModel as undefined despite the assertion.
    return this.getLegArray().map((leg, index) => LegUIModel.create(leg, fares[index]!));
  }

  getItineraryFromCart() {
    return this.getLegArray().map(({ departureAirport, arrivalAirport, departureDateTime }) => ({
      departure: departureAirport,
      arrival: arrivalAirport,
      date: departureDateTime,
    }));
  }

  /**
   * Takes the leg number, not a position. An unknown leg gives null, which the segment code
   * methods below turn into an empty list.
   */
  getSegments(legNumber: number): readonly SegmentUIModel[] | null {
    return this.segments.get(legNumber)?.segments ?? null;
  }

  getSegmentsForAllLegs(): SegmentUIModel[] {
    return this.getLegArray().flatMap(({ segments }) => segments);
  }

  getSegmentCodesForAllLegs(): string[] {
    return this.getSegmentsForAllLegs().map(getSegmentCode);
  }

  override getSegmentCodesForLeg(legNumber: number): string[] {
    return (this.getSegments(legNumber) ?? []).map(getSegmentCode);
  }

  getSegmentCodesWithFlightNumberForLeg(legNumber: number): string[] {
    return (this.getSegments(legNumber) ?? []).map((segment) => {
      const code = getSegmentCode(segment);
      const flight = segment.operatingFlightCode ?? '';
      // Inserts the flight number behind the carrier: MEX_GDL_QV_2027-01-10_0030 with flight 123
      // becomes MEX_GDL_QV_123_2027-01-10_0030. A segment without a flight number gets an empty
      // part, which leaves two underscores in a row.
      return `${code.slice(0, CARRIER_END_INDEX)}${flight}_${code.slice(CARRIER_END_INDEX)}`;
    });
  }

  getNumberOfSegmentsPerLeg(): Record<number, number> {
    // An Immutable map iterates as pairs of key and value, so it can be turned into an object
    // directly. The leg numbers become text keys.
    return Object.fromEntries(this.segments.map(({ segments }) => segments.length));
  }

  /**
   * Returns when a rental car is needed: from half an hour after the first leg until three hours
   * before the second, rounded to half hours.
   */
  getRentalpickUpDropOffTime() {
    const [outbound, inbound] = this.getSelectedSegmentsAsLegUIModels();
    // A cart with one leg, or with a missing time, has no rental period. Legs after the second are
    // ignored.
    if (!outbound?.arrivalDateTime || !inbound?.departureDateTime) return null;
    const earliestPickUp = outbound.arrivalDateTime.add(HALF_HOUR, 'minute');
    const latestDropOff = inbound.departureDateTime.subtract(3, 'hour');
    // Pick-up rounds up and drop-off rounds down, so rounding never extends the period. A pick-up
    // at minute 15 moves by 30 - 15 = 15 minutes, and one already on a half hour moves by a full
    // 30. Both places are the airport where the first leg arrives.
    return {
      pickUpLocationCode: outbound.arrivalAirportCode,
      pickUpMoment: earliestPickUp.add(HALF_HOUR - (earliestPickUp.minute() % HALF_HOUR), 'minute'),
      dropOffLocationCode: outbound.arrivalAirportCode,
      dropOffMoment: latestDropOff.subtract(latestDropOff.minute() % HALF_HOUR, 'minute'),
    };
  }

  getNumberOfTravelers(): number {
    return this.travelerInfo.size;
  }

  getFirstTravelerInfoAge(): number | undefined {
    return getAge(this.travelerInfo.first()?.dateOfBirth);
  }

  getNumberFreeBagsAllowedForTrip(): number {
    return this.sumOverTravelers(({ freeBaggageAllowance }) => freeBaggageAllowance?.checked ?? 0);
  }

  /**
   * Writes the fare and the segments under the same number, which keeps the two maps in step. An
   * existing leg keeps its position, and a new one goes to the end.
   */
  setFareChoice(legNumber: number, legFare: LegFare, segments: SegmentCollectionUIModel): this {
    return this.setFareForLeg(legNumber, legFare).set(
      'segments',
      this.segments.set(legNumber, segments),
    );
  }

  /** Removes the leg, and the selected seats of all legs. */
  removeFareChoice(legNumber: number): this {
    // Calling setSegmentChoices without a list gives each traveler an empty seat collection. The
    // later legs are not renumbered: without leg 2, a cart of three has legs 1 and 3.
    return this.change({
      segments: this.segments.delete(legNumber),
      travelerInfo: this.travelerInfo.map((traveler) => traveler.setSegmentChoices()),
    }).set('legFares', this.legFares.delete(legNumber));
  }

  setFareUpsells(): this {
    const fares = this.getFareUpsells();
    // Replaces the fares of the whole cart in one go, and returns the cart unchanged if there are
    // no upsells.
    return fares ? this.set('legFares', fares) : this;
  }

  setUpsellEvents(type: string, event: string): this {
    // Replaces earlier events instead of adding to them, so the list then holds this one event.
    return this.set('upsellEvents', [new UpsellEventUIModel({ type, event })]);
  }

  setTravelerInCart(values: ShoppingCartPassengerValues, index: number): this {
    const existing = this.travelerInfo.get(index);
    const traveler = (existing ?? Traveler.create({})).updateTravelerModel(values);
    // The index should not exceed the number of travelers, because an Immutable list fills a gap
    // with undefined entries, on which other methods here would fail.
    return this.set('travelerInfo', this.travelerInfo.set(index, traveler));
  }

  override setFareForLeg(legNumber: number, legFare: LegFare): this {
    return this.set('legFares', this.legFares.set(legNumber, legFare));
  }

  /**
   * Replaces all travelers, unlike setTravelerInCart, which updates one of them or adds one.
   */
  override setTravelerInfo(records: readonly BaseTravelerRecord[]): this {
    return this.set('travelerInfo', List(records.map((record) => Traveler.create(record))));
  }

  /**
   * Starts from emptied maps so that no legs of the given cart remain, then adds the fare choices
   * one by one under index + 1. Missing upsell events or offers become null, while a null car
   * becomes undefined.
   */
  static init<Cart extends ShoppingCartMixin>(cart: Cart, data: ShoppingCartRecord): Cart {
    const fareChoices = data.fareChoices ?? [];
    const { upsellEvents, upsellOffers } = data;
    return fareChoices
      .reduce<Cart>(
        (filled, { segments, legFare }, index) =>
          filled.setFareChoice(
            index + 1,
            new LegFareUIModel(legFare),
            new SegmentCollectionUIModel(segments),
          ),
        cart.change({ segments: OrderedMap() }).set('legFares', OrderedMap<number, LegFare>()),
      )
      .change({
        car: data.car ?? undefined,
        upsellEvents: upsellEvents
          ? upsellEvents.map((event) => new UpsellEventUIModel(event))
          : null,
        upsellOffers: upsellOffers ? FareUpsellCollectionUIModel.create(upsellOffers) : null,
      });
  }
}

/**
 * Gives an empty string for a segment without a code, so the code lists keep one entry per
 * segment.
 */
const getSegmentCode = ({ segmentCode }: SegmentUIModel): string => segmentCode ?? '';

/** A cart with fares and segments by leg number. Numbers start at 1. */
export const ShoppingCart = composeModel(BaseCart, ShoppingCartMixin);
export type ShoppingCart = InstanceType<typeof ShoppingCart>;
