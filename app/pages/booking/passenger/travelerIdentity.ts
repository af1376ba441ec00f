import type BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';
import type { FormValues } from '#/models/forms/valuePath';
import { canBeSamePerson } from '#/models/person/canBeSamePerson';
import { haveSameNames } from '#/models/person/findProfilePassenger';
import type { TravelerValues } from '#/models/booking/profileTravelers';
import { PLAIN_DETAILS } from '#/models/person/plainDetails';
import type { BookingPersonField, PersonValues } from '#/models/person/PersonValues';
import { isShareable } from '#/models/person/fieldGroups';

/** What the member's profile has of a traveller: it is the member, somebody saved, or nobody yet. */
export type ProfileStatus = 'own' | 'saved' | 'new';

/** Who had the place when its form opened. */
export interface PreviousAssignment {
  holder?: BookingTravelerSimplifiedModel;
  /** Nothing for a guest. */
  profileStatus?: ProfileStatus;
  /** The form began empty: whoever is typed there may only be called as the holder is, as a father his son. */
  isNew?: boolean;
}

/** Another name is another person. Who is as old as before, and keeps a part of the name, has corrected it. */
const isPreviousTraveler = (
  { holder, isNew }: PreviousAssignment,
  typed: PersonValues,
): boolean => {
  const { firstName, lastName, dateOfBirth } = typed;
  // An emptied form is for somebody else.
  if (!holder || (!firstName && !lastName)) return false;
  return (
    (!isNew && haveSameNames(holder, typed)) ||
    (holder.dateOfBirth === dateOfBirth && canBeSamePerson(holder, typed))
  );
};

/** What the profile has of whom the form tells now. */
export const getProfileStatus = (typed: FormValues, place: PreviousAssignment) =>
  place.profileStatus && place.holder && !isPreviousTraveler(place, typed)
    ? 'new'
    : place.profileStatus;

/** Whether somebody new joins the member's profile, which wants a name of its own for each. */
export const needsNickname = (typed: FormValues, place: PreviousAssignment): boolean =>
  typed.save === true && getProfileStatus(typed, place) === 'new';

/** What everybody looks at who types a traveller. */
export const IDENTITY_FIELDS = [
  'gender',
  'firstName',
  'lastName',
  'dateOfBirth',
] as const satisfies readonly BookingPersonField[];

/** What belongs to one person alone, and stands where few people look. A programme goes with its number. */
const PERSONAL_FIELDS = ['middleName' as const, ...PLAIN_DETAILS].filter(
  (name) =>
    !isShareable(name) &&
    name !== 'frequentFlyerProgram' &&
    !IDENTITY_FIELDS.some((seen) => seen === name),
);

/** Who takes the place. Nobody gets the papers, the numbers or the name in the profile of the one before. */
export const getSubmittedTraveler = (
  typed: FormValues,
  place: PreviousAssignment,
): TravelerValues => {
  const { holder, isNew } = place;
  const { save: _save, ...values } = typed as TravelerValues & { save?: boolean };
  const nickname = needsNickname(typed, place) ? values.nickname : null;
  if (!holder || isPreviousTraveler(place, typed)) {
    return { ...values, id: holder?.id, nickname: holder?.nickname ?? nickname };
  }
  // A name that was wrong has kept its birthday.
  const isOther = !isNew && holder.dateOfBirth !== values.dateOfBirth;
  const left = PERSONAL_FIELDS.filter((name) => isOther && values[name] === holder[name]);
  return {
    ...values,
    ...Object.fromEntries(left.map((name) => [name, null])),
    ...(left.includes('frequentFlyerNumber') && { frequentFlyerProgram: null }),
    id: null,
    nickname,
  };
};
