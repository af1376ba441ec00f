import { PNRUIModel, type PNRRecord } from './PNRUIModel';
import { ReservationList } from './ReservationList';
import type { WarningRecord } from './WarningCollectionUIModel';

interface PNRCollectionRecord {
  items?: readonly (PNRRecord | PNRUIModel)[];
  warnings?: readonly WarningRecord[] | null;
}

/**
 * The result of a check-in look-up, normally with one reservation. A saved trip has the same form.
 */
export class PNRCollectionUIModel extends ReservationList<PNRUIModel> {
  constructor({ items = [], warnings }: PNRCollectionRecord) {
    super(
      items.map((item) => (item instanceof PNRUIModel ? item : new PNRUIModel(item))),
      warnings,
    );
  }
}
