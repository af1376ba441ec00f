import { ManagePNRUIModel, type ManagePNRRecord } from './ManagePNRUIModel';
import {
  toWarnings,
  type WarningCollectionUIModel,
  type WarningRecord,
} from './WarningCollectionUIModel';

interface ManagePNRCollectionRecord {
  items?: readonly (ManagePNRRecord | ManagePNRUIModel)[];
  warnings?: readonly WarningRecord[] | null;
}

export class ManagePNRCollectionUIModel {
  readonly _managePnrCollection: readonly ManagePNRUIModel[];
  readonly warnings?: WarningCollectionUIModel;

  constructor({ items = [], warnings }: ManagePNRCollectionRecord) {
    this._managePnrCollection = items.map((item) =>
      item instanceof ManagePNRUIModel ? item : new ManagePNRUIModel(item),
    );
    const parsedWarnings = toWarnings(warnings);
    if (parsedWarnings) this.warnings = parsedWarnings;
  }

  getAllPNR(): ManagePNRUIModel[] {
    return [...this._managePnrCollection];
  }

  getPNRByIndex(index: number): ManagePNRUIModel | undefined {
    return this._managePnrCollection[index];
  }

  isEmpty(): boolean {
    return this._managePnrCollection.length === 0;
  }
}
