import TranslateManager from '#/config/TranslateManager';
import type { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import type { FlightStatusGroup } from '#/reducers/flightStatus';

export const getCityName = (airports: AirportsMapUIModel, code = ''): string =>
  airports.getAirportByCode(code)?.city || code;

export const describeRoute = (
  { segments }: FlightStatusGroup,
  airports: AirportsMapUIModel,
): string => {
  const from = getCityName(airports, segments[0]?.segment.departureAirport);
  const to = getCityName(airports, segments.at(-1)?.segment.arrivalAirport);
  return `${from} ${TranslateManager.get('NATIVE_FLIGHT_STATUS_TO')} ${to}`;
};
