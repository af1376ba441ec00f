import type BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';
import type { FormValues } from '#/models/forms/valuePath';
import { canBeSamePerson } from '#/models/person/canBeSamePerson';
import { haveSameNames } from '#/models/person/findKnownPerson';
import type { TravelerValues } from '#/models/booking/profileTravelers';
import { PLAIN_DETAILS } from '#/models/person/plainDetails';
import type { BookedField, PersonValues } from '#/models/person/PersonValues';
import { isLent } from '#/models/person/unitOf';

/** What the member's profile has of a traveller: it is the member, somebody saved, or nobody yet. */
export type Standing = 'own' | 'saved' | 'new';

/** Who had the place when its form opened. */
export interface Holder {
  holder?: BookingTravelerSimplifiedModel;
  /** Nothing for a guest. */
  standing?: Standing;
  /** The form began empty: whoever is typed there may only be called as the holder is, as a father his son. */
  isNew?: boolean;
}

/** Another name is another person. Who is as old as before, and keeps a part of the name, has corrected it. */
const isHolder = ({ holder, isNew }: Holder, typed: PersonValues): boolean => {
  const { firstName, lastName, dateOfBirth } = typed;
  // An emptied form is for somebody else.
  if (!holder || (!firstName && !lastName)) return false;
  return (
    (!isNew && haveSameNames(holder, typed)) ||
    (holder.dateOfBirth === dateOfBirth && canBeSamePerson(holder, typed))
  );
};

/** What the profile has of whom the form tells now. */
export const findStanding = (typed: FormValues, place: Holder) =>
  place.standing && place.holder && !isHolder(place, typed) ? 'new' : place.standing;

/** Whether somebody new joins the member's profile, which wants a name of its own for each. */
export const asksNickname = (typed: FormValues, place: Holder): boolean =>
  typed.save === true && findStanding(typed, place) === 'new';

/** What everybody looks at who types a traveller. */
export const IDENTITY = [
  'gender',
  'firstName',
  'lastName',
  'dateOfBirth',
] as const satisfies readonly BookedField[];

/** What belongs to one person alone, and stands where few people look. A programme goes with its number. */
const PERSONAL = ['middleName' as const, ...PLAIN_DETAILS].filter(
  (name) =>
    !isLent(name) && name !== 'frequentFlyerProgram' && !IDENTITY.some((seen) => seen === name),
);

/** Who takes the place. Nobody gets the papers, the numbers or the name in the profile of the one before. */
export const readTraveler = (typed: FormValues, place: Holder): TravelerValues => {
  const { holder, isNew } = place;
  const { save: _save, ...values } = typed as TravelerValues & { save?: boolean };
  const nickname = asksNickname(typed, place) ? values.nickname : null;
  if (!holder || isHolder(place, typed)) {
    return { ...values, id: holder?.id, nickname: holder?.nickname ?? nickname };
  }
  // A name that was wrong has kept its birthday.
  const isOther = !isNew && holder.dateOfBirth !== values.dateOfBirth;
  const left = PERSONAL.filter((name) => isOther && values[name] === holder[name]);
  return {
    ...values,
    ...Object.fromEntries(left.map((name) => [name, null])),
    ...(left.includes('frequentFlyerNumber') && { frequentFlyerProgram: null }),
    id: null,
    nickname,
  };
};
