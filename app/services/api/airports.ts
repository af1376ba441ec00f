import { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import { AirportsMapTransformer } from '#/models/trips/transformers/AirportsMapTransformer';

import { ApiVersionEnum, ServiceTypeEnum } from '../apiEnums';
import { RavlinManager } from '../ravlin/RavlinManager';

const { V2 } = ApiVersionEnum;
const { BOOKING } = ServiceTypeEnum;

export const getAirports = (storeCode: string): Promise<AirportsMapUIModel> =>
  RavlinManager.get(
    V2,
    BOOKING,
    'airports',
    { params: { storeCode, posCode: 'BOOKING-MOBILE' } },
    (record) => new AirportsMapUIModel(AirportsMapTransformer.fromAPIModel(record)),
  );

export interface NearbyAirportsQuery {
  countryCode?: string;
  latitude: number;
  longitude: number;
  /** In kilometers. */
  radius: number;
}

export const getNearbyAirports = (query: NearbyAirportsQuery): Promise<string[]> =>
  RavlinManager.get(V2, BOOKING, 'nearbyAirports', { params: { ...query } }, (record) =>
    record.toJson<string[]>(),
  );
