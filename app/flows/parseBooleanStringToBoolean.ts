/** Reads a flag of the content service, which sends words. Any other value answers nothing. */
export const parseBooleanStringToBoolean = (value: unknown): boolean | undefined =>
  value === 'true' || value === 'false' ? value === 'true' : undefined;
