import type { BookedLegUIModel } from './BookedLegUIModel';
import type { Reservation } from './Reservation';
import {
  toWarnings,
  type WarningCollectionUIModel,
  type WarningRecord,
} from './WarningCollectionUIModel';

/** The reservations of one look-up, of one saved trip or of a member. */
export class ReservationList<Listed extends Reservation> {
  readonly _pnrCollection: Listed[];
  readonly warnings?: WarningCollectionUIModel;

  constructor(reservations: readonly Listed[], warnings?: readonly WarningRecord[] | null) {
    this._pnrCollection = [...reservations];
    const given = toWarnings(warnings);
    if (given) this.warnings = given;
  }

  getAllPNR(): Listed[] {
    return [...this._pnrCollection];
  }

  /** The legs of the first reservation. */
  getAllLegs(): BookedLegUIModel[] {
    return this._pnrCollection[0]?.getAllLegs() ?? [];
  }

  getPNRByIndex(index: number): Listed | undefined {
    return this._pnrCollection[index];
  }

  isEmpty(): boolean {
    return this._pnrCollection.length === 0;
  }

  getByPNRCode(pnrCode: string): Listed | undefined {
    return this._pnrCollection.find((pnr) => pnr.pnrCode === pnrCode);
  }

  /**
   * Replaces a reservation in this very list, which only the maker of a new list may do. A reservation
   * without a last name takes over the one of its predecessor.
   */
  setPNRByIndex(index: number, pnr: Listed): void {
    const former = this._pnrCollection[index];
    this._pnrCollection[index] =
      former && this.lacksLastName(pnr)
        ? pnr.change({ lastName: former.lastName } as Partial<Listed>)
        : pnr;
  }

  /** A copy of the list with one reservation replaced, for lists that the store holds. */
  withPNRByIndex(index: number, pnr: Listed): this {
    const copy = this.copy();
    copy.setPNRByIndex(index, pnr);
    return copy;
  }

  copy(): this {
    return Object.assign(Object.create(Object.getPrototypeOf(this)), this, {
      _pnrCollection: this.getAllPNR(),
    });
  }

  protected lacksLastName({ lastName }: Listed): boolean {
    return !lastName;
  }
}
