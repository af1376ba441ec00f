import type { JsonRecord } from '../jsonRecords';

export interface Subscription {
  _id: string;
  flightData: JsonRecord;
  deviceData: JsonRecord;
  /** Flights of a subscribed trip about which the user wants no notifications. */
  mutedFlights?: readonly JsonRecord[];
}
