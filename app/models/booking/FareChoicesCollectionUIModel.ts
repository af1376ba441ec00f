import { List } from 'immutable';

import { createRecordClass } from '../base/ComposableImmutable';
import { sumAmounts } from '../base/money';
import type { BookingSegmentUIModel } from './BookingSegmentUIModel';
import {
  type ChosenLegFare,
  type ChosenFare,
  FareChoiceUIModel,
  getAdultPrice,
} from './FareChoiceUIModel';
import { TripTypes, type TripType } from './tripTypes';

interface RelativeSegmentIndex {
  legIndex: number;
  segmentIndex: number;
}

const FARES_WITH_UPGRADE: readonly string[] = ['COACH_EC', 'COACH_CL', 'COACH_CF', 'COACH_FL'];

const toSegmentCodes = (segments: readonly BookingSegmentUIModel[]): (string | null)[] =>
  segments.map(({ segmentCode }) => segmentCode);

/**
 * The selected flights and fares, one item per leg. Segment indexes count all segments of the trip.
 * Those for the seat map leave out the walk across the border bridge, which has no seats.
 */
export class FareChoicesCollectionUIModel extends createRecordClass<{
  collection: List<FareChoiceUIModel>;
}>({ collection: List() }) {
  static create({ collection }: { collection: Iterable<ChosenFare> }) {
    const choices = [...collection].map((choice) =>
      choice instanceof FareChoiceUIModel ? choice : FareChoiceUIModel.create(choice),
    );
    return new FareChoicesCollectionUIModel({ collection: List(choices) });
  }

  replaceLegFares(fares: Iterable<{ legFare: ChosenLegFare | null }>) {
    return [...fares].reduce<FareChoicesCollectionUIModel>(
      (choices, { legFare }, legIndex) => choices.replaceLegFare(legFare, legIndex),
      this,
    );
  }

  replaceLegFare(legFare: ChosenLegFare | null, legIndex: number): FareChoicesCollectionUIModel {
    const choice = this.collection.get(legIndex);
    return choice ? this.addFareChoice(choice.set('legFare', legFare), legIndex) : this;
  }

  addFareChoice(choice: ChosenFare, legIndex = 0): FareChoicesCollectionUIModel {
    return this.set(
      'collection',
      this.collection.set(legIndex, FareChoiceUIModel.create({ ...choice })),
    );
  }

  private getSegmentsOfLeg(legIndex: number): readonly BookingSegmentUIModel[] {
    return this.collection.get(legIndex)?.segments?.collection ?? [];
  }

  getAllSegments(): (readonly BookingSegmentUIModel[])[] {
    return this.collection.toArray().map((_, legIndex) => this.getSegmentsOfLeg(legIndex));
  }

  private getSegmentsWithSeats(): BookingSegmentUIModel[][] {
    return this.getAllSegments().map((segments) =>
      segments.filter((segment) => !segment.isTJXSegment()),
    );
  }

  getSegmentCodesByLegIndex(legIndex: number): (string | null)[] | null {
    return this.collection.get(legIndex)?.segments
      ? toSegmentCodes(this.getSegmentsOfLeg(legIndex))
      : null;
  }

  getSegmentCodes(): (string | null)[] {
    return toSegmentCodes(this.getAllSegments().flat());
  }

  getSegmentCodesForSeatmap(): (string | null)[] {
    return toSegmentCodes(this.getSegmentsWithSeats().flat());
  }

  getSegmentsForBookingCartSeats(): { segmentCode: string | null; leg: number }[] {
    return this.getSegmentsWithSeats().flatMap((segments, leg) =>
      segments.map(({ segmentCode }) => ({ segmentCode, leg })),
    );
  }

  getSegment(legIndex: number, segmentIndex: number): BookingSegmentUIModel | null {
    return this.getSegmentsOfLeg(legIndex)[segmentIndex] ?? null;
  }

  getLastSegment(legIndex: number): BookingSegmentUIModel | null {
    return this.getSegmentsOfLeg(legIndex).at(-1) ?? null;
  }

  getSegmentBySegmentIndex(index: number): BookingSegmentUIModel | null {
    return this.getAllSegments().flat()[index] ?? null;
  }

  getSegmentBySegmentIndexForSeatmap(index: number): BookingSegmentUIModel | null {
    return this.getSegmentsWithSeats().flat()[index] ?? null;
  }

  getRelativeSegmentIndexBySegmentIndex(
    index: number,
    isForSeatmap = false,
  ): RelativeSegmentIndex | null {
    const relativeIndexes = (
      isForSeatmap ? this.getSegmentsWithSeats() : this.getAllSegments()
    ).flatMap((segments, legIndex) =>
      segments.map((_, segmentIndex) => ({ legIndex, segmentIndex })),
    );
    return relativeIndexes[index] ?? null;
  }

  getLegFareByIndex(legIndex: number): ChosenLegFare | null {
    return this.collection.get(legIndex)?.legFare ?? null;
  }

  getLegFareId(legIndex: number): string | null {
    return this.getLegFareByIndex(legIndex)?.fareId ?? null;
  }

  getLegFareType(legIndex: number): string | null {
    return this.getLegFareByIndex(legIndex)?.fareType ?? null;
  }

  getLegFareTypeBySegmentIndex(index: number): string | null {
    const relativeIndex = this.getRelativeSegmentIndexBySegmentIndex(index, true);
    return relativeIndex && this.getLegFareType(relativeIndex.legIndex);
  }

  getCurrentAdultFarePrice(legIndex: number): number | null {
    return getAdultPrice(this.getLegFareByIndex(legIndex))?.total ?? null;
  }

  /** Returns the price of all legs for one adult, without the airport fee (TUA). */
  getSubTotal(): number {
    return sumAmounts(this.collection.map(({ legFare }) => getAdultPrice(legFare)?.subTotal));
  }

  allowsUpgradeInAnyLeg(): boolean {
    return this.collection.some(({ legFare }) =>
      FARES_WITH_UPGRADE.includes(legFare?.fareType ?? ''),
    );
  }

  getTripType(): TripType {
    if (this.collection.size === 1) return TripTypes.ONE_WAY;
    const origin = this.getSegment(0, 0)?.departureAirport;
    const isRoundTrip =
      this.collection.size === 2 && origin === this.getLastSegment(1)?.arrivalAirport;
    return isRoundTrip ? TripTypes.ROUND_TRIP : TripTypes.MULTI_DESTINATION;
  }
}
