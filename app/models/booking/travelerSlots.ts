import type BookingTravelerSimplifiedModel from './BookingTravelerSimplifiedModel';
import type { PassengerType } from './passengerTypes';

export interface TravelerSlot {
  type: PassengerType;
  /** Index among the slots of the same type, from 0. */
  number: number;
  selectedPassenger?: BookingTravelerSimplifiedModel;
}

const getIdentityKey = ({
  firstName,
  lastName,
  dateOfBirth,
}: BookingTravelerSimplifiedModel): string =>
  [`${firstName ?? ''}${lastName ?? ''}`.trim().toUpperCase(), dateOfBirth].join();

/**
 * True if two slots have the same person. Compares dates of birth, too, because a father and his
 * son can have the same name.
 */
export const isPassengerDuplicated = (slots: readonly TravelerSlot[]): boolean => {
  const names = slots.flatMap(({ selectedPassenger: person }) =>
    person ? [getIdentityKey(person)] : [],
  );
  return new Set(names).size < names.length;
};

/** The server contacts all travelers through the first one, who needs an email and a phone. */
export const isFirstPaxFulfilled = ([first]: readonly Pick<
  TravelerSlot,
  'selectedPassenger'
>[]): boolean => {
  const { email, phones } = first?.selectedPassenger ?? {};
  return Boolean(email) && Boolean(phones?.collection[0]?.phoneNumber);
};

export const findEmptySlot = (slots: readonly TravelerSlot[]): number =>
  slots.findIndex(({ selectedPassenger }) => !selectedPassenger);
