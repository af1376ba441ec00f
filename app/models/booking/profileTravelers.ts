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

export const TRAVELER_FIELDS: readonly TravelerField[] = [
  ...getFieldNames(bookedPersonDefaults).filter(
    (name): name is Exclude<TravelerField, 'phone'> => name in profileFields,
  ),
  'phone',
];

export type TravelerValues = PersonValues & BookingPassenger;

const toTraveler = (person: UserProfilePassengerUIModel): TravelerValues => {
  const values = toPersonValues(person);
  return {
    id: String(person.id ?? ''),
    countryCode: person.countryOfResidence,
    ...Object.fromEntries(TRAVELER_FIELDS.map((field) => [field, values[field]])),
  };
};

const getMemberIdentity = ({ passengerData, ffNumber }: UserProfileUIModel) => ({
  id: String(passengerData.id),
  frequentFlyerProgram: FrequentFlyerProgramCodes.NORVANE,
  frequentFlyerNumber: String(ffNumber ?? ''),
});

export const listProfileTravelers = (profile: UserProfileUIModel): readonly TravelerValues[] => [
  { ...toTraveler(profile.passengerData), ...getMemberIdentity(profile) },
  ...profile.travelers.items.map(toTraveler),
];

/**
 * A traveler who was saved from the booking does not have the profile's id yet, so the nickname
 * identifies them.
 */
export const isSameTraveler = (a: TravelerValues, b: BookingPassenger = {}): boolean =>
  a.id && b.id ? a.id === b.id : Boolean(a.nickname) && a.nickname === b.nickname;

/**
 * Drops the id, because the server's number of a traveler in the cart does not identify a person.
 */
export const toPassenger = (traveler: BookingTravelerUIModel): Traveler | undefined => {
  const { ancillaries: _ancillaries, segmentChoices: _seats, ...person } = traveler;
  return person.firstName ? new BookingTravelerSimplifiedModel({ ...person, id: null }) : undefined;
};

/**
 * If a guest has entered their own name and then signs in, adds the member's id and frequent flyer
 * number.
 */
export const linkToMember = (
  passenger: Traveler | undefined,
  member: UserProfileUIModel | null | undefined,
): Traveler | undefined => {
  const memberData = member?.passengerData;
  const isMember =
    passenger &&
    memberData &&
    !passenger.id &&
    !passenger.frequentFlyerNumber &&
    passenger.dateOfBirth === memberData.dateOfBirth &&
    haveSameNames(passenger, memberData);
  return isMember
    ? new BookingTravelerSimplifiedModel({ ...passenger, ...getMemberIdentity(member) })
    : passenger;
};

export const COMPARED_FIELDS: readonly ComparedField[] = [...TRAVELER_FIELDS, 'countryCode'];
type ComparedField = TravelerField | 'countryCode';

const getComparableValue = (person: Traveler | undefined, field: ComparedField) => {
  if (field === 'phone') {
    // The number may have been stored before the phone number library had loaded, and then still
    // have its trunk prefix.
    const { phoneNumber = '', isoCode } = person?.phones.collection[0] ?? {};
    return [isoCode, toNationalDigits(String(phoneNumber), isoCode)];
  }
  return getFieldNames(bookedPersonDefaults)
    .filter((name) => getFieldGroup(name) === getFieldGroup(field))
    .map((name) => person?.[name] || null);
};

export const isFieldDifferent =
  (a?: Traveler, b?: Traveler) =>
  (field: ComparedField): boolean =>
    !isDeepEqual(getComparableValue(a, field), getComparableValue(b, field));

/**
 * Applies the changes between two versions of a profile traveler. Fields that the user has edited
 * in the booking stay.
 */
export const applyProfileCorrections = (
  person: Traveler,
  previous: Traveler,
  current: Traveler,
): Traveler => {
  const isEdited = isFieldDifferent(previous, person);
  const changedFields = COMPARED_FIELDS.filter(isFieldDifferent(previous, current)).filter(
    (field) => !isEdited(field),
  );
  if (changedFields.length === 0) return person;
  const names = changedFields.map((field) => (field === 'phone' ? 'phones' : field));
  return new BookingTravelerSimplifiedModel({
    ...person,
    ...Object.fromEntries(names.map((name) => [name, current[name]])),
    // The state belongs to the previous country.
    ...(names.includes('countryCode') && { stateCode: null }),
  });
};

/**
 * Updates a traveler of a booking after the member has changed the profile. Values that were
 * entered only for this booking stay. A traveler who was removed from the profile stays in the
 * booking, without a link to the profile.
 */
export const syncTravelerWithProfile = (
  traveler: Traveler,
  before: UserProfileUIModel,
  now: UserProfileUIModel,
): Traveler => {
  // Compare with the previous profile, because the booking still has the previous name.
  const passenger = linkToMember(traveler, before) ?? traveler;
  const findTraveler = (profile: UserProfileUIModel, person: BookingPassenger) => {
    const found = listProfileTravelers(profile).find((profileTraveler) =>
      isSameTraveler(profileTraveler, person),
    );
    return found && new BookingTravelerSimplifiedModel(found);
  };
  const previous = findTraveler(before, passenger);
  if (!previous) return traveler;
  // The nickname may have changed, so search with the previous data.
  const current = findTraveler(now, previous);
  if (!current)
    return new BookingTravelerSimplifiedModel({ ...traveler, id: null, nickname: null });
  const updated = applyProfileCorrections(passenger, previous, current);
  return updated === passenger ? traveler : updated;
};
