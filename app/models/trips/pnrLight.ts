/** What the light look-up knows of a reservation. */
export interface PnrLight {
  reservationCode: string;
  lastName: string;
  tripType?: string;
  passengerNumbers?: number;
  passengers?: { checkinStatusPerLegs?: { segmentCode: string; checkinStatus: string }[] }[];
  bookedLegCollection?: { legCode?: string; segments: PnrLightSegment[] }[];
  /** When the answer was stored, in milliseconds since the epoch. */
  createdAt?: number;
}

interface PnrLightSegment {
  segmentCode: string;
  /** "CKI" while check-in is open. */
  windowStatus?: string;
  [field: string]: unknown;
}

/** What the light look-up answers. A reservation that is not found is an answer too. */
export type PnrLightResponse =
  | { hasError: false; data: PnrLight }
  | { hasError: true; data?: undefined; error?: { status?: number; data?: unknown } };
