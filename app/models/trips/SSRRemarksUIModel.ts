import { SPECIAL_SERVICE_CODES } from '#/models/cart/passengerFormOptions';

export interface SSRRemarksRecord {
  ssrCodes?: string[];
}

export class SSRRemarksUIModel {
  readonly ssrCodes?: readonly string[];
  readonly isWheelchairRequested: boolean;

  constructor({ ssrCodes }: SSRRemarksRecord = {}) {
    this.ssrCodes = ssrCodes;
    this.isWheelchairRequested = ssrCodes?.includes(SPECIAL_SERVICE_CODES.WHEELCHAIR) ?? false;
  }
}
