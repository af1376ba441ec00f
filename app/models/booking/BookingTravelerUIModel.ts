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
  TravelerAncillaryUIModel,
} from './TravelerAncillaryUIModel';
import {
  type AncillarySelection,
  type TravelerAncillaries,
  findOption,
  deselectAncillary,
  isSelected,
  type SegmentSelection,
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
  /** What the member's tier gives; only the airline knows. */
  benefit: BenefitUIModel | null;
  freeBaggageAllowancePerLegsArray: readonly LegBaggageAllowance[] | null;
  /** The place among the travellers of the cart, from 0. */
  indexId: number | null;
  /** The traveller wants the newsletter. The airline does not send this back. */
  newsletterRegistration: boolean | null;
}

/** What a traveller is made from: an answer of the airline, or the values of the passenger form. */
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

/**
 * A passenger of a new booking. A product that is given up stays among the extras with quantity 0, so that the
 * next save tells the airline.
 */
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

  /** Takes over the fare of somebody else, and what was chosen for them. */
  copySelectionsFrom(held: BookingTravelerUIModel): this {
    const { ancillaries, segmentChoices, freeBaggageAllowancePerLegsArray } = held;
    const paxType = held.paxType ?? this.paxType;
    return this.change({ paxType, ancillaries, segmentChoices, freeBaggageAllowancePerLegsArray });
  }

  getTravelerName(): string {
    return [this.firstName, this.lastName].filter(Boolean).join(' ');
  }

  getTravelerInitials(): string {
    return `${this.firstName?.charAt(0) ?? ''}${this.lastName?.charAt(0) ?? ''}`;
  }

  // Seats

  getSegmentChoiceBySegmentCode(segmentCode: string): SegmentChoiceUIModel | null {
    return this.segmentChoices.getSegmentChoice(segmentCode);
  }

  hasSeatChoiceForSegment(segmentCode: string): boolean {
    return this.getSegmentChoiceBySegmentCode(segmentCode)?.hasSeatChoice() ?? false;
  }

  hasSeatChoice(): boolean {
    return this.segmentChoices.collection.some((choice) => choice.hasSeatChoice());
  }

  /** Seats are paid with the booking as a whole. */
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

  /** Those of the named segments stay. */
  removeSegmentChoices(kept: readonly string[] = []): this {
    const collection = this.segmentChoices.collection.filter(({ segmentCode }) =>
      kept.includes(segmentCode ?? ''),
    );
    return this.set('segmentChoices', new SegmentChoicesCollection({ collection }));
  }

  // Which extras the traveller holds

  getAncillaries(): TravelerAncillaryUIModel[] {
    return this.ancillaries.collection.toArray();
  }

  private findAncillary({ type }: Product, legCode?: string): TravelerAncillaryUIModel | undefined {
    return this.ancillaries.collection.find(
      (extra) =>
        getAncillaryType(extra) === type && (legCode === undefined || extra.legCode === legCode),
    );
  }

  private hasAnyAncillary(types: readonly string[]): boolean {
    return this.ancillaries.collection.some(
      (extra) => isSelected(extra) && types.includes(getAncillaryType(extra) ?? ''),
    );
  }

  hasAncillary(ancillary: Product): boolean {
    const option = findOption(this.ancillaries.collection, ancillary)?.option;
    return [this.findAncillary(ancillary), option].some((held) => held && isSelected(held));
  }

  hasAncillaryForLeg(ancillary: Product, legCode: string): boolean {
    const extra = this.findAncillary(ancillary, legCode);
    return extra !== undefined && isSelected(extra);
  }

  hasBaggageAncillary(): boolean {
    return this.hasAnyAncillary(BAGS);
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
    const ofLeg = this.freeBaggageAllowancePerLegsArray?.find((leg) => leg.legCode === legCode);
    return ofLeg?.freeBaggageAllowance ?? null;
  }

  // Bundles, such as the Zonda kit: their parts stand among the options and, when chosen, as extras

  getAncillaryOptions(ancillary: Product): readonly AncillaryOption[] | null {
    return this.findAncillary(ancillary)?.options ?? null;
  }

  getOptionsSumForTravelerAncillary(ancillary: Product): number | null {
    const options = this.getAncillaryOptions(ancillary);
    return options?.length
      ? sumAmounts(options.map((option) => option.ancillary.currency?.total))
      : null;
  }

  // Changes of the extras

  private withAncillaries(collection: TravelerAncillaries): this {
    return this.set('ancillaries', { collection });
  }

  /** Those of the named legs and segments stay. */
  removeAncillaries(kept: readonly string[] = []): this {
    return this.withAncillaries(
      this.ancillaries.collection.filter(({ legCode, segmentCode }) =>
        kept.includes(segmentCode || legCode || ''),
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

  /** Those of the list that are the traveller's, also where they are parts of a bundle. */
  deselectAncillaries(extras: readonly TravelerAncillaryUIModel[]): this {
    const own = this.ancillaries.collection.filter((extra) => extras.includes(extra));
    return this.withAncillaries(own.reduce(deselectAncillary, this.ancillaries.collection));
  }

  setMultipleTravelerAncillary(chosen: Iterable<AncillarySelection>): this {
    return this.withAncillaries(setAncillaries(this.ancillaries.collection, chosen));
  }

  setOptionTravelerAncillary(
    bundle: Product,
    chosen: readonly AncillaryProduct[],
    dropped: readonly AncillaryProduct[],
    legCode?: string | null,
  ): this {
    return this.withAncillaries(
      setOptions(this.ancillaries.collection, bundle, chosen, dropped, legCode),
    );
  }

  /** Priority boarding is sold for each segment; the tick of a segment tells whether it is chosen. */
  setPriorityBoarding(ancillary: AncillaryProduct, segments: readonly SegmentSelection[]): this {
    const chosen = { ancillary, legCode: '', options: [] };
    return this.withAncillaries(setPriorityBoarding(this.ancillaries.collection, chosen, segments));
  }
}
