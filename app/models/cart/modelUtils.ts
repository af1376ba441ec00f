import { getAge } from '#/models/person/getAge';
import { REGEX_PATTERNS } from '#/models/trips/regexPatterns';
import ages from '#/static/seeds/ages.json';

/**
 * Returns the passenger type by today's age. Without a valid date of birth, the person counts as an
 * adult.
 */
export const getPaxType = (dateOfBirth?: string | null): 'INFANT' | 'CHILD' | 'ADULT' => {
  const age = getAge(dateOfBirth) ?? ages.adultAge;
  if (age < ages.childAge) return 'INFANT';
  return age < ages.adultAge ? 'CHILD' : 'ADULT';
};

/** "MARÍA JOSÉ" becomes "María José". Spaces stay as they are. */
export const toTitleCase = (text?: string | null): string =>
  (text ?? '').replace(
    REGEX_PATTERNS.ALL_CHARS,
    (word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase(),
  );

export const formatName = (name?: string | null): string =>
  name && name !== name.toUpperCase() ? name : toTitleCase(name);

export const getInitialToggleValue = <Value>(
  options: readonly { value: Value }[],
  toggle: Value,
) => ({
  index: options.findIndex(({ value }) => value === toggle),
  toggle,
});
