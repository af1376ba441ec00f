import { createValidator } from '#/components/form/validation/createValidator';
import { required } from '#/components/form/validation/fieldValidator';
import { fieldValidators as rules } from '#/components/form/validation/fieldValidators';
import type { FormTraveler } from '#/models/cart/BookedInfantUIModel';
import type { TimaticFormValues } from '#/models/cart/timaticUpdates';
import type { FormValues } from '#/models/forms/valuePath';
import { getCheckInDocuments } from '#/models/person/getCheckInDocuments';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';

import { createExpiryValidator } from '../shared/createExpiryValidator';

/** With what a traveller enters a country: an electronic authorisation, a visa, a residence card, or nothing. */
export type DocumentType = 'eta' | 'visa' | 'card' | 'none';

declare module '#/models/forms/FormFields' {
  interface FormFields {
    timaticVisaInfo:
      | 'paper'
      | `visa${'Number' | 'ExpirationDate' | 'EmisionCountry' | 'Country'}`
      | 'numberDocument'
      | `card${'Issuer' | 'IssueDate' | 'ExpirationDate' | 'Country'}`;
  }
}

/** What the form of the papers holds. Each paper has its own fields: what is typed for one stays out of the other. */
export interface DocumentValues {
  paper?: DocumentType;
  /** Of the leg, "YYYY-MM-DD". */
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
}

/** What is wrong with the papers. Only the fields of the chosen one count. */
export const validateDocuments = createValidator({
  visaNumber: [rules.visaNumber],
  visaExpirationDate: [required, createExpiryValidator('departureDate'), rules.visaExpirationDate],
  visaEmisionCountry: [required],
  visaCountry: [required],
  numberDocument: [rules.residenceDocument],
  cardIssuer: [required],
  // It may tell since when somebody lives there, long before the card itself was issued.
  cardIssueDate: [required, rules.issueDate],
  cardExpirationDate: [required, createExpiryValidator('departureDate'), rules.visaExpirationDate],
  cardCountry: [required],
});

/** A paper that ends soon after the trip is warned about; whoever holds it may go on. */
export const isDocumentExpiryWarning = (error: unknown, values: FormValues): boolean => {
  if (error !== 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED') return false;
  const { paper, visaExpirationDate, cardExpirationDate, departureDate } = values as DocumentValues;
  const expiry = paper === 'visa' ? visaExpirationDate : cardExpirationDate;
  return rules.expiryDateWarnings(expiry, false, error, departureDate);
};

/** What the airline holds of a traveller's papers. */
export const getDocumentValues = (traveler: FormTraveler): DocumentValues => {
  const { visaInfo: visa, permanentResidentCardInfo: card } = traveler;
  return {
    visaNumber: visa?.number,
    visaExpirationDate: visa?.expirationDate,
    visaEmisionCountry: visa?.issueCity,
    visaCountry: visa?.applicableCountryCode,
    numberDocument: card?.numberDocument,
    cardIssuer: card?.issueCountry,
    cardExpirationDate: card?.expirationDate,
    cardCountry: card?.applicableCountryCode,
  };
};

/** Whether the airline has heard of a paper with which this traveller enters the country. */
export const hasEntryDocument = (traveler: FormTraveler): boolean => {
  const { visaNumber, numberDocument } = getDocumentValues(traveler);
  return Boolean(visaNumber || numberDocument || traveler.timaticInfo?.eTA);
};

/** The visa for this country that the profile knows of a traveller. */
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

/** The one kind of visa that the app knows; it never leaves it. */
const TOURIST_VISA = '1';
/** To the document check, a "green card". */
const RESIDENT_CARD = 3;

/** What the airline is to know of the chosen paper. */
export const toTimaticValues = (values: DocumentValues): TimaticFormValues => {
  if (values.paper === 'none') return { eTA: false, hasNoDocument: true };
  if (values.paper === 'eta') return { eTA: true };
  if (values.paper === 'visa') {
    return {
      eTA: false,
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
  };
};
