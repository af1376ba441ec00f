import type { BaseModel } from '#/models/base/BaseModel';
import { OPERATION_TYPES, type OperationType } from '#/models/cart/operationTypes';

import { ApiVersionEnum, ServiceTypeEnum } from './apiEnums';
import { promiseCallDebounce, fetchLatest } from './promiseCallDebounce';
import { RavlinManager } from './ravlin/RavlinManager';

interface ReservationQuery {
  storeCode: string;
  lastName: string;
  operation: OperationType;
  /** Text of "X-QV-User-Auth". */
  authHeader: string;
}

/**
 * Reads a reservation's record. Everyone who asks for the same reservation while it is on its way
 * gets that one answer, and builds what he needs from it.
 */
export const fetchReservation = ({
  storeCode,
  lastName,
  operation,
  authHeader,
}: ReservationQuery): Promise<BaseModel> =>
  // A trip names its owner in capitals, a look-up as somebody has typed it.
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
