import { OPERATION_TYPES, type OperationType } from '#/models/cart/operationTypes';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { type LookupType, lookupTypes } from '#/services/lookupTypes';

interface Lookup {
  storefront: string;
  /** The action creator, bound to the store. */
  retrievePNR: (
    storefront: string,
    lookupType: LookupType,
    params: { lastName: string; ticketNumber: string },
    operation: OperationType,
  ) => Promise<unknown>;
}

/** Reads one reservation anew and answers it with one of its legs; nothing when that fails. */
export const retrievePNRWrapper = async (
  { retrievePNR, storefront }: Lookup,
  ticketNumber: string,
  lastName: string,
  legCode: string,
  operation: OperationType = OPERATION_TYPES.CHECKIN,
): Promise<{ pnr: PNRUIModel; leg?: BookedLegUIModel } | undefined> => {
  const params = { lastName, ticketNumber };
  const found = await retrievePNR(storefront, lookupTypes.TICKET, params, operation);
  const pnr = found instanceof PNRCollectionUIModel ? found.getPNRByIndex(0) : undefined;
  return pnr && { pnr, leg: pnr.getLegByCode(legCode) };
};
