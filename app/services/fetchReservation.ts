import type { BaseModel } from '#/models/base/BaseModel';
import { OPERATION_TYPES, type OperationType } from '#/models/cart/operationTypes';

import { ApiVersionEnum, ServiceTypeEnum } from './apiEnums';
import { promiseCallDebounce, fetchLatest } from './promiseCallDebounce';
import { RavlinManager } from './ravlin/RavlinManager';

interface ReservationQuery {
  storeCode: string;
  lastName: string;
  operation: OperationType;
  authHeader: string;
}

/**
 * Fetches the record of a reservation. Parallel calls for the same reservation share one response,
 * and each builds its own models from it.
 */
export const fetchReservation = ({
  storeCode,
  lastName,
  operation,
  authHeader,
}: ReservationQuery): Promise<BaseModel> =>
  // Stored trips have the last name in capitals, and a search has it as the user entered it.
  fetchLatest(() =>
    promiseCallDebounce(
      {
        storeCode,
        operation,
        owner: lastName.toUpperCase(),
        reservation: authHeader.toUpperCase(),
      },
      () =>
        RavlinManager.get(
          ApiVersionEnum.V2,
          ServiceTypeEnum.GLOBAL,
          operation === OPERATION_TYPES.MANAGE ? 'manage' : 'pnr',
          {
            params: {
              storeCode,
              posCode: operation === OPERATION_TYPES.CHECKIN ? 'CHECKIN-MOBILE' : 'MYB-MOBILE',
              altivaUpgrade: 'true',
            },
            headers: { 'X-QV-User-Auth': authHeader },
          },
          (record) => record,
        ),
    ),
  );
