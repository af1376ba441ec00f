import type BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';
import type { FormValues } from '#/models/forms/valuePath';
import { canBeSamePerson } from '#/models/person/canBeSamePerson';
import { haveSameNames } from '#/models/person/findProfilePassenger';
import type { TravelerValues } from '#/models/booking/profileTravelers';
import { PLAIN_DETAILS } from '#/models/person/plainDetails';
import type { BookingPersonField, PersonValues } from '#/models/person/PersonValues';
import { isShareable } from '#/models/person/fieldGroups';

type ProfileStatus = 'member' | 'saved' | 'new';

export interface PreviousAssignment {
  previousTraveler?: BookingTravelerSimplifiedModel;
  profileStatus?: ProfileStatus;
  /** The form started empty. */
  isNew?: boolean;
}

/**
 * True while the form still describes the previous traveler: the names or the date of birth are the
 * same, because a correction seldom changes both. If the form started empty, equal names alone are
 * not enough, because a father and his son can have the same name. Neither is an equal date of
 * birth, because of twins.
 */
const isPreviousTraveler = (
  { previousTraveler, isNew }: PreviousAssignment,
  entered: PersonValues,
): boolean => {
  const { firstName, lastName, dateOfBirth } = entered;
  // An emptied form is for another person.
  if (!previousTraveler || (!firstName && !lastName)) return false;
  const isSameDate = previousTraveler.dateOfBirth === dateOfBirth;
  return isNew
    ? isSameDate && canBeSamePerson(previousTraveler, entered)
    : isSameDate || haveSameNames(previousTraveler, entered);
};

export const getProfileStatus = (entered: FormValues, previousAssignment: PreviousAssignment) =>
  previousAssignment.profileStatus &&
  previousAssignment.previousTraveler &&
  !isPreviousTraveler(previousAssignment, entered)
    ? 'new'
    : previousAssignment.profileStatus;

export const needsNickname = (
  entered: FormValues,
  previousAssignment: PreviousAssignment,
): boolean => entered.save === true && getProfileStatus(entered, previousAssignment) === 'new';

export const IDENTITY_FIELDS = [
  'gender',
  'firstName',
  'lastName',
  'dateOfBirth',
] as const satisfies readonly BookingPersonField[];

/**
 * Fields that belong to one person and are easily overlooked. The frequent flyer program is cleared
 * together with its number.
 */
const PERSONAL_FIELDS = ['middleName' as const, ...PLAIN_DETAILS].filter(
  (name) =>
    !isShareable(name) &&
    name !== 'frequentFlyerProgram' &&
    !IDENTITY_FIELDS.some((identityField) => identityField === name),
);

/**
 * Returns the traveler for the slot. A new person does not inherit the documents, numbers or
 * nickname of the previous one.
 */
export const getSubmittedTraveler = (
  entered: FormValues,
  previousAssignment: PreviousAssignment,
): TravelerValues => {
  const { previousTraveler, isNew } = previousAssignment;
  const { save: _save, ...values } = entered as TravelerValues & { save?: boolean };
  const nickname = needsNickname(entered, previousAssignment) ? values.nickname : null;
  if (!previousTraveler || isPreviousTraveler(previousAssignment, entered)) {
    return {
      ...values,
      id: previousTraveler?.id,
      nickname: previousTraveler?.nickname ?? nickname,
    };
  }
  const inheritedFields = PERSONAL_FIELDS.filter(
    (name) => !isNew && values[name] === previousTraveler[name],
  );
  return {
    ...values,
    ...Object.fromEntries(inheritedFields.map((name) => [name, null])),
    ...(inheritedFields.includes('frequentFlyerNumber') && { frequentFlyerProgram: null }),
    id: null,
    nickname,
  };
};
