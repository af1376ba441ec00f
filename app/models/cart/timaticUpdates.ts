import type {
  PermanentResidentCardInfo,
  TimaticInfo,
  VisaInfo,
} from '#/models/trips/transformers/DocumentTransformers';
import { TIMATIC_CONSTANTS } from './timaticConstants';

/** The records of the document check that a traveller holds, its own and those of its infant. */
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

/** Whether the check of somebody's documents wants something of them. It may not have begun. */
export const isTimaticActionRequired = (info?: { status?: string } | null): boolean =>
  Boolean(info?.status) && info?.status !== TIMATIC_CONSTANTS.STATUS_OK_TO_BOARD;

type StatusField = 'timaticInfo' | 'infantTimaticInfo';
type VisaField = 'visaInfo' | 'infantVisaInfo';
type ResidencyField = 'permanentResidentCardInfo' | 'infantPermanentResidentCardInfo';

/** What the pages of the document check can ask. */
export type TimaticFormValues = Partial<
  Omit<TimaticInfo, 'status' | 'TimaticCountryInfo'> &
    VisaInfo &
    PermanentResidentCardInfo & {
      /** They travel with none of the papers, whatever they have told before. */
      hasNoDocument: boolean;
    }
>;

/** A traveller, as far as writing one of its records goes. */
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
 * Writes the answers about a stay. A taken-back travel authorisation replaces a held one, and where somebody lives is
 * corrected here, too, once it has been told.
 */
export function updateTimaticDataTravelerModel<Traveler extends Holder<StatusField, TimaticInfo>>(
  fieldName: StatusField,
  { passportResidence, ...told }: TimaticFormValues & { passportResidence?: string },
  traveler: Traveler,
): Traveler {
  const held = traveler[fieldName];
  const { residencyCountry: former } = held ?? {};
  const isElsewhere = former && passportResidence && passportResidence !== former;
  const values = { ...(isElsewhere && { residencyCountry: passportResidence }), ...told };
  const takesBackETA = values.eTA === false && Boolean(held?.eTA);
  const answered = TIMATIC_FIELDS.filter((name) => values[name]);
  if (!answered.length && !takesBackETA) return traveler;
  const answers = Object.fromEntries(answered.map((name) => [name, values[name]]));
  const info: TimaticInfo = {
    ...held,
    ...answers,
    ...(takesBackETA && { eTA: false }),
    documentType: values.documentType || 1,
  };
  return traveler.change({ [fieldName]: info }) as Traveler;
}

/** Whether these answers tell of a whole visa, and of a whole residence card. */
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

/** A paper that another one has replaced, or none: the airline is told that it is gone. */
const REMOVED_DOCUMENT = {};

/**
 * Writes a visa, once the traveller has given it whole. The place of birth comes from a passport that the airline may
 * know without a nationality; the visa counts all the same.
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

/** Writes a residence card, once all of it is known. */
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
