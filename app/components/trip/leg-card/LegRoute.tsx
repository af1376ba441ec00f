import { useSelector } from 'react-redux';

import { AccessibleGroup, Text, useTranslations } from '#/components/text';
import { QV } from '#/models/cart/carriers';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { isExternalLeg } from '#/models/trips/checkinTiming';
import { formatDay } from '#/models/trips/flightTimes';
import { getActiveSegment } from '#/models/trips/legProgress';
import { OperatingCarrierNames } from '#/models/trips/OperatingCarrierNames';
import type { RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import { getFlightLabels } from '../getFlightLabels';
import { VisualFlightInfo } from '../visual-flight-info';
import { getLegSchedule } from './legTexts';

interface Props {
  leg: BookedLegUIModel;
  /** Tells from and to which; those that change on the way stand there already. */
  showsTerminals?: boolean;
}

/** From where to where a leg goes and when, as it stands now, and who flies it if the airline does not. */
export const LegRoute = ({ leg, showsTerminals = false }: Props) => {
  const market = useConfig();
  const { departureAirportCode: from, arrivalAirportCode: to } = leg;
  const way = getLegSchedule(leg, market);
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const t = useTranslations();
  const nameCity = (code: string) => airports.getAirportCityByCode(code) || code;
  const hasTerminals = showsTerminals && !leg.getTerminalChangeAndLayoverTime();
  const boardingTerminal = hasTerminals ? leg.getBoardingTerminal() : undefined;
  const arrivalTerminal = hasTerminals ? leg.getArrivalTerminal() : undefined;
  const day = formatDay(way.leavesAt, market.language);
  const { leaves, arrives } = getFlightLabels(way, { from: nameCity(from), to: nameCity(to) });
  const sayEnd = (words: string, terminal?: string | null) =>
    terminal ? `${words}, ${t('NATIVE_SEGMENT_DETAIL_ITEM_TERMINAL', { terminal })}` : words;
  const words = [
    day,
    sayEnd(leaves, boardingTerminal),
    ...(arrives ? [sayEnd(arrives, arrivalTerminal)] : []),
  ];
  const carrier = leg.firstFlight?.getOperatingCarrier() ?? '';
  const partner = isExternalLeg(leg) && carrier !== QV && OperatingCarrierNames[carrier];
  return (
    <>
      <AccessibleGroup label={`${words.join('. ')}.`}>
        <VisualFlightInfo
          arrivalAirportCode={to}
          arrivalTerminal={arrivalTerminal}
          arrivalTime={way.arrival}
          date={day}
          departureAirportCode={from}
          departureTerminal={boardingTerminal}
          departureTime={way.departure}
          leg={leg}
          numLegs={leg.segments.length - getActiveSegment(leg) + 1}
          plusDays={way.plusDays}
        />
      </AccessibleGroup>
      {partner && (
        <Text variant="caption" tone="secondary">
          {t('NATIVE_APP_OPERATED_BY', { airline: partner })}
        </Text>
      )}
    </>
  );
};
