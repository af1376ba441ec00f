import { useTexts } from '#/components/text';
import { FlightPlace, FlightStop, FlightWay } from '#/components/trip/flight-part';
import type { ColorKey } from '#/config/theme';
import type { WallClock } from '#/models/trips/dates';
import { describeDay, describeWay } from '#/models/trips/flightTimes';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import { useConfig } from '#/store/storeHooks';

interface Props {
  flight: SegmentUIModel;
  color: ColorKey;
}

const countMinutes = (from?: WallClock, to?: WallClock) =>
  from && to ? to.diff(from, 'minute') : undefined;

/** Where and when a flight begins and ends, on one line. */
export const FlightEnds = ({ flight, color }: Props) => {
  const t = useTexts();
  const market = useConfig();
  const { departureDateTime, arrivalDateTime, flightStatus: status } = flight;
  const { thruFlightStopsSegments: stops = [] } = flight;
  const { departure, arrival, leavesAt, plusDays } = describeWay(
    { status, planned: departureDateTime, expected: flight.estimatedDepartureTime },
    { status, planned: arrivalDateTime, expected: flight.estimatedArrivalTime },
    market,
  );
  return (
    <FlightWay color={color}>
      <FlightPlace
        isNarrow
        {...departure}
        code={flight.departureAirport}
        day={describeDay(leavesAt, market.language)}
        terminal={flight.boardingTerminal}
      />
      {stops
        .slice(1)
        .map(({ departureAirportCode: code = '', departureDateTime: leavesAgainAt }, index) => (
          <FlightStop
            isNarrow
            key={code}
            code={code}
            minutes={countMinutes(stops[index]?.arrivalDateTime, leavesAgainAt)}
          />
        ))}
      <FlightPlace
        isNarrow
        {...arrival}
        code={flight.arrivalAirport}
        day={plusDays > 0 && t('NATIVE_FLIGHT_DETAIL_NEXT_DAY')}
        terminal={flight.arrivalTerminal}
      />
    </FlightWay>
  );
};
