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

/** What no form asks, and the airline wants of a new visa. */
export const NEW_VISA = { emisionDate: '2022-12-12', typeVisa: 'Visa de Turista' };
/** Forms know so many papers of a kind. */
const DOCUMENT_INDEXES = [0, 1];
const EMPTY_PASSENGER = new UserProfilePassengerUIModel();

interface SubmittedFields {
  values: PersonValues;
  shown: readonly ProfileField[];
}

/** What was typed in some of the fields that were shown, by the names of the profile. */
const pickSubmittedFields = (
  { values, shown }: SubmittedFields,
  isMeant: (stored: StoredField) => boolean,
) =>
  Object.fromEntries(
    shown
      .map((field) => ({ value: values[field], stored: profileFields[field] as StoredField }))
      .filter(({ stored }) => isMeant(stored))
      .map(({ value, stored }) => [stored.name, value ?? stored.read(EMPTY_PASSENGER)]),
  );

const changePhone = (
  stored: PhoneRecord | undefined,
  typed: PhoneFormValue | null | undefined,
): PhoneRecord | undefined => {
  if (!typed?.phoneNumber) return undefined;
  const { isoCode, phoneNumber } = typed;
  // Forms show a number in their own way, which is no change of it.
  return stored && isDeepEqual(toPhoneValue(stored), { isoCode, phoneNumber })
    ? stored
    : { country: isoCode, number: phoneNumber, type: stored?.type || 'home' };
};

/** Lays an entry over the one at `index`. Nothing takes that one away. */
const replaceAt = <Entry>(entries: readonly Entry[], index: number, entry?: Entry): Entry[] => {
  const others = [...entries];
  others.splice(index < 0 ? entries.length : index, 1, ...(entry ? [entry] : []));
  return others;
};

const changePhones = (stored: readonly PhoneRecord[], { values, shown }: SubmittedFields) =>
  shown.includes('phone') ? replaceAt(stored, 0, changePhone(stored[0], values.phone)) : stored;

const changePrograms = (stored: readonly FFProgramRecord[], { values, shown }: SubmittedFields) => {
  if (!shown.includes('frequentFlyerNumber')) return stored;
  const { frequentFlyerProgram: name, frequentFlyerNumber: id } = values;
  return replaceAt(
    stored,
    stored.findIndex(isSupportedProgram),
    id && name ? { id, name } : undefined,
  );
};

/**
 * The stored papers in the places that the form knows, however another phone has changed them meanwhile. What came
 * since stands behind, after a place for a new paper.
 */
const alignWithFormDocuments = <Paper extends object>(
  known: readonly Paper[],
  stored: readonly Paper[],
  number: keyof Paper,
): readonly Partial<Paper>[] => {
  const find = (one: Paper, place: number): Partial<Paper> => {
    const sameNumber = stored.find((paper) => paper[number] === one[number]);
    const samePlace = stored[place];
    const isRenumbered =
      samePlace && isDeepEqual({ ...samePlace, [number]: one[number] }, { ...one });
    return sameNumber ?? (isRenumbered ? samePlace : {});
  };
  const places = known.map(find);
  const added = stored.filter((paper) => !places.includes(paper));
  return added.length > 0 ? [...places, {}, ...added] : places;
};

/** The papers that have a number. One that was typed here takes the place of a stored one with the same number. */
const removeEmptyAndDuplicateDocuments = <Paper extends { primary?: boolean }>(
  papers: readonly Paper[],
  number: keyof Paper,
  typedNumbers: readonly boolean[],
): Paper[] => {
  const typed = papers.filter((_paper, place) => typedNumbers[place]);
  const kept = papers.filter(
    (paper, place) =>
      paper[number] &&
      (typedNumbers[place] || !typed.some((other) => other[number] === paper[number])),
  );
  // The only paper left is the main one.
  return kept.map((paper) => (kept.length === 1 ? { ...paper, primary: true } : paper));
};

const changePassports = (stored: readonly PassportRecord[], typed: SubmittedFields) => {
  const changes = DOCUMENT_INDEXES.map((index): PassportRecord =>
    pickSubmittedFields(typed, ({ part, index: place }) => part === 'passports' && place === index),
  );
  return removeEmptyAndDuplicateDocuments(
    [
      ...changes.map((change, index) => ({ ...stored[index], ...change })),
      ...stored.slice(DOCUMENT_INDEXES.length),
    ],
    'number',
    changes.map((change) => 'number' in change),
  );
};

/**
 * Nobody is asked for which country a visa is: it is the one that has issued it, unless the airline knows better. That
 * no longer counts once another country has issued the visa.
 */
const changeVisa = (stored: VisaRecord | undefined, changes: VisaRecord): VisaRecord => {
  const visa = { ...NEW_VISA, ...stored, ...changes };
  const known = stored?.emisionCountry === visa.emisionCountry && stored?.destinationCountry;
  return { ...visa, destinationCountry: known || visa.emisionCountry };
};

const changeVisas = (stored: readonly VisaRecord[], typed: SubmittedFields) => {
  const changes = DOCUMENT_INDEXES.map((index): VisaRecord =>
    pickSubmittedFields(typed, ({ part, index: place }) => part === 'visas' && place === index),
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
  typed: SubmittedFields,
): PassengerRecord['emergencyContact'] => {
  const contact = {
    ...stored,
    ...pickSubmittedFields(typed, ({ part }) => part === 'emergencyContact'),
    phone: typed.shown.includes('emergencyContactPhoneNumber')
      ? changePhone(stored.phone, typed.values.emergencyContactPhoneNumber)
      : stored.phone,
  };
  // Lists keep their choice when somebody empties the fields beside them.
  const isNobody = !contact.firstName && !contact.lastName && !contact.phone;
  return isNobody ? { ...contact, country: '', relationship: '' } : contact;
};

/**
 * The stored person with the fields in `shown` as they are now; an empty one is empty. What no form asks stays, such
 * as a second phone, a second programme or the date of a visa. `known` is the person from whom the form began.
 */
export const applyPersonForm = (
  stored: UserProfilePassengerUIModel,
  values: PersonValues,
  shown: readonly ProfileField[],
  known: UserProfilePassengerUIModel = stored,
): PassengerRecord => {
  const typed = { values, shown };
  const { preferences } = stored;
  const { passports, visas } = known;
  return {
    ...stored,
    ...pickSubmittedFields(typed, ({ part, name }) => part === name),
    contactDetails: changePhones(stored.contactDetails.items, typed),
    frequentFlyerPrograms: changePrograms(stored.frequentFlyerPrograms.items, typed),
    passports: changePassports(
      alignWithFormDocuments(passports.items, stored.passports.items, 'number'),
      typed,
    ),
    visas: changeVisas(
      alignWithFormDocuments(visas.items, stored.visas.items, 'visaNumber'),
      typed,
    ),
    emergencyContact: changeContact(stored.emergencyContact, typed),
    preferences: shown.includes('specialServiceAvailable')
      ? { ...preferences, wheelchair: Boolean(values.specialServiceAvailable) }
      : preferences,
  };
};
