import type { Dayjs } from 'dayjs';

import {
  BookedSegmentCollectionUIModel,
  type BookedSegmentCollectionRecord,
  type BookedSegmentUIModel,
} from './BookedSegmentCollectionUIModel';
import { getConnectionMinutes, getMissedFlights } from './connections';
import { getNow } from './dates';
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
import { normalizeFlightStatus, SEGMENT_FLIGHT_STATUS } from './segmentFlightStatus';
import type { SegmentUIModel } from './SegmentUIModel';

interface LegFields {
  boardingTime?: string;
  boardingTerminal?: string;
  boardingGate?: string;
  /** A `LEG_CHECKIN_STATUS` value. */
  checkinStatus?: string | false;
  /** A `MANAGE_STATUS` value. */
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
  /** A `SEATMAP_ACTIONS` value. */
  seatSelectionType?: string;
  closedForEarlyChk?: boolean;
  /** A partner handles the leg on the ground. */
  groundHandled?: boolean;
  flightStatus?: string;
  /** The alliance's own check-in serves the leg. */
  seamlessCheckin?: boolean;
  /** The airline has upset the travellers' plans before: another flight is free, with every fare. */
  isFreeToMove?: boolean;
  /** Place of the leg in its reservation, from 1. */
  legNumber?: number;
  availableForCheckIn?: boolean;
  /** Which flow serves the leg now: "MYB" or "CKI". */
  windowStatus?: string;
}

/** What a leg is built from: an answer of the airline, its stored form or another leg. */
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

/** The one airport where travellers change terminals by train. */
export const MEXICO_CITY = 'MEX';

/** One direction of a journey, with the flights that make it up. */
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

  /** The first aircraft: some walk over the bridge to it. */
  get firstFlight(): SegmentUIModel | undefined {
    return this.#segments.find((segment) => !segment.isTJXSegment()) ?? this.#segments[0];
  }

  /** The last aircraft: some walk over the bridge once it has landed. */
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
   * Whether the travellers have arrived. The status of the leg is that of its first flight, so it tells nothing, and the
   * way over the bridge knows of no delay. Nobody arrives with a flight that they cannot take.
   */
  get isLegFlown(): boolean {
    const last = this.#segments.at(-1);
    const hasArrived =
      !last?.isTJXSegment() && last?.flightStatus === SEGMENT_FLIGHT_STATUS.ARRIVED;
    return !this.needsRebooking && (hasArrived || hasPassed(getExpectedArrivalMoment(this)));
  }

  /** Whether the travellers need other flights: one is cancelled, or leaves without them. */
  get needsRebooking(): boolean {
    return this.isCanceled || getMissedFlights(this.#segments).length > 0;
  }

  /** One cancelled flight cancels the leg. The airline may say so of the leg alone. */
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

  /** Whether check-in runs through the alliance's own flow. */
  get isSkyTeamCheckin(): boolean {
    return this.seamlessCheckin === true;
  }

  /** Whether the check-in interface serves the leg; while it can be managed, manage booking does. */
  get shouldCallApiCKI(): boolean {
    return this.manageStatus !== MANAGE_STATUS.OPEN;
  }

  get shouldCallApiMYB(): boolean {
    return !this.shouldCallApiCKI;
  }

  /** The terminals and the wait, when the traveller has to change terminals in Mexico City. */
  getTerminalChangeAndLayoverTime() {
    let arrivalTerminal: string | null = null;
    let layoverTime: number | undefined;
    const terminalChange: string[] = [];
    for (const [index, segment] of this.#segments.entries()) {
      const { boardingTerminal } = segment;
      const next = this.#segments[index + 1];
      const boardsElsewhere =
        boardingTerminal && arrivalTerminal && boardingTerminal !== arrivalTerminal;
      if (segment.departureAirport === MEXICO_CITY && boardsElsewhere) {
        terminalChange.push(`T${boardingTerminal}`);
      }
      if (segment.arrivalAirport === MEXICO_CITY && segment.arrivalTerminal) {
        arrivalTerminal = segment.arrivalTerminal;
        terminalChange.push(`T${arrivalTerminal}`);
        layoverTime = next && getConnectionMinutes(segment, next);
      }
    }
    return terminalChange.length > 1 && layoverTime ? { terminalChange, layoverTime } : null;
  }

  /** Where the traveller changes flights or stops on the way, with the terminal in Mexico City. */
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
    return toCodes(this.#segments);
  }

  /** The bridge between two terminals of a border airport has no seats to choose. */
  getSegmentCodesForSeatmap(): string[] {
    return toCodes(this.#segments.filter((segment) => !segment.isTJXSegment()));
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

  /** Who flies or handles a leg that is not the airline's own to check in. */
  getExternalOperatingCarrier(): Reroute | ExternalCarrier | undefined {
    const carrier = this.#segments[0]?.getOperatingCarrier();
    return (
      findGroundHandler(this.checkinStatus) ??
      findGroundHandler(`CLOSED_GROUND_HANDLING_BY_${carrier}`) ??
      EXTERNAL_CARRIER_REROUTES[carrier ?? '']
    );
  }

  /** The partner whose web check-in serves a leg that it handles on the ground. */
  getClosedParams(_language?: string): Reroute | undefined {
    return findGroundHandler(this.checkinStatus);
  }

  /** The first flight to or from one of these airports. */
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

  isOnStandByList(): boolean {
    return this.onStandByList === true;
  }

  /** Whoever is on stand-by is handled at the airport. */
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

const toCodes = (segments: readonly SegmentUIModel[]) =>
  segments.map(({ segmentCode }) => segmentCode ?? '');
