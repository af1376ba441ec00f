const SEPARATORS = /[\s.,#'’/()&º°-]+/g;

export const toAddressLine = (street: string): string => street.replace(SEPARATORS, ' ').trim();
