const SEGMENT_CODE =
  /^([A-Z]{3})_([A-Z]{3})_[A-Z0-9]{2}_([0-9]{4})-([0-9]{2})-([0-9]{2})_([0-9]{4})$/;

export const LEGCODE_ORIGIN_INDEX = 0;
/** Counted from the end of the leg code. */
export const LEGCODE_DESTINATION_INDEX = 22;
export const LEGCODE_LENGTH = 3;

interface ParsedSegmentCode {
  departure: string;
  arrival: string;
  /** Midnight of the departure day, in the time zone of the device. */
  date: Date;
}

export const parseSegmentCode = (code: string): ParsedSegmentCode | null => {
  const parts = SEGMENT_CODE.exec(code);
  if (!parts) return null;
  const [, departure = '', arrival = '', year, month, day] = parts;
  return { departure, arrival, date: new Date(Number(year), Number(month) - 1, Number(day)) };
};

/** Ignores the departure time, because it may have changed since the purchase. */
export const isSameFlight = (code: string, other?: string | null): boolean =>
  code.slice(0, -'_0000'.length) === other?.slice(0, -'_0000'.length);

export const getOriginAndDestinationPerLegCode = (code: string) => {
  const destinationStart = code.length - LEGCODE_DESTINATION_INDEX;
  return {
    origin: code.slice(LEGCODE_ORIGIN_INDEX, LEGCODE_ORIGIN_INDEX + LEGCODE_LENGTH),
    destination: code.slice(
      Math.max(destinationStart, 0),
      Math.max(destinationStart + LEGCODE_LENGTH, 0),
    ),
  };
};

export const getSegmentCodes = (segments: readonly { segmentCode?: string }[]): string[] =>
  segments.map(({ segmentCode }) => segmentCode ?? '');

/** Returns the route of a leg or a flight, such as TIJ → GDL. */
export const formatRoute = (code?: string | null): string => {
  if (!code) return '';
  const { origin, destination } = getOriginAndDestinationPerLegCode(code);
  return `${origin} → ${destination}`;
};
