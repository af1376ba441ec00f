import { List, OrderedMap } from 'immutable';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import { composeModel, partOn } from '../base/ComposableImmutable';
import { BaseCart, type BaseCartRecord } from './BaseCart';
import {
  FareUpsellCollectionUIModel,
  LegFareUIModel,
  SegmentCollectionUIModel,
  UpsellEventUIModel,
  type FareUpsellCollectionRecord,
  type LegFare,
  type LegFareRecord,
  type SegmentCollectionRecord,
} from './shoppingCartLegs';
import { Traveler } from './Traveler';
import type { BaseTravelerRecord } from './travelerFields';

/** The rental car of a cart; it goes back to the airline by its reference. */
export interface RentalCar {
  rateReference?: unknown;
  [field: string]: unknown;
}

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

abstract class ShoppingCartPart extends partOn<BaseCart, ShoppingCartFields>(BaseCart, {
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
  // Fares

  getFareUpsells() {
    return this.upsellOffers?.getFareUpsells();
  }

  getNumberOfFareUpsells(): number | undefined {
    return this.upsellOffers?.getNumberOfFareUpsells();
  }

  // Legs and segments

  getNumberOfLegs(): number {
    return this.legFares.size;
  }

  getLegArray(): SegmentCollectionUIModel[] {
    return this.segments.valueSeq().toArray();
  }

  getSelectedSegments(): SegmentCollectionUIModel[] {
    return this.getLegArray();
  }

  getSegments(legNumber: number): readonly SegmentUIModel[] | null {
    return this.segments.get(legNumber)?.segments ?? null;
  }

  getSegmentsForAllLegs(): SegmentUIModel[] {
    return this.getLegArray().flatMap(({ segments }) => segments);
  }

  getSegmentCodesForAllLegs(): string[] {
    return this.getSegmentsForAllLegs().map(codeOf);
  }

  override getSegmentCodesForLeg(legNumber: number): string[] {
    return (this.getSegments(legNumber) ?? []).map(codeOf);
  }

  getNumberOfSegmentsPerLeg(): Record<number, number> {
    return Object.fromEntries(this.segments.map(({ segments }) => segments.length));
  }

  // Travellers

  getNumberOfTravelers(): number {
    return this.travelerInfo.size;
  }

  // Changes

  setFareChoice(legNumber: number, legFare: LegFare, segments: SegmentCollectionUIModel): this {
    return this.setFareForLeg(legNumber, legFare).set(
      'segments',
      this.segments.set(legNumber, segments),
    );
  }

  override setFareForLeg(legNumber: number, legFare: LegFare): this {
    return this.set('legFares', this.legFares.set(legNumber, legFare));
  }

  override setTravelerInfo(records: readonly BaseTravelerRecord[]): this {
    return this.set('travelerInfo', List(records.map((record) => Traveler.create(record))));
  }

  static init<Cart extends ShoppingCartPart>(cart: Cart, data: ShoppingCartRecord): Cart {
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

const codeOf = ({ segmentCode }: SegmentUIModel): string => segmentCode ?? '';

/** A check-in cart that holds its fares and segments by the number of the leg, from 1. */
export const ShoppingCart = composeModel(BaseCart, ShoppingCartPart);
export type ShoppingCart = InstanceType<typeof ShoppingCart>;
