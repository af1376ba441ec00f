import { toDate, type DateInput } from '#/config/dates';
import { AppConfig } from '#/config/appConfig';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getDeviceWallClock, getNow, toWallClock } from '#/models/trips/dates';
import { getDepartureMoment } from '#/models/trips/legMoments';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { ReachedStep } from '#/flows/tracking/flowTracking';
import { device } from '#/platform/device';

import { getLegRegion, getLegRoute } from './legParameters';
import { getFlightType, getStandardizePurchaseOrderFlightType } from './tripParameters';

interface ManageStep {
  departureAirportCode: string;
  arrivalAirportCode: string;
  PNR?: string;
  typeFlight?: string;
  step: ReachedStep;
  departureDateTime?: Parameters<typeof toWallClock>[0];
}

export const getTrackEventMYBStepParams = (step: ManageStep) => ({
  mybRoute: `${step.departureAirportCode}|${step.arrivalAirportCode}`,
  PNR: step.PNR,
  typeFlight: step.typeFlight,
  stepMYB: `${step.step}-myb`,
  daysToCheckin: toWallClock(step.departureDateTime)?.diff(getDeviceWallClock(), 'day') ?? 0,
});

export const getAutoCheckinValue = (autoCheckin: boolean, isInternational: boolean): string => {
  if (isInternational) return 'Not Applicable';
  return autoCheckin ? 'Successful' : 'Not Successful';
};

export const getAutoCheckinBoardingPassValue = (
  autoCheckin: boolean,
  isInternational: boolean,
): string => {
  if (isInternational) return 'User';
  return autoCheckin ? 'Yes' : 'Not Set';
};

interface Pass {
  ticketNumber?: string | null;
}

export const getTicketNumberByBoardingPasses = (passes: readonly Pass[]): string =>
  passes.flatMap(({ ticketNumber }) => ticketNumber || []).join('|');

export const getFormatedAnticipationTime = (now: DateInput, departure: DateInput): string => {
  const time = toDate(departure).diff(toDate(now));
  return `${Math.trunc(time / 3_600_000)}:${new Date(time).toISOString().slice(14, 16)}`;
};

interface ShownPasses {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
  pnrCode: string;
  boardingPasses: readonly Pass[];
}

export const getTrackEventBoardingPassHomeViewParams = ({
  pnr,
  leg,
  pnrCode,
  boardingPasses,
}: ShownPasses) => ({
  anticipation: getFormatedAnticipationTime(getNow(), getDepartureMoment(leg)),
  route: getLegRoute(leg),
  pnr: pnrCode,
  autoCheckin: getAutoCheckinValue(pnr.autoCheckin, leg.isInternationalFlight()),
  autoCheckinBoardingPass: getAutoCheckinBoardingPassValue(
    pnr.autoCheckin,
    leg.isInternationalFlight(),
  ),
  boardingPassGeneration: pnr.autoCheckin ? 'ACI' : 'App',
  numPax: String(pnr.carts.getNumberOfTravelers() || (pnr.passengerNumbers ?? 0)),
  ticketNumber: getTicketNumberByBoardingPasses(boardingPasses),
  region: getLegRegion(leg),
  platform: device.osName,
  environment: AppConfig.getEnvironment(),
  flightType: getFlightType(getStandardizePurchaseOrderFlightType(pnr.flightItineraryType)),
});
