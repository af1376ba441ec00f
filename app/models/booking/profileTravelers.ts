import { toNationalDigits } from '#/models/cart/transformPhoneData';
import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
import { isDeepEqual } from '#/models/forms/valuePath';
import { haveSameNames } from '#/models/person/findProfilePassenger';
import type { BookingPersonField, PersonValues, ProfileField } from '#/models/person/PersonValues';
import { profileFields, toPersonValues } from '#/models/person/profileFields';
import { getFieldGroup } from '#/models/person/fieldGroups';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

import { getFieldNames } from './apiRecords';
import { bookedPersonDefaults } from './bookedPerson';
import BookingTravelerSimplifiedModel, {
  type BookingPassenger,
} from './BookingTravelerSimplifiedModel';
import type { BookingTravelerUIModel } from './BookingTravelerUIModel';

type Traveler = BookingTravelerSimplifiedModel;

type TravelerField = ProfileField & BookingPersonField;

/** What the booking asks of a traveller, of all that a profile can hold. */
export const TRAVELER_FIELDS: readonly TravelerField[] = [
  ...getFieldNames(bookedPersonDefaults).filter(
    (name): name is Exclude<TravelerField, 'phone'> => name in profileFields,
  ),
  'phone',
];

/** What the form of a traveller holds. */
export type TravelerValues = PersonValues & BookingPassenger;

const toTraveler = (person: UserProfilePassengerUIModel): TravelerValues => {
  const known = toPersonValues(person);
  return {
    id: String(person.id),
    countryCode: person.countryOfResidence,
    ...Object.fromEntries(TRAVELER_FIELDS.map((field) => [field, known[field]])),
  };
};

/** By what a booking knows the member among its travellers. */
const getMemberIdentity = ({ passengerData, ffNumber }: UserProfileUIModel) => ({
  id: String(passengerData.id),
  frequentFlyerProgram: FrequentFlyerProgramCodes.NORVANE,
  frequentFlyerNumber: String(ffNumber ?? ''),
});

/** The member, and those whom the member has saved. */
export const listProfileTravelers = (profile: UserProfileUIModel): readonly TravelerValues[] => [
  { ...toTraveler(profile.passengerData), ...getMemberIdentity(profile) },
  ...profile.travelers.items.map(toTraveler),
];

/** Somebody who was saved from the booking has no number of the profile yet. */
export const isSameTraveler = (one: TravelerValues, other: BookingPassenger = {}): boolean =>
  one.id === other.id || (Boolean(one.nickname) && one.nickname === other.nickname);

/** Who has been written into the cart. The airline's number of a traveller says nothing of who it is. */
export const toPassenger = (traveler: BookingTravelerUIModel): Traveler | undefined => {
  const { ancillaries: _ancillaries, segmentChoices: _seats, ...person } = traveler;
  return person.firstName ? new BookingTravelerSimplifiedModel({ ...person, id: null }) : undefined;
};

/** A guest who has typed their own name and then signs in flies as the member: with their number and what it gives. */
export const linkToMember = (
  passenger: Traveler | undefined,
  member: UserProfileUIModel | null | undefined,
): Traveler | undefined => {
  const own = member?.passengerData;
  const isMember =
    passenger &&
    own &&
    !passenger.id &&
    !passenger.frequentFlyerNumber &&
    passenger.dateOfBirth === own.dateOfBirth &&
    haveSameNames(passenger, own);
  return isMember
    ? new BookingTravelerSimplifiedModel({ ...passenger, ...getMemberIdentity(member) })
    : passenger;
};

/** What a booking knows of somebody: what it asks, and where they live. */
export const COMPARED_FIELDS: readonly ComparedField[] = [...TRAVELER_FIELDS, 'countryCode'];
type ComparedField = TravelerField | 'countryCode';

/** What a booking has for a field, and for those with which alone it is true. */
const getComparableValue = (person: Traveler | undefined, field: ComparedField) => {
  if (field === 'phone') {
    // It may have been written down before the library that knows how numbers are dialled at home.
    const { phoneNumber = '', isoCode } = person?.phones.collection[0] ?? {};
    return [isoCode, toNationalDigits(String(phoneNumber), isoCode)];
  }
  return getFieldNames(bookedPersonDefaults)
    .filter((name) => getFieldGroup(name) === getFieldGroup(field))
    .map((name) => person?.[name] || null);
};

/** Whether two records of one person have otherwise what the field asks. */
export const isFieldDifferent =
  (one?: Traveler, other?: Traveler) =>
  (field: ComparedField): boolean =>
    !isDeepEqual(getComparableValue(one, field), getComparableValue(other, field));

/** Somebody as they were corrected from `was` to `is`. What they have otherwise than before was typed for them, and stays. */
export const applyProfileCorrections = (
  person: Traveler,
  was: Traveler,
  is: Traveler,
): Traveler => {
  const isTyped = isFieldDifferent(was, person);
  const news = COMPARED_FIELDS.filter(isFieldDifferent(was, is)).filter((field) => !isTyped(field));
  if (news.length === 0) return person;
  const names = news.map((field) => (field === 'phone' ? 'phones' : field));
  return new BookingTravelerSimplifiedModel({
    ...person,
    ...Object.fromEntries(names.map((name) => [name, is[name]])),
    // The state was one of the former country.
    ...(names.includes('countryCode') && { stateCode: null }),
  });
};

/**
 * Somebody in a booking that has begun, once the member's profile has changed: they fly as corrected there. What was typed
 * for that booking alone stays. Whoever was removed from the profile flies on as somebody who is not saved.
 */
export const syncTravelerWithProfile = (
  traveler: Traveler,
  before: UserProfileUIModel,
  now: UserProfileUIModel,
): Traveler => {
  // By the name from before: the new one is not theirs in the booking yet.
  const passenger = linkToMember(traveler, before) ?? traveler;
  const find = (profile: UserProfileUIModel, person: BookingPassenger) => {
    const found = listProfileTravelers(profile).find((one) => isSameTraveler(one, person));
    return found && new BookingTravelerSimplifiedModel(found);
  };
  const was = find(before, passenger);
  if (!was) return traveler;
  // They may have another nickname by now.
  const is = find(now, was);
  if (!is) return new BookingTravelerSimplifiedModel({ ...traveler, id: null, nickname: null });
  const followed = applyProfileCorrections(passenger, was, is);
  return followed === passenger ? traveler : followed;
};
