import type { PersonFormField } from '#/components/form/person/personFieldDefinitions';
import { PASSENGER_INFO_FORM_ID } from '#/models/booking/formIds';
import type { DocumentSuffix, PersonField } from '#/models/person/PersonValues';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';

export type DocumentKind = 'passport' | 'visa';

/** Fields that are edited and saved together. The suffix "2" is the second document of its kind. */
export type ProfileSection =
  'personal' | 'contact' | 'emergencyContact' | `${DocumentKind}${DocumentSuffix}`;

/** In the order of the form. */
export const fieldsBySection = {
  personal: [
    'gender',
    'firstName',
    'middleName',
    'lastName',
    'nickname',
    'email',
    'dateOfBirth',
    'countryOfResidence',
    'redressNumber',
    'ktn',
  ],
  contact: ['phone'],
  passport: [
    'passportNumber',
    'passportIssuer',
    'passportExpiry',
    'passportNationality',
    'countryOfResidence',
    'passportRecoverInCheckIn',
  ],
  passport2: [
    'passportNumber2',
    'passportIssuer2',
    'passportExpiry2',
    'passportNationality2',
    'countryOfResidence',
    'passportRecoverInCheckIn2',
  ],
  visa: [
    'visaNumber',
    'visaExpirationDate',
    'visaEmisionCountry',
    'visaResidenceCountry',
    'visaRecoverInCheckIn',
  ],
  visa2: [
    'visaNumber2',
    'visaExpirationDate2',
    'visaEmisionCountry2',
    'visaResidenceCountry2',
    'visaRecoverInCheckIn2',
  ],
  emergencyContact: [
    'emergencyContactFirstName',
    'emergencyContactLastName',
    'emergencyContactCountry',
    'emergencyContactPhoneNumber',
    'emergencyContactRelationship',
  ],
} as const satisfies Record<ProfileSection, readonly PersonFormField[]>;

/** The airline has verified who the member is, so these fields cannot be changed here. */
export const MEMBER_LOCKED_FIELDS: readonly PersonField[] = [
  'firstName',
  'middleName',
  'lastName',
  'nickname',
  'email',
  'dateOfBirth',
  'countryOfResidence',
];

export interface DocumentSlot {
  kind: DocumentKind;
  suffix: DocumentSuffix;
}

export const getDocumentSlot = (section: ProfileSection): DocumentSlot | undefined => {
  const [, kind, suffix] = /^(passport|visa)(2?)$/.exec(section) ?? [];
  return kind ? ({ kind, suffix } as DocumentSlot) : undefined;
};

export const hasDocument = (
  person: UserProfilePassengerUIModel,
  { kind, suffix }: DocumentSlot,
): boolean => person[`${kind}s`].items.length > (suffix === '2' ? 1 : 0);

/** The input stays in the store until it is saved, or until the page of the traveler closes. */
export const getProfileSectionFormId = (section: ProfileSection): string =>
  `${PASSENGER_INFO_FORM_ID}-${section}`;
