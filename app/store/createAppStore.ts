import { applyMiddleware, legacy_createStore as createStore } from 'redux';

import { setDateLocale } from '#/config/dates/dateLibrary';
import { MessageFormat } from '#/config/MessageFormat';
import { toOwnSite } from '#/config/ownSite';
import TranslateManager from '#/config/TranslateManager';
import { Flow } from '#/flows/engine/Flow';
import { whenIdle } from '#/platform/idle';
import { isConnected, onConnectionChange } from '#/platform/network';
import { connectionChange } from '#/reducers/network';
import { ProfileActionTypes } from '#/services/actionTypes';
import { rootReducer, type RootState } from '#/reducers/rootReducer';
import { setSessionRenewal } from '#/services/memberSession';
import type { AppStore } from '#/store/asyncActions';

import { getBuiltInBundles, offerBuiltInTexts, syncBuiltInBundles } from './builtInBundles';
import { completeStore, isComplete } from './completeStore';
import { createInitialState } from './createInitialState';
import { actionLogger } from './middlewares/actionLogger';
import { analyticsMiddleware } from './middlewares/analyticsMiddleware';
import { asyncActionChainMiddleware } from './middlewares/asyncActionChainMiddleware';
import { asyncActionMiddleware } from './middlewares/asyncActionMiddleware';
import { deferredActionMiddleware } from './middlewares/deferredActionMiddleware';
import { multipleAsyncActionMiddleware } from './middlewares/multipleAsyncActionMiddleware';
import { sideEffectsMiddleware } from './middlewares/sideEffectsMiddleware';
import { purgeStoredSlices, startPersisting } from './persistence/persistor';
import { readStoredState } from './persistence/readStoredState';
import { restorePassDocuments } from './persistence/restorePassDocuments';

const middlewares = [
  deferredActionMiddleware,
  asyncActionMiddleware,
  multipleAsyncActionMiddleware,
  asyncActionChainMiddleware,
  sideEffectsMiddleware,
  analyticsMiddleware,
  ...(__DEV__ && process.env.EXPO_PUBLIC_ACTION_LOGGING ? [actionLogger] : []),
];

interface Restored {
  state: Partial<RootState>;
  /** What could not be read is not written over either: it may be there again at the next start. */
  isWritable: boolean;
}

async function restore(reset: boolean): Promise<Restored> {
  try {
    if (!reset) return { state: await readStoredState(), isWritable: true };
    await purgeStoredSlices();
    return { state: {}, isWritable: true };
  } catch (error) {
    console.warn('getStoredState error', error);
    return { state: {}, isWritable: reset };
  }
}

/** Texts that came with a newer version of the app join those that the device has kept. */
async function addNewTexts(store: AppStore): Promise<void> {
  await whenIdle();
  const bundles = await getBuiltInBundles(store.getState().language.language);
  store.dispatch(syncBuiltInBundles(bundles));
}

/** The app may have ended while a sign-in or sign-out was being stored: half of one is none. */
function endHalfSession({ dispatch, getState }: AppStore): void {
  const { userToken, userProfile } = getState().profile.profileData;
  if (Boolean(userToken) !== Boolean(userProfile))
    dispatch({ type: ProfileActionTypes.SESSION_ENDED });
}

/**
 * Creates the app's one store with what the device has kept. With `reset` it starts as on a fresh
 * install and removes what is stored. With `isWhole` false a fresh install lacks what the first
 * screen does without, until `completeStore` brings it.
 */
export async function createAppStore(reset = false, isWhole = true): Promise<AppStore> {
  offerBuiltInTexts();
  const { state, isWritable } = await restore(reset);
  const initialState = createInitialState(state);
  const store: AppStore = createStore(
    rootReducer,
    { ...initialState, network: { isConnected: isConnected() } },
    applyMiddleware(...middlewares),
  );
  if (isWritable) startPersisting(store);
  endHalfSession(store);
  void restorePassDocuments(store);
  onConnectionChange((connected) => store.dispatch(connectionChange(connected)));

  setDateLocale(initialState.language.language);
  TranslateManager.getInstance().setStore(store, toOwnSite);
  MessageFormat.setStore(store);
  Flow.setStore(store);
  setSessionRenewal(async (refusedToken) => {
    const { renewSession } = await import('./api/renewSession');
    return store.dispatch(renewSession(refusedToken));
  });
  // Where something is missing, `completeStore` brings the texts as well.
  if (isComplete(store.getState())) void addNewTexts(store);
  if (__DEV__) {
    void import('./Preloader').then(({ Preloader }) => Preloader.setStore(store));
  }
  if (isWhole) await completeStore(store);
  return store;
}
