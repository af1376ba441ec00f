import { createValidator } from '#/components/form/validation/createValidator';
import { required } from '#/components/form/validation/fieldValidator';
import { fieldValidators as rules } from '#/components/form/validation/fieldValidators';
import type { FormTraveler } from '#/models/cart/BookedInfantUIModel';
import { TIMATIC_CONSTANTS } from '#/models/cart/timaticConstants';
import type { EntryDocument, TimaticFormValues } from '#/models/cart/timaticUpdates';
import type { FormValues } from '#/models/forms/valuePath';
import { getCheckInDocuments } from '#/models/person/getCheckInDocuments';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';

import { createExpiryValidator } from '../shared/createExpiryValidator';

export type DocumentType = EntryDocument | 'none';

declare module '#/models/forms/FormFields' {
  interface FormFields {
    timaticVisaInfo:
      | 'paper'
      | `visa${'Number' | 'ExpirationDate' | 'EmisionCountry' | 'Country'}`
      | 'numberDocument'
      | `card${'Issuer' | 'IssueDate' | 'ExpirationDate' | 'Country' | 'StayType'}`;
  }
  interface FormNotes {
    /** The server does not store this date. */
    cardIssueDate?: string;
  }
}

/**
 * Each type of document has its own fields, so that the values entered for one are not used for
 * another.
 */
export type DocumentValues = {
  paper?: DocumentType;
  departureDate?: string;
  visaNumber?: string;
  visaExpirationDate?: string;
  visaEmisionCountry?: string;
  visaCountry?: string;
  numberDocument?: string;
  cardIssuer?: string;
  cardIssueDate?: string;
  cardExpirationDate?: string;
  cardCountry?: string;
  cardStayType?: string;
};

export const validateDocuments = createValidator({
  visaNumber: [rules.visaNumber],
  visaExpirationDate: [required, createExpiryValidator('departureDate'), rules.visaExpirationDate],
  visaEmisionCountry: [required],
  visaCountry: [required],
  numberDocument: [rules.residenceDocument],
  cardIssuer: [required],
  // This can be the date since when the owner has lived in the country, long before the card was
  // issued.
  cardIssueDate: [required, rules.issueDate],
  cardExpirationDate: [required, createExpiryValidator('departureDate'), rules.visaExpirationDate],
  cardCountry: [required],
  cardStayType: [required],
});

/**
 * A document that expires soon after the trip causes a warning only, so the traveler can continue.
 */
export const isDocumentExpiryWarning = (error: unknown, values: FormValues): boolean => {
  if (error !== 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED') return false;
  const { paper, visaExpirationDate, cardExpirationDate, departureDate } = values as DocumentValues;
  const expiryDate = paper === 'visa' ? visaExpirationDate : cardExpirationDate;
  return rules.expiryDateWarnings(expiryDate, false, error, departureDate);
};

export const getDocumentValues = (traveler: FormTraveler): DocumentValues => {
  const { visaInfo: visa, permanentResidentCardInfo: card, timaticInfo } = traveler;
  return {
    visaNumber: visa?.number,
    visaExpirationDate: visa?.expirationDate,
    visaEmisionCountry: visa?.issueCity,
    visaCountry: visa?.applicableCountryCode,
    numberDocument: card?.numberDocument,
    cardIssuer: card?.issueCountry,
    cardExpirationDate: card?.expirationDate,
    cardCountry: card?.applicableCountryCode,
    cardStayType: timaticInfo?.stayType ?? TIMATIC_CONSTANTS.TYPE_OF_STAY_VACATION_VALUE,
  };
};

/**
 * Returns what the traveler has said about their stay. What is missing comes from the first
 * traveler, because people who travel together usually return together.
 */
export const getStayValues = ({ timaticInfo }: FormTraveler, first?: FormTraveler) => ({
  stayType: timaticInfo?.stayType || first?.timaticInfo?.stayType,
  returnDate: timaticInfo?.returnDate || first?.timaticInfo?.returnDate,
});

export const getProfileVisaValues = (
  person: UserProfilePassengerUIModel | undefined,
  country: string | undefined,
): DocumentValues => {
  const [visa] = getCheckInDocuments(
    person?.visas.items.filter(({ emisionCountry }) => emisionCountry === country) ?? [],
  );
  return visa && country
    ? {
        visaNumber: visa.visaNumber,
        visaExpirationDate: visa.expirationDate,
        visaEmisionCountry: country,
        visaCountry: country,
      }
    : {};
};

const TOURIST_VISA = '1';
/** For the document check, every traveler has a foreign passport. */
export const ALIENS_PASSPORT = 1;
/** The document check calls it a "green card". */
const RESIDENT_CARD = 3;

export const toTimaticValues = (values: DocumentValues): TimaticFormValues => {
  const residencyDocumentType = ALIENS_PASSPORT;
  if (values.paper === 'none') return { eTA: false, residencyDocumentType, hasNoDocument: true };
  if (values.paper === 'eta') return { eTA: true, residencyDocumentType };
  if (values.paper === 'visa') {
    return {
      eTA: false,
      residencyDocumentType,
      type: TOURIST_VISA,
      number: values.visaNumber,
      expirationDate: values.visaExpirationDate,
      issueCity: values.visaEmisionCountry,
      applicableCountryCode: values.visaCountry,
    };
  }
  return {
    eTA: false,
    residencyDocumentType: RESIDENT_CARD,
    numberDocument: values.numberDocument,
    issueCountry: values.cardIssuer,
    issueDate: values.cardIssueDate,
    expirationDate: values.cardExpirationDate,
    applicableCountryCode: values.cardCountry,
    stayType: values.cardStayType,
  };
};
