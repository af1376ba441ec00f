/** Offers airports, their pictures and countries that are built into the app to slices that have none yet. */
export const OFFER_BUILT_IN_DATA = 'OFFER_BUILT_IN_DATA';
