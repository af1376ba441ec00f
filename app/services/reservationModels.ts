import { ManagePNRCollectionUIModel } from '#/models/trips/ManagePNRCollectionUIModel';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

/** What the light check-in look-up answers. */
export class PNRCheckinModel extends PNRCollectionUIModel {
  /** A last name that is the empty text, not a missing one, is taken over from the predecessor. */
  protected override lacksLastName({ lastName }: PNRUIModel): boolean {
    return lastName === '';
  }
}

/** What the light manage-booking look-up answers. */
export class PNRMYBModel extends ManagePNRCollectionUIModel {}
