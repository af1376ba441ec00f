import { List } from 'immutable';

import { sumAmounts } from '../base/money';
import { LegFareEstimateUIModel as SeatFare } from '../cart/seatChoices';
import { ancillaryTypes } from '../cart/ancillaryTypes';
import { isInfant } from '../cart/CartSummary';
import { isInsurable } from '../rules/insurable';
import type { BookingAncillaryOffer } from './bookingOffers';
import { BookingCartFares, type BookingCartFields } from './BookingCartFares';
import { type BookingTravelerData, BookingTravelerUIModel } from './BookingTravelerUIModel';
import { sumSelectionPrices } from './sumSelectionPrices';
import type { ChosenLegFare } from './FareChoiceUIModel';
import { LegFareEstimate } from './LegFareEstimate';
import type {
  AncillaryOption,
  Product,
  TravelerAncillaryFields,
  TravelerAncillaryUIModel,
} from './TravelerAncillaryUIModel';
import { parsePassengerCounts, listPassengerTypes } from './searchCodes';
import {
  type PriorityBoardingSelection,
  type AncillaryProduct,
  getAncillaryType,
} from './ancillarySelection';

type Traveler = BookingTravelerUIModel;
type TravelersByLeg = Readonly<Record<string, readonly number[]>>;
type ProductsByTraveler = Readonly<Record<string, readonly AncillaryProduct[]>>;

/**
 * The cart of a new booking. Every change returns a new cart, and the server's response replaces
 * it. Parameters that name travelers are their `indexId`.
 */
export class BookingShoppingCartUIModel extends BookingCartFares {
  static create(data: Partial<BookingCartFields>): BookingShoppingCartUIModel {
    return new BookingShoppingCartUIModel({
      ...data,
      isFareLockOfferSelected: data.isFareLockOfferSelected ?? false,
      upsellSeatMapBasic: null,
      shouldPrioritizeTripSummaryUpsellOffers: Boolean(data.tripSummary?.type),
      hasTUACharge: Boolean(data.meta?.total?.currency?.taxDetails?.TUA),
      pricedChoices: sumSelectionPrices(data.travelerInfo?.collection.toArray() ?? []),
    });
  }

  /** Returns the server's total, adjusted by the seats and ancillaries that have changed since. */
  getTotal(): number {
    const selectionPrice = sumSelectionPrices(this.travelers.toArray());
    return sumAmounts([this.meta?.total?.currency?.total, selectionPrice, -this.pricedChoices]);
  }

  private get travelers(): List<Traveler> {
    return this.travelerInfo?.collection ?? List();
  }

  getTravelersCollection(): Traveler[] | null {
    return this.travelerInfo?.collection.toArray() ?? null;
  }

  getNonInfantTravelersCollection(): Traveler[] | null {
    return this.travelerInfo?.collection.filterNot(isInfant).toArray() ?? null;
  }

  getNonInfantAndNonOlderAdultsTravelersCollection(): Traveler[] | null {
    return (
      this.getTravelersCollection()?.filter(
        (traveler) => traveler.dateOfBirth && isInsurable(traveler, ancillaryTypes.SVI),
      ) ?? null
    );
  }

  deselectAncillaries(extras: readonly TravelerAncillaryUIModel[]): this {
    return this.setTravelers(
      this.travelers.map((traveler) => traveler.deselectAncillaries(extras)),
    );
  }

  getNumberOfNonInfantTravelers(): number {
    return this.travelers.count((traveler) => !isInfant(traveler));
  }

  getTravelerInfoByIndex(index: number): Traveler | null {
    return this.travelers.get(index) ?? null;
  }

  /**
   * Replaces the travelers. Data from the passenger form takes over the id, seats and ancillaries
   * of the previous traveler at the same index, because the user may have only corrected a name.
   */
  setTravelers(travelers: Iterable<Traveler | BookingTravelerData>): this {
    const passengerTypes = listPassengerTypes(parsePassengerCounts(this.travelersCode));
    const collection = [...travelers].map((traveler, indexId) => {
      if (traveler instanceof BookingTravelerUIModel) return traveler;
      const previous = this.travelers.get(indexId);
      const id = previous?.id ?? String(indexId + 1);
      const paxType = passengerTypes[indexId] ?? traveler.paxType;
      const changed = BookingTravelerUIModel.create({ ...traveler, id, indexId, paxType });
      return previous ? changed.copySelectionsFrom(previous) : changed;
    });
    return this.set('travelerInfo', { collection: List(collection) });
  }

  /** `travelers` contains no infants. The infants of the cart move to the end of the list. */
  updateNonInfantTravelers(travelers: readonly Traveler[]): this {
    return this.setTravelers([...travelers, ...this.travelers.filter(isInfant)]);
  }

  private changeTravelers(
    indexIds: readonly number[],
    change: (traveler: Traveler) => Traveler,
  ): this {
    if (!this.travelerInfo) return this;
    return this.setTravelers(
      this.travelers.map((traveler) =>
        indexIds.includes(traveler.indexId ?? -1) ? change(traveler) : traveler,
      ),
    );
  }

  copySeatsFrom(source: readonly Traveler[]): this {
    return this.updateNonInfantTravelers(
      (this.getNonInfantTravelersCollection() ?? []).map((traveler) => {
        const { segmentChoices } = source.find(({ id }) => id === traveler.id) ?? traveler;
        return traveler.change({ segmentChoices });
      }),
    );
  }

  removeTravelersSegmentChoices(segmentCodesToKeep?: readonly string[]): this {
    return this.travelerInfo
      ? this.setTravelers(
          this.travelers.map((traveler) => traveler.removeSegmentChoices(segmentCodesToKeep)),
        )
      : this;
  }

  updateTravelerWithUpsell(
    changed: Traveler,
    fare: ChosenLegFare | SeatFare,
    legIndex: number,
  ): this {
    const legFare = fare instanceof SeatFare ? LegFareEstimate.create(fare) : fare;
    const { id } = changed;
    const foundIndex = id ? this.travelers.findIndex((traveler) => traveler.id === id) : -1;
    const travelerIndex = foundIndex < 0 ? Number(id) - 1 : foundIndex;
    return this.setTravelers(
      this.travelers.map((traveler, index) => (index === travelerIndex ? changed : traveler)),
    )
      .changeLegFare(legFare, legIndex)
      .set('upsellSeatMapBasic', this.isBasicFareFamily === true);
  }

  removeTravelersAncillaries(codesToKeep?: readonly string[]): this {
    return this.travelerInfo
      ? this.setTravelers(this.travelers.map((traveler) => traveler.removeAncillaries(codesToKeep)))
      : this;
  }

  setTravelerAncillary(
    travelerId: number,
    ancillary: AncillaryProduct,
    quantity = 1,
    legCode: string | null = null,
    options: readonly AncillaryOption[] = [],
  ): this {
    return this.changeTravelers([travelerId], (traveler) =>
      traveler.setTravelerAncillary(ancillary, quantity, legCode, options),
    );
  }

  setTravelerAncillaryToMultipleTravelers(
    idsToAdd: readonly number[],
    idsToRemove: readonly number[],
    ancillary: AncillaryProduct,
    quantity = 1,
    legCode: string | null = null,
    options: readonly AncillaryOption[] = [],
  ): this {
    return this.changeTravelers(idsToAdd, (traveler) =>
      traveler.setTravelerAncillary(ancillary, quantity, legCode, options),
    ).changeTravelers(idsToRemove, (traveler) =>
      traveler.hasAncillary(ancillary)
        ? traveler.setTravelerAncillary(ancillary, 0, legCode, options)
        : traveler,
    );
  }

  setLegTravelerAncillaryToMultipleTravelers(
    toAdd: TravelersByLeg,
    toRemove: TravelersByLeg,
    ancillary: AncillaryProduct,
    quantity = 1,
    options: readonly AncillaryOption[] = [],
  ): this {
    const added = Object.entries(toAdd).reduce<this>(
      (cart, [legCode, ids]) =>
        cart.changeTravelers(ids, (traveler) =>
          traveler.setTravelerAncillary(ancillary, quantity, legCode, options),
        ),
      this,
    );
    return Object.entries(toRemove).reduce<this>(
      (cart, [legCode, ids]) =>
        cart.changeTravelers(ids, (traveler) =>
          traveler.hasAncillaryForLeg(ancillary, legCode)
            ? traveler.setTravelerAncillary(ancillary, 0, legCode, options)
            : traveler,
        ),
      added,
    );
  }

  setOptionTravelerAncillaryToMultipleTravelers(
    bundle: Product,
    selected: ProductsByTraveler,
    deselected: ProductsByTraveler,
  ): this {
    return Object.entries(selected).reduce<this>(
      (cart, [id, products]) =>
        cart.changeTravelers([Number(id)], (traveler) =>
          traveler.setOptionTravelerAncillary(bundle, products, deselected[id] ?? []),
        ),
      this,
    );
  }

  setMultipleAncillariesToMultipleTravelers(
    extrasByTraveler: Readonly<Record<string, readonly Partial<TravelerAncillaryFields>[]>>,
    isFareLockOfferSelected: boolean,
  ): this {
    return Object.entries(extrasByTraveler)
      .reduce<this>(
        (cart, [id, extras]) =>
          cart.changeTravelers([Number(id)], (traveler) =>
            traveler.setMultipleTravelerAncillary(extras),
          ),
        this,
      )
      .setFareLockOfferSelect(isFareLockOfferSelected);
  }

  setPriorityBoarding(
    ids: readonly number[],
    ancillary: AncillaryProduct,
    segments: readonly PriorityBoardingSelection[],
  ): this {
    return this.changeTravelers(ids, (traveler) =>
      traveler.setPriorityBoarding(ancillary, segments),
    );
  }

  hasTravelerWithAncillaryItem(offer: BookingAncillaryOffer): boolean | null {
    return this.travelerInfo && this.travelers.some((traveler) => traveler.hasAncillaryItem(offer));
  }

  getAncillaryOptionsTypesForTraveler(ancillary: Product, index: number): (string | null)[] {
    const options = this.getTravelerInfoByIndex(index)?.getAncillaryOptions(ancillary) ?? [];
    return options.map(getAncillaryType);
  }

  getMinimumCheckedBaggageAllowanceForNonInfant(): number | null {
    return this._getMinimumBaggageAllowanceForNonInfant('checked');
  }

  getMinimumCarryOnBaggageAllowanceForNonInfant(): number | null {
    return this._getMinimumBaggageAllowanceForNonInfant('carryOn');
  }

  _getMinimumBaggageAllowanceForNonInfant(kind: 'checked' | 'carryOn'): number | null {
    const counts = this.getNonInfantTravelersCollection()
      ?.flatMap(({ freeBaggageAllowancePerLegsArray }) => freeBaggageAllowancePerLegsArray ?? [])
      .map(({ freeBaggageAllowance }) => freeBaggageAllowance?.[kind])
      .filter((count) => typeof count === 'number');
    return counts ? Math.min(Number.MAX_SAFE_INTEGER, ...counts) : null;
  }
}
