import type { TravelerValues } from '#/models/booking/profileTravelers';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import { createPersonMatcher } from '#/models/person/findProfilePassenger';

interface Entry {
  name?: string | null;
  number?: string;
  specialServiceAvailable?: boolean;
}

export type Entries = Readonly<Record<string, Entry | undefined>>;

export const toEntryName = ({ id = '' }: Pick<BookedTraveler, 'id'>) => `traveler_${id}` as const;

/** Travelers without a number get the one that the profile has for them. */
export const toEntries = (
  travelers: readonly BookedTraveler[],
  profileTravelers: readonly TravelerValues[],
): Entries =>
  Object.fromEntries(
    travelers.map((traveler) => {
      const [person, namesake] = profileTravelers.filter(createPersonMatcher(traveler));
      const { frequentFlyerProgram: name, frequentFlyerNumber: number } =
        traveler.frequentFlyerNumber || !person || namesake ? traveler : person;
      return [toEntryName(traveler), { name, number: number ?? undefined }];
    }),
  );

const isNumberCleared = ({ number }: Entry, traveler: BookedTraveler): boolean =>
  number === '' && Boolean(traveler.frequentFlyerNumber);

const hasNewNumber = ({ number }: Entry, traveler: BookedTraveler): boolean =>
  Boolean(number) && number !== traveler.frequentFlyerNumber;

const hasEntryChanged = (entry: Entry, traveler: BookedTraveler): boolean =>
  isNumberCleared(entry, traveler) ||
  hasNewNumber(entry, traveler) ||
  Boolean(entry.name && entry.name !== traveler.frequentFlyerProgram) ||
  (entry.specialServiceAvailable !== undefined &&
    entry.specialServiceAvailable !== Boolean(traveler.specialServiceAvailable));

export const findTravelersWithNewNumber = (
  cart: CartPNR,
  entries: Entries,
): readonly BookedTraveler[] =>
  cart.travelerInfo
    .toArray()
    .filter((traveler) => hasNewNumber(entries[toEntryName(traveler)] ?? {}, traveler));

export const hasChanges = (cart: CartPNR, entries: Entries): boolean =>
  cart.travelerInfo.some((traveler) =>
    hasEntryChanged(entries[toEntryName(traveler)] ?? {}, traveler),
  );

/** Writes the entries into the cart. It does not include travelers who have already checked in. */
export const applyEntries = (cart: CartPNR, entries: Entries): CartPNR =>
  cart.travelerInfo.reduce((changed, traveler, index) => {
    const entry = entries[toEntryName(traveler)];
    if (!entry) return changed;
    return changed.updateFFandSpecialServicesTravelerInCart(
      {
        frequentFlyerProgram: isNumberCleared(entry, traveler) ? '' : (entry.name ?? undefined),
        frequentFlyerNumber: entry.number,
        specialServiceAvailable: entry.specialServiceAvailable,
      },
      index,
    );
  }, cart);
