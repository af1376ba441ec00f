/**
 * Brings the airports, airport images and countries that are built into the app. Slices that
 * already have some ignore them.
 */
export const OFFER_BUILT_IN_DATA = 'OFFER_BUILT_IN_DATA';
