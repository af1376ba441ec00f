import type { AddressRecord } from '#/models/cart/AddressUIModel';
import type { PhoneRecord } from '#/models/trips/PhoneUIModel';
import type { EmergencyContactRecord } from '#/models/trips/transformers/ContactTransformers';

import type {
  FFProgramRecord,
  PassportRecord,
  PreferencesRecord,
  VisaRecord,
} from './travelerDetails';

interface FormPhone {
  isoCode?: string;
  phoneNumber?: string | number;
  type?: string;
}

/** The flat values of the traveller forms. A "2" marks the second passport or visa. */
export interface TravelerFormValues {
  id?: number | string;
  action?: string | null;
  firstName?: string;
  middleName?: string;
  lastName?: string;
  nickname?: string;
  email?: string;
  dateOfBirth?: string;
  gender?: string;
  ktn?: string;
  redressNumber?: string;
  residenceCountryCode?: string;
  countryOfResidence?: string;
  frequentFlyerProgram?: string;
  frequentFlyerNumber?: string;
  contactPhoneNumber?: FormPhone | null;
  /** The contact phone of the booking form. */
  phone?: FormPhone | null;
  passportNumber?: string;
  passportExpiry?: string;
  passportIssuer?: string;
  passportNationality?: string;
  passportPrimary?: boolean;
  passportRecoverInCheckIn?: boolean;
  passportNumber2?: string;
  passportExpiry2?: string;
  passportIssuer2?: string;
  passportNationality2?: string;
  passportPrimary2?: boolean;
  passportRecoverInCheckIn2?: boolean;
  visaNumber?: string;
  visaExpirationDate?: string;
  visaEmisionCountry?: string;
  visaResidenceCountry?: string;
  visaPrimary?: boolean;
  visaNumber2?: string;
  visaExpirationDate2?: string;
  visaEmisionCountry2?: string;
  visaResidenceCountry2?: string;
  visaPrimary2?: boolean;
  emergencyContactFirstName?: string;
  emergencyContactLastName?: string;
  emergencyContactCountry?: string;
  emergencyContactRelationship?: string;
  emergencyContactPhoneNumber?: FormPhone | null;
  wheelchair?: boolean;
  favoriteMeal?: string;
  mealPreference?: string;
}

type Suffix = '' | '2';

const HOME = 'home';
/** What no form asks, and the airline wants of a new visa. */
const NEW_VISA = { emisionDate: '2022-12-12', typeVisa: 'Visa de Turista' };

/** The passport that the form holds under this suffix; nothing while a part of it is missing. */
function readPassport(values: TravelerFormValues, suffix: Suffix): PassportRecord | undefined {
  const number = values[`passportNumber${suffix}`];
  const expirationDate = values[`passportExpiry${suffix}`];
  const issuingCountry = values[`passportIssuer${suffix}`];
  const nationality = values[`passportNationality${suffix}`];
  if (!number || !expirationDate || !issuingCountry || !nationality) return undefined;
  return {
    number,
    expirationDate,
    issuingCountry,
    nationality,
    primary: isOnly(values.passportNumber2, suffix) || values[`passportPrimary${suffix}`],
    recoverInCheckIn: values[`passportRecoverInCheckIn${suffix}`],
  };
}

/** The visa that the form holds under this suffix, without what no form asks. */
function readVisa(values: TravelerFormValues, suffix: Suffix): VisaRecord | undefined {
  const visaNumber = values[`visaNumber${suffix}`];
  const expirationDate = values[`visaExpirationDate${suffix}`];
  const emisionCountry = values[`visaEmisionCountry${suffix}`];
  const residenceCountry = values[`visaResidenceCountry${suffix}`];
  if (!visaNumber || !expirationDate || !emisionCountry || !residenceCountry) return undefined;
  return {
    visaNumber,
    expirationDate,
    emisionCountry,
    destinationCountry: residenceCountry,
    residenceCountry,
    primary: isOnly(values.visaNumber2, suffix) || values[`visaPrimary${suffix}`],
  };
}

/** A first document without a second one is the main one, whatever the form says. */
const isOnly = (secondNumber: string | undefined, suffix: Suffix) => suffix === '' && !secondNumber;

/** A visa that is known already keeps its date and type. */
const completeVisa = (visa: VisaRecord, known?: VisaRecord): VisaRecord => ({
  ...visa,
  emisionDate: known?.emisionDate || NEW_VISA.emisionDate,
  typeVisa: known?.typeVisa || NEW_VISA.typeVisa,
});

const readPhone = (phone: FormPhone | null | undefined): PhoneRecord | undefined =>
  phone?.isoCode && phone.phoneNumber
    ? { country: phone.isoCode, number: phone.phoneNumber, type: phone.type || HOME }
    : undefined;

const readProgram = ({
  frequentFlyerNumber: id,
  frequentFlyerProgram: name,
}: TravelerFormValues): FFProgramRecord | undefined => (id && name ? { id, name } : undefined);

const present = <Item>(items: readonly (Item | undefined)[]): Item[] =>
  items.filter((item) => item !== undefined);

/** The traveller that a form describes. Documents that lack a part are left out. */
export function toPassengerRecord(
  values: TravelerFormValues,
  knownVisas: readonly VisaRecord[] = [],
) {
  const { emergencyContactPhoneNumber: emergencyPhone } = values;
  const program = readProgram(values);
  const visas = present([readVisa(values, ''), readVisa(values, '2')]);
  return {
    id: values.id || 0,
    firstName: values.firstName,
    lastName: values.lastName,
    middleName: values.middleName,
    nickname: values.nickname,
    email: values.email,
    dateOfBirth: values.dateOfBirth,
    gender: values.gender,
    ktn: values.ktn,
    redressNumber: values.redressNumber,
    residenceCountryCode: values.residenceCountryCode,
    countryOfResidence: values.countryOfResidence,
    action: values.action || null,
    frequentFlyerPrograms: program ? [program] : [],
    contactDetails: present([readPhone(values.contactPhoneNumber ?? values.phone)]),
    passports: present([readPassport(values, ''), readPassport(values, '2')]),
    visas: visas.map((visa) =>
      completeVisa(
        visa,
        knownVisas.find(({ visaNumber }) => visaNumber === visa.visaNumber),
      ),
    ),
    emergencyContact: {
      firstName: values.emergencyContactFirstName || '',
      lastName: values.emergencyContactLastName || '',
      country: values.emergencyContactCountry || '',
      relationship: values.emergencyContactRelationship || '',
      phone: emergencyPhone
        ? {
            number: emergencyPhone.phoneNumber || '',
            country: emergencyPhone.isoCode || '',
            type: HOME,
          }
        : null,
    },
    preferences: {
      favoriteMeal: values.favoriteMeal || values.mealPreference || '',
      wheelchair: values.wheelchair || false,
    },
  };
}

/** A collection of the profile, as far as its entries go. */
export interface DocumentList<Entry> {
  readonly items: readonly Entry[];
}

interface StoredLists {
  contactDetails?: DocumentList<PhoneRecord>;
  passports?: DocumentList<PassportRecord>;
  visas?: DocumentList<VisaRecord>;
}

/** What an edit sends. Null stands for everything that the form leaves empty. */
export interface AccountEditRecord {
  firstName?: string | null;
  lastName?: string | null;
  middleName?: string | null;
  nickname?: string | null;
  ktn?: string | null;
  dateOfBirth?: string | null;
  gender?: string | null;
  email?: string | null;
  contactDetails?: PhoneRecord[] | null;
  residenceCountryCode?: string | null;
  countryOfResidence?: string | null;
  redressNumber?: string | null;
  emergencyContact?: EmergencyContactRecord | null;
  preferences?: PreferencesRecord | null;
  passports?: PassportRecord[] | null;
  visas?: VisaRecord[] | null;
  defaultDestinationAddress?: AddressRecord | null;
  action?: string | null;
}

/** Lays the first and the second document of a form over those that are stored. */
function editDocuments<Entry extends object>(
  stored: DocumentList<Entry> | undefined,
  first: Entry | undefined,
  second: Entry | undefined,
): Entry[] | null {
  if (!first && !second) return null;
  const entries = (stored?.items ?? []).map((entry) => ({ ...entry }));
  if (first) entries[0] = { ...entries[0], ...first };
  if (second) entries[entries.length > 1 ? 1 : entries.length] = { ...entries[1], ...second };
  return entries;
}

function readEmergencyContact(values: TravelerFormValues): EmergencyContactRecord | null {
  const phone = readPhone(values.emergencyContactPhoneNumber);
  const firstName = values.emergencyContactFirstName;
  const lastName = values.emergencyContactLastName;
  const country = values.emergencyContactCountry;
  const relationship = values.emergencyContactRelationship;
  if (!phone || !firstName || !lastName || !country || !relationship) return null;
  return { firstName, lastName, country, relationship, phone: { ...phone, type: HOME } };
}

/** What a form changes in the member's own data. */
export function toAccountEdit(values: TravelerFormValues, stored: StoredLists): AccountEditRecord {
  const visas = editDocuments(stored.visas, readVisa(values, ''), readVisa(values, '2'));
  return {
    firstName: values.firstName || null,
    lastName: values.lastName || null,
    middleName: values.middleName || null,
    nickname: values.nickname || null,
    ktn: values.ktn || null,
    dateOfBirth: values.dateOfBirth || null,
    gender: values.gender || null,
    email: values.email || null,
    contactDetails: editDocuments(
      stored.contactDetails,
      readPhone(values.contactPhoneNumber),
      undefined,
    ),
    residenceCountryCode: values.residenceCountryCode || null,
    countryOfResidence: values.countryOfResidence || null,
    redressNumber: values.redressNumber || null,
    emergencyContact: readEmergencyContact(values),
    preferences: {
      favoriteMeal: values.favoriteMeal || '',
      wheelchair: values.wheelchair || false,
    },
    passports: editDocuments(stored.passports, readPassport(values, ''), readPassport(values, '2')),
    visas: visas && visas.map((visa) => completeVisa(visa, visa)),
    defaultDestinationAddress: null,
    action: values.action || null,
  };
}
