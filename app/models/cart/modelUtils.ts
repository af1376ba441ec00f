import { getAge } from '#/models/person/getAge';
import { REGEX_PATTERNS } from '#/models/trips/regexPatterns';
import ages from '#/static/seeds/ages.json';

/** The kind of a passenger by the age of today. Someone without a known date of birth counts as an adult. */
export const getPaxType = (dateOfBirth?: string | null): 'INFANT' | 'CHILD' | 'ADULT' => {
  const age = getAge(dateOfBirth) ?? ages.adultAge;
  if (age < ages.childAge) return 'INFANT';
  return age < ages.adultAge ? 'CHILD' : 'ADULT';
};

/** "MARÍA JOSÉ" becomes "María José"; blanks stay as they are. */
export const toTitleCase = (text?: string | null): string =>
  (text ?? '').replace(
    REGEX_PATTERNS.ALL_CHARS,
    (word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase(),
  );

/** A name as its owner writes it. Tickets may have it in capitals alone, which nobody reads gladly. */
export const formatName = (name?: string | null): string =>
  name && name !== name.toUpperCase() ? name : toTitleCase(name);

/** Where a toggle stands: the position of the chosen value among the options, -1 when none. */
export const getInitialToggleValue = <Value>(
  options: readonly { value: Value }[],
  toggle: Value,
) => ({
  index: options.findIndex(({ value }) => value === toggle),
  toggle,
});
