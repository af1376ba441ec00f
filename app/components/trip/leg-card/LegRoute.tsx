import { useSelector } from 'react-redux';

import { Spoken, useTexts } from '#/components/text';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { Market, ShownTime } from '#/models/trips/flightTimes';
import type { RootState } from '#/store/asyncActions';

import { VisualFlightInfo } from '../visual-flight-info';
import { describeTimes } from './describeLeg';

interface Props extends Market {
  leg: BookedLegUIModel;
}

/** From where to where a leg goes and when, as it stands now. */
export const LegRoute = ({ leg, ...market }: Props) => {
  const { departureAirportCode: from, arrivalAirportCode: to } = leg;
  const { departure, arrival, plusDays } = describeTimes(leg, market);
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const t = useTexts();
  const say = (
    key: 'NATIVE_A11Y_FLIGHT_LEAVES' | 'NATIVE_A11Y_FLIGHT_ARRIVES',
    code: string,
    time: ShownTime,
  ) =>
    t(key, { city: airports.getAirportCityByCode(code) || code, time: time.newTime ?? time.time });
  const words = `${say('NATIVE_A11Y_FLIGHT_LEAVES', from, departure)}. ${say('NATIVE_A11Y_FLIGHT_ARRIVES', to, arrival)}.`;
  return (
    <Spoken words={words}>
      <VisualFlightInfo
        arrivalAirportCode={to}
        arrivalTime={arrival}
        departureAirportCode={from}
        departureTime={departure}
        leg={leg}
        plusDays={plusDays}
      />
    </Spoken>
  );
};
