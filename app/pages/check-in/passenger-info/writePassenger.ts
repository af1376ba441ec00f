import type { CartPNR } from '#/models/cart/CartPNR';
import type { PassengerFormValues } from '#/models/cart/passengerFormValues';
import { FREQUENT_FLYER_PROGRAM_CODES } from '#/models/cart/passengerFormOptions';
import { formatPhoneToSave } from '#/models/cart/travelerPhones';
import type { CountryInfo } from '#/models/forms/countries';
import type { FormRecord } from '#/models/forms/formRecord';
import type { FormValues } from '#/models/forms/valuePath';
import { toMemberNumber } from '#/models/profile/toMemberNumber';

import { answerFor } from '../shared/answerFor';
import type { OpenedPassenger } from './openPassenger';

const toWrittenNumber = ({ frequentFlyerProgram, frequentFlyerNumber }: PassengerFormValues) =>
  frequentFlyerProgram === FREQUENT_FLYER_PROGRAM_CODES.NORVANE && frequentFlyerNumber
    ? toMemberNumber(frequentFlyerNumber)
    : frequentFlyerNumber;

/** Whether the passport is the one that the camera has read, and nobody has changed it since. */
export const isPassportScanned = ({ values, notes }: FormRecord): boolean =>
  notes?.scannedPassport !== undefined &&
  Object.entries(notes.scannedPassport).every(([field, value]) => values[field] === value);

interface Filled {
  cart: CartPNR;
  passenger: Pick<OpenedPassenger, 'traveler'>;
  values: FormValues;
  countries: readonly CountryInfo[];
}

/** The cart with what a traveller has filled in. An infant's data go to the adult who carries it. */
export const writePassenger = ({ cart, passenger, values, countries }: Filled): CartPNR => {
  const typed: PassengerFormValues = values;
  const given: PassengerFormValues = {
    ...typed,
    phone: formatPhoneToSave(typed.phone, countries),
    emergencyContactCountry: typed.emergencyContactPhoneNumber?.isoCode,
    // A programme goes with its number.
    ...(typed.frequentFlyerNumber === '' && { frequentFlyerProgram: '' }),
    frequentFlyerNumber: toWrittenNumber(typed),
  };
  return answerFor(cart, passenger.traveler, given);
};
