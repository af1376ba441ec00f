import { OPERATION_TYPES, type OperationType } from '#/models/cart/operationTypes';
import { type ManagePNRCollectionUIModel } from '#/models/trips/ManagePNRCollectionUIModel';
import { type PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import { ApiService } from '#/services/ApiService';
import { getAuthHeaderForFrequentFlyer, getAuthHeaderForTicket } from '#/services/headers';
import { type LookupType, lookupTypes } from '#/services/lookupTypes';
import { ActionTypes } from '#/store/asyncActions';

import {
  cancelOnOwnerChange,
  cancelOnTripRemoval,
  retryable,
  withFailureHandler,
} from './asyncHelpers';
import type { LookupParams } from './reservationActions';

const RESERVATION_CODE_LENGTH = 6;

function getAuthHeader(lookupType: LookupType, params: LookupParams): string {
  const { lastName } = params;
  if (lookupType === lookupTypes.TICKET) {
    return getAuthHeaderForTicket(params.ticketNumber, lastName);
  }
  if (lookupType === lookupTypes.FREQUENT_FLYER) {
    return getAuthHeaderForFrequentFlyer(
      lastName,
      params.frequentFlyerProgram,
      params.frequentFlyerNumber,
    );
  }
  console.error(`Invalid lookupType of ${lookupType}`);
  return '';
}

/** How analytics name the look-up: "PNR" for a reservation code. */
const getSearchType = (lookupType: LookupType, { ticketNumber = '' }: LookupParams) =>
  lookupType === lookupTypes.TICKET && ticketNumber.length === RESERVATION_CODE_LENGTH
    ? 'PNR'
    : lookupType;

/** Looks a reservation up, and keeps it among the trips. */
export const retrievePNR = retryable(
  (storefront: string, lookupType: LookupType, params: LookupParams, operation: OperationType) => ({
    type: ActionTypes.RETRIEVE_PNR,
    lookupType,
    searchType: getSearchType(lookupType, params),
    storefront,
    params,
    operation,
    getPromise: cancelOnOwnerChange(
      (): Promise<PNRCollectionUIModel | ManagePNRCollectionUIModel> =>
        ApiService.getPNR(
          storefront,
          params.lastName,
          operation,
          getAuthHeader(lookupType, params),
        ),
    ),
  }),
);

/** A look-up whose failure is told by whoever has asked, not by the error overlay. */
export const retrievePNRSilent = retryable(
  (storefront: string, lookupType: LookupType, params: LookupParams, operation: OperationType) =>
    withFailureHandler(retrievePNR(storefront, lookupType, params, operation), {
      onFailure: () => undefined,
    }),
);

/** The reservation as manage booking knows it, with one cart for all its legs. */
export const retrieveManagePNR = retryable(
  (
    storefront: string,
    lookupType: LookupType,
    params: LookupParams,
    operation: OperationType = OPERATION_TYPES.MANAGE,
  ) => ({
    type: ActionTypes.RETRIEVE_MANAGE_PNR,
    lookupType,
    storefront,
    params,
    operation,
    getPromise: cancelOnTripRemoval(params.ticketNumber)(() =>
      ApiService.getPNR(
        storefront,
        params.lastName,
        OPERATION_TYPES.MANAGE,
        getAuthHeader(lookupType, params),
      ),
    ),
  }),
);

/** The short form by which a trip is added. A reservation that is not found is an answer too: `hasError`. */
export const retrivePNRLight = retryable((lastName: string, pnrCode: string) => ({
  type: ActionTypes.RETRIVE_PNR_LIGHT,
  lastName,
  pnrCode,
  getPromise: cancelOnOwnerChange(() => ApiService.getPNRLight(lastName, pnrCode)),
}));
