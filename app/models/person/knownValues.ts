import { toPhoneFormValue } from '#/models/cart/transformPhoneData';
import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
import type { FFProgramRecord, PassportRecord, VisaRecord } from '#/models/profile/travelerDetails';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import type { PhoneRecord } from '#/models/trips/PhoneUIModel';

import type { PaperSuffix, PersonValues } from './PersonValues';

const programmes: readonly string[] = Object.values(FrequentFlyerProgramCodes);

/** Whether forms can show a programme of the profile. */
export const isKnownProgramme = ({ id, name }: FFProgramRecord): boolean =>
  Boolean(id) && programmes.includes(name ?? '');

export const toPhoneValue = (phone?: PhoneRecord | null) =>
  phone?.number ? toPhoneFormValue(phone) : undefined;

/** A passport as forms hold it; an empty one where there is none. */
export const toPassportValues = (
  passport: PassportRecord = {},
  suffix: PaperSuffix = '',
): PersonValues => ({
  [`passportNumber${suffix}`]: passport.number ?? '',
  [`passportExpiry${suffix}`]: passport.expirationDate ?? '',
  [`passportIssuer${suffix}`]: passport.issuingCountry ?? '',
  [`passportNationality${suffix}`]: passport.nationality ?? '',
  [`passportPrimary${suffix}`]: passport.primary ?? false,
  [`passportRecoverInCheckIn${suffix}`]: passport.recoverInCheckIn ?? false,
});

/** A visa as forms hold it; an empty one where there is none. */
export const toVisaValues = (visa: VisaRecord = {}, suffix: PaperSuffix = ''): PersonValues => ({
  [`visaNumber${suffix}`]: visa.visaNumber ?? '',
  [`visaExpirationDate${suffix}`]: visa.expirationDate ?? '',
  [`visaEmisionCountry${suffix}`]: visa.emisionCountry ?? '',
  [`visaResidenceCountry${suffix}`]: visa.residenceCountry ?? '',
  [`visaPrimary${suffix}`]: visa.primary ?? false,
  [`visaRecoverInCheckIn${suffix}`]: visa.recoverInCheckIn ?? false,
});

/** All that the profile knows of a person, as forms hold it. */
export const toKnownValues = (person: UserProfilePassengerUIModel): PersonValues => {
  const { emergencyContact: contact, passports, visas } = person;
  const programme = person.frequentFlyerPrograms.items.find(isKnownProgramme);
  return {
    firstName: person.firstName,
    middleName: person.middleName,
    lastName: person.lastName,
    nickname: person.nickname,
    gender: person.gender,
    dateOfBirth: person.dateOfBirth,
    email: person.email,
    phone: toPhoneValue(person.contactDetails.items[0]),
    countryOfResidence: person.countryOfResidence,
    ktn: person.ktn,
    redressNumber: person.redressNumber,
    frequentFlyerProgram: programme?.name,
    frequentFlyerNumber: programme?.id,
    ...toPassportValues(passports.items[0]),
    ...toPassportValues(passports.items[1], '2'),
    ...toVisaValues(visas.items[0]),
    ...toVisaValues(visas.items[1], '2'),
    emergencyContactFirstName: contact.firstName,
    emergencyContactLastName: contact.lastName,
    emergencyContactCountry: contact.country,
    emergencyContactPhoneNumber: toPhoneValue(contact.phone),
    emergencyContactRelationship: contact.relationship,
    specialServiceAvailable: person.preferences.wheelchair,
  };
};
