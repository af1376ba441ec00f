import type { ReservationSource } from '#/models/trips/mergeReservation';
import { ManagePNRCollectionUIModel } from '#/models/trips/ManagePNRCollectionUIModel';
import type { ManagePNRUIModel } from '#/models/trips/ManagePNRUIModel';
import { pickHold } from '#/models/trips/onHold';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { ReservationList } from '#/models/trips/ReservationList';

import type { ActionWith } from './createReducer';
import { generateCarts } from './generateCarts';

/** With what a reservation was looked for. `ticketNumber` may be a reservation code. */
interface LookupParams {
  lastName?: string;
  ticketNumber?: string;
  frequentFlyerNumber?: string | null;
  frequentFlyerProgram?: string | null;
}

/** The success of a reservation look-up, of check-in or of manage booking. */
export type ReservationsFoundAction = ActionWith<{
  operation: string;
  result: ReservationList<PNRUIModel> | ManagePNRCollectionUIModel | ManagePNRUIModel;
  params: LookupParams;
  /** Only a saved trip was to be read anew, so one that was removed meanwhile stays away. */
  isRefresh?: boolean;
  /** The member whose trips the found ones become. */
  owner?: string;
  /** The last name of whoever adds the found ones; nobody does who only reads theirs anew. */
  addedAs?: string;
}>;

/** Turns the answer of a manage-booking look-up into the form in which trips are kept. */
export function ManagePNRUIModelToPNRUIModel({
  result,
  params,
}: {
  result: ManagePNRCollectionUIModel | ManagePNRUIModel;
  params?: LookupParams;
}): PNRCollectionUIModel {
  const found = result instanceof ManagePNRCollectionUIModel ? result.getPNRByIndex(0) : result;
  if (!found) return new PNRCollectionUIModel({ items: [] });
  const { cart, legs, pnrCode, reservationStatus, flightItineraryType, clid } = found;
  return new PNRCollectionUIModel({
    items: [
      {
        carts: generateCarts(cart, legs.getAllLegs()),
        pnrCode,
        lastName: params?.lastName,
        legs: legs.getAllLegs(),
        reservationStatus,
        ...pickHold(found),
        flightItineraryType,
        clid,
        isCalledCheckin: false,
      },
    ],
  });
}

const toPNRCollection = ({
  result,
  params,
}: ReservationsFoundAction): ReservationList<PNRUIModel> =>
  result instanceof ReservationList ? result : ManagePNRUIModelToPNRUIModel({ result, params });

/** The reservations that were found, with the mark of the look-up that found them. */
export function getFoundReservations(action: ReservationsFoundAction) {
  const found = toPNRCollection(action);
  const isManage = action.operation === 'MANAGE';
  const mark = {
    ...(isManage ? { isCalledManage: true } : { isCalledCheckin: true }),
    owner: action.owner,
    addedAs: action.addedAs,
  };
  const source: ReservationSource = isManage ? 'manage' : 'checkin';
  return {
    reservations: found.getAllPNR().map((pnr) => pnr.change(mark)),
    warnings: found.warnings?.collection,
    source,
  };
}
