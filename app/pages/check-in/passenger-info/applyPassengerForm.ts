import type { CartPNR } from '#/models/cart/CartPNR';
import type { PassengerFormValues } from '#/models/cart/passengerFormValues';
import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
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
  frequentFlyerProgram === FrequentFlyerProgramCodes.NORVANE && frequentFlyerNumber
    ? toMemberNumber(frequentFlyerNumber)
    : frequentFlyerNumber;

/** True if the camera has read the passport, and it was not changed since. */
export const isPassportScanned = ({ values, notes }: FormRecord): boolean =>
  notes?.scannedPassport !== undefined &&
  Object.entries(notes.scannedPassport).every(([field, value]) => values[field] === value);

interface PassengerFormInput {
  cart: CartPNR;
  passenger: Pick<PassengerFormData, 'traveler'>;
  values: FormValues;
  countries: readonly CountryInfo[];
}

export const applyPassengerForm = ({
  cart,
  passenger,
  values,
  countries,
}: PassengerFormInput): CartPNR => {
  const entered: PassengerFormValues = values;
  const valuesToSave: PassengerFormValues = {
    ...entered,
    phone: formatPhoneToSave(entered.phone, countries),
    emergencyContactCountry: entered.emergencyContactPhoneNumber?.isoCode,
    ...(entered.frequentFlyerNumber === '' && { frequentFlyerProgram: '' }),
    frequentFlyerNumber: normalizeFrequentFlyerNumber(entered),
  };
  return applyTravelerValues(cart, passenger.traveler, valuesToSave);
};
