const SEGMENT_CODE =
  /^([A-Z]{3})_([A-Z]{3})_[A-Z0-9]{2}_([0-9]{4})-([0-9]{2})-([0-9]{2})_([0-9]{4})$/;

/** Where a leg code holds its origin, counted from its start. */
export const LEGCODE_ORIGIN_INDEX = 0;
/** Where a leg code holds its destination, counted from its end. */
export const LEGCODE_DESTINATION_INDEX = 22;
/** How long an airport code is. */
export const LEGCODE_LENGTH = 3;

interface ParsedSegmentCode {
  departure: string;
  arrival: string;
  /** The day of departure, as a date of the device's own calendar. */
  date: Date;
}

/** Reads a segment code such as MEX_GDL_QV_2026-01-31_0830. */
export const parseSegmentCode = (code: string): ParsedSegmentCode | null => {
  const parts = SEGMENT_CODE.exec(code);
  if (!parts) return null;
  const [, departure = '', arrival = '', year, month, day] = parts;
  return { departure, arrival, date: new Date(Number(year), Number(month) - 1, Number(day)) };
};

/** Whether two codes mean the same flight. One that leaves at another time after it was paid for is still the same. */
export const isSameFlight = (code: string, other?: string | null): boolean =>
  code.slice(0, -'_0000'.length) === other?.slice(0, -'_0000'.length);

/** The first and the last airport of a leg code, or the two airports of a segment code. */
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
