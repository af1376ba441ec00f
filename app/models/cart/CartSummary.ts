import { List, OrderedMap } from 'immutable';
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
  /** The travellers that the cart works on. An index of a traveller is its place here. */
  travelerInfo: List<BaseTraveler>;
  unselectedTravelers: List<BaseTraveler>;
  /** The member's number, which the next save writes into the travellers' accounts. */
  userLQNumber?: string;
  /** The point of sale of a cart without a type. */
  typeBackup?: string;
  /** The chosen fares, on a cart that numbers its legs. */
  legFares: OrderedMap<number, LegFare>;
}

/** The code of the warning that a chosen seat was taken meanwhile. */
export const SEAT_CONCURRENCY_WARNING = 'SEAT_CONCURRENCY';

export const isInfant = ({ paxType }: { paxType?: string }): boolean => paxType === 'INFANT';

/** What every cart of check-in and manage booking answers about its travellers and totals. */
export abstract class CartSummary extends createModelBase<BaseCartFields>({
  id: null,
  currencyTotal: new CurrencyValueUIModel(),
  cartExpirationTimeInSeconds: undefined,
  travelersCode: undefined,
  _meta: undefined,
  warnings: undefined,
  travelerInfo: List(),
  unselectedTravelers: List(),
  userLQNumber: undefined,
  typeBackup: undefined,
  legFares: OrderedMap(),
}) {
  /** The segments of a leg, on a cart that numbers its legs. */
  getSegmentCodesForLeg(_legNumber: number): readonly string[] {
    return [];
  }

  getSelectedFares(): LegFare[] {
    return this.legFares.valueSeq().toArray();
  }

  getTravelerArray(): BaseTraveler[] {
    return this.travelerInfo.toArray();
  }

  getTravelerInfoByIndex(travelerIndex: number): BaseTraveler | undefined {
    return this.travelerInfo.get(travelerIndex);
  }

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

  /** What is to pay, as the airline reckons it. */
  getCartTotal(): number {
    return this.currencyTotal.total || 0;
  }

  // Totals

  /** The points to pay for a leg: extras and seats. */
  getTotalShoppingCartPoints(legCode?: string | null): number {
    const extras = this.sumOverTravelers((traveler) =>
      traveler.getTotalPointsForAllAncillaryForTraveler(legCode),
    );
    return extras + this.getTotalSeatsPoints();
  }

  getTotalSeatsPoints(): number {
    return this.sumOverTravelers((traveler) => traveler.getTotalSegmentChoicePoints());
  }

  getTotalPriceForAllAncillaryForTravelers(legCode?: string | null): number {
    return this.sumOverTravelers((traveler) =>
      traveler.ancillaries.getTotalPriceForAllAncillaries(legCode),
    );
  }

  sumOverTravelers(amount: (traveler: BaseTraveler) => number): number {
    return sumAmounts(this.travelerInfo.map(amount));
  }

  // Which products the travellers hold

  getAllTravelersOfLeg(): List<BaseTraveler> {
    return this.travelerInfo.concat(this.unselectedTravelers);
  }

  checkIfAncillaryIsInCartAndHasQuantityByLegCode(type: string, legCode: string): boolean {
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
    return this.getAllTravelersOfLeg().every((traveler) =>
      traveler.checkIfAncillaryIsInCartAndHasQuantityAndQrCodeByLegCode(type, legCode),
    );
  }

  /** Whether every traveller holds each kind of bag as often and in the same quantity. */
  checkIfBaggageAncillaryIsUniform(count: number): boolean {
    return this.getNonInfantTravelers().every((traveler) =>
      baggageTypesArray.every((type) => {
        const bags = traveler.getAncillariesByType(type);
        return (
          bags.length === 0 ||
          (bags.length >= count && bags.every(({ quantity }) => quantity === bags[0]?.quantity))
        );
      }),
    );
  }

  /** One item for each product that somebody holds: the first one found, unless it was given back. */
  getUniqueAncillaryList(includeBaggage = true): AncillaryItem[] {
    const items = this.getTravelerArray().flatMap(({ ancillaries }) =>
      includeBaggage ? [...ancillaries.getAncillaries()] : ancillaries.getNonBaggageAncillaries(),
    );
    const isFirst = (item: AncillaryItem) =>
      items.find((other) => other.getType() === item.getType()) === item;
    return items.filter((item) => isFirst(item) && item.quantity > 0);
  }

  // What is still to pay

  getUnpaidCabinUpgradeAncillaries(): AncillaryItem[] {
    return this.getTravelerArray().flatMap((traveler) =>
      traveler.getUnpaidCabinUpgradeAncillaries(),
    );
  }

  getAncillariesInCartSortedByLeg(): Grouped<TravelerAncillary> {
    return groupAncillariesByLeg(this.getTravelerArray());
  }

  // Free bags and benefits

  getNumberFreeBagsAllowedForTripPerLegPerTraveler(
    travelerIndex: number,
    legCode: string,
  ): LegBaggageAllowance | undefined {
    const traveler = this.travelerInfo.get(travelerIndex);
    const ofLeg = traveler?.freeBaggageAllowancePerLegsArray?.findLast(
      (entry) => entry.legCode === legCode,
    );
    return ofLeg ? ofLeg.freeBaggageAllowance : traveler?.freeBaggageAllowance;
  }

  /** What has paid for the traveller's bags of a leg, or does in the cart that the airline knows. */
  getBenefitRedeemedCollectionByLeg(
    travelerIndex: number,
    legCode: string,
  ): BenefitRedeemedUIModel[] | null {
    const redeemed = this.travelerInfo.get(travelerIndex)?.benefitRedeemedCollection?.items ?? [];
    const ofLeg = redeemed.filter((benefit) => benefit.legCode === legCode);
    return ofLeg.length > 0 ? ofLeg : null;
  }

  /** The free bags of the traveller's cards, then those of the tier. */
  getBenefitsByLeg(
    travelerIndex: number,
    _legCode?: string | null,
  ): (CardBagAllowance | BagBenefitUIModel)[] {
    const benefit = this.travelerInfo.get(travelerIndex)?.benefit?.items[0];
    const byCard = benefit?.bagBenefitCobrand?.freeBagAllowanceByCardList;
    const cards = Array.isArray(byCard) ? byCard.map((allowance) => ({ ...allowance })) : [];
    const ofTier = benefit?.bagBenefit;
    return ofTier && ofTier.reason !== tierType.CLASSIC ? [...cards, ofTier] : cards;
  }
}
