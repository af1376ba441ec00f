import type { PhoneFormValue } from '#/models/cart/transformPhoneData';
import { isDeepEqual } from '#/models/forms/valuePath';
import type { FFProgramRecord, PassportRecord, VisaRecord } from '#/models/profile/travelerDetails';
import {
  type PassengerRecord,
  UserProfilePassengerUIModel,
} from '#/models/profile/UserProfilePassengerUIModel';
import type { PhoneRecord } from '#/models/trips/PhoneUIModel';

import type { PersonValues, ProfileField } from './PersonValues';
import { isSupportedProgram, profileFields, type StoredField, toPhoneValue } from './profileFields';

/** Data that no form asks for, but that the API requires for a new visa. */
export const NEW_VISA = { emisionDate: '2022-12-12', typeVisa: 'Visa de Turista' };
const DOCUMENT_INDEXES = [0, 1];
const EMPTY_PASSENGER = new UserProfilePassengerUIModel();

interface SubmittedFields {
  values: PersonValues;
  shownFields: readonly ProfileField[];
}

const pickSubmittedFields = (
  { values, shownFields }: SubmittedFields,
  isIncluded: (stored: StoredField) => boolean,
) =>
  Object.fromEntries(
    shownFields
      .map((field) => ({ value: values[field], stored: profileFields[field] as StoredField }))
      .filter(({ stored }) => isIncluded(stored))
      .map(({ value, stored }) => [stored.name, value ?? stored.read(EMPTY_PASSENGER)]),
  );

const changePhone = (
  stored: PhoneRecord | undefined,
  entered: PhoneFormValue | null | undefined,
): PhoneRecord | undefined => {
  if (!entered?.phoneNumber) return undefined;
  const { isoCode, phoneNumber } = entered;
  // Forms show a number in their own format. That is not a change.
  return stored && isDeepEqual(toPhoneValue(stored), { isoCode, phoneNumber })
    ? stored
    : { country: isoCode, number: phoneNumber, type: stored?.type || 'home' };
};

const replaceAt = <Entry>(entries: readonly Entry[], index: number, entry?: Entry): Entry[] => {
  const updated = [...entries];
  updated.splice(index < 0 ? entries.length : index, 1, ...(entry ? [entry] : []));
  return updated;
};

const changePhones = (stored: readonly PhoneRecord[], { values, shownFields }: SubmittedFields) =>
  shownFields.includes('phone')
    ? replaceAt(stored, 0, changePhone(stored[0], values.phone))
    : stored;

const changePrograms = (
  stored: readonly FFProgramRecord[],
  { values, shownFields }: SubmittedFields,
) => {
  if (!shownFields.includes('frequentFlyerNumber')) return stored;
  const { frequentFlyerProgram: name, frequentFlyerNumber: id } = values;
  return replaceAt(
    stored,
    stored.findIndex(isSupportedProgram),
    id && name ? { id, name } : undefined,
  );
};

/**
 * Returns the stored documents in the positions that they had when the form was opened, even if
 * another device has changed them since. Documents that were added since follow after an empty
 * position for a new one. A new number that is in `sentValues` belongs to the document in the form.
 */
const alignWithFormDocuments = <TravelDocument extends object>(
  known: readonly TravelDocument[],
  stored: readonly TravelDocument[],
  number: keyof TravelDocument,
  sentValues: readonly PersonValues[],
): readonly Partial<TravelDocument>[] => {
  const find = (knownDocument: TravelDocument, index: number): Partial<TravelDocument> => {
    const sameNumber = stored.find((document) => document[number] === knownDocument[number]);
    const sameIndex = stored[index];
    const isRenumbered =
      sameIndex &&
      isDeepEqual({ ...sameIndex, [number]: knownDocument[number] }, { ...knownDocument });
    return sameNumber ?? (isRenumbered ? sameIndex : {});
  };
  const found = known.map(find);
  const sentNumbers: readonly unknown[] = sentValues.flatMap((sent) => Object.values(sent));
  const sent = stored.find(
    (document) => !found.includes(document) && sentNumbers.includes(document[number]),
  );
  const missingIndex = found.findIndex((document) => !document[number]);
  const aligned = sent ? replaceAt(found, missingIndex, sent) : found;
  const added = stored.filter((document) => !aligned.includes(document));
  return added.length > 0 ? [...aligned, {}, ...added] : aligned;
};

/**
 * Removes documents without a number. If an entered document has the same number as a stored one,
 * the entered one replaces it.
 */
const removeEmptyAndDuplicateDocuments = <TravelDocument extends { primary?: boolean }>(
  documents: readonly TravelDocument[],
  number: keyof TravelDocument,
  hasEnteredNumber: readonly boolean[],
): TravelDocument[] => {
  const enteredDocuments = documents.filter((_document, index) => hasEnteredNumber[index]);
  const remaining = documents.filter(
    (document, index) =>
      document[number] &&
      (hasEnteredNumber[index] ||
        !enteredDocuments.some((other) => other[number] === document[number])),
  );
  return remaining.map((document) =>
    remaining.length === 1 ? { ...document, primary: true } : document,
  );
};

/** Forms do not ask for the issue date. A renewed passport must not keep that of the old one. */
const changePassport = (
  stored: PassportRecord | undefined,
  changes: PassportRecord,
): PassportRecord => {
  const passport = { ...stored, ...changes };
  const isRenewed =
    passport.number !== stored?.number && passport.expirationDate !== stored?.expirationDate;
  return isRenewed ? { ...passport, issueDate: '' } : passport;
};

const changePassports = (stored: readonly PassportRecord[], submitted: SubmittedFields) => {
  const changes = DOCUMENT_INDEXES.map((index): PassportRecord =>
    pickSubmittedFields(
      submitted,
      ({ part, index: documentIndex }) => part === 'passports' && documentIndex === index,
    ),
  );
  return removeEmptyAndDuplicateDocuments(
    [
      ...changes.map((change, index) => changePassport(stored[index], change)),
      ...stored.slice(DOCUMENT_INDEXES.length),
    ],
    'number',
    changes.map((change) => 'number' in change),
  );
};

/**
 * Forms do not ask for which country a visa is valid. This is the issuing country, unless the API
 * has stored another one for a visa of the same issuer.
 */
const changeVisa = (stored: VisaRecord | undefined, changes: VisaRecord): VisaRecord => {
  const visa = { ...NEW_VISA, ...stored, ...changes };
  const savedDestination =
    stored?.emisionCountry === visa.emisionCountry && stored?.destinationCountry;
  return { ...visa, destinationCountry: savedDestination || visa.emisionCountry };
};

const changeVisas = (stored: readonly VisaRecord[], submitted: SubmittedFields) => {
  const changes = DOCUMENT_INDEXES.map((index): VisaRecord =>
    pickSubmittedFields(
      submitted,
      ({ part, index: documentIndex }) => part === 'visas' && documentIndex === index,
    ),
  );
  return removeEmptyAndDuplicateDocuments(
    [
      ...changes.map((change, index) => changeVisa(stored[index], change)),
      ...stored.slice(DOCUMENT_INDEXES.length),
    ],
    'visaNumber',
    changes.map((change) => 'visaNumber' in change),
  );
};

const changeContact = (
  stored: UserProfilePassengerUIModel['emergencyContact'],
  submitted: SubmittedFields,
): PassengerRecord['emergencyContact'] => {
  const contact = {
    ...stored,
    ...pickSubmittedFields(submitted, ({ part }) => part === 'emergencyContact'),
    phone: submitted.shownFields.includes('emergencyContactPhoneNumber')
      ? changePhone(stored.phone, submitted.values.emergencyContactPhoneNumber)
      : stored.phone,
  };
  // Users cannot clear the lists for country and relationship, so clear them with the other fields.
  const isCleared = !contact.firstName && !contact.lastName && !contact.phone;
  return isCleared ? { ...contact, country: '', relationship: '' } : contact;
};

/**
 * Returns the stored person with the submitted values of the fields in `shownFields`. An empty field
 * clears its value. Data that no form asks for stays, such as a second phone, a second frequent
 * flyer program or the issue date of a visa. `known` is the person as they were when the form was
 * opened. `sentValues` are those of earlier attempts to save the form: the server may have saved them
 * although its response was lost.
 */
export const applyPersonForm = (
  stored: UserProfilePassengerUIModel,
  values: PersonValues,
  shownFields: readonly ProfileField[],
  known: UserProfilePassengerUIModel = stored,
  sentValues: readonly PersonValues[] = [],
): PassengerRecord => {
  const submitted = { values, shownFields };
  const { preferences } = stored;
  const { passports, visas } = known;
  return {
    ...stored,
    ...pickSubmittedFields(submitted, ({ part, name }) => part === name),
    contactDetails: changePhones(stored.contactDetails.items, submitted),
    frequentFlyerPrograms: changePrograms(stored.frequentFlyerPrograms.items, submitted),
    passports: changePassports(
      alignWithFormDocuments(passports.items, stored.passports.items, 'number', sentValues),
      submitted,
    ),
    visas: changeVisas(
      alignWithFormDocuments(visas.items, stored.visas.items, 'visaNumber', sentValues),
      submitted,
    ),
    emergencyContact: changeContact(stored.emergencyContact, submitted),
    preferences: shownFields.includes('specialServiceAvailable')
      ? { ...preferences, wheelchair: Boolean(values.specialServiceAvailable) }
      : preferences,
  };
};
