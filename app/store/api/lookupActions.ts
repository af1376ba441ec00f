import { OPERATION_TYPES, type OperationType } from '#/models/cart/operationTypes';
import { type ManagePNRCollectionUIModel } from '#/models/trips/ManagePNRCollectionUIModel';
import { type PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import type { LookupParams } from '#/reducers/foundReservations';
import { ApiService } from '#/services/ApiService';
import { getAuthHeaderForFrequentFlyer, getAuthHeaderForTicket } from '#/services/headers';
import { type LookupType, lookupTypes } from '#/services/lookupTypes';
import { ActionTypes } from '#/store/asyncActions';

import { isSameOwner, isTripStillStored, retryable, withFailureHandler } from './asyncHelpers';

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

const getSearchType = (lookupType: LookupType, { ticketNumber = '' }: LookupParams) =>
  lookupType === lookupTypes.TICKET && ticketNumber.length === RESERVATION_CODE_LENGTH
    ? 'PNR'
    : lookupType;

export const retrievePNR = retryable(
  (storefront: string, lookupType: LookupType, params: LookupParams, operation: OperationType) => ({
    type: ActionTypes.RETRIEVE_PNR,
    lookupType,
    searchType: getSearchType(lookupType, params),
    storefront,
    params,
    operation,
    getPromise: (): Promise<PNRCollectionUIModel | ManagePNRCollectionUIModel> =>
      ApiService.getPNR(storefront, params.lastName, operation, getAuthHeader(lookupType, params)),
    isCurrent: isSameOwner,
  }),
);

export const retrievePNRSilent = retryable(
  (storefront: string, lookupType: LookupType, params: LookupParams, operation: OperationType) =>
    withFailureHandler(retrievePNR(storefront, lookupType, params, operation), {
      onFailure: () => undefined,
    }),
);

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
    getPromise: () =>
      ApiService.getPNR(
        storefront,
        params.lastName,
        OPERATION_TYPES.MANAGE,
        getAuthHeader(lookupType, params),
      ),
    isCurrent: isTripStillStored(params.ticketNumber),
  }),
);

export const retrivePNRLight = retryable((lastName: string, pnrCode: string) => ({
  type: ActionTypes.RETRIVE_PNR_LIGHT,
  lastName,
  pnrCode,
  getPromise: () => ApiService.getPNRLight(lastName, pnrCode),
  isCurrent: isSameOwner,
}));
