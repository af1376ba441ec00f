import type { PersonFormField } from '#/components/form/person/personFieldDefinitions';
import { PASSENGER_INFO_FORM_ID } from '#/models/booking/formIds';
import type { DocumentSuffix, PersonField } from '#/models/person/PersonValues';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';

export type DocumentKind = 'passport' | 'visa';

/** What is filled in, and saved, in one go. A "2" marks the second paper. */
export type ProfileSection =
  'personal' | 'contact' | 'emergencyContact' | `${DocumentKind}${DocumentSuffix}`;

/** The fields of each part, in the order in which they are asked. */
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

/** The airline has checked who a member is: these are not changed here. */
export const MEMBER_LOCKED_FIELDS: readonly PersonField[] = [
  'firstName',
  'middleName',
  'lastName',
  'nickname',
  'email',
  'dateOfBirth',
  'countryOfResidence',
];

/** One of up to two papers of a kind. */
export interface DocumentSlot {
  kind: DocumentKind;
  suffix: DocumentSuffix;
}

/** The paper that a part is about, if it is about one. */
export const getDocumentSlot = (part: ProfileSection): DocumentSlot | undefined => {
  const [, kind, suffix] = /^(passport|visa)(2?)$/.exec(part) ?? [];
  return kind ? ({ kind, suffix } as DocumentSlot) : undefined;
};

/** Whether the profile has a paper there already. */
export const hasDocument = (
  person: UserProfilePassengerUIModel,
  { kind, suffix }: DocumentSlot,
): boolean => person[`${kind}s`].items.length > (suffix === '2' ? 1 : 0);

/** The form of a part. What is typed there waits in the store until it is saved or the traveller's page closes. */
export const getProfileSectionFormId = (part: ProfileSection): string =>
  `${PASSENGER_INFO_FORM_ID}-${part}`;
