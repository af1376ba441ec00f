import type { BoardingPassCollectionUIModel } from '#/models/trips/BoardingPassCollectionUIModel';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';
import type { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import { formatBoardingFlightGate, getExpectedDeparture } from '#/models/trips/boardingTexts';
import type { WallClock } from '#/models/trips/dates';
import { getUnusableFlights } from '#/models/trips/legOptions';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getIfTravelerHasRemarkCode } from '#/models/trips/legTravelers';

interface TripData {
  passes: BoardingPassCollectionUIModel;
  airports: AirportsMapUIModel;
  pnr?: PNRUIModel | null;
}

export interface PassDetails {
  isMobilePassAccepted: boolean;
  hasCode: boolean;
  canAddToWallet: boolean;
  hasDeclaredHealth: boolean;
  isClearedForUsa: boolean;
  isCanceled: boolean;
  isConnectionMissed: boolean;
  /** A seat that stays free beside the traveler's own. */
  blockedSeat: string;
  frequentFlyerNumber?: string | null;
  departure?: WallClock;
  gate: string;
  terminal?: string | null;
  hasChanged: boolean;
}

const getTraveler = ({ pnr, passes }: TripData, { ticketNumber }: BoardingPassUIModel) =>
  pnr
    ?.getCartForLeg(passes.legCode)
    ?.getAllTravelers()
    .find((traveler) => traveler.ticketNumber === ticketNumber);

const getBlockedSeat = (trip: TripData, pass: BoardingPassUIModel): string => {
  const seat = getTraveler(trip, pass)?.segmentChoices.getSelectedSeat(
    pass.segmentStatus?.segment.segmentCode ?? '',
  );
  return (seat && 'blocked' in seat && seat.blocked) || '';
};

const getDeparture = ({ pnr, passes }: TripData, { segmentStatus }: BoardingPassUIModel) => {
  const planned = segmentStatus?.segment;
  const leg = pnr?.getLegByCode(passes.legCode);
  const flight = leg?.segments.find(({ segmentCode }) => segmentCode === planned?.segmentCode);
  const unusable = pnr && leg && getUnusableFlights(pnr, [leg]);
  const isUnusable = unusable?.flights.some((each) => each === flight) ?? false;
  const printedGate = formatBoardingFlightGate(segmentStatus?.boardingGate);
  const departure = flight ? getExpectedDeparture(flight) : planned?.departureDateTime;
  const gate = flight?.boardingGate ? formatBoardingFlightGate(flight.boardingGate) : printedGate;
  const terminal = flight?.boardingTerminal || planned?.boardingTerminal;
  const isRescheduled = departure?.valueOf() !== planned?.departureDateTime?.valueOf();
  return {
    departure,
    gate,
    terminal,
    hasChanged: isRescheduled || gate !== printedGate,
    isCanceled: isUnusable && unusable?.reason === 'cancelled',
    isConnectionMissed: isUnusable && unusable?.reason === 'missed',
  };
};

export const getPassDetails = (pass: BoardingPassUIModel, trip: TripData): PassDetails => {
  const { passes, airports, pnr } = trip;
  const usa = airports.getAirportCodesFromUSA();
  const landsInUsa = (each: BoardingPassUIModel) => usa.includes(each.getArrivalAirport() ?? '');
  const has = (code: string): boolean =>
    !!pnr && !!getIfTravelerHasRemarkCode(pnr, passes.legCode, pass.ticketNumber ?? '', code);
  const isMobilePassAccepted = airports.acceptsMobilePasses(
    pass.segmentStatus?.segment.departureAirport,
  );
  const hasCode = !pnr?.getLegByCode(passes.legCode)?.isStByGH() || passes.hasSeat(pass);
  const isSelectee = Boolean(pass.selectee || getTraveler(trip, pass)?.selectee);
  return {
    isMobilePassAccepted,
    hasCode,
    canAddToWallet: isMobilePassAccepted && hasCode && !isSelectee,
    hasDeclaredHealth: passes.items.some(landsInUsa) && has('TAOK'),
    isClearedForUsa: landsInUsa(pass) && has('ADOC'),
    blockedSeat: getBlockedSeat(trip, pass),
    frequentFlyerNumber: getTraveler(trip, pass)?.frequentFlyerNumber,
    ...getDeparture(trip, pass),
  };
};
