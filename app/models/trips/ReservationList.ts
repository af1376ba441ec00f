import type { BookedLegUIModel } from './BookedLegUIModel';
import type { Reservation } from './Reservation';
import {
  toWarnings,
  type WarningCollectionUIModel,
  type WarningRecord,
} from './WarningCollectionUIModel';

export class ReservationList<Listed extends Reservation> {
  readonly _pnrCollection: Listed[];
  readonly warnings?: WarningCollectionUIModel;

  constructor(reservations: readonly Listed[], warnings?: readonly WarningRecord[] | null) {
    this._pnrCollection = [...reservations];
    const parsedWarnings = toWarnings(warnings);
    if (parsedWarnings) this.warnings = parsedWarnings;
  }

  getAllPNR(): Listed[] {
    return [...this._pnrCollection];
  }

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
   * Changes this list, so do not call it on a list that is in the store. A reservation without a
   * last name takes over the one that it replaces.
   */
  setPNRByIndex(index: number, pnr: Listed): void {
    const previous = this._pnrCollection[index];
    this._pnrCollection[index] =
      previous && this.lacksLastName(pnr)
        ? pnr.change({ lastName: previous.lastName } as Partial<Listed>)
        : pnr;
  }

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
