import TranslateManager from '#/config/TranslateManager';
import type { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import type { FlightStatusGroup } from '#/reducers/flightStatus';

/** "Cancún a Monterrey" */
export const describeRoute = (
  { segments }: FlightStatusGroup,
  airports: AirportsMapUIModel,
): string => {
  const from = airports.getAirportCityByCode(segments[0]?.segment.departureAirport ?? '');
  const to = airports.getAirportCityByCode(segments.at(-1)?.segment.arrivalAirport ?? '');
  return `${from} ${TranslateManager.get('NATIVE_FLIGHT_STATUS_TO')} ${to}`;
};
