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

/** What stands on a pass beside what the airline has printed on it. */
export interface PassDetails {
  /** The airport where it is used takes passes on a phone. */
  isMobilePassAccepted: boolean;
  /** Whoever is on stand-by gets the code with the seat. */
  hasCode: boolean;
  /** A pass that opens no gate stays out of the phone's wallet. */
  canAddToWallet: boolean;
  hasDeclaredHealth: boolean;
  isClearedForUsa: boolean;
  /** Nobody has to look for the gate. */
  isCanceled: boolean;
  /** It leaves before the flight ahead of it has landed. */
  isConnectionMissed: boolean;
  /** The seat that stays free beside the traveller's own. */
  blockedSeat: string;
  /** In a frequent-flyer program, as the reservation has it. */
  frequentFlyerNumber?: string | null;
  /** When and where it leaves as it stands now: a pass tells what was known when it was made. */
  departure?: WallClock;
  gate: string;
  terminal?: string | null;
  /** The time or the gate is another than the airline has printed on it. */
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
  const lost = pnr && leg && getUnusableFlights(pnr, [leg]);
  const isLost = lost?.flights.some((each) => each === flight) ?? false;
  const printedGate = formatBoardingFlightGate(segmentStatus?.boardingGate);
  const departure = flight ? getExpectedDeparture(flight) : planned?.departureDateTime;
  const gate = flight?.boardingGate ? formatBoardingFlightGate(flight.boardingGate) : printedGate;
  const terminal = flight?.boardingTerminal || planned?.boardingTerminal;
  const hasMoved = departure?.valueOf() !== planned?.departureDateTime?.valueOf();
  return {
    departure,
    gate,
    terminal,
    hasChanged: hasMoved || gate !== printedGate,
    isCanceled: isLost && lost?.reason === 'cancelled',
    isConnectionMissed: isLost && lost?.reason === 'missed',
  };
};

export const acceptsMobilePasses = (airports: AirportsMapUIModel, code = ''): boolean =>
  airports.getAirportByCode(code)?.mobileCheckin === true;

export const getPassDetails = (pass: BoardingPassUIModel, trip: TripData): PassDetails => {
  const { passes, airports, pnr } = trip;
  const usa = airports.getAirportCodesFromUSA();
  const landsInUsa = (each: BoardingPassUIModel) => usa.includes(each.getArrivalAirport() ?? '');
  const has = (code: string): boolean =>
    !!pnr && !!getIfTravelerHasRemarkCode(pnr, passes.legCode, pass.ticketNumber ?? '', code);
  const isMobilePassAccepted = acceptsMobilePasses(
    airports,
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
