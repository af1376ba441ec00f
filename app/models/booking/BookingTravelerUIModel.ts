import { List } from 'immutable';

import { createRecordClass } from '../base/ComposableImmutable';
import { sumAmounts } from '../base/money';
import {
  extraBaggageTypeArray,
  extraBagsLightTypeArray,
  specialBaggageTypeArray,
  travelInsuranceAncillaries,
} from '../cart/ancillaryTypes';
import type { UpgradeTotal } from '../cart/seatChoices';
import { type BookingAncillaryOffer, getOfferProduct } from './bookingOffers';
import type { BenefitUIModel } from '../cart/benefits';
import { getPaxType } from '../cart/modelUtils';
import type { BaggageAllowance, LegBaggageAllowance } from './baggageAllowance';
import { type BookedPerson, bookedPersonDefaults } from './bookedPerson';
import { type BookingPhone, type ContactDetails, getPhonesCollection } from './phones';
import {
  SegmentChoicesCollection,
  type SegmentChoiceFields,
  type SegmentChoiceUIModel,
  type SelectableSeat,
} from './SegmentChoiceUIModel';
import type {
  AncillaryOption,
  Product,
  TravelerAncillaryFields,
  TravelerAncillaryUIModel,
} from './TravelerAncillaryUIModel';
import {
  type TravelerAncillaries,
  findOption,
  deselectAncillary,
  isSelected,
  type PriorityBoardingSelection,
  setAncillary,
  setAncillaries,
  setOptions,
  setPriorityBoarding,
  type AncillaryProduct,
  getAncillaryType,
} from './ancillarySelection';

export interface BookingTravelerFields extends BookedPerson {
  paxType: string | null;
  requiresWheelchair: boolean;
  phones: { collection: readonly BookingPhone[] } | null;
  ancillaries: { collection: TravelerAncillaries };
  segmentChoices: SegmentChoicesCollection;
  /** What the member's tier includes. Only the server sets it. */
  benefit: BenefitUIModel | null;
  freeBaggageAllowancePerLegsArray: readonly LegBaggageAllowance[] | null;
  indexId: number | null;
  /** True if the traveler subscribes to the newsletter. Responses of the server lack this field. */
  newsletterRegistration: boolean | null;
}

export type BookingTravelerData = Partial<
  Omit<BookingTravelerFields, 'requiresWheelchair' | 'ancillaries' | 'segmentChoices'>
> & {
  requiresWheelchair?: boolean | null;
  ancillaries?: { collection: Iterable<TravelerAncillaryUIModel> } | null;
  segmentChoices?: { collection: Iterable<SegmentChoiceUIModel> } | null;
  phone?: BookingPhone | null;
  contactDetails?: ContactDetails | null;
};

const EXTRA_BAGS = [...extraBaggageTypeArray, ...extraBagsLightTypeArray];
const BAGS = [...EXTRA_BAGS, ...specialBaggageTypeArray];

const isInsurance = (extra: TravelerAncillaryUIModel): boolean =>
  (getAncillaryType(extra) ?? '') in travelInsuranceAncillaries;

export class BookingTravelerUIModel extends createRecordClass<BookingTravelerFields>({
  ...bookedPersonDefaults,
  paxType: null,
  requiresWheelchair: false,
  phones: null,
  ancillaries: { collection: List() },
  segmentChoices: new SegmentChoicesCollection(),
  benefit: null,
  freeBaggageAllowancePerLegsArray: null,
  indexId: null,
  newsletterRegistration: null,
}) {
  static create(data: BookingTravelerData): BookingTravelerUIModel {
    return new BookingTravelerUIModel({
      ...data,
      paxType: data.paxType || getPaxType(data.dateOfBirth),
      phones: data.phones ?? getPhonesCollection(data.phone, data.contactDetails),
      requiresWheelchair: data.requiresWheelchair ?? false,
      ancillaries: { collection: List(data.ancillaries?.collection) },
      segmentChoices: SegmentChoicesCollection.create(data.segmentChoices ?? { collection: [] }),
    });
  }

  /** Also copies the passenger type and the baggage allowance, because they belong to the fare. */
  copySelectionsFrom(previous: BookingTravelerUIModel): this {
    const { ancillaries, segmentChoices, freeBaggageAllowancePerLegsArray } = previous;
    const paxType = previous.paxType ?? this.paxType;
    return this.change({ paxType, ancillaries, segmentChoices, freeBaggageAllowancePerLegsArray });
  }

  getTravelerName(): string {
    return [this.firstName, this.lastName].filter(Boolean).join(' ');
  }

  getTravelerInitials(): string {
    return `${this.firstName?.charAt(0) ?? ''}${this.lastName?.charAt(0) ?? ''}`;
  }

  getSegmentChoiceBySegmentCode(segmentCode: string): SegmentChoiceUIModel | null {
    return this.segmentChoices.getSegmentChoice(segmentCode);
  }

  hasSeatChoiceForSegment(segmentCode: string): boolean {
    return this.getSegmentChoiceBySegmentCode(segmentCode)?.hasSeatChoice() ?? false;
  }

  hasSeatChoice(): boolean {
    return this.segmentChoices.collection.some((choice) => choice.hasSeatChoice());
  }

  /** Always 0: the price of the seats is part of the booking's total. */
  getSegmentChoiceCurrencyTotal(): Pick<UpgradeTotal, 'total'> {
    return { total: 0 };
  }

  addSegmentChoice(
    seat: SelectableSeat,
    fee: SegmentChoiceFields['seatSelectionFee'] | undefined,
    segmentCode: string,
  ): this {
    return this.set('segmentChoices', this.segmentChoices.addSegmentChoice(seat, fee, segmentCode));
  }

  removeSegmentChoice(segmentCode: string): this {
    return this.set('segmentChoices', this.segmentChoices.removeSegmentChoice(segmentCode));
  }

  removeSegmentChoices(segmentCodesToKeep: readonly string[] = []): this {
    const collection = this.segmentChoices.collection.filter(({ segmentCode }) =>
      segmentCodesToKeep.includes(segmentCode ?? ''),
    );
    return this.set('segmentChoices', new SegmentChoicesCollection({ collection }));
  }

  seats(): SegmentChoiceUIModel[] {
    return this.segmentChoices.collection.toArray();
  }

  getAncillaries(): TravelerAncillaryUIModel[] {
    return this.ancillaries.collection.toArray();
  }

  private findAncillary({ type }: Product, legCode?: string): TravelerAncillaryUIModel | undefined {
    return this.ancillaries.collection.find(
      (extra) =>
        getAncillaryType(extra) === type && (legCode === undefined || extra.legCode === legCode),
    );
  }

  hasAncillary(ancillary: Product): boolean {
    const option = findOption(this.ancillaries.collection, ancillary)?.option;
    return [this.findAncillary(ancillary), option].some((item) => item && isSelected(item));
  }

  hasAncillaryForLeg(ancillary: Product, legCode: string): boolean {
    const extra = this.findAncillary(ancillary, legCode);
    return extra !== undefined && isSelected(extra);
  }

  hasBaggageAncillary(): boolean {
    return this.ancillaries.collection.some(
      (extra) => isSelected(extra) && BAGS.includes(getAncillaryType(extra) ?? ''),
    );
  }

  hasInsurance(): boolean {
    return this.ancillaries.collection.some((extra) => isInsurance(extra) && isSelected(extra));
  }

  hasAncillaryItem(offer: BookingAncillaryOffer): boolean {
    if (offer.isBaggageAncillary) return this.hasBaggageAncillary();
    const product = getOfferProduct(offer);
    if (!product) return false;
    if (!offer.isZondaKitAncillary) return this.hasAncillary(product);
    const options = this.getAncillaryOptions(product) ?? [];
    return options.some(
      (option) => isSelected(option) && !option.ancillary.isTravelInsuranceAncillary,
    );
  }

  getFreeBaggageAllowanceForLeg(legCode: string): BaggageAllowance | null {
    const legAllowance = this.freeBaggageAllowancePerLegsArray?.find(
      (leg) => leg.legCode === legCode,
    );
    return legAllowance?.freeBaggageAllowance ?? null;
  }

  getAncillaryOptions(ancillary: Product): readonly AncillaryOption[] | null {
    return this.findAncillary(ancillary)?.options ?? null;
  }

  getOptionsSumForTravelerAncillary(ancillary: Product): number | null {
    const options = this.getAncillaryOptions(ancillary);
    return options?.length
      ? sumAmounts(options.map((option) => option.ancillary.currency?.total))
      : null;
  }

  private withAncillaries(collection: TravelerAncillaries): this {
    return this.set('ancillaries', { collection });
  }

  /** `codesToKeep` are codes of legs and segments. */
  removeAncillaries(codesToKeep: readonly string[] = []): this {
    return this.withAncillaries(
      this.ancillaries.collection.filter(({ legCode, segmentCode }) =>
        codesToKeep.includes(segmentCode || legCode || ''),
      ),
    );
  }

  setTravelerAncillary(
    ancillary: AncillaryProduct,
    quantity: number,
    legCode?: string | null,
    options?: readonly AncillaryOption[],
  ): this {
    return this.withAncillaries(
      setAncillary(this.ancillaries.collection, { ancillary, quantity, legCode, options }),
    );
  }

  deselectAncillaries(extras: readonly TravelerAncillaryUIModel[]): this {
    const toDeselect = this.ancillaries.collection.filter((extra) => extras.includes(extra));
    return this.withAncillaries(toDeselect.reduce(deselectAncillary, this.ancillaries.collection));
  }

  setMultipleTravelerAncillary(selections: Iterable<Partial<TravelerAncillaryFields>>): this {
    return this.withAncillaries(setAncillaries(this.ancillaries.collection, selections));
  }

  setOptionTravelerAncillary(
    bundle: Product,
    selected: readonly AncillaryProduct[],
    deselected: readonly AncillaryProduct[],
    legCode?: string | null,
  ): this {
    return this.withAncillaries(
      setOptions(this.ancillaries.collection, bundle, selected, deselected, legCode),
    );
  }

  setPriorityBoarding(
    ancillary: AncillaryProduct,
    segments: readonly PriorityBoardingSelection[],
  ): this {
    const selection = { ancillary, legCode: '', options: [] };
    return this.withAncillaries(
      setPriorityBoarding(this.ancillaries.collection, selection, segments),
    );
  }
}
