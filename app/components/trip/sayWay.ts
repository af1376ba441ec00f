import { countText } from '#/components/text';
import TranslateManager from '#/config/TranslateManager';
import type { ShownTime, ShownWay } from '#/models/trips/flightTimes';

interface Cities {
  from: string;
  to: string;
}

const { get } = TranslateManager;

/** The new time of a flight that is late. */
const tell = ({ time, newTime }: ShownTime): string => newTime ?? time;

/** What a screen reader says of a flight: "Leaves Mérida at 22:00" and "Arrives in Cancún at 0:05, +1 day". */
export const sayWay = ({ departure, arrival, heardPlusDays }: ShownWay, { from, to }: Cities) => {
  const arrives =
    arrival.time && get('NATIVE_A11Y_FLIGHT_ARRIVES', { city: to, time: tell(arrival) });
  return {
    leaves: get('NATIVE_A11Y_FLIGHT_LEAVES', { city: from, time: tell(departure) }),
    arrives:
      heardPlusDays > 0 ? `${arrives}, ${countText('NATIVE_DAYS_LATER', heardPlusDays)}` : arrives,
  };
};
