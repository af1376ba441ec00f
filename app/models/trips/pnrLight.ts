export interface PnrLight {
  reservationCode: string;
  lastName: string;
  tripType?: string;
  passengerNumbers?: number;
  passengers?: { checkinStatusPerLegs?: { segmentCode: string; checkinStatus: string }[] }[];
  bookedLegCollection?: { legCode?: string; segments: PnrLightSegment[] }[];
  /** When the response was stored, in milliseconds. */
  createdAt?: number;
}

interface PnrLightSegment {
  segmentCode: string;
  windowStatus?: string;
  [field: string]: unknown;
}

/** A reservation that was not found is a response, too, and not a failed request. */
export type PnrLightResponse =
  | { hasError: false; data: PnrLight }
  | { hasError: true; data?: undefined; error?: { status?: number; data?: unknown } };
