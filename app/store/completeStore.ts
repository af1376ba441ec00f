import type { AppStore, RootState } from '#/store/asyncActions';

import { recordNonFatalError } from '#/config/recordNonFatalError';

import { getBuiltInBundles, syncBuiltInBundles } from './builtInBundles';

/** Whether there are words for all screens, and not for the first alone. */
const hasAllTexts = ({ language }: RootState): boolean =>
  Boolean(language.bundles.NATIVE?.PRIVACY_POLICY_TITLE);

export const isComplete = (state: RootState): boolean => {
  const { country, airport, kx } = state;
  return (
    hasAllTexts(state) &&
    country.countryContent.length > 0 &&
    airport.airportsMapModel.getAllAirports().length > 0 &&
    kx.airportImages.length > 0
  );
};

/** Stores of new phones that lack the slices of trips, carts and bookings, with the state that they began with. */
const beginnings = new WeakMap<AppStore, RootState>();

export const setBeginning = (store: AppStore): void => {
  beginnings.set(store, store.getState());
};

/** Whether every screen can be drawn: it needs all slices, and words. */
export const canDrawAll = (store: AppStore): boolean =>
  !beginnings.has(store) && hasAllTexts(store.getState());

async function addMissing(store: AppStore): Promise<void> {
  const { dispatch, getState } = store;
  const { language } = getState().language;
  const [{ addSlices }, { offerBuiltInData }, bundles] = await Promise.all([
    import('./persistence/keptState'),
    import('./builtInData'),
    getBuiltInBundles(language),
  ]);
  const beginning = beginnings.get(store);
  if (beginning) addSlices(store, beginning);
  beginnings.delete(store);
  dispatch(syncBuiltInBundles(bundles));
  dispatch(offerBuiltInData(language));
}

const running = new WeakMap<AppStore, Promise<void>>();

/**
 * A fresh install starts with what its first screen shows. This brings the rest that is built into
 * the app: the other slices, all texts, the countries and the airports. Settles when they are there,
 * at once where nothing is missing.
 */
export async function completeStore(store: AppStore): Promise<void> {
  if (!beginnings.has(store) && isComplete(store.getState())) return;
  if (!running.has(store)) running.set(store, addMissing(store));
  await running.get(store)!.catch((error: unknown) => {
    running.delete(store);
    recordNonFatalError('Built-in data did not load', error);
  });
}
