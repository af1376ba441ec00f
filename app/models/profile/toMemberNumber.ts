const LENGTH = 9;

/** The airline writes member numbers with leading zeros, which nobody types. */
export const toMemberNumber = (number: string | number): string =>
  String(number).padStart(LENGTH, '0');
