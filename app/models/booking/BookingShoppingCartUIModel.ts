import { List } from 'immutable';

import { sumAmounts } from '../base/money';
import { LegFareEstimateUIModel as SeatFare } from '../cart/seatChoices';
import { ancillaryTypes } from '../cart/ancillaryTypes';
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
  TravelerAncillaryUIModel,
} from './TravelerAncillaryUIModel';
import { parsePassengerCounts, listPassengerTypes } from './searchCodes';
import {
  type AncillarySelection,
  type SegmentSelection,
  type AncillaryProduct,
  getAncillaryType,
} from './ancillarySelection';

type Traveler = BookingTravelerUIModel;
type TravelersByLeg = Readonly<Record<string, readonly number[]>>;
/** Products by the `indexId` of the traveller. */
type ProductsByTraveler = Readonly<Record<string, readonly AncillaryProduct[]>>;

const isInfant = ({ paxType }: Traveler): boolean => paxType === 'INFANT';

/**
 * The cart of a new booking, as the airline answered it last. A change makes a new cart, which is sent to the
 * airline; its answer takes the place of both. Travellers are named by their `indexId`.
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

  /** The airline's own total, and what seats and extras have cost more or less since. */
  getTotal(): number {
    const choices = sumSelectionPrices(this.travelers.toArray());
    return sumAmounts([this.meta?.total?.currency?.total, choices, -this.pricedChoices]);
  }

  private get travelers(): List<Traveler> {
    return this.travelerInfo?.collection ?? List();
  }

  // The travellers

  getTravelersCollection(): Traveler[] | null {
    return this.travelerInfo?.collection.toArray() ?? null;
  }

  getNonInfantTravelersCollection(): Traveler[] | null {
    return this.travelerInfo?.collection.filterNot(isInfant).toArray() ?? null;
  }

  /** Those whom the insurance for a whole party takes. */
  getNonInfantAndNonOlderAdultsTravelersCollection(): Traveler[] | null {
    return (
      this.getTravelersCollection()?.filter(
        (traveler) => traveler.dateOfBirth && isInsurable(traveler, ancillaryTypes.SVI),
      ) ?? null
    );
  }

  /** Whoever has them. */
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
   * Takes other travellers. Those of the passenger form take the place of the travellers before them, with their id of
   * the airline, their seats, bags and extras: somebody has corrected a name, or another person flies.
   */
  setTravelers(travelers: Iterable<Traveler | BookingTravelerData>): this {
    const places = listPassengerTypes(parsePassengerCounts(this.travelersCode));
    const collection = [...travelers].map((traveler, indexId) => {
      if (traveler instanceof BookingTravelerUIModel) return traveler;
      const held = this.travelers.get(indexId);
      const id = held?.id ?? String(indexId + 1);
      const paxType = places[indexId] ?? traveler.paxType;
      const changed = BookingTravelerUIModel.create({ ...traveler, id, indexId, paxType });
      return held ? changed.copySelectionsFrom(held) : changed;
    });
    return this.set('travelerInfo', { collection: List(collection) });
  }

  /** Infants stay as they are; they come last. */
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

  // Seats

  /** Gives everybody the seats that they have among `seated`. What else the cart holds for them stays. */
  copySeatsFrom(seated: readonly Traveler[]): this {
    return this.updateNonInfantTravelers(
      (this.getNonInfantTravelersCollection() ?? []).map((traveler) => {
        const { segmentChoices } = seated.find(({ id }) => id === traveler.id) ?? traveler;
        return traveler.change({ segmentChoices });
      }),
    );
  }

  removeTravelersSegmentChoices(kept?: readonly string[]): this {
    return this.travelerInfo
      ? this.setTravelers(this.travelers.map((traveler) => traveler.removeSegmentChoices(kept)))
      : this;
  }

  /** Takes a traveller whose seat brings another fare for the leg. */
  updateTravelerWithUpsell(
    changed: Traveler,
    fare: ChosenLegFare | SeatFare,
    legIndex: number,
  ): this {
    const legFare = fare instanceof SeatFare ? LegFareEstimate.create(fare) : fare;
    const { id } = changed;
    const found = id ? this.travelers.findIndex((traveler) => traveler.id === id) : -1;
    const place = found < 0 ? Number(id) - 1 : found;
    return this.setTravelers(
      this.travelers.map((traveler, index) => (index === place ? changed : traveler)),
    )
      .changeLegFare(legFare, legIndex)
      .set('upsellSeatMapBasic', this.isBasicFareFamily === true);
  }

  // Changes of the extras

  removeTravelersAncillaries(kept?: readonly string[]): this {
    return this.travelerInfo
      ? this.setTravelers(this.travelers.map((traveler) => traveler.removeAncillaries(kept)))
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

  /** Sets the options of a bundle for every traveller who has an entry in `chosen`. */
  setOptionTravelerAncillaryToMultipleTravelers(
    bundle: Product,
    chosen: ProductsByTraveler,
    dropped: ProductsByTraveler,
  ): this {
    return Object.entries(chosen).reduce<this>(
      (cart, [id, products]) =>
        cart.changeTravelers([Number(id)], (traveler) =>
          traveler.setOptionTravelerAncillary(bundle, products, dropped[id] ?? []),
        ),
      this,
    );
  }

  setMultipleAncillariesToMultipleTravelers(
    extrasByTraveler: Readonly<Record<string, readonly AncillarySelection[]>>,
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

  /** Sets priority boarding of these travellers by the ticks of the segments. */
  setPriorityBoarding(
    ids: readonly number[],
    ancillary: AncillaryProduct,
    segments: readonly SegmentSelection[],
  ): this {
    return this.changeTravelers(ids, (traveler) =>
      traveler.setPriorityBoarding(ancillary, segments),
    );
  }

  // Who holds which extras

  hasTravelerWithAncillaryItem(offer: BookingAncillaryOffer): boolean | null {
    return this.travelerInfo && this.travelers.some((traveler) => traveler.hasAncillaryItem(offer));
  }

  getAncillaryOptionsTypesForTraveler(ancillary: Product, index: number): (string | null)[] {
    const options = this.getTravelerInfoByIndex(index)?.getAncillaryOptions(ancillary) ?? [];
    return options.map(getAncillaryType);
  }

  // Bags that the fares include

  getMinimumCheckedBaggageAllowanceForNonInfant(): number | null {
    return this._getMinimumBaggageAllowanceForNonInfant('checked');
  }

  getMinimumCarryOnBaggageAllowanceForNonInfant(): number | null {
    return this._getMinimumBaggageAllowanceForNonInfant('carryOn');
  }

  /** The lowest count of all travellers and legs; the highest number there is when nobody has one. */
  _getMinimumBaggageAllowanceForNonInfant(kind: 'checked' | 'carryOn'): number | null {
    const counts = this.getNonInfantTravelersCollection()
      ?.flatMap(({ freeBaggageAllowancePerLegsArray }) => freeBaggageAllowancePerLegsArray ?? [])
      .map(({ freeBaggageAllowance }) => freeBaggageAllowance?.[kind])
      .filter((count) => typeof count === 'number');
    return counts ? Math.min(Number.MAX_SAFE_INTEGER, ...counts) : null;
  }
}
