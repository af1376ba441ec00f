import { BookedLegUIModel, type BookedLegRecord } from './BookedLegUIModel';

export class BookedLegCollectionUIModel {
  readonly _legCollection: BookedLegUIModel[];

  constructor(legs: readonly BookedLegRecord[] | null = []) {
    this._legCollection = (legs ?? []).map((leg) =>
      leg instanceof BookedLegUIModel ? leg : new BookedLegUIModel(leg),
    );
  }

  getAllLegs(): BookedLegUIModel[] {
    return [...this._legCollection];
  }

  getNumberOfLegs(): number {
    return this._legCollection.length;
  }

  getLegByCode(legCode: string): BookedLegUIModel | undefined {
    return this._legCollection.find((leg) => leg.legCode === legCode);
  }

  getNumberOfSegmentsPerLeg(): Record<number, number> {
    return countPerLeg(this._legCollection, (leg) => leg.segments.length);
  }

  getSegmentCodesForAllLegs(): string[] {
    return this._legCollection.flatMap((leg) => leg.getSegmentCodes());
  }
}

const countPerLeg = (legs: readonly BookedLegUIModel[], count: (leg: BookedLegUIModel) => number) =>
  Object.fromEntries(legs.map((leg, index) => [index + 1, count(leg)]));
