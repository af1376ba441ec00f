import type { AppStore, RootState } from '#/store/asyncActions';

import { recordNonFatalError } from '#/config/recordNonFatalError';

import { getBuiltInBundles, syncBuiltInBundles } from './content/builtInBundles';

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

/**
 * Stores of fresh installs that lack the slices of trips, carts and bookings, with their initial
 * state.
 */
const initialStates = new WeakMap<AppStore, RootState>();

export const markStoreIncomplete = (store: AppStore): void => {
  initialStates.set(store, store.getState());
};

export const canRenderAllScreens = (store: AppStore): boolean =>
  !initialStates.has(store) && hasAllTexts(store.getState());

async function loadMissingData(store: AppStore): Promise<void> {
  const { dispatch, getState } = store;
  const { language } = getState().language;
  const [{ addMissingSlices }, { offerBuiltInData }, bundles] = await Promise.all([
    import('./persistence/persistedState'),
    import('./content/builtInData'),
    getBuiltInBundles(language),
  ]);
  const initialState = initialStates.get(store);
  if (initialState) addMissingSlices(store, initialState);
  initialStates.delete(store);
  dispatch(syncBuiltInBundles(bundles));
  dispatch(offerBuiltInData(language));
}

const activeRuns = new WeakMap<AppStore, Promise<void>>();

/**
 * Adds the built-in data that a fresh install does not need for its first screen: the other slices,
 * all texts, the countries and the airports. Resolves at once if nothing is missing.
 */
export async function completeStore(store: AppStore): Promise<void> {
  if (!initialStates.has(store) && isComplete(store.getState())) return;
  if (!activeRuns.has(store)) activeRuns.set(store, loadMissingData(store));
  await activeRuns.get(store)!.catch((error: unknown) => {
    activeRuns.delete(store);
    recordNonFatalError('Built-in data did not load', error);
  });
}
