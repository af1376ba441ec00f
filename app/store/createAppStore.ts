import { applyMiddleware, legacy_createStore as createStore, type Reducer } from 'redux';

import { setDateLocale } from '#/config/dates/dateLibrary';
import { MessageFormat } from '#/config/MessageFormat';
import { rewriteAirlineUrls } from '#/config/airlineUrls';
import TranslateManager from '#/config/TranslateManager';
import { Flow } from '#/flows/engine/Flow';
import { waitForIdle } from '#/platform/idle';
import { isConnected, onConnectionChange } from '#/platform/network';
import { CAN_HAVE_OTHER_TABS, registerTab } from '#/platform/other-tabs';
import { firstScreenReducer } from '#/reducers/firstScreenReducer';
import { connectionChange } from '#/reducers/network';
import { setSessionRenewal } from '#/services/memberSession';
import type { AppStore, RootState } from '#/store/asyncActions';
import { getMemberNumber } from '#/store/sessionSelectors';

import { sessionEnded } from './api/profileActions';
import { getBuiltInBundles, registerBuiltInTexts, syncBuiltInBundles } from './builtInBundles';
import { completeStore, isComplete, markStoreIncomplete } from './completeStore';
import { createInitialState } from './createInitialState';
import { actionLogger } from './middlewares/actionLogger';
import { analyticsMiddleware } from './middlewares/analyticsMiddleware';
import { asyncActionChainMiddleware } from './middlewares/asyncActionChainMiddleware';
import { asyncActionMiddleware } from './middlewares/asyncActionMiddleware';
import { thunkMiddleware } from './middlewares/thunkMiddleware';
import { multipleAsyncActionMiddleware } from './middlewares/multipleAsyncActionMiddleware';
import { documentNumberMiddleware } from './middlewares/documentNumberMiddleware';
import { sideEffectsMiddleware } from './middlewares/sideEffectsMiddleware';
import { loadPersistenceModule } from './persistence/loadPersistenceModule';

const middlewares = [
  thunkMiddleware,
  asyncActionMiddleware,
  multipleAsyncActionMiddleware,
  asyncActionChainMiddleware,
  documentNumberMiddleware,
  sideEffectsMiddleware,
  analyticsMiddleware,
  ...(__DEV__ && process.env.EXPO_PUBLIC_ACTION_LOGGING ? [actionLogger] : []),
];

/** Texts that came with a newer version of the app join those that the device has kept. */
async function mergeBuiltInTexts(store: AppStore): Promise<void> {
  await waitForIdle();
  const bundles = await getBuiltInBundles(store.getState().language.language);
  store.dispatch(syncBuiltInBundles(bundles));
}

/**
 * The app may have ended in the middle of a sign-out, or while a sign-in was being stored: half of one is none. Whoever was
 * signed out in the middle of use, and has not signed in again, has left as well at the next start that is no reload.
 *
 * In a browser that was closed the next person may be there, so nothing waits but for a member who is to be remembered. A
 * phone is their own, and there they may stand at the gate.
 */
async function endInterruptedSession({ dispatch, getState }: AppStore): Promise<void> {
  const isFirstTab = await registerTab();
  const isBrowserClosed = CAN_HAVE_OTHER_TABS && isFirstTab;
  const { profileData, savedLogInData, wantsToLeave, leftBy, isLeftInUse } = getState().profile;
  const { userProfile, userToken } = profileData;
  if (wantsToLeave || (isBrowserClosed && userProfile && !savedLogInData.remember)) {
    dispatch((await import('./signOut')).signOutLocally('asked'));
  } else if (isBrowserClosed && !userProfile) {
    if (leftBy && !savedLogInData.remember) {
      dispatch(
        (await import('./trips/queueUnsubscriptions')).unsubscribeFromOtherMembersTrips(null),
      );
    }
    dispatch(sessionEnded(undefined, 'closed'));
  } else if ((isFirstTab && isLeftInUse) || Boolean(userToken) !== Boolean(userProfile)) {
    dispatch(sessionEnded(userProfile?.ffNumber?.toString(), 'atStart'));
  }
}

const createStoreWithMiddlewares = (
  reducer: Reducer<RootState>,
  restored: Partial<RootState>,
): AppStore =>
  createStore(
    reducer,
    { ...createInitialState(reducer, restored), network: { isConnected: isConnected() } },
    applyMiddleware(...middlewares),
  );

/** A store with what the device has kept, and which is kept there. */
async function restoreStore(
  { startPersistence, restoreState }: typeof import('./persistence/persistedState'),
  reset: boolean,
): Promise<AppStore> {
  const { reducer, state, isWritable } = await restoreState(reset);
  const store = createStoreWithMiddlewares(reducer, state);
  startPersistence(store, isWritable);
  return store;
}

/** A store with the slices of the first screen alone. */
function createFirstScreenStore(): AppStore {
  const store = createStoreWithMiddlewares(firstScreenReducer as Reducer, {});
  markStoreIncomplete(store);
  return store;
}

/**
 * Creates the app's one store with what the device has kept. With `reset` it starts as on a fresh
 * install and removes what is stored. With `isWhole` false a fresh install lacks what the first
 * screen does without, until `completeStore` brings it.
 */
export async function createAppStore(reset = false, isWhole = true): Promise<AppStore> {
  registerBuiltInTexts();
  const kept = await (isWhole || reset
    ? import('./persistence/persistedState')
    : loadPersistenceModule());
  const store = kept ? await restoreStore(kept, reset) : createFirstScreenStore();
  await endInterruptedSession(store);
  onConnectionChange((connected) => store.dispatch(connectionChange(connected)));

  setDateLocale(store.getState().language.language);
  MessageFormat.setStore(store);
  TranslateManager.getInstance().setStore(store, (text) =>
    MessageFormat.formatMeasures(rewriteAirlineUrls(text)),
  );
  Flow.setStore(store);
  setSessionRenewal(
    async (refusedToken) => {
      const { renewSession } = await import('./api/renewSession');
      return store.dispatch(renewSession(refusedToken));
    },
    () => getMemberNumber(store.getState()),
  );
  // Where something is missing, `completeStore` brings the texts as well.
  if (isComplete(store.getState())) void mergeBuiltInTexts(store);
  if (__DEV__) {
    void import('./Preloader').then(({ Preloader }) => Preloader.setStore(store));
  }
  if (isWhole) await completeStore(store);
  return store;
}
