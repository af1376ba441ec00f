import { OPERATION_TYPES, type OperationType } from '#/models/cart/operationTypes';
import { BoardingPassCollectionUIModel } from '#/models/trips/BoardingPassCollectionUIModel';
import { FlightStatusCollectionUIModel } from '#/models/trips/FlightStatusCollectionUIModel';
import { ManagePNRCollectionUIModel } from '#/models/trips/ManagePNRCollectionUIModel';
import type { PnrLightResponse } from '#/models/trips/pnrLight';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import { BoardingPassCollectionTransformer } from '#/models/trips/transformers/BoardingPassTransformer';
import { FlightStatusCollectionTransformer } from '#/models/cart/FlightStatusCollectionTransformer';
import {
  ManagePNRCollectionTransformer,
  PNRCollectionTransformer,
} from '#/models/cart/PNRTransformers';

import { ApiRepository } from '../ApiRepository';
import { ApiVersionEnum, ServiceTypeEnum } from '../apiEnums';
import { FLOW, POS, client, toHeaderText, x_clientkey } from '../headers';
import { promiseCallDebounce, fetchLatest } from '../promiseCallDebounce';
import { RavlinManager } from '../ravlin/RavlinManager';
import { fetchReservation } from '../fetchReservation';

const { V2 } = ApiVersionEnum;
const { GLOBAL } = ServiceTypeEnum;

export function getPNR(
  storeCode: string,
  lastName: string,
  operation: 'MANAGE',
  authHeader: string,
): Promise<ManagePNRCollectionUIModel>;
export function getPNR(
  storeCode: string,
  lastName: string,
  operation: Exclude<OperationType, 'MANAGE'>,
  authHeader: string,
): Promise<PNRCollectionUIModel>;
export function getPNR(
  storeCode: string,
  lastName: string,
  operation: OperationType,
  authHeader: string,
): Promise<PNRCollectionUIModel | ManagePNRCollectionUIModel>;
export async function getPNR(
  storeCode: string,
  lastName: string,
  operation: OperationType,
  authHeader: string,
): Promise<PNRCollectionUIModel | ManagePNRCollectionUIModel> {
  const record = await fetchReservation({ storeCode, lastName, operation, authHeader });
  if (operation === OPERATION_TYPES.MANAGE) {
    return new ManagePNRCollectionUIModel(ManagePNRCollectionTransformer.fromAPIModel(record));
  }
  return new PNRCollectionUIModel(PNRCollectionTransformer.fromAPIModel(record));
}

export const getPNRLight = (lastName: string, pnr: string): Promise<PnrLightResponse> =>
  ApiRepository.getPnrLightRecord({
    endpoint: 'pnrLight',
    params: { pnr, lastName },
    headers: { ...x_clientkey, ...POS, ...FLOW, ...client },
  });

export const getBoardingPasses = (
  storeCode: string,
  pnr: string,
  legCode: string,
  language: string,
): Promise<BoardingPassCollectionUIModel> =>
  fetchLatest(() =>
    promiseCallDebounce({ storefront: storeCode, pnrCode: pnr, legCode, language }, () =>
      RavlinManager.get(
        V2,
        GLOBAL,
        'boardingPass',
        { params: { pnr, storeCode, posCode: 'CHECKIN-MOBILE', legCode, language } },
        (record) =>
          new BoardingPassCollectionUIModel(
            BoardingPassCollectionTransformer.fromAPIModel(record),
            legCode,
          ),
        true,
      ),
    ),
  );

export const sendEmailBoardingPassRequest = (
  storeCode: string,
  language: string,
  email: string,
  boardingPassId: string,
  legCode: string,
  ticketNumbers?: string | readonly string[],
) =>
  RavlinManager.post(V2, GLOBAL, 'emailBoardingPass', {
    params: {
      storeCode,
      language,
      posCode: 'MOBILE',
      email,
      boardingPassId,
      ticketNumbers,
      legCode,
    },
    jsonExpected: false,
  });

export const sendEmailItineraryRequest = (
  storeCode: string,
  language: string,
  email: string,
  lastName: string,
  reservation: string,
  transactionId?: string,
  pnr?: string,
) =>
  RavlinManager.post(V2, GLOBAL, 'emailReceipt', {
    params: { storeCode, language, posCode: 'MOBILE', email, transactionId, pnr },
    headers: {
      'X-QV-User-Auth': `PNR name=${toHeaderText(lastName)},reservation=${toHeaderText(reservation)}`,
    },
    jsonExpected: false,
  });

export type FlightStatusQuery =
  | { flightNumber: string | number; date?: string }
  | { origin: string; destination: string; date?: string };

/**
 * Parallel calls share one request: for each subscribed flight of a connection, the app refreshes
 * all subscribed flights.
 */
export const getFlightStatus = (
  storeCode: string,
  departureDate: string,
  search: FlightStatusQuery,
): Promise<FlightStatusCollectionUIModel> => {
  const params = { storeCode, posCode: 'CHECKIN-MOBILE', departureDate, ...search };
  return promiseCallDebounce({ endpoint: 'flightStatus', ...params }, () =>
    RavlinManager.get(
      V2,
      GLOBAL,
      'flightStatus',
      { params },
      (record) =>
        new FlightStatusCollectionUIModel(FlightStatusCollectionTransformer.fromAPIModel(record)),
    ),
  );
};

const createWaitingListFetcher =
  (endpoint: 'standByList' | 'upgradeList') =>
  (storeCode: string, language: string, legCode: string) =>
    RavlinManager.get(
      V2,
      GLOBAL,
      endpoint,
      { params: { storeCode, posCode: 'CHECKIN-MOBILE', language, legCode } },
      (record) => record,
    );

export const getStandByList = createWaitingListFetcher('standByList');
export const getUpgradeList = createWaitingListFetcher('upgradeList');
