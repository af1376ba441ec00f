import { isEmpty } from '#/components/form/validation/fieldValidator';
import { type FormTraveler, isLapInfant } from '#/models/cart/BookedInfantUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { formatTravelerPhone } from '#/models/cart/travelerPhones';
import type { CountryInfo } from '#/models/forms/countries';
import { STORED_DATE_FORMAT } from '#/models/forms/dateText';
import type { FormValues } from '#/models/forms/valuePath';
import { GROUP_KEY_FIELDS, getFieldGroup } from '#/models/person/fieldGroups';
import type { WallClock } from '#/models/trips/dates';
import { FREQUENT_FLYER_FIELDS } from '#/store/cart/editableFields';

import { createExpiryValidator } from '../shared/createExpiryValidator';
import { getNewerProfileValues } from '../shared/getNewerProfileValues';
import { passengerInfoValidation } from './passengerFields';

/** The server accepts no other value once the booking has one. */
export const BOOKED_FIELDS = ['gender', 'dateOfBirth', ...FREQUENT_FLYER_FIELDS] as const;

/** Returns the note that an address was entered for this flight. The flight home asks for none. */
export const getAddressKey = ({ dateToTravel }: FormValues): string =>
  `destinationAddress ${String(dateToTravel)}`;

const fillMissingValues = (values: FormValues, known: FormValues): FormValues => {
  const errors = passengerInfoValidation(values);
  // An optional field that the user has emptied stays empty, even if its value is known.
  const isMissing = (name: string) =>
    isEmpty(values[name]) && (values[name] !== '' || Boolean(errors[name]));
  const filledGroups = GROUP_KEY_FIELDS.filter((name) => !isMissing(name)).map(getFieldGroup);
  const missingValues = Object.entries(known).filter(
    ([name, value]) =>
      isMissing(name) && !isEmpty(value) && !filledGroups.includes(getFieldGroup(name)),
  );
  return { ...values, ...Object.fromEntries(missingValues) };
};

interface InitialValuesOptions {
  cart: CartPNR;
  traveler: FormTraveler;
  departure?: WallClock;
  needsPassport?: boolean;
  countries: readonly CountryInfo[];
  /** What the member's profile has about the traveler. */
  profileValues?: FormValues;
  /** What it had when the traveler's details were saved last for this trip. */
  previousProfileValues?: FormValues;
  /** Fields that the user has filled in here before, and can still correct. */
  editableFields?: readonly string[];
}

const toBookedValues = (passenger: InitialValuesOptions): FormValues => {
  const { cart, traveler, departure, countries, editableFields } = passenger;
  const dateToTravel = departure?.format(STORED_DATE_FORMAT);
  const { expirationDate } = traveler.travelDocument ?? {};
  const hasExpired = createExpiryValidator('dateToTravel')(expirationDate, { dateToTravel });
  const isBirthDateFixed = traveler.dateOfBirth && !editableFields?.includes('dateOfBirth');
  const shared = {
    ...traveler.getTravelerFormInitialValues(),
    // The server may not require a passport because it has one that has expired since.
    ...(passenger.needsPassport && hasExpired && { requiredTravelDocument: true }),
    gender: traveler.gender,
    firstName: traveler.firstName,
    hasTravelDocument: Boolean(traveler.travelDocument?.documentNumber),
    dateToTravel,
    // An entered date of birth must match the passenger type of the ticket. One from the booking is
    // not checked.
    paxType: isBirthDateFixed ? undefined : traveler.paxType,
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
    // The server does not distinguish between a contact that was emptied and none. The empty text
    // says that it was emptied.
    ...(editableFields?.includes('emergencyContactLastName') &&
      !emergencyContact.lastName && { emergencyContactLastName: '' }),
    requiredDestinationAddress,
    // Only the United States ask for an address.
    ...(requiredDestinationAddress && { destinationCountry: destinationAddress.country || 'US' }),
  };
};

export const getPassengerInitialValues = (passenger: InitialValuesOptions): FormValues => {
  const { cart, traveler, countries, editableFields = [], profileValues = {} } = passenger;
  const isFixed = (name: string) =>
    BOOKED_FIELDS.some((field) => field === name) &&
    Reflect.get(traveler, name) &&
    !editableFields.includes(name);
  const bookedValues = toBookedValues(passenger);
  const newerValues = getNewerProfileValues({ ...passenger, profileValues, bookedValues });
  const values = fillMissingValues(
    {
      ...bookedValues,
      ...Object.fromEntries(Object.entries(newerValues).filter(([name]) => !isFixed(name))),
    },
    profileValues,
  );
  if (isLapInfant(traveler)) return values;
  const otherTraveler = cart
    .getAllTravelers()
    .find(({ id, email }) => Boolean(email) && id !== traveler.id);
  if (!otherTraveler) return values;
  return fillMissingValues(values, {
    email: otherTraveler.email,
    phone: formatTravelerPhone(otherTraveler.phones?.items, countries),
  });
};
