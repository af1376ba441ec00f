import { useSelector } from 'react-redux';

import { Spoken, Text, useTexts } from '#/components/text';
import { QV } from '#/models/cart/carriers';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { isExternalLeg } from '#/models/trips/checkinTiming';
import { describeDay, type ShownTime } from '#/models/trips/flightTimes';
import { getActiveSegment } from '#/models/trips/legProgress';
import { OperatingCarrierNames } from '#/models/trips/OperatingCarrierNames';
import type { RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import { VisualFlightInfo } from '../visual-flight-info';
import { describeTimes } from './describeLeg';

interface Props {
  leg: BookedLegUIModel;
  /** Tells from and to which; those that change on the way stand there already. */
  showsTerminals?: boolean;
}

/** From where to where a leg goes and when, as it stands now, and who flies it if the airline does not. */
export const LegRoute = ({ leg, showsTerminals = false }: Props) => {
  const market = useConfig();
  const { departureAirportCode: from, arrivalAirportCode: to } = leg;
  const { departure, arrival, leavesAt, plusDays } = describeTimes(leg, market);
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const t = useTexts();
  const say = (
    key: 'NATIVE_A11Y_FLIGHT_LEAVES' | 'NATIVE_A11Y_FLIGHT_ARRIVES',
    code: string,
    time: ShownTime,
  ) =>
    t(key, { city: airports.getAirportCityByCode(code) || code, time: time.newTime ?? time.time });
  const hasTerminals = showsTerminals && !leg.getTerminalChangeAndLayoverTime();
  const terminal = hasTerminals ? leg.getArrivalTerminal() : undefined;
  const terminalWords = terminal
    ? ` ${t('NATIVE_SEGMENT_DETAIL_ITEM_TERMINAL', { terminal })}.`
    : '';
  const words = `${say('NATIVE_A11Y_FLIGHT_LEAVES', from, departure)}. ${say('NATIVE_A11Y_FLIGHT_ARRIVES', to, arrival)}.${terminalWords}`;
  const carrier = leg.segments[0]?.operatingCarrier ?? '';
  const partner = isExternalLeg(leg) && carrier !== QV && OperatingCarrierNames[carrier];
  return (
    <>
      <Spoken words={words}>
        <VisualFlightInfo
          arrivalAirportCode={to}
          arrivalTerminal={terminal}
          arrivalTime={arrival}
          date={describeDay(leavesAt, market.language)}
          departureAirportCode={from}
          departureTerminal={hasTerminals ? leg.getBoardingTerminal() : undefined}
          departureTime={departure}
          leg={leg}
          numLegs={leg.segments.length - getActiveSegment(leg) + 1}
          plusDays={plusDays}
        />
      </Spoken>
      {partner && (
        <Text variant="caption" tone="quiet">
          {t('NATIVE_APP_OPERATED_BY', { airline: partner })}
        </Text>
      )}
    </>
  );
};
