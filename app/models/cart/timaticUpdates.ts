import type {
  PermanentResidentCardInfo,
  TimaticInfo,
  VisaInfo,
} from '#/models/trips/transformers/DocumentTransformers';
import { TIMATIC_CONSTANTS } from './timaticConstants';

export interface TimaticRecords {
  timaticInfo: TimaticInfo | null;
  visaInfo: VisaInfo | null;
  permanentResidentCardInfo: PermanentResidentCardInfo | null;
}
export interface InfantTimaticRecords {
  infantTimaticInfo: TimaticInfo | null;
  infantVisaInfo: VisaInfo | null;
  infantPermanentResidentCardInfo: PermanentResidentCardInfo | null;
}

/**
 * True if Timatic, the check of travel documents, requires an action. False if the check has not
 * started.
 */
export const isTimaticActionRequired = (info?: { status?: string } | null): boolean =>
  Boolean(info?.status) && info?.status !== TIMATIC_CONSTANTS.STATUS_OK_TO_BOARD;

export type EntryDocument = 'eta' | 'visa' | 'card';

interface Destination {
  /** True if the country accepts an electronic travel authorization. */
  isETA: boolean;
  country?: string;
}

/**
 * Returns which document the traveler has given to enter this country. One for another country
 * belongs to another flight of the trip, which still needs it.
 */
export const getEntryDocument = (
  { timaticInfo, visaInfo: visa, permanentResidentCardInfo: card }: TimaticRecords,
  { isETA, country }: Destination,
): EntryDocument | undefined => {
  const isForCountry = ({ applicableCountryCode }: VisaInfo | PermanentResidentCardInfo) =>
    !country || applicableCountryCode === country;
  if (visa?.number && isForCountry(visa)) return 'visa';
  if (card?.numberDocument && isForCountry(card)) return 'card';
  // The app cannot tell some airlines that another document has replaced the authorization.
  return timaticInfo?.eTA && isETA ? 'eta' : undefined;
};

type StatusField = 'timaticInfo' | 'infantTimaticInfo';
type VisaField = 'visaInfo' | 'infantVisaInfo';
type ResidencyField = 'permanentResidentCardInfo' | 'infantPermanentResidentCardInfo';

export type TimaticFormValues = Partial<
  Omit<TimaticInfo, 'status' | 'TimaticCountryInfo'> &
    VisaInfo &
    PermanentResidentCardInfo & {
      /** The traveler has neither a visa nor a residence card. Saved ones are removed. */
      hasNoDocument: boolean;
    }
>;

type Holder<Field extends string, Value> = { readonly [Name in Field]?: Value | null } & {
  change(fields: { [Name in Field]?: Value }): Holder<Field, Value>;
};

const TIMATIC_FIELDS = [
  'eTA',
  'stayType',
  'residencyDocumentType',
  'residencyCountry',
  'returnDate',
] as const;

/**
 * Saves the data about the stay, also when the traveler has unchecked an electronic travel
 * authorization (eTA). A country of residence that was saved before is updated to
 * `passportResidence`.
 */
export function updateTimaticDataTravelerModel<Traveler extends Holder<StatusField, TimaticInfo>>(
  fieldName: StatusField,
  { passportResidence, ...entered }: TimaticFormValues & { passportResidence?: string },
  traveler: Traveler,
): Traveler {
  const saved = traveler[fieldName];
  const { residencyCountry: savedCountry } = saved ?? {};
  const hasMoved = savedCountry && passportResidence && passportResidence !== savedCountry;
  const values = { ...(hasMoved && { residencyCountry: passportResidence }), ...entered };
  const isETAUnchecked = values.eTA === false && Boolean(saved?.eTA);
  const enteredFields = TIMATIC_FIELDS.filter((name) => values[name]);
  if (!enteredFields.length && !isETAUnchecked) return traveler;
  const enteredValues = Object.fromEntries(enteredFields.map((name) => [name, values[name]]));
  const info: TimaticInfo = {
    ...saved,
    ...enteredValues,
    ...(isETAUnchecked && { eTA: false }),
    documentType: values.documentType || 1,
  };
  return traveler.change({ [fieldName]: info }) as Traveler;
}

const isVisaComplete = (values: TimaticFormValues): boolean =>
  [
    values.type,
    values.number,
    values.issueCity,
    values.expirationDate,
    values.applicableCountryCode,
  ].every(Boolean);
const isResidentCardComplete = (values: TimaticFormValues): boolean =>
  [
    values.applicableCountryCode,
    values.issueCountry,
    values.expirationDate,
    values.numberDocument,
  ].every(Boolean);

/** An empty object informs the API that the document was removed. */
const REMOVED_DOCUMENT = {};

/**
 * Saves a complete visa. Removes a saved one if the traveler now has another document, or none. The
 * place of birth comes from the passport. It can be missing, as the API may know a passport without
 * a nationality.
 */
export function updateTimaticVisaDataTravelerModel<Traveler extends Holder<VisaField, VisaInfo>>(
  fieldName: VisaField,
  values: TimaticFormValues,
  traveler: Traveler,
): Traveler {
  if (!isVisaComplete(values)) {
    return traveler[fieldName] &&
      (values.hasNoDocument || values.eTA || isResidentCardComplete(values))
      ? (traveler.change({ [fieldName]: REMOVED_DOCUMENT }) as Traveler)
      : traveler;
  }
  const { type, number, issueCity, issueDate, expirationDate, applicableCountryCode, birthPlace } =
    values;
  const visa: VisaInfo = {
    type,
    number,
    issueDate,
    expirationDate,
    issueCity,
    applicableCountryCode,
    birthPlace,
  };
  return traveler.change({ [fieldName]: visa }) as Traveler;
}

export function updateTimaticResidencyDocumentTravelerModel<
  Traveler extends Holder<ResidencyField, PermanentResidentCardInfo>,
>(fieldName: ResidencyField, values: TimaticFormValues, traveler: Traveler): Traveler {
  if (!isResidentCardComplete(values)) {
    return traveler[fieldName] && (values.hasNoDocument || values.eTA || isVisaComplete(values))
      ? (traveler.change({ [fieldName]: REMOVED_DOCUMENT }) as Traveler)
      : traveler;
  }
  const { applicableCountryCode, issueCountry, expirationDate, numberDocument } = values;
  const card = { applicableCountryCode, issueCountry, expirationDate, numberDocument };
  return traveler.change({ [fieldName]: card }) as Traveler;
}
