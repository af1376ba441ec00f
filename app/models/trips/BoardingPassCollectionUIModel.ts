import { BoardingPassUIModel, type BoardingPassRecord } from './BoardingPassUIModel';
import { WarningCollectionUIModel, type WarningRecord } from './WarningCollectionUIModel';

export interface BoardingPassCollectionRecord {
  items?: readonly BoardingPassRecord[];
  pnr?: string;
  warnings?: readonly WarningRecord[];
  itineraryPdf?: Record<string, unknown>;
  /** True if the documents of the passes are stored separately. `withDocuments` adds them. */
  areDocumentsApart?: boolean;
}

export class BoardingPassCollectionUIModel {
  readonly pnr?: string;
  readonly legCode: string;
  readonly items: readonly BoardingPassUIModel[];
  readonly itineraryPdf?: Record<string, unknown>;
  readonly warnings?: WarningCollectionUIModel;
  #arguments: [answer: BoardingPassCollectionRecord, legCode: string];

  constructor(record: BoardingPassCollectionRecord, legCode: string) {
    this.#arguments = [record, legCode];
    this.pnr = record.pnr;
    this.legCode = legCode;
    this.items = (record.items ?? []).map((pass) => new BoardingPassUIModel(pass));
    this.itineraryPdf = record.itineraryPdf;
    if (record.warnings) this.warnings = new WarningCollectionUIModel(record.warnings);
  }

  /**
   * Returns the arguments from which the stored collection is built again. The result is always the
   * same object.
   */
  getConstructorArguments(): readonly [answer: BoardingPassCollectionRecord, legCode: string] {
    return this.#arguments;
  }

  get areDocumentsApart(): boolean {
    return this.#arguments[0].areDocumentsApart ?? false;
  }

  withDocuments({
    items,
    itineraryPdf,
  }: BoardingPassCollectionRecord): BoardingPassCollectionUIModel {
    const [record, legCode] = this.#arguments;
    if (!this.areDocumentsApart) return this;
    const passes = record.items?.map((pass, index) => ({ ...pass, ...items?.[index] }));
    const complete = new BoardingPassCollectionUIModel(
      { ...record, items: passes, itineraryPdf },
      legCode,
    );
    complete.#arguments = this.#arguments;
    return complete;
  }

  /**
   * True if the traveler has a seat on the flight. An infant has one if the adult with the previous
   * pass does.
   */
  hasSeat(pass: BoardingPassUIModel): boolean {
    const flight = pass.segmentStatus?.segment.segmentCode;
    const holder = this.items
      .slice(0, this.items.indexOf(pass) + 1)
      .findLast(
        (candidate) =>
          !candidate.isOnLap() && candidate.segmentStatus?.segment.segmentCode === flight,
      );
    return holder?.hasSeat() ?? false;
  }

  getAllTravelers() {
    const firstPasses = new Map<string | undefined, BoardingPassUIModel>();
    for (const pass of this.items) {
      if (!firstPasses.has(pass.ticketNumber)) firstPasses.set(pass.ticketNumber, pass);
    }
    return [...firstPasses.values()].map((pass) => ({
      fullName: pass.getTravelerName(),
      firstName: pass.firstName,
      lastName: pass.lastName,
      ticketNumber: pass.ticketNumber,
      googleWalletPass: pass.googleWalletPass,
    }));
  }
}
