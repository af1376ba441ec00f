import { PNRUIModel, type PNRRecord } from './PNRUIModel';
import { ReservationList } from './ReservationList';
import type { WarningRecord } from './WarningCollectionUIModel';

interface PNRCollectionRecord {
  items?: readonly (PNRRecord | PNRUIModel)[];
  warnings?: readonly WarningRecord[] | null;
}

/** The reservations of one check-in look-up, normally one; also one entry of the saved trips. */
export class PNRCollectionUIModel extends ReservationList<PNRUIModel> {
  constructor({ items = [], warnings }: PNRCollectionRecord) {
    super(
      items.map((item) => (item instanceof PNRUIModel ? item : new PNRUIModel(item))),
      warnings,
    );
  }
}
