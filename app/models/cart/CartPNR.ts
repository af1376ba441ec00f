import { List } from 'immutable';
import { composeModel, createModelMixin } from '../base/ComposableImmutable';
import { sumAmounts } from '../base/money';
import { BaseCart, type BaseCartRecord } from './BaseCart';
import { getFormTravelers, type BookedInfantUIModel } from './BookedInfantUIModel';
import { BookedTraveler, type BookedTravelerRecord } from './BookedTraveler';
import {
  CabinUpgradeAncillaryCollectionUIModel,
  REMOVED_UPGRADE_QUANTITY,
  type CabinUpgradeAncillaryUIModel,
  type CabinUpgradeRecord,
} from './CabinUpgradeAncillaryUIModel';
import { isInfant } from './CartSummary';
import { applyPassengerValues, updatePartialTravelerModel } from './updatePartialTravelerModel';
import type { Product } from './ancillaryItems';
import { OPERATION_TYPES } from './operationTypes';
import type { PassengerFormValues } from './passengerFormValues';
import type { SegmentChoice } from './segmentChoices';

export const PREMIUM_CABIN_BAG_COUNT = 2;

interface LegFlags {
  toHavana: boolean;
  isETA: boolean;
  isLeavingUk: boolean;
  seamlessCheckin: boolean;
  showCovidRestrictionForm: boolean;
  showAttestation: boolean;
  isContactTracingUSA: boolean;
}

interface CartPNRFields extends LegFlags {
  /** 'MANAGE', or the type of check-in that is set before a save. */
  type?: string;
  isExpress?: boolean;
  isMissingTravelerInfo?: boolean;
  isRequiringPayment?: boolean;
  isMissingTimaticInfo: boolean | null;
  legCode?: string;
  travelerInfo: List<BookedTraveler>;
  unselectedTravelers: List<BookedTraveler>;
  upsellOffers?: CabinUpgradeAncillaryCollectionUIModel;
  numTravelers: number;
  /** Sum of the item prices at the time when the API calculated its total. */
  pricedChoices: number;
  /** True if the user has changed the cart since the last save. */
  hasUnsavedChanges: boolean;
}

export interface CartPNRRecord extends BaseCartRecord<BookedTravelerRecord>, Partial<LegFlags> {
  type?: string;
  legCode?: string;
  /** Present only in a stored cart. */
  pricedChoices?: number;
  upsellOffers?:
    readonly CabinUpgradeRecord[] | { _upsellOffers?: readonly CabinUpgradeRecord[] } | null;
  numTravelers?: number;
}

interface SelectionStatus {
  id?: string;
  status: boolean;
}

interface LegWithUpgrades {
  getSegmentsWithoutUpgradePurchased(): readonly { segmentCode?: string }[];
}

abstract class CartPNRMixin extends createModelMixin<BaseCart, CartPNRFields>(BaseCart, {
  type: undefined,
  isExpress: undefined,
  isMissingTravelerInfo: undefined,
  isRequiringPayment: undefined,
  isMissingTimaticInfo: null,
  legCode: undefined,
  travelerInfo: List(),
  unselectedTravelers: List(),
  upsellOffers: undefined,
  toHavana: false,
  isETA: false,
  isLeavingUk: false,
  seamlessCheckin: false,
  showCovidRestrictionForm: false,
  showAttestation: false,
  isContactTracingUSA: false,
  numTravelers: 0,
  pricedChoices: 0,
  hasUnsavedChanges: false,
}) {
  /**
   * Returns the total that the API calculated, adjusted by the price of everything selected or
   * removed since.
   */
  getAmountDue(): number {
    return sumAmounts([this.getCartTotal(), this.getSelectionsPrice(), -this.pricedChoices]);
  }

  getSelectionsPrice(): number {
    return sumAmounts([this.getTotalPriceForAllAncillaryForTravelers(), this.getSeatsPrice()]);
  }

  getSeatsPrice(): number {
    return this.sumOverTravelers((traveler) => traveler.getSegmentChoiceCurrencyTotal().total);
  }

  /**
   * Also removes the seat on this segment, and the extra bags that the premium cabin includes, so
   * that the travelers do not pay for them.
   */
  addCabinUpgradeForAllPassengers(upgrade: Product): this {
    const { segmentCode } = upgrade;
    const legCode = ('legCode' in upgrade && upgrade.legCode) || this.legCode;
    return this.changeTravelers((traveler) =>
      segmentCode &&
      !traveler.isBookedInPremiumCabin(segmentCode) &&
      !traveler.hasPendingCabinUpgrade(segmentCode)
        ? traveler
            .removeSegmentChoice(segmentCode)
            .changeAncillaries((ancillaries) =>
              ancillaries.removeFirstBags(PREMIUM_CABIN_BAG_COUNT, legCode),
            )
        : traveler,
    )._updateCabinUpgradeForAllPassengers(upgrade, 1);
  }

  /** Also removes the seats in the premium cabin: they would bring the upgrade back. */
  removeCabinUpgradeForAllPassengers(upgrade: Product): this {
    const { segmentCode } = upgrade;
    return this.changeTravelers((traveler) =>
      segmentCode && traveler.hasPendingCabinUpgrade(segmentCode)
        ? traveler.removeSegmentChoice(segmentCode)
        : traveler,
    )._updateCabinUpgradeForAllPassengers(upgrade, REMOVED_UPGRADE_QUANTITY);
  }

  _updateCabinUpgradeForAllPassengers(upgrade: Product, quantity: number): this {
    return this.changeTravelers((traveler) =>
      traveler.isBookedInPremiumCabin(upgrade.segmentCode)
        ? traveler
        : traveler.setAncillary(upgrade, { legCode: this.legCode, quantity }),
    );
  }

  countOutsidePremiumCabin(segmentCode?: string | null): number {
    return this.travelerInfo.count((traveler) => !traveler.isBookedInPremiumCabin(segmentCode));
  }

  /** Leaves out upgrades whose price is unknown, because they cannot be sold. */
  getUpsellOffers(): CabinUpgradeAncillaryUIModel[] {
    const travelerCount = this.getNumberOfNonInfantTravelers();
    const offers = this.upsellOffers?.getWithMoreSeatsThan(travelerCount) ?? [];
    return offers.filter(({ currency }) => Number.isFinite(currency?.total));
  }

  hasUpsellOffers(): boolean {
    return this.getUpsellOffers().length > 0;
  }

  hasUpsellOffersNotPurchasedForLeg(leg: LegWithUpgrades): boolean {
    const notUpgraded = leg
      .getSegmentsWithoutUpgradePurchased()
      .map(({ segmentCode }) => segmentCode);
    return this.getUpsellOffers().some(({ segmentCode }) =>
      notUpgraded.includes(segmentCode ?? ''),
    );
  }

  shouldOfferCabinUpgrade(): boolean {
    const first = this.travelerInfo.first();
    if (!first || !this.upsellOffers) return false;
    const segmentCodes = first.getTravelerSegmentCodesWithoutBookingClass('F');
    return this.upsellOffers
      .getWithMoreSeatsThan(this.travelerInfo.size)
      .some((offer) => offer.upgradeAvailable && segmentCodes.includes(offer.segmentCode ?? ''));
  }

  getAllTravelers(): List<BookedTraveler> {
    return List([...this.travelerInfo.toArray(), ...this.unselectedTravelers.toArray()]);
  }

  getNumberOfTravelers(): number {
    return this.travelerInfo.size + this.unselectedTravelers.size;
  }

  getPrimaryTravelerLastName(): string | undefined {
    return this.getAllTravelers().first()?.lastName;
  }

  getTravelersSelectedToCheckin(): BookedTraveler[] {
    return this.travelerInfo.toArray().filter(({ isSelectedToCheckin }) => isSelectedToCheckin);
  }

  getAdultTravelersSelectedToCheckin(): BookedTraveler[] {
    return this.getTravelersSelectedToCheckin().filter(
      ({ classificationPaxType }) => classificationPaxType === 'ADULT',
    );
  }

  getNumberOfTravelersSelectedToCheckin(): number {
    return this.getTravelersSelectedToCheckin().length;
  }

  getTicketsNumberOfTravelersSelectedToCheckin(): (string | undefined)[] {
    return this.getTravelersSelectedToCheckin().map(({ ticketNumber }) => ticketNumber);
  }

  getTravelersListToTravelerForm(): (BookedTraveler | BookedInfantUIModel)[] {
    return getFormTravelers(this.travelerInfo.toArray());
  }

  override setTravelerInfo(
    records: readonly BookedTravelerRecord[],
    unselected?: readonly BookedTravelerRecord[],
  ): this {
    const travelers = records.map(toTraveler);
    if (unselected) {
      return this.change({
        travelerInfo: List(travelers),
        unselectedTravelers: List(unselected.map(toTraveler)),
      });
    }
    const isSelected = (traveler: BookedTraveler) =>
      traveler.isSelectedToCheckin === true || this.type === OPERATION_TYPES.MANAGE;
    return this.change({
      travelerInfo: List(travelers.filter(isSelected)),
      unselectedTravelers: List(travelers.filter((traveler) => !isSelected(traveler))),
    });
  }

  /**
   * Divides the travelers into selected and unselected ones. In check-in, travelers who are already
   * checked in are never selected. In manage booking they can be: their other flights may leave
   * days later.
   */
  updateCartTravelers(
    statuses: readonly SelectionStatus[],
    travelers?: readonly (BookedTraveler | BookedTravelerRecord)[],
  ): this {
    const isChosen = ({ id }: BookedTraveler) =>
      statuses.find((selection) => selection.id === id)?.status ?? false;
    const staying = this.travelerInfo.filter(isChosen);
    const others = this.unselectedTravelers.map((traveler) =>
      isChosen(traveler) ? withoutSeatsOf(traveler, staying) : traveler,
    );
    const split = this.travelerInfo.concat(others).map((current) => {
      const replacement = travelers?.find(({ id }) => id === current.id);
      const status = isChosen(current);
      return {
        traveler: withSelection(replacement ? toTraveler(replacement) : current, status),
        status,
      };
    });
    const isSelected = ({ traveler, status }: { traveler: BookedTraveler; status: boolean }) =>
      status && (this.type === OPERATION_TYPES.MANAGE || !traveler.checkinStatus);
    return this.change({
      travelerInfo: split.filter(isSelected).map(({ traveler }) => traveler),
      unselectedTravelers: split.filterNot(isSelected).map(({ traveler }) => traveler),
    });
  }

  selectCheckedIn(): this {
    const isCheckedIn = ({ checkinStatus }: BookedTraveler) => Boolean(checkinStatus);
    const travelers = this.getAllTravelers().map((traveler) =>
      withSelection(traveler, isCheckedIn(traveler)),
    );
    return this.change({
      travelerInfo: travelers.filter(isCheckedIn),
      unselectedTravelers: travelers.filterNot(isCheckedIn),
    });
  }

  /** Deselects travelers. Unselected travelers stay unselected, whatever their status. */
  updateTravelersSelectedToCheckin(statuses: readonly SelectionStatus[]): this {
    const travelers = this.travelerInfo.map((traveler) =>
      withSelection(traveler, statuses.find(({ id }) => id === traveler.id)?.status ?? false),
    );
    return this.change({
      travelerInfo: travelers.filter(({ isSelectedToCheckin }) => isSelectedToCheckin),
      unselectedTravelers: this.unselectedTravelers.concat(
        travelers.filterNot(({ isSelectedToCheckin }) => isSelectedToCheckin),
      ),
    });
  }

  /**
   * Saves a passenger form. Data that the first traveler enters for all travelers is copied to the
   * others.
   */
  updateTravelerInCart(
    values: PassengerFormValues,
    travelerId?: string,
    infantOwnerId?: string,
  ): this {
    const travelers = applyPassengerValues(this.travelerInfo, values, travelerId, infantOwnerId);
    const [previous, first] = [this.travelerInfo.first(), travelers.first()];
    if (!previous || !first || infantOwnerId || first.id !== travelerId) {
      return this.set('travelerInfo', travelers);
    }
    return this.set(
      'travelerInfo',
      travelers.map((traveler) =>
        traveler === first || isInfant(traveler)
          ? traveler
          : updatePartialTravelerModel(traveler, { values, previous, first }),
      ),
    );
  }

  /**
   * Restores the flags that the response to a save does not contain. Without them, the first
   * traveler could not undo that data applies to all.
   */
  preserveSharedFlags(sent: CartPNRMixin): this {
    const travelers = this.travelerInfo.map((traveler) => {
      const sentTraveler = sent.travelerInfo.find(({ id }) => id === traveler.id);
      return sentTraveler
        ? traveler.change({
            destinationForAllPax: sentTraveler.destinationForAllPax,
            emergencyContactForAllPax: sentTraveler.emergencyContactForAllPax,
          })
        : traveler;
    });
    return this.set('travelerInfo', travelers);
  }

  updateCartTravelersCovidRestrictionConfirmedStatus(
    list: readonly { id?: string; covidRestrictionStatus: boolean }[],
  ): this {
    const travelers = this.travelerInfo.map((traveler) => {
      const entry = list.find(({ id }) => id === traveler.id);
      return entry ? traveler.setCovidRestrictionConfirmed(entry.covidRestrictionStatus) : traveler;
    });
    return this.set('travelerInfo', travelers);
  }

  updateFFandSpecialServicesTravelerInCart(
    values: PassengerFormValues,
    travelerIndex: number,
  ): this {
    const traveler = this.travelerInfo.get(travelerIndex);
    return traveler
      ? this.set(
          'travelerInfo',
          this.travelerInfo.set(travelerIndex, traveler.updateTravelerModel(values)),
        )
      : this;
  }

  updateType(type: string): this {
    return this.set('type', type);
  }

  static init<Cart extends CartPNRMixin>(cart: Cart, data: CartPNRRecord): Cart {
    const { upsellOffers: offers } = data;
    const offerList = offers && '_upsellOffers' in offers ? offers._upsellOffers : offers;
    const isRequiringPayment = cart.getCartTotal() > 0;
    const isMissingTravelerInfo = cart.travelerInfo.some(
      ({ missingCheckinRequiredFields }) => missingCheckinRequiredFields.length > 0,
    );
    return cart.change({
      isRequiringPayment,
      isMissingTravelerInfo,
      isMissingTimaticInfo: cart.travelerInfo.some((traveler) => traveler.requiredTimaticStatus),
      isExpress: !isRequiringPayment && !isMissingTravelerInfo,
      upsellOffers: new CabinUpgradeAncillaryCollectionUIModel(
        (offerList as readonly CabinUpgradeRecord[] | undefined) ?? [],
      ),
      seamlessCheckin: data.seamlessCheckin ?? false,
      isLeavingUk: data.isLeavingUk ?? false,
      showCovidRestrictionForm: data.showCovidRestrictionForm ?? false,
      showAttestation: data.showAttestation ?? false,
      isContactTracingUSA: data.isContactTracingUSA ?? false,
      numTravelers: data.numTravelers ?? data.travelerInfo?.length ?? 0,
      pricedChoices: data.pricedChoices ?? cart.getSelectionsPrice(),
    });
  }
}

const isModel = (traveler: BookedTraveler | BookedTravelerRecord): traveler is BookedTraveler =>
  traveler instanceof BookedTraveler;

const toTraveler = (traveler: BookedTraveler | BookedTravelerRecord): BookedTraveler =>
  isModel(traveler) ? traveler : BookedTraveler.create(traveler);

/** While a traveler was not selected, another one may have chosen the same seat. */
const withoutSeatsOf = (traveler: BookedTraveler, others: List<BookedTraveler>): BookedTraveler => {
  const isTaken = (seat: SegmentChoice, flight: string) =>
    !('isPaid' in seat) &&
    others.some((other) => other.getSegmentChoice(flight)?.getSeatCode() === seat.getSeatCode());
  return traveler.changeSeats((seats) => seats.set('items', seats.items.filterNot(isTaken)));
};

const withSelection = (traveler: BookedTraveler, status: boolean): BookedTraveler =>
  traveler.isSelectedToCheckin === status ? traveler : traveler.setIsSelectedToCheckin(status);

/** The cart for one leg of a reservation, in check-in and in manage booking. */
export const CartPNR = composeModel(BaseCart, CartPNRMixin);
export type CartPNR = InstanceType<typeof CartPNR>;
