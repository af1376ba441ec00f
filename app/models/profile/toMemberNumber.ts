const MEMBER_NUMBER_LENGTH = 9;

/** Adds the leading zeros that the API expects, and that users do not enter. */
export const toMemberNumber = (number: string | number): string =>
  String(number).padStart(MEMBER_NUMBER_LENGTH, '0');
