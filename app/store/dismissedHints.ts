import { recordNonFatalError } from '#/config/recordNonFatalError';
import { type FormValues, getAtPath, setAtPath } from '#/models/forms/valuePath';
import { storage } from '#/platform/storage';

import type { PersonOwner } from './profile/savePerson';

const KEY = 'profile_users_config';

/** The path at which a person's record contains that a hint was dismissed. */
export type PersonHint =
  'show_agile_fly' | `${'passport' | 'visa'}s.show_tooltip_${'passport' | 'visa'}${1 | 2}`;

/** Every saved traveler has a nickname, but the member has none. */
const getOwnerName = (owner: PersonOwner): string =>
  typeof owner === 'object' ? owner.nickname : 'Principal';

const readHints = async (): Promise<Record<string, FormValues | undefined>> => {
  try {
    return JSON.parse((await storage.getItem(KEY)) ?? '{}') ?? {};
  } catch {
    return {};
  }
};

export const isHintDismissed = async (owner: PersonOwner, hint: PersonHint): Promise<boolean> =>
  getAtPath((await readHints())[getOwnerName(owner)], hint) === 'HIDE';

export const dismissHint = async (owner: PersonOwner, hint: PersonHint): Promise<void> => {
  const hints = await readHints();
  const name = getOwnerName(owner);
  const updatedHints = { ...hints, [name]: setAtPath(hints[name] ?? {}, hint, 'HIDE') };
  await storage
    .setItem(KEY, JSON.stringify(updatedHints))
    .catch((error) => recordNonFatalError('A closed hint was not kept', error));
};

export const resetDismissedHints = (): Promise<void> =>
  storage
    .removeItem(KEY)
    .catch((error) => recordNonFatalError('Closed hints were not removed', error));
