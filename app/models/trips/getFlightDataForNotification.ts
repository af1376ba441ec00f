import type { WallClock } from './dates';
import type { SegmentUIModel } from './SegmentUIModel';

interface SubscribedSegment {
  segment: SegmentUIModel;
  operatingFlightCode?: string;
  departureAirport?: string;
  arrivalAirport?: string;
}

const formatLocalTime = (time: WallClock | undefined): string | undefined =>
  time?.format('YYYY-MM-DD[T]HH:mm:ss.SSS');

const getFlightDataForNotification = ({ segment, ...fallbacks }: SubscribedSegment) => ({
  number: segment.operatingFlightCode || fallbacks.operatingFlightCode,
  departureDate: formatLocalTime(segment.departureDateTime),
  departureAirport: segment.departureAirport || fallbacks.departureAirport,
  arrivalDate: formatLocalTime(segment.arrivalDateTime),
  arrivalAirport: segment.arrivalAirport || fallbacks.arrivalAirport,
  vcr: '',
  paxId: '',
  mergeStatus: 'MANUAL',
});

export default getFlightDataForNotification;
