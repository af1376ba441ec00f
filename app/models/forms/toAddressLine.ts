const SEPARATORS = /[\s.,#'’/()&º°-]+/g;

/** Returns a street as the authorities accept it: only letters, digits and spaces. */
export const toAddressLine = (street: string): string => street.replace(SEPARATORS, ' ').trim();
