/*
 * Holds the fields that carts have in common and answers questions about travelers, fares,
 * ancillaries and bag benefits. The methods only read: most ask each traveler in `travelerInfo`
 * and combine the answers by adding, testing or flattening them. Unselected travelers are kept in
 * a separate list and count only where a method goes through `getAllTravelersOfLeg`. Lookups for
 * one traveler take an index in `travelerInfo`, so the order of that list matters. Subclasses
 * supply the segment codes that the seat count of a leg depends on.
 */
import { List, OrderedMap } from 'immutable';
import type { LostItem } from '#/models/purchases/lostItems';
import type { WarningCollectionUIModel } from '#/models/trips/WarningCollectionUIModel';
import { createModelBase } from '../base/ComposableImmutable';
import { CurrencyValueUIModel } from '../base/CurrencyValueUIModel';
import { sumAmounts } from '../base/money';
import type { AncillaryItem } from './ancillaryItems';
import { baggageTypesArray } from './ancillaryTypes';
import type { BaseTraveler } from './BaseTraveler';
import type {
  BagBenefitUIModel,
  BenefitRedeemedUIModel,
  CardBagAllowance,
  LegBaggageAllowance,
} from './benefits';
import type { LegFare } from './shoppingCartLegs';
import { tierType } from './tiers';
import type { TravelerAncillary } from './travelerAncillaries';
import { groupAncillariesByLeg, type Grouped } from './travelerGroups';

interface BaseCartFields {
  id: string | null;
  currencyTotal: CurrencyValueUIModel;
  cartExpirationTimeInSeconds?: number;
  travelersCode?: string;
  _meta?: unknown;
  warnings?: WarningCollectionUIModel;
  /** What the last save has sent, but the server has left out. */
  lostItems: readonly LostItem[];
  /** The selected travelers. Every `travelerIndex` is an index in this list. */
  travelerInfo: List<BaseTraveler>;
  /**
   * Left out of the totals and of index lookups; only the checks for QR codes look at these
   * travelers.
   */
  unselectedTravelers: List<BaseTraveler>;
  /** Member number, which the next save writes into the travelers' accounts. */
  userLQNumber?: string;
  /** Point-of-sale code for a cart without a type. */
  typeBackup?: string;
  /**
   * Insertion order matters, because `getSelectedFares` drops the keys. `CartUpdateTransformer`
   * then pairs the fare at each position with the segments at the same position.
   */
  legFares: OrderedMap<number, LegFare>;
}

/**
 * A missing or null `paxType` counts as not an infant, so such a traveler stays in the non-infant
 * list.
 */
export const isInfant = ({ paxType }: { paxType?: string | null }): boolean => paxType === 'INFANT';

export abstract class CartSummary extends createModelBase<BaseCartFields>({
  id: null,
  currencyTotal: new CurrencyValueUIModel(),
  cartExpirationTimeInSeconds: undefined,
  travelersCode: undefined,
  _meta: undefined,
  warnings: undefined,
  lostItems: [],
  travelerInfo: List(),
  unselectedTravelers: List(),
  userLQNumber: undefined,
  typeBackup: undefined,
  legFares: OrderedMap(),
}) {
  /**
   * Ignores the leg number and names no segments. `getNumberOfSeatsSelectedForLeg` hands this list
   * to each traveler, so a subclass that knows its segments must override it for the count to
   * reflect them.
   */
  getSegmentCodesForLeg(_legNumber: number): readonly string[] {
    return [];
  }

  getSelectedFares(): LegFare[] {
    return this.legFares.valueSeq().toArray();
  }

  getTravelerArray(): BaseTraveler[] {
    return this.travelerInfo.toArray();
  }

  /**
   * Returns undefined past the end of the list. A negative index counts from the end in an
   * Immutable `List`, so -1 gives the last traveler rather than nothing.
   */
  getTravelerInfoByIndex(travelerIndex: number): BaseTraveler | undefined {
    return this.travelerInfo.get(travelerIndex);
  }

  /**
   * Positions in the result can differ from those in `travelerInfo`, so don't use them as a
   * `travelerIndex`. With an infant at index 0, the traveler at index 1 moves to 0.
   */
  getNonInfantTravelers(): List<BaseTraveler> {
    return this.travelerInfo.filterNot(isInfant);
  }

  getNumberOfNonInfantTravelers(): number {
    return this.getNonInfantTravelers().size;
  }

  getNumberOfSeatsSelectedForLeg(legNumber: number): number {
    const segmentCodes = this.getSegmentCodesForLeg(legNumber);
    return this.travelerInfo.reduce(
      (sum, traveler) => sum + traveler.getNumberOfSeatsSelectedForLeg(segmentCodes),
      0,
    );
  }

  getCartCurrencyCode(): string | undefined {
    return this.currencyTotal.currencyCode;
  }

  getCartTotal(): number {
    // Also turns an undefined, null or NaN total into 0, so callers can calculate with the result.
    return this.currencyTotal.total || 0;
  }

  /** Adds the points for ancillaries on the leg and those for all seats of the cart. */
  getTotalShoppingCartPoints(legCode?: string | null): number {
    const ancillaryPoints = this.sumOverTravelers((traveler) =>
      traveler.getTotalPointsForAllAncillaryForTraveler(legCode),
    );
    // Seat points don't depend on `legCode`, so results for several legs must not be added up.
    // With 500 and 300 ancillary points on two legs and 200 seat points, the calls give 700 and
    // 500, while the cart holds 1000.
    return ancillaryPoints + this.getTotalSeatsPoints();
  }

  getTotalSeatsPoints(): number {
    return this.sumOverTravelers((traveler) => traveler.getTotalSegmentChoicePoints());
  }

  getTotalPriceForAllAncillaryForTravelers(legCode?: string | null): number {
    return this.sumOverTravelers((traveler) =>
      traveler.ancillaries.getTotalPriceForAllAncillaries(legCode),
    );
  }

  /**
   * Runs the callback once for each selected traveler, infants included. The point and price
   * totals above all go through here.
   */
  sumOverTravelers(getAmount: (traveler: BaseTraveler) => number): number {
    return sumAmounts(this.travelerInfo.map(getAmount));
  }

  /**
   * Selected travelers come first, so a `travelerIndex` still fits the start of this list; higher
   * positions are unselected travelers.
   */
  getAllTravelersOfLeg(): List<BaseTraveler> {
    return this.travelerInfo.concat(this.unselectedTravelers);
  }

  checkIfAncillaryIsInCartAndHasQuantityByLegCode(type: string, legCode: string): boolean {
    // Looks at selected travelers only, unlike the two QR code checks below.
    return this.travelerInfo.some((traveler) =>
      traveler.checkIfAncillaryIsInCartAndHasQuantityByLegCode(type, legCode),
    );
  }

  checkIfAncillaryIsInCartAndHasQuantityAndQrCodeByLegCode(type: string, legCode: string): boolean {
    return this.getAllTravelersOfLeg().some((traveler) =>
      traveler.checkIfAncillaryIsInCartAndHasQuantityAndQrCodeByLegCode(type, legCode),
    );
  }

  checkIfAncillaryIsInCartAndHasQuantityAndQrCodeByLegCodeForAllTravelers(
    type: string,
    legCode: string,
  ): boolean {
    // Infants and unselected travelers must pass too. With no travelers at all the result is true,
    // as `every` holds for an empty list.
    return this.getAllTravelersOfLeg().every((traveler) =>
      traveler.checkIfAncillaryIsInCartAndHasQuantityAndQrCodeByLegCode(type, legCode),
    );
  }

  /**
   * True if each traveler has every type of bag either not at all, or at least `count` times and
   * always in the same quantity.
   */
  checkIfBaggageAncillaryIsUniform(count: number): boolean {
    return this.getNonInfantTravelers().every((traveler) =>
      baggageTypesArray.every((type) => {
        // Quantities are compared within one traveler and one type, not between travelers. With a
        // `count` of 2, quantities 1 and 1 pass, 1 and 2 fail, a single bag fails, and no bags
        // pass.
        const bags = traveler.getAncillariesByType(type);
        return (
          bags.length === 0 ||
          (bags.length >= count && bags.every(({ quantity }) => quantity === bags[0]?.quantity))
        );
      }),
    );
  }

  getUniqueAncillaryList(includeBaggage = true): AncillaryItem[] {
    const items = this.getTravelerArray().flatMap(({ ancillaries }) =>
      includeBaggage ? [...ancillaries.getAncillaries()] : ancillaries.getNonBaggageAncillaries(),
    );
    // Keeps the first item of each type in traveler order, compared by object identity. Quantities
    // are not merged: if two travelers hold the same type with quantities 1 and 2, the item with
    // quantity 1 is returned.
    const isFirst = (item: AncillaryItem) =>
      items.find((other) => other.getType() === item.getType()) === item;
    return items.filter((item) => isFirst(item) && item.quantity > 0);
  }

  getUnpaidCabinUpgradeAncillaries(): AncillaryItem[] {
    return this.getTravelerArray().flatMap((traveler) =>
      traveler.getUnpaidCabinUpgradeAncillaries(),
    );
  }

  getAncillariesInCartSortedByLeg(): Grouped<TravelerAncillary> {
    return groupAncillariesByLeg(this.getTravelerArray());
  }

  getNumberFreeBagsAllowedForTripPerLegPerTraveler(
    travelerIndex: number,
    legCode: string,
  ): LegBaggageAllowance | undefined {
    const traveler = this.travelerInfo.get(travelerIndex);
    // The last entry for the leg wins if there are several. The traveler's general allowance
    // applies only when no entry matches; a matching entry is used even if its own allowance is
    // undefined.
    const legAllowance = traveler?.freeBaggageAllowancePerLegsArray?.findLast(
      (entry) => entry.legCode === legCode,
    );
    return legAllowance ? legAllowance.freeBaggageAllowance : traveler?.freeBaggageAllowance;
  }

  /**
   * Returns the benefits that pay for the traveler's bags on a leg, as of the last save of the
   * cart.
   */
  getBenefitRedeemedCollectionByLeg(
    travelerIndex: number,
    legCode: string,
  ): BenefitRedeemedUIModel[] | null {
    const redeemed = this.travelerInfo.get(travelerIndex)?.benefitRedeemedCollection?.items ?? [];
    const legBenefits = redeemed.filter((benefit) => benefit.legCode === legCode);
    // Callers get null, never an empty array, also when the index matches no traveler.
    return legBenefits.length > 0 ? legBenefits : null;
  }

  getBenefitsByLeg(
    travelerIndex: number,
    _legCode?: string | null,
  ): (CardBagAllowance | BagBenefitUIModel)[] {
    // Only the first benefit item is used, and the leg code has no influence on the result.
    const benefit = this.travelerInfo.get(travelerIndex)?.benefit?.items[0];
    const cardAllowances = benefit?.bagBenefitCobrand?.freeBagAllowanceByCardList;
    // The card allowances are shallow copies, so setting a field on one leaves the cart's record
    // alone. The tier benefit below is returned as the same object.
    const cards = Array.isArray(cardAllowances)
      ? cardAllowances.map((allowance) => ({ ...allowance }))
      : [];
    const tierBenefit = benefit?.bagBenefit;
    // The tier benefit goes after the cards, and is left out when its reason is the CLASSIC tier.
    return tierBenefit && tierBenefit.reason !== tierType.CLASSIC ? [...cards, tierBenefit] : cards;
  }
}
