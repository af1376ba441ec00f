import { useSelector } from 'react-redux';

import { Spoken, Text, useTexts } from '#/components/text';
import { QV } from '#/models/cart/carriers';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { isExternalLeg } from '#/models/trips/checkinTiming';
import type { ShownTime } from '#/models/trips/flightTimes';
import { OperatingCarrierNames } from '#/models/trips/OperatingCarrierNames';
import type { RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import { VisualFlightInfo } from '../visual-flight-info';
import { describeTimes } from './describeLeg';

interface Props {
  leg: BookedLegUIModel;
  /** Tells where it arrives; terminals that change on the way stand there already. */
  showsTerminal?: boolean;
}

/** From where to where a leg goes and when, as it stands now, and who flies it if the airline does not. */
export const LegRoute = ({ leg, showsTerminal = false }: Props) => {
  const market = useConfig();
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
  const terminal =
    showsTerminal && !leg.getTerminalChangeAndLayoverTime() ? leg.getArrivalTerminal() : undefined;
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
          departureAirportCode={from}
          departureTime={departure}
          leg={leg}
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
