import { toDate, type DateInput } from '#/config/dates';
import type { PassengerCounts } from '#/models/booking/passengerTypes';
import { TripTypes, type TripType } from '#/models/booking/tripTypes';
import type { FlightSearch } from '#/reducers/bookingState';
import type { RootState } from '#/store/asyncActions';

import { ANALYTICS_TIME_FORMAT } from './legParameters';

const DATE_FORMAT = 'YYYYMMDD';

/** "2ADT:0CHD:1INF" */
export const getPassengersHash = ({ ADULT, CHILD, INFANT }: PassengerCounts): string =>
  `${ADULT}ADT:${CHILD}CHD:${INFANT}INF`;

const ONE_WAY = 'OW';
const FLIGHT_TYPES: Readonly<Record<string, string | undefined>> = {
  [TripTypes.ONE_WAY]: ONE_WAY,
  [TripTypes.ROUND_TRIP]: 'RT',
  [TripTypes.MULTICITY]: 'MC',
};

export const getFlightType = (tripType?: string | null): string =>
  FLIGHT_TYPES[tripType ?? ''] ?? ONE_WAY;

const ROUND_TRIP_LEG_LABELS: readonly string[] = ['RT-IDA', 'RT-VUELTA'];

export const getFlightTypeByIndexLeg = (tripType?: string | null, legIndex = 0): string =>
  (tripType === TripTypes.ROUND_TRIP && ROUND_TRIP_LEG_LABELS[legIndex]) || ONE_WAY;

const ORDER_TRIP_TYPES: Readonly<Record<string, TripType | undefined>> = {
  ONEWAY: TripTypes.ONE_WAY,
  ROUNDTRIP: TripTypes.ROUND_TRIP,
  MULTICITY: TripTypes.MULTICITY,
};

export const getStandardizePurchaseOrderFlightType = (flightType?: string): TripType =>
  ORDER_TRIP_TYPES[flightType ?? ''] ?? TripTypes.ONE_WAY;

export const getSavedCardStatus = (isSaved?: boolean): string =>
  isSaved ? 'Card Saved' : 'Card Not Saved';

/** The format at the end of transaction ids. */
export const transformTime = (time?: DateInput): string =>
  toDate(time).format(ANALYTICS_TIME_FORMAT);

export const formatSearchDate = (date?: DateInput): string => toDate(date).format(DATE_FORMAT);

const LEG_INDEXES_BY_FLIGHT_TYPE: Readonly<Record<string, readonly number[] | undefined>> = {
  RT: [0, 1],
  MC: [0, 1, 2],
};

export const getLegFareType = ({ booking }: RootState, flightType = ONE_WAY): string =>
  (LEG_INDEXES_BY_FLIGHT_TYPE[flightType] ?? [0])
    .map((leg) => booking.bookingShoppingCart?.getLegFareType(leg))
    .join(':');

export const getDates = (
  { departing, returning }: Pick<FlightSearch, 'departing' | 'returning'>,
  flightType = ONE_WAY,
): string =>
  flightType === 'RT'
    ? `${formatSearchDate(departing)}:${formatSearchDate(returning)}`
    : formatSearchDate(departing);

export const getRecentSearch = ({ booking }: RootState): FlightSearch | undefined =>
  booking.recentSearches[0];

export const getFlightTypeFromSearch = (state: RootState): string =>
  getRecentSearch(state)?.flightType || TripTypes.ONE_WAY;
