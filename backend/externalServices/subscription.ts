import type { JsonRecord } from '../jsonRecords';

/** A flight or trip that a device is told about. */
export interface Subscription {
  _id: string;
  flightData: JsonRecord;
  deviceData: JsonRecord;
}
