import type { CartPNR } from '#/models/cart/CartPNR';
import type { PassengerFormValues } from '#/models/cart/passengerFormValues';
import { FREQUENT_FLYER_PROGRAM_CODES } from '#/models/cart/passengerFormOptions';
import { formatPhoneToSave } from '#/models/cart/travelerPhones';
import type { CountryInfo } from '#/models/forms/countries';
import type { FormRecord } from '#/models/forms/formRecord';
import type { FormValues } from '#/models/forms/valuePath';
import { toMemberNumber } from '#/models/profile/toMemberNumber';

import { applyTravelerValues } from '../shared/applyTravelerValues';
import type { PassengerFormData } from './loadPassengerForm';

const normalizeFrequentFlyerNumber = ({
  frequentFlyerProgram,
  frequentFlyerNumber,
}: PassengerFormValues) =>
  frequentFlyerProgram === FREQUENT_FLYER_PROGRAM_CODES.NORVANE && frequentFlyerNumber
    ? toMemberNumber(frequentFlyerNumber)
    : frequentFlyerNumber;

/** Whether the passport is the one that the camera has read, and nobody has changed it since. */
export const isPassportScanned = ({ values, notes }: FormRecord): boolean =>
  notes?.scannedPassport !== undefined &&
  Object.entries(notes.scannedPassport).every(([field, value]) => values[field] === value);

interface PassengerFormInput {
  cart: CartPNR;
  passenger: Pick<PassengerFormData, 'traveler'>;
  values: FormValues;
  countries: readonly CountryInfo[];
}

/** The cart with what a traveller has filled in. An infant's data go to the adult who carries it. */
export const applyPassengerForm = ({
  cart,
  passenger,
  values,
  countries,
}: PassengerFormInput): CartPNR => {
  const typed: PassengerFormValues = values;
  const given: PassengerFormValues = {
    ...typed,
    phone: formatPhoneToSave(typed.phone, countries),
    emergencyContactCountry: typed.emergencyContactPhoneNumber?.isoCode,
    // A programme goes with its number.
    ...(typed.frequentFlyerNumber === '' && { frequentFlyerProgram: '' }),
    frequentFlyerNumber: normalizeFrequentFlyerNumber(typed),
  };
  return applyTravelerValues(cart, passenger.traveler, given);
};
