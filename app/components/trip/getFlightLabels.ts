import { translatePlural } from '#/components/text';
import TranslateManager from '#/config/TranslateManager';
import type { ShownTime, ShownTimes } from '#/models/trips/flightTimes';

interface Cities {
  from: string;
  to: string;
}

const { get } = TranslateManager;

const getExpectedTime = ({ time, estimatedTime }: ShownTime): string => estimatedTime ?? time;

export const getFlightLabels = (
  { departure, arrival, accessiblePlusDays }: ShownTimes,
  { from, to }: Cities,
) => {
  const arrives =
    arrival.time && get('NATIVE_A11Y_FLIGHT_ARRIVES', { city: to, time: getExpectedTime(arrival) });
  return {
    leaves: get('NATIVE_A11Y_FLIGHT_LEAVES', { city: from, time: getExpectedTime(departure) }),
    arrives:
      accessiblePlusDays > 0
        ? `${arrives}, ${translatePlural('NATIVE_DAYS_LATER', accessiblePlusDays)}`
        : arrives,
  };
};
