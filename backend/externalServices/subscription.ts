import type { JsonRecord } from '../jsonRecords';

/** A flight or trip about which a device gets notifications. */
export interface Subscription {
  _id: string;
  flightData: JsonRecord;
  deviceData: JsonRecord;
}
