/** What people write between the parts of an address, as in "5th Ave., Apt #4-B". */
const SEPARATORS = /[\s.,#'’/()&º°-]+/g;

/** A street as the authorities take it: letters, digits and blanks. */
export const toAddressLine = (street: string): string => street.replace(SEPARATORS, ' ').trim();
