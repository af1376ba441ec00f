import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';

export const TRIP_RESET = 'TRIP_RESET';

/** A flight that this device is notified about. */
export interface TripCentralRegistration {
  _id: string;
  flightData: { number: string | number; departureDate: string; arrivalDate: string };
  deviceData: { status: string; deviceToken: string };
}

export type TripCentralState = TripCentralRegistration[];

export default createReducer<TripCentralState>([], {
  [ActionTypes.RETRIEVE_TRIP_CENTRAL_FLIGHTS.SUCCESS]: (
    state,
    { result }: ActionWith<{ result?: { _data?: unknown } }>,
  ) => (Array.isArray(result?._data) ? [...result._data] : state),
  [TRIP_RESET]: () => [],
});
