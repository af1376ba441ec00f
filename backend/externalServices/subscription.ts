import type { JsonRecord } from '../jsonRecords';

export interface Subscription {
  _id: string;
  flightData: JsonRecord;
  deviceData: JsonRecord;
}
