import dayjs from '#/config/dates/dateLibrary';
import { now } from '#/platform/clock';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { keepOnly } from './keepOnly';
import type { Leaving } from './leaving';

const TRIP_RESET = 'TRIP_RESET';

/** A flight that this device is notified about. That of a followed trip also has its code. */
export interface TripCentralRegistration {
  _id: string;
  flightData: {
    pnr?: string;
    number: string | number;
    departureDate: string;
    arrivalDate: string;
  };
  deviceData: { status: string; deviceToken: string };
}

type TripCentralState = TripCentralRegistration[];

/** Whether the status of a flight is still asked for: it lands, or landed, within a day. */
export const isLive = ({ deviceData, flightData }: TripCentralRegistration): boolean =>
  deviceData?.status === 'ACTIVE' &&
  Math.abs(dayjs(flightData?.arrivalDate).diff(now(), 'day')) <= 1;

/** The codes of the trips of which this device hears, whoever has booked them. */
export const listFollowedTrips = (registrations: TripCentralState): string[] => [
  ...new Set(registrations.flatMap(({ flightData: { pnr } }) => pnr ?? [])),
];

export default createReducer<TripCentralState>()([], {
  [ActionTypes.RETRIEVE_TRIP_CENTRAL_FLIGHTS.SUCCESS]: (
    state,
    { result }: ActionWith<{ result?: { _data?: unknown } }>,
  ) => (Array.isArray(result?._data) ? [...result._data] : state),
  [ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS]: (state, { isAutomatic }: ActionWith<Leaving>) =>
    isAutomatic ? keepOnly(state, ({ flightData }) => Boolean(flightData.pnr)) : [],
  [TRIP_RESET]: () => [],
});
