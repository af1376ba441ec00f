export interface TravelerDocumentRecord {
  /** Read along with the passport, and not kept in it. */
  dateOfBirth?: string;
  documentNumber?: string;
  expirationDate?: string;
  issuingCountry?: string;
  nationality?: string;
  /** Whether the passport was read with the camera. */
  passportScanned?: boolean;
}

/** A traveller's passport. */
export class TravelerDocumentUIModel {
  readonly documentNumber?: string;
  readonly expirationDate?: string;
  readonly issuingCountry?: string;
  readonly nationality?: string;
  readonly passportScanned?: boolean;

  constructor(document: TravelerDocumentRecord = {}) {
    this.documentNumber = document.documentNumber;
    this.expirationDate = document.expirationDate;
    this.issuingCountry = document.issuingCountry;
    this.nationality = document.nationality;
    this.passportScanned = document.passportScanned;
  }
}
