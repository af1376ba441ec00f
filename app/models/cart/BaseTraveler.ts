import { PhoneCollectionUIModel, PhoneUIModel } from '#/models/trips/PhoneUIModel';
import { parseSegmentCode } from '#/models/trips/segmentCode';
import { SSRRemarksUIModel } from '#/models/trips/SSRRemarksUIModel';
import { TravelerDocumentUIModel } from '#/models/trips/TravelerDocumentUIModel';
import type { EmergencyContactRecord } from '#/models/trips/transformers/ContactTransformers';
import { createModelBase, type PlainTree } from '../base/ComposableImmutable';
import type { CurrencyValue } from '../base/CurrencyValueUIModel';
import { sumAmounts } from '../base/money';
import {
  BenefitRedeemedCollectionUIModel,
  BenefitUIModel,
  FreeBaggageAllowanceUIModel,
} from './benefits';
import type { TravelerTag } from './CabinUpgradeAncillaryUIModel';
import type { SeatChoice } from './seatChoices';
import { SeatUpgradeTypes } from './seatClasses';
import { checkSeatBenefit } from './seatHelpers';
import type { SegmentChoice, SegmentChoiceRecord } from './segmentChoices';
import {
  EditableSegmentChoices,
  toSegmentChoiceList,
  type SelectedSeat,
} from './segmentChoiceCollections';
import type {
  AncillaryChange,
  AncillaryItem,
  BaseTravelerAncillaryCollection,
  Product,
} from './travelerAncillaryCollections';
import type { TravelerAncillary } from './travelerAncillaries';
import { toList, TRAVELER_DEFAULTS, type BaseTravelerRecord } from './travelerFields';
import {
  ManageAccountProfileUIModel,
  PassengerTracingContactCollectionUIModel,
  type TracingContactRecord,
} from './travelerRecords';

export interface TravelerSeat {
  emd?: unknown;
  departureAirportCode?: string;
  arrivalAirportCode?: string;
  seatChoice: SeatChoice | null;
  seatSelectionFee?: CurrencyValue | null;
  segmentCode?: string;
  travelerData?: TravelerTag | null;
}

const getSeatFee = (choice: SegmentChoice) =>
  'seatSelectionFee' in choice ? choice.seatSelectionFee : undefined;

const getChoiceUpgradeType = (choice: SegmentChoice) => {
  if (getSeatFee(choice)) return SeatUpgradeTypes.SEAT_SELECTION_FEE;
  const { seat } = choice;
  return seat && 'seatUpgradeType' in seat ? seat.seatUpgradeType : undefined;
};

export abstract class BaseTraveler extends createModelBase(TRAVELER_DEFAULTS) {
  abstract setAncillaries(record?: BaseTravelerRecord['ancillaries']): this;
  abstract setSegmentChoices(list?: readonly SegmentChoiceRecord[]): this;

  getTravelerName(): string {
    return [this.firstName, this.lastName].filter(Boolean).join(' ');
  }

  getFullName(): string {
    return [this.firstName, this.middleName, this.lastName].filter(Boolean).join(' ');
  }

  getTravelerInitials(): string {
    return (this.firstName ?? '').charAt(0) + (this.lastName ?? '').charAt(0);
  }

  /** Leaves out the user token: it must never be stored on the device. */
  override toJS(): PlainTree {
    const { token: _, ...plain } = super.toJS();
    return plain;
  }

  getTravelerSegmentCodesWithoutBookingClass(bookingClass: string): string[] {
    return this.filterSegmentCodesByBookingClass((booked) => booked !== bookingClass);
  }

  getTravelerSegmentCodesWithBookingClass(bookingClass: string): string[] {
    return this.filterSegmentCodesByBookingClass((booked) => booked === bookingClass);
  }

  isBookedInPremiumCabin(segmentCode?: string | null): boolean {
    return this.getTravelerSegmentCodesWithBookingClass('F').includes(segmentCode ?? '');
  }

  /**
   * True if the cart contains an unpaid cabin upgrade for the flight. A seat selected there is then
   * in the premium cabin.
   */
  hasPendingCabinUpgrade(segmentCode?: string | null): boolean {
    return this.getUnpaidCabinUpgradeAncillaries().some(
      (upgrade) => upgrade.segmentCode === segmentCode,
    );
  }

  filterSegmentCodesByBookingClass(matches: (bookingClass?: string) => boolean): string[] {
    const { bookingClasses } = this;
    const list = Array.isArray(bookingClasses) ? bookingClasses : bookingClasses?._collection;
    return (list ?? [])
      .filter(({ bookingClass }) => matches(bookingClass))
      .map(({ segmentCode }) => segmentCode ?? '');
  }

  setBenefit(list?: BaseTravelerRecord['benefit']): this {
    return this.set('benefit', new BenefitUIModel(toList(list)));
  }

  setBenefitRedeemedCollection(list?: BaseTravelerRecord['benefitRedeemedCollection']): this {
    const redeemed = new BenefitRedeemedCollectionUIModel(toList(list));
    return this.set('benefitRedeemedCollection', redeemed);
  }

  seats(): SegmentChoice[] {
    return [...this.segmentChoices.items.values()];
  }

  /** Leaves out paid seats, and seats that are free for the traveler's tier. */
  getUnpaidSeats(): SegmentChoice[] {
    return this.seats().filter(
      (choice) => !('isPaid' in choice) && !checkSeatBenefit(this, getChoiceUpgradeType(choice)),
    );
  }

  getAllSeats(): TravelerSeat[] {
    return this.seats().map((choice) => {
      const segment = parseSegmentCode(choice.segmentCode ?? '');
      return {
        emd: 'emd' in choice ? choice.emd : undefined,
        departureAirportCode: segment?.departure,
        arrivalAirportCode: segment?.arrival,
        seatChoice: choice.seat,
        seatSelectionFee: getSeatFee(choice),
        segmentCode: choice.segmentCode,
      };
    });
  }

  getSegmentChoiceCurrencyTotal(): { currencyCode: string; total: number } {
    const prices = this.getUnpaidSeats()
      .filter((choice) => !('redeemedLQ' in choice && choice.redeemedLQ))
      .map((choice) => choice.getUpgradeCurrencyTotal());
    return {
      currencyCode: prices.findLast((seat) => seat.currencyCode)?.currencyCode ?? '',
      total: sumAmounts(prices.map(({ total }) => total)),
    };
  }

  getTotalSegmentChoicePoints(): number {
    return this.getUnpaidSeats().reduce((sum, choice) => sum + choice.getUpgradePointsTotal(), 0);
  }

  getSegmentChoice(segmentCode: string): SegmentChoice | undefined {
    return this.segmentChoices.items.get(segmentCode);
  }

  getNumberOfSeatsSelectedForLeg(segmentCodes: readonly string[]): number {
    return segmentCodes.filter((code) => this.segmentChoices.items.has(code)).length;
  }

  addSegmentChoice(
    seat: SelectedSeat,
    seatSelectionFee: CurrencyValue | null | undefined,
    segmentCode: string,
    redeemedLQ?: boolean,
  ): this {
    return this.changeSeats((seats) =>
      seats.addSegmentChoice(seat, seatSelectionFee, segmentCode, redeemedLQ),
    );
  }

  removeSegmentChoice(segmentCode: string): this {
    return this.changeSeats((seats) => seats.removeSegmentChoice(segmentCode));
  }

  removeSegmentChoicesForLeg(segmentCodes: readonly string[]): this {
    return this.changeSeats((seats) => seats.removeSegmentChoicesForLeg(segmentCodes));
  }

  changeSeats(change: (seats: EditableSegmentChoices) => EditableSegmentChoices): this {
    const { segmentChoices } = this;
    return segmentChoices instanceof EditableSegmentChoices
      ? this.set('segmentChoices', change(segmentChoices))
      : this;
  }

  getAncillaries(): AncillaryItem[] {
    return this.ancillaries.getAncillaries().toArray();
  }

  getAncillariesByType(type: string): AncillaryItem[] {
    return this.ancillaries.getTravelerAncillariesByAncillaryType(type);
  }

  getUnpaidAncillaries(): TravelerAncillary[] {
    return this.ancillaries.getUnpaidAncillaries();
  }

  getUnpaidNonBaggageAncillaries(legCode?: string | null, withPoints?: boolean) {
    return this.ancillaries.getUnpaidNonBaggageAncillaries(legCode, withPoints);
  }

  getUnpaidCabinUpgradeAncillaries(): AncillaryItem[] {
    return this.ancillaries.getUnpaidCabinUpgradeAncillaries();
  }

  getBaggageAncillariesForLeg(legCode: string): TravelerAncillary[] {
    return this.ancillaries.getBaggageNormalAncillariesForLeg(legCode);
  }

  getExtraBagsLightCodesForLeg(legCode: string): string[] {
    return this.ancillaries.getLightBagCodesForLeg(legCode);
  }

  getAncillarySelection(type: string, legCode?: string | null): number {
    return this.ancillaries.getAncillarySelection(type, legCode);
  }

  checkIfAncillaryIsInCartAndHasQuantityByLegCode(type: string, legCode: string): boolean {
    return this.getAncillarySelection(type, legCode) > 0;
  }

  checkIfAncillaryIsInCartAndHasQuantityAndQrCodeByLegCode(type: string, legCode: string): boolean {
    return this.ancillaries.checkIfAncillaryIsInCartAndHasQuantityAndQrCodeByLegCode(type, legCode);
  }

  checkIfPaidAncillariesByTypeAndLegCode(type: string, legCode?: string): boolean {
    return this.ancillaries.checkIfPaidAncillariesByTypeAndLegCode(type, legCode);
  }

  getPaidBaggageAncillaries(): TravelerAncillary[] {
    return this.ancillaries.getPaidBaggageAncillaries();
  }

  getPaidNonBaggageAncillaries(): TravelerAncillary[] {
    return this.ancillaries.getPaidNonBaggageAncillaries();
  }

  getSpecialBags(): TravelerAncillary[] {
    return this.ancillaries.getSpecialBags();
  }

  getTotalPointsForAllAncillaryForTraveler(legCode?: string | null): number {
    return this.ancillaries.getTotalPointsForAllAncillaries(legCode);
  }

  setAncillary(ancillary: Product, change: AncillaryChange): this {
    return this.changeAncillaries((ancillaries) => ancillaries.setAncillary(ancillary, change));
  }

  setAncillaryPRI(
    ancillary: Product,
    legCode: string | null | undefined,
    quantity: number,
    segmentCode: string,
  ): this {
    return this.changeAncillaries((ancillaries) =>
      ancillaries.setAncillaryPRI(ancillary, legCode, quantity, segmentCode),
    );
  }

  setAncillaryQuantity(
    ancillary: Product,
    change: AncillaryChange & { withPoints?: boolean },
  ): this {
    return this.changeAncillaries((ancillaries) =>
      ancillaries.setAncillaryQuantity(ancillary, change),
    );
  }

  setAncillaryQuantitiesToZero(type: string, legCode?: string | null): this {
    return this.changeAncillaries((ancillaries) =>
      ancillaries.setAncillaryQuantitiesToZero(type, legCode),
    );
  }

  setAllExtraBaggageAncillaryQuantitiesToZero(): this {
    return this.changeAncillaries((ancillaries) =>
      ancillaries.setAllExtraBaggageAncillaryQuantitiesToZero(),
    );
  }

  changeAncillaries(
    change: (ancillaries: BaseTravelerAncillaryCollection) => BaseTravelerAncillaryCollection,
  ): this {
    return this.set('ancillaries', change(this.ancillaries));
  }

  static init<Traveler extends BaseTraveler>(
    traveler: Traveler,
    data: BaseTravelerRecord,
  ): Traveler {
    const { emergencyContact, freeBaggageAllowance, ssrRemarks, travelDocument } = data;
    const initialized = traveler
      .change({
        emergencyContact: withPhone(emergencyContact ?? {}),
        destinationAddress: data.destinationAddress ?? {},
        phones: data.phones ? new PhoneCollectionUIModel(data.phones) : null,
        passengerTracingContact: toTracingContacts(data.passengerTracingContact),
        freeBaggageAllowance:
          freeBaggageAllowance && new FreeBaggageAllowanceUIModel(freeBaggageAllowance),
        ssrRemarks: ssrRemarks && new SSRRemarksUIModel(ssrRemarks),
        travelDocument: isEmpty(travelDocument) ? {} : new TravelerDocumentUIModel(travelDocument),
        selectee: data.selectee,
        specialServiceAvailable: data.specialServiceAvailable,
        restrictionsHabanaId: data.restrictionsHabanaId,
        isTravelerTicketed: Boolean(data.ticketNumber),
        manageUserProfileAccount:
          data.manageUserProfileAccount &&
          new ManageAccountProfileUIModel(data.manageUserProfileAccount),
      })
      .setAncillaries(data.ancillaries)
      .setSegmentChoices(toSegmentChoiceList(data.segmentChoices));
    const withBenefit = data.benefit === null ? initialized : initialized.setBenefit(data.benefit);
    return data.benefitRedeemedCollection === null
      ? withBenefit
      : withBenefit.setBenefitRedeemedCollection(data.benefitRedeemedCollection);
  }
}

const isEmpty = (record?: object): boolean => !record || Object.keys(record).length === 0;

const withPhone = ({ phone, ...contact }: EmergencyContactRecord): EmergencyContactRecord =>
  phone ? { ...contact, phone: new PhoneUIModel(phone) } : contact;

/** The API sends one contact. A stored traveler has a collection. */
function toTracingContacts(value: BaseTravelerRecord['passengerTracingContact']) {
  if (!value) return null;
  return new PassengerTracingContactCollectionUIModel(
    toList('items' in value ? value : [value as TracingContactRecord]),
  );
}
