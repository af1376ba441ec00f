export interface TravelerDocumentRecord {
  /** Comes with the passport data, but is not part of the model. */
  dateOfBirth?: string;
  documentNumber?: string;
  expirationDate?: string;
  issuingCountry?: string;
  nationality?: string;
  passportScanned?: boolean;
}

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
