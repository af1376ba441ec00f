import { BoardingPassUIModel, type BoardingPassRecord } from './BoardingPassUIModel';
import { WarningCollectionUIModel, type WarningRecord } from './WarningCollectionUIModel';

export interface BoardingPassCollectionRecord {
  items?: readonly BoardingPassRecord[];
  pnr?: string;
  warnings?: readonly WarningRecord[];
  itineraryPdf?: Record<string, unknown>;
  /** Set where the documents of the passes are stored apart from them; `withDocuments` adds them. */
  areDocumentsApart?: boolean;
}

/** The boarding passes of one leg, one for each traveller and flight. */
export class BoardingPassCollectionUIModel {
  readonly pnr?: string;
  readonly legCode: string;
  readonly items: readonly BoardingPassUIModel[];
  readonly itineraryPdf?: Record<string, unknown>;
  readonly warnings?: WarningCollectionUIModel;
  #arguments: [answer: BoardingPassCollectionRecord, legCode: string];

  constructor(answer: BoardingPassCollectionRecord, legCode: string) {
    this.#arguments = [answer, legCode];
    this.pnr = answer.pnr;
    this.legCode = legCode;
    this.items = (answer.items ?? []).map((pass) => new BoardingPassUIModel(pass));
    this.itineraryPdf = answer.itineraryPdf;
    if (answer.warnings) this.warnings = new WarningCollectionUIModel(answer.warnings);
  }

  /** What the collection was built from, which is how it is stored. Always the same list. */
  getConstructorArguments(): readonly [answer: BoardingPassCollectionRecord, legCode: string] {
    return this.#arguments;
  }

  get areDocumentsApart(): boolean {
    return this.#arguments[0].areDocumentsApart ?? false;
  }

  /** The same passes with the documents that were stored apart. Passes that came with their own keep them. */
  withDocuments({
    items,
    itineraryPdf,
  }: BoardingPassCollectionRecord): BoardingPassCollectionUIModel {
    const [answer, legCode] = this.#arguments;
    if (!this.areDocumentsApart) return this;
    const passes = answer.items?.map((pass, index) => ({ ...pass, ...items?.[index] }));
    const complete = new BoardingPassCollectionUIModel(
      { ...answer, items: passes, itineraryPdf },
      legCode,
    );
    complete.#arguments = this.#arguments;
    return complete;
  }

  /** Whether whoever has this pass sits on its flight: in an own seat, or on the lap of the adult before them. */
  hasSeat(pass: BoardingPassUIModel): boolean {
    const flight = pass.segmentStatus?.segment.segmentCode;
    const holder = this.items
      .slice(0, this.items.indexOf(pass) + 1)
      .findLast((each) => !each.isOnLap() && each.segmentStatus?.segment.segmentCode === flight);
    return holder?.hasSeat() ?? false;
  }

  /** The travellers, each once. */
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
