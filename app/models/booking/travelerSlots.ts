import type BookingTravelerSimplifiedModel from './BookingTravelerSimplifiedModel';
import type { PassengerType } from './passengerTypes';

/** A place in a new booking: what fare it has, and who takes it. */
export interface TravelerSlot {
  type: PassengerType;
  /** Its rank among those of its type, from 0. */
  number: number;
  selectedPassenger?: BookingTravelerSimplifiedModel;
}

const getIdentityKey = ({
  firstName,
  lastName,
  dateOfBirth,
}: BookingTravelerSimplifiedModel): string =>
  [`${firstName ?? ''}${lastName ?? ''}`.trim().toUpperCase(), dateOfBirth].join();

/** Whether one person takes two places. A son may be called as his father is. */
export const isPassengerDuplicated = (slots: readonly TravelerSlot[]): boolean => {
  const names = slots.flatMap(({ selectedPassenger: person }) =>
    person ? [getIdentityKey(person)] : [],
  );
  return new Set(names).size < names.length;
};

/** The airline reaches everybody by the first of them. */
export const isFirstPaxFulfilled = ([first]: readonly Pick<
  TravelerSlot,
  'selectedPassenger'
>[]): boolean => {
  const { email, phones } = first?.selectedPassenger ?? {};
  return Boolean(email) && Boolean(phones?.collection[0]?.phoneNumber);
};

export const findEmptySlot = (slots: readonly TravelerSlot[]): number =>
  slots.findIndex(({ selectedPassenger }) => !selectedPassenger);
