import { isEmpty } from '#/components/form/validation/fieldValidator';
import { type FormTraveler, isLapInfant } from '#/models/cart/BookedInfantUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { formatTravelerPhone } from '#/models/cart/travelerPhones';
import type { CountryInfo } from '#/models/forms/countries';
import { STORED_DATE_FORMAT } from '#/models/forms/dateText';
import type { FormValues } from '#/models/forms/valuePath';
import { GROUP_KEY_FIELDS, getFieldGroup } from '#/models/person/fieldGroups';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import type { WallClock } from '#/models/trips/dates';

import { createExpiryValidator } from '../shared/createExpiryValidator';
import { PASSPORT_GROUP, toTravelerValues } from './profileFormValues';
import { passengerInfoValidation } from './passengerFields';

/** Where somebody stays they tell for one flight: on the way home nobody asks for it. */
export const getAddressKey = ({ dateToTravel }: FormValues): string =>
  `destinationAddress ${String(dateToTravel)}`;

const fillMissingValues = (values: FormValues, known: FormValues): FormValues => {
  const errors = passengerInfoValidation(values);
  // Who has emptied what nobody has to tell has none, whatever is known elsewhere.
  const isOpen = (name: string) =>
    isEmpty(values[name]) && (values[name] !== '' || Boolean(errors[name]));
  const held = GROUP_KEY_FIELDS.filter((name) => !isOpen(name)).map(getFieldGroup);
  const gaps = Object.entries(known).filter(
    ([name, value]) => isOpen(name) && !isEmpty(value) && !held.includes(getFieldGroup(name)),
  );
  return { ...values, ...Object.fromEntries(gaps) };
};

interface InitialValuesOptions {
  cart: CartPNR;
  traveler: FormTraveler;
  departure?: WallClock;
  /** When they fly home, where that is another flight. */
  returnDeparture?: WallClock;
  /** The flight asks for a passport, which the airline may have already. */
  needsPassport?: boolean;
  countries: readonly CountryInfo[];
  /** What the member's profile knows of the traveller. */
  person?: UserProfilePassengerUIModel;
  member?: UserProfileUIModel | null;
  /** What was filled in here, and can be mended. */
  editableFields?: readonly string[];
  /** Where they land, by its two letters. */
  country?: string;
  /** The airline wants to hear of their stay or visa there. */
  lacksTravelInfo?: boolean;
}

const toBookedValues = (passenger: InitialValuesOptions): FormValues => {
  const { cart, traveler, departure, countries, editableFields } = passenger;
  const dateToTravel = departure?.format(STORED_DATE_FORMAT);
  const { expirationDate } = traveler.travelDocument ?? {};
  const hasEnded = createExpiryValidator('dateToTravel')(expirationDate, { dateToTravel });
  const isBirthDateSettled = traveler.dateOfBirth && !editableFields?.includes('dateOfBirth');
  const shared = {
    ...traveler.getTravelerFormInitialValues(),
    // The airline may ask for none where it has one that has ended since.
    ...(passenger.needsPassport && hasEnded && { requiredTravelDocument: true }),
    gender: traveler.gender,
    firstName: traveler.firstName,
    hasTravelDocument: Boolean(traveler.travelDocument?.documentNumber),
    dateToTravel,
    dateOfWayHome: passenger.returnDeparture?.format(STORED_DATE_FORMAT),
    // A birth date that the booking tells is settled; one that is typed has to fit the ticket.
    paxType: isBirthDateSettled ? undefined : traveler.paxType,
  };
  if (isLapInfant(traveler)) {
    return { ...shared, passportExpiry: traveler.travelDocument?.expirationDate };
  }
  const { emergencyContact, destinationAddress } = traveler;
  const requiredDestinationAddress =
    traveler.requiredDestinationAddress ||
    (cart.isContactTracingUSA && !destinationAddress.city) ||
    editableFields?.includes(getAddressKey({ dateToTravel }));
  return {
    ...shared,
    phone: formatTravelerPhone(traveler.phones?.items, countries),
    frequentFlyerProgram: traveler.frequentFlyerProgram || undefined,
    requiredCountryOfResidence: traveler.requiredCountryOfResidence,
    requiredEmergencyContact:
      traveler.requiredEmergencyContact || (cart.isContactTracingUSA && !emergencyContact.lastName),
    // The airline knows no difference between a contact that was emptied and none.
    ...(editableFields?.includes('emergencyContactLastName') &&
      !emergencyContact.lastName && { emergencyContactLastName: '' }),
    requiredDestinationAddress,
    // Only the United States ask where somebody stays.
    ...(requiredDestinationAddress && { destinationCountry: destinationAddress.country || 'US' }),
  };
};

/** With what a traveller's form begins: the booking, then what the member's profile and somebody else of the party tell. */
export const getPassengerInitialValues = (passenger: InitialValuesOptions): FormValues => {
  const { cart, traveler, countries, person } = passenger;
  const known = person ? toTravelerValues(person, passenger) : {};
  // The airline may know only the passport of the way out, and whoever flies home has another.
  const isHome = passenger.lacksTravelInfo && known.passportNationality === passenger.country;
  const passport = Object.entries(known).filter(
    ([name]) => isHome && getFieldGroup(name) === PASSPORT_GROUP,
  );
  const booked = { ...toBookedValues(passenger), ...Object.fromEntries(passport) };
  const values = fillMissingValues(booked, known);
  // Some of the party may have checked in before.
  const first = cart
    .getAllTravelers()
    .find(({ id, email }) => Boolean(email) && (isLapInfant(traveler) || id !== traveler.id));
  if (!first) return values;
  const family = { passportResidence: first.countryOfResidence };
  return fillMissingValues(
    values,
    isLapInfant(traveler)
      ? family
      : {
          ...family,
          email: first.email,
          phone: formatTravelerPhone(first.phones?.items, countries),
        },
  );
};
