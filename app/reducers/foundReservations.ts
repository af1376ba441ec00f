import { foldAccents } from '#/models/trips/accentFolding';
import type { ReservationSource } from '#/models/trips/mergeReservation';
import { ManagePNRCollectionUIModel } from '#/models/trips/ManagePNRCollectionUIModel';
import type { ManagePNRUIModel } from '#/models/trips/ManagePNRUIModel';
import { pickHold } from '#/models/trips/onHold';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { ReservationList } from '#/models/trips/ReservationList';

import type { ActionWith } from './createReducer';
import { generateCarts } from './generateCarts';

export interface LookupParams {
  lastName: string;
  /** A reservation code of 6 characters or a ticket number of 13. */
  ticketNumber?: string;
  frequentFlyerNumber?: string | null;
  frequentFlyerProgram?: string | null;
}

export type ReservationsFoundAction = ActionWith<{
  operation: string;
  result: ReservationList<PNRUIModel> | ManagePNRCollectionUIModel | ManagePNRUIModel;
  params: LookupParams;
  /**
   * Only updates stored trips, so that a trip that the user has removed meanwhile does not come
   * back.
   */
  isRefresh?: boolean;
  owner?: string;
  addedAs?: string;
}>;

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

export function getFoundReservations(action: ReservationsFoundAction) {
  const found = toPNRCollection(action);
  const isManage = action.operation === 'MANAGE';
  const changes = {
    ...(isManage ? { isCalledManage: true } : { isCalledCheckin: true }),
    owner: action.owner,
    addedAs: action.addedAs,
  };
  const source: ReservationSource = isManage ? 'manage' : 'checkin';
  return {
    // Once all travelers are checked in, the server may send none of their names. Without a last
    // name, the trip could not be fetched again.
    reservations: found
      .getAllPNR()
      .map((pnr) =>
        pnr.change({ ...changes, lastName: pnr.lastName || foldAccents(action.params.lastName) }),
      ),
    warnings: found.warnings?.collection,
    source,
  };
}
