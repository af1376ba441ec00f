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
  /**
   * Has no effect if the travelers change terminals on the way: those terminals are always shown.
   */
  showsTerminals?: boolean;
}

export const LegRoute = ({ leg, showsTerminals = false }: Props) => {
  const market = useConfig();
  const { departureAirportCode: from, arrivalAirportCode: to } = leg;
  const schedule = getLegSchedule(leg, market);
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const t = useTranslations();
  const getCityName = (code: string) => airports.getAirportCityByCode(code) || code;
  const hasTerminals = showsTerminals && !leg.getTerminalChangeAndLayoverTime();
  const boardingTerminal = hasTerminals ? leg.getBoardingTerminal() : undefined;
  const arrivalTerminal = hasTerminals ? leg.getArrivalTerminal() : undefined;
  const day = formatDay(schedule.leavesAt, market.language);
  const { leaves, arrives } = getFlightLabels(schedule, {
    from: getCityName(from),
    to: getCityName(to),
  });
  const addTerminal = (text: string, terminal?: string | null) =>
    terminal ? `${text}, ${t('NATIVE_SEGMENT_DETAIL_ITEM_TERMINAL', { terminal })}` : text;
  const labelParts = [
    day,
    addTerminal(leaves, boardingTerminal),
    ...(arrives ? [addTerminal(arrives, arrivalTerminal)] : []),
  ];
  const activeSegment = getActiveSegment(leg);
  const carrier = leg.segments[activeSegment]?.operatingCarrier ?? '';
  const partner = isExternalLeg(leg) && carrier !== QV && OperatingCarrierNames[carrier];
  return (
    <>
      <AccessibleGroup label={`${labelParts.join('. ')}.`}>
        <VisualFlightInfo
          arrivalAirportCode={to}
          arrivalTerminal={arrivalTerminal}
          arrivalTime={schedule.arrival}
          date={day}
          departureAirportCode={from}
          departureTerminal={boardingTerminal}
          departureTime={schedule.departure}
          leg={leg}
          numLegs={leg.segments.length - activeSegment + 1}
          plusDays={schedule.plusDays}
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
