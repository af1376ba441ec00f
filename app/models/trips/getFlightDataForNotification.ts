import type { WallClock } from './dates';
import type { SegmentUIModel } from './SegmentUIModel';

interface SubscribedSegment {
  segment: SegmentUIModel;
  // Used where the segment has none.
  operatingFlightCode?: string;
  departureAirport?: string;
  arrivalAirport?: string;
}

/** The time on the airport's clock, without a zone. */
const toText = (time: WallClock | undefined): string | undefined =>
  time?.format('YYYY-MM-DD[T]HH:mm:ss.SSS');

/** Names one flight to the services that notify travellers. */
const getFlightDataForNotification = ({ segment, ...others }: SubscribedSegment) => ({
  number: segment.operatingFlightCode || others.operatingFlightCode,
  departureDate: toText(segment.departureDateTime),
  departureAirport: segment.departureAirport || others.departureAirport,
  arrivalDate: toText(segment.arrivalDateTime),
  arrivalAirport: segment.arrivalAirport || others.arrivalAirport,
  vcr: '',
  paxId: '',
  mergeStatus: 'MANUAL',
});

export default getFlightDataForNotification;
