import type { AppStore, RootState } from '#/store/asyncActions';

import { recordNonFatalError } from '#/config/recordNonFatalError';

import { getBuiltInBundles, syncBuiltInBundles } from './builtInBundles';

/** Whether there are words for all screens, and not for the first alone. */
export const hasAllTexts = ({ language }: RootState): boolean =>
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

async function addBuiltInData({ dispatch, getState }: AppStore): Promise<void> {
  const { language } = getState().language;
  const [{ offerBuiltInData }, bundles] = await Promise.all([
    import('./builtInData'),
    getBuiltInBundles(language),
  ]);
  dispatch(syncBuiltInBundles(bundles));
  dispatch(offerBuiltInData(language));
}

const running = new WeakMap<AppStore, Promise<void>>();

/**
 * A fresh install starts with what its first screen shows. This brings the rest that is built into
 * the app: all texts, the countries and the airports. Settles when they are there, at once where
 * nothing is missing.
 */
export async function completeStore(store: AppStore): Promise<void> {
  if (isComplete(store.getState())) return;
  if (!running.has(store)) running.set(store, addBuiltInData(store));
  await running.get(store)!.catch((error: unknown) => {
    running.delete(store);
    recordNonFatalError('Built-in data did not load', error);
  });
}
