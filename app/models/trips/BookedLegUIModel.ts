import type { Dayjs } from 'dayjs';

import {
  BookedSegmentCollectionUIModel,
  type BookedSegmentCollectionRecord,
  type BookedSegmentUIModel,
} from './BookedSegmentCollectionUIModel';
import { isCheckinOpen } from './checkinTiming';
import { getConnectionMinutes, getMissedFlights } from './connections';
import { getNow, type WallClock } from './dates';
import { createPlainModelClass } from './createPlainModelClass';
import {
  EXTERNAL_CARRIER_REROUTES,
  findGroundHandler,
  type ExternalCarrier,
  type Reroute,
} from './groundHandlingReroutes';
import { LEG_CHECKIN_STATUS } from './legCheckinStatus';
import { getExpectedArrivalMoment, getExpectedDepartureMoment } from './legMoments';
import { MANAGE_STATUS } from './manageStatus';
import { getSegmentCodes } from './segmentCode';
import { normalizeFlightStatus, SEGMENT_FLIGHT_STATUS } from './segmentFlightStatus';
import type { SegmentUIModel } from './SegmentUIModel';

interface LegFields {
  boardingTime?: string;
  boardingTerminal?: string;
  boardingGate?: string;
  checkinStatus?: string | false;
  manageStatus?: string;
  estimatedDepartureTime?: string;
  scheduledDepartureTime?: string;
  onUpgradeList?: boolean;
  onStandByList?: boolean;
  paxOnUpgradeList?: unknown;
  paxOnStandByList?: unknown;
  standByListPaxLimit?: number;
  checkInRestrictedByStandbyConstraint?: boolean;
  standByReservation?: boolean;
  regionKey?: string;
  /** "DOMESTIC" or the name of another market. */
  marketFlight?: string;
  seatSelectionType?: string;
  closedForEarlyChk?: boolean;
  groundHandled?: boolean;
  flightStatus?: string;
  seamlessCheckin?: boolean;
  /**
   * True after the airline has disrupted the trip: the travelers can change flights for free, with
   * every fare.
   */
  isFreeToMove?: boolean;
  legNumber?: number;
  availableForCheckIn?: boolean;
  /** The API that serves the leg now: "MYB" for manage booking or "CKI" for check-in. */
  windowStatus?: string;
}

export interface BookedLegRecord extends LegFields {
  segmentCollection?: BookedSegmentCollectionRecord;
}

interface LegModelFields extends LegFields {
  segmentCollection: BookedSegmentCollectionUIModel;
}

interface Connection {
  city?: string;
  terminal: string | null;
}

/** Terminals are shown only for this airport, because travelers take a train between them. */
export const MEXICO_CITY = 'MEX';

export class BookedLegUIModel extends createPlainModelClass<LegModelFields>() {
  readonly #segments: readonly SegmentUIModel[];

  constructor({ segmentCollection = { segments: [] }, ...fields }: BookedLegRecord) {
    const collection =
      segmentCollection instanceof BookedSegmentCollectionUIModel
        ? segmentCollection
        : new BookedSegmentCollectionUIModel(segmentCollection);
    super({
      ...fields,
      flightStatus: normalizeFlightStatus(fields.flightStatus),
      segmentCollection: collection,
    });
    this.#segments = collection.segments.map(({ segment }) => segment);
  }

  override change(changes: Partial<LegModelFields>): this {
    return new BookedLegUIModel({ ...this, ...changes }) as this;
  }

  get legCode() {
    return this.segmentCollection.legCode ?? '';
  }

  get segments() {
    return this.#segments;
  }

  /** The first flight. A leg can start with the walk across the border bridge. */
  get firstFlight(): SegmentUIModel | undefined {
    return this.#segments.find((segment) => !segment.isTJXSegment()) ?? this.#segments[0];
  }

  get lastFlight(): SegmentUIModel | undefined {
    return this.#segments.findLast((segment) => !segment.isTJXSegment()) ?? this.#segments.at(-1);
  }

  get departureAirportCode() {
    return this.#segments[0]?.departureAirport ?? '';
  }

  get departureDateTime() {
    return this.#segments[0]?.departureDateTime;
  }

  get rawOffset() {
    return this.#segments[0]?.rawOffset;
  }

  get dstOffset() {
    return this.#segments[0]?.dstOffset;
  }

  get arrivalAirportCode() {
    return this.#segments.at(-1)?.arrivalAirport ?? '';
  }

  get arrivalDateTime() {
    return this.#segments.at(-1)?.arrivalDateTime;
  }

  get arrivalRawOffset() {
    return this.#segments.at(-1)?.arrivalRawOffset;
  }

  get arrivalDstOffset() {
    return this.#segments.at(-1)?.arrivalDstOffset;
  }

  /**
   * True after the arrival, and always false while the travelers need another flight. The status of
   * the leg is not used, because it is that of the first flight. Nor is the status of a walk across
   * the border bridge, because it ignores delays.
   */
  get isLegFlown(): boolean {
    const last = this.#segments.at(-1);
    const hasArrived =
      !last?.isTJXSegment() && last?.flightStatus === SEGMENT_FLIGHT_STATUS.ARRIVED;
    return !this.needsRebooking && (hasArrived || hasPassed(getExpectedArrivalMoment(this)));
  }

  get needsRebooking(): boolean {
    return this.isCanceled || getMissedFlights(this.#segments).length > 0;
  }

  /** The server may report a cancellation for a single flight, or only for the leg. */
  get isCanceled(): boolean {
    return (
      this.flightStatus === SEGMENT_FLIGHT_STATUS.CANCELLED ||
      this.#segments.some((flight) => flight.isCanceled())
    );
  }

  get hasSegmentsIneligibleForCheckIn(): boolean {
    return this.segmentCollection.segments.some(
      ({ ineligibleForCheckIn }) => ineligibleForCheckIn > 0,
    );
  }

  get isSkyTeamCheckin(): boolean {
    return this.seamlessCheckin === true;
  }

  /**
   * True if the check-in API serves the leg. The manage-booking API does until the travelers can
   * check in, even if the leg can be managed longer.
   */
  get shouldCallApiCKI(): boolean {
    const canCheckIn = isCheckinOpen(this) && !this.isClosedForEarlyChk();
    return this.manageStatus !== MANAGE_STATUS.OPEN || canCheckIn;
  }

  get shouldCallApiMYB(): boolean {
    return !this.shouldCallApiCKI;
  }

  getTerminalChangeAndLayoverTime() {
    let arrivalTerminal: string | null = null;
    let layoverTime: number | undefined;
    let landsAt: WallClock | string | undefined;
    const terminalChange: string[] = [];
    for (const [index, segment] of this.#segments.entries()) {
      const { boardingTerminal } = segment;
      const next = this.#segments[index + 1];
      const changesTerminal =
        boardingTerminal && arrivalTerminal && boardingTerminal !== arrivalTerminal;
      if (segment.departureAirport === MEXICO_CITY && changesTerminal) {
        terminalChange.push(`T${boardingTerminal}`);
      }
      if (segment.arrivalAirport === MEXICO_CITY && segment.arrivalTerminal) {
        arrivalTerminal = segment.arrivalTerminal;
        terminalChange.push(`T${arrivalTerminal}`);
        layoverTime = next && getConnectionMinutes(segment, next);
        landsAt = segment.estimatedArrivalTime ?? segment.arrivalDateTime;
      }
    }
    return terminalChange.length > 1 && layoverTime
      ? { terminalChange, layoverTime, landsAt }
      : null;
  }

  getConnectionsCities(): Connection[] {
    if (this.#segments.length < 2) return [];
    return this.#segments.flatMap((segment, index) => [
      ...(index > 0 ? [toConnection(segment.departureAirport, segment.boardingTerminal)] : []),
      ...(segment.thruFlightStopsSegments ?? [])
        .slice(1)
        .map((stop) => toConnection(stop.departureAirportCode, stop.boardingTerminal)),
    ]);
  }

  getSegmentByCode(segmentCode: string): BookedSegmentUIModel | undefined {
    return this.segmentCollection.segments.find(
      ({ segment }) => segment.segmentCode === segmentCode,
    );
  }

  getSegmentCodes(): string[] {
    return getSegmentCodes(this.#segments);
  }

  getSegmentCodesForSeatmap(): string[] {
    return getSegmentCodes(this.#segments.filter((segment) => !segment.isTJXSegment()));
  }

  getSegmentsWithoutUpgradePurchased(): SegmentUIModel[] {
    return this.#segments.filter((segment) => !segment.hasBeenUpgraded());
  }

  getFlightCodes(): string[] {
    return this.segmentCollection.getFlightCodes();
  }

  getDepartureAirport(): string {
    return this.departureAirportCode;
  }

  getArrivalAirports() {
    return this.segmentCollection.getArrivalAirports();
  }

  getBoardingTerminal(): string | undefined {
    return this.#segments[0]?.boardingTerminal || this.boardingTerminal;
  }

  getArrivalTerminal(): string | undefined {
    const last = this.#segments.at(-1);
    return last?.isTJXSegment() ? undefined : last?.arrivalTerminal || undefined;
  }

  /** Returns the partner airline that operates the leg or does its check-in. */
  getExternalOperatingCarrier(): Reroute | ExternalCarrier | undefined {
    const carrier = this.#segments[0]?.operatingCarrier;
    return (
      findGroundHandler(this.checkinStatus) ??
      findGroundHandler(`CLOSED_GROUND_HANDLING_BY_${carrier}`) ??
      EXTERNAL_CARRIER_REROUTES[carrier ?? '']
    );
  }

  /** Returns the partner airline that does the check-in of the leg on its website. */
  getClosedParams(): Reroute | undefined {
    return findGroundHandler(this.checkinStatus);
  }

  getFirstSegmentConnectingWithUSA(usAirportCodes: readonly string[]): SegmentUIModel | undefined {
    return this.#segments.find(({ departureAirport = '', arrivalAirport = '' }) =>
      [departureAirport, arrivalAirport].some((code) => usAirportCodes.includes(code)),
    );
  }

  isInternationalFlight(): boolean {
    return this.marketFlight
      ? this.marketFlight !== 'DOMESTIC'
      : this.#segments.some(({ domestic }) => domestic === false);
  }

  isStandByReservation(): boolean {
    return this.standByReservation === true;
  }

  /** True if the travelers fly standby, and the list takes no more of them. */
  isStandByListFull(): boolean {
    return this.isStandByReservation() && this.checkInRestrictedByStandbyConstraint === true;
  }

  isOnStandByList(): boolean {
    return this.onStandByList === true;
  }

  /** Ground handling (GH) takes care of standby (STBY) travelers at the airport. */
  isStByGH(): boolean {
    return this.isStandByReservation();
  }

  isClosedForEarlyChk(): boolean {
    return this.closedForEarlyChk === true;
  }

  isCheckinTimePassed(): boolean {
    return (
      this.checkinStatus === LEG_CHECKIN_STATUS.CLOSED ||
      hasPassed(getExpectedDepartureMoment(this))
    );
  }

  hasSegmentWithStatusHeld(): boolean {
    return [this, ...this.#segments].some(
      ({ checkinStatus }) => checkinStatus === LEG_CHECKIN_STATUS.HELD,
    );
  }

  hasSegmentWithScheduleChanged(): boolean {
    return this.#segments.some((segment) => segment.hasScheduleChanged());
  }

  hasSegmentWithWK(): boolean {
    return this.#segments.some((segment) => segment.hasCanceled());
  }

  hasAtLeastOneAltivaLightSegment(): boolean {
    return this.#segments.some(({ isAltivaLight }) => isAltivaLight === true);
  }

  hasAtLeastOneAltivaOneSegment(): boolean {
    return this.#segments.some(({ isAltivaOne }) => isAltivaOne === true);
  }
}

const hasPassed = (moment: Dayjs | undefined): boolean =>
  moment !== undefined && !moment.isAfter(getNow());

const toConnection = (city: string | undefined, terminal?: string | null): Connection => ({
  city,
  terminal: (city === MEXICO_CITY && terminal) || null,
});
