import { BoardingPassUIModel, type BoardingPassRecord } from './BoardingPassUIModel';
import { WarningCollectionUIModel, type WarningRecord } from './WarningCollectionUIModel';

export interface BoardingPassAnswer {
  items?: readonly BoardingPassRecord[];
  pnr?: string;
  warnings?: readonly WarningRecord[];
  itineraryPdf?: Record<string, unknown>;
}

/** The boarding passes of one leg, one for each traveller and flight. */
export class BoardingPassCollectionUIModel {
  readonly pnr?: string;
  readonly legCode: string;
  readonly items: readonly BoardingPassUIModel[];
  readonly itineraryPdf?: Record<string, unknown>;
  readonly warnings?: WarningCollectionUIModel;
  readonly #answer: BoardingPassAnswer;

  constructor(answer: BoardingPassAnswer, legCode: string) {
    this.#answer = answer;
    this.pnr = answer.pnr;
    this.legCode = legCode;
    this.items = (answer.items ?? []).map((pass) => new BoardingPassUIModel(pass));
    this.itineraryPdf = answer.itineraryPdf;
    if (answer.warnings) this.warnings = new WarningCollectionUIModel(answer.warnings);
  }

  /** What the collection was built from, which is how it is stored. */
  getConstructorArguments(): [answer: BoardingPassAnswer, legCode: string] {
    return [this.#answer, this.legCode];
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
