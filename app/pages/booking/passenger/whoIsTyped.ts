import type BookingTravelerSimplifiedModel from '#/models/booking/BookingTravelerSimplifiedModel';
import type { FormValues } from '#/models/forms/valuePath';
import { canBeSamePerson } from '#/models/person/canBeSamePerson';
import { haveSameNames } from '#/models/person/findKnownPerson';
import type { TravelerValues } from '#/models/booking/profileTravelers';

/** What the member's profile has of a traveller: it is the member, somebody saved, or nobody yet. */
export type Standing = 'own' | 'saved' | 'new';

/** Who had the place when its form opened. */
export interface Holder {
  holder?: BookingTravelerSimplifiedModel;
  /** Nothing for a guest. */
  standing?: Standing;
}

/** Whether the form began with the holder. Whoever is typed in an empty one may only be called so, as a father his son. */
const isOfHolder = (holder: BookingTravelerSimplifiedModel, { id }: TravelerValues): boolean =>
  (id ?? null) === holder.id;

/** Another name is another person. Who is as old as before, and keeps a part of the name, has corrected it. */
const isHolder = (holder: BookingTravelerSimplifiedModel, typed: TravelerValues): boolean => {
  const { firstName, lastName, dateOfBirth } = typed;
  // An emptied form is for somebody else.
  if (!firstName && !lastName) return false;
  return (
    (haveSameNames(holder, typed) && isOfHolder(holder, typed)) ||
    (holder.dateOfBirth === dateOfBirth && canBeSamePerson(holder, typed))
  );
};

/** What the profile has of whom the form tells now. */
export const findStanding = (typed: FormValues, { holder, standing }: Holder) =>
  standing && holder && !isHolder(holder, typed) ? 'new' : standing;

/** Whether somebody new joins the member's profile, which wants a name of its own for each. */
export const asksNickname = (typed: FormValues, place: Holder): boolean =>
  typed.save === true && findStanding(typed, place) === 'new';

/** What belongs to one person alone, and stands where few people look. */
const PERSONAL = [
  'middleName',
  'ktn',
  'redressNumber',
  'frequentFlyerNumber',
  'corporateFrequentFlyerNumber',
] as const;

/** Who takes the place. Nobody gets the papers, the numbers or the name in the profile of the one before. */
export const readTraveler = (typed: FormValues, place: Holder): TravelerValues => {
  const { holder } = place;
  const { save: _save, ...values } = typed as TravelerValues & { save?: boolean };
  const nickname = asksNickname(typed, place) ? values.nickname : null;
  if (!holder || isHolder(holder, typed)) {
    return { ...values, id: holder?.id, nickname: holder?.nickname ?? nickname };
  }
  // A name that was wrong has kept its birthday.
  const isOther = holder.dateOfBirth !== values.dateOfBirth && isOfHolder(holder, values);
  const left = PERSONAL.filter((name) => isOther && values[name] === holder[name]);
  return {
    ...values,
    ...Object.fromEntries(left.map((name) => [name, null])),
    ...(left.includes('frequentFlyerNumber') && { frequentFlyerProgram: null }),
    id: null,
    nickname,
  };
};
