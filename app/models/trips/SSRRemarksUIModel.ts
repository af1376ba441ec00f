import { SPECIAL_SERVICE_CODES } from '#/models/cart/passengerFormOptions';

export interface SSRRemarksRecord {
  ssrCodes?: string[];
}

/** The special service requests (SSR) of a traveler. */
export class SSRRemarksUIModel {
  readonly ssrCodes?: readonly string[];
  readonly isWheelchairRequested: boolean;

  constructor({ ssrCodes }: SSRRemarksRecord = {}) {
    this.ssrCodes = ssrCodes;
    this.isWheelchairRequested = ssrCodes?.includes(SPECIAL_SERVICE_CODES.WHEELCHAIR) ?? false;
  }
}
