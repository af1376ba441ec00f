import { applyMiddleware, legacy_createStore as createStore, type Reducer } from 'redux';

import { setDateLocale } from '#/config/dates/dateLocale';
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

import { completeStore, isComplete, markStoreIncomplete } from './completeStore';
import {
  getBuiltInBundles,
  registerBuiltInTexts,
  syncBuiltInBundles,
} from './content/builtInBundles';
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
import { sessionEnded } from './profile/profileActions';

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

async function mergeBuiltInTexts(store: AppStore): Promise<void> {
  await waitForIdle();
  const bundles = await getBuiltInBundles(store.getState().language.language);
  store.dispatch(syncBuiltInBundles(bundles));
}

/**
 * Ends a session that the last run left unfinished: a sign-out that the server has not confirmed, a
 * sign-in that was stored only in part, or a session that expired while the app was in use.
 *
 * After a browser was closed, another person may use it next, so only a member who chose to be
 * remembered stays signed in. A phone keeps the member's trips, because the member may be at the
 * gate.
 */
async function endInterruptedSession({ dispatch, getState }: AppStore): Promise<void> {
  const isFirstTab = await registerTab();
  const isBrowserClosed = CAN_HAVE_OTHER_TABS && isFirstTab;
  const { profileData, savedLogInData, wantsToLeave, leftBy, isLeftInUse } = getState().profile;
  const { userProfile, userToken } = profileData;
  if (wantsToLeave || (isBrowserClosed && userProfile && !savedLogInData.remember)) {
    dispatch((await import('./profile/signOut')).signOutLocally('signedOut'));
  } else if (isBrowserClosed && !userProfile) {
    if (leftBy && !savedLogInData.remember) {
      dispatch((await import('./trips/endNotifications')).unsubscribeFromOtherMembersTrips(null));
    }
    dispatch(sessionEnded(undefined, 'browserClosed'));
  } else if ((isFirstTab && isLeftInUse) || Boolean(userToken) !== Boolean(userProfile)) {
    dispatch(sessionEnded(userProfile?.ffNumber?.toString(), 'expiredAtStart'));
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

async function restoreStore(
  { startPersistence, restoreState }: typeof import('./persistence/persistedState'),
  reset: boolean,
): Promise<AppStore> {
  const { reducer, state, isWritable } = await restoreState(reset);
  const store = createStoreWithMiddlewares(reducer, state);
  startPersistence(store, isWritable);
  return store;
}

function createFirstScreenStore(): AppStore {
  const store = createStoreWithMiddlewares(firstScreenReducer as Reducer, {});
  markStoreIncomplete(store);
  return store;
}

/**
 * Creates the app's store from the persisted state. With `reset`, deletes what is stored and starts
 * as on a fresh install. With `needsAllData` false, a fresh install has only the data of its first
 * screen until `completeStore` adds the rest.
 */
export async function createAppStore({
  reset = false,
  needsAllData = true,
} = {}): Promise<AppStore> {
  registerBuiltInTexts();
  const persistence = await (needsAllData || reset
    ? import('./persistence/persistedState')
    : loadPersistenceModule());
  const store = persistence ? await restoreStore(persistence, reset) : createFirstScreenStore();
  await endInterruptedSession(store);
  onConnectionChange((connected) => store.dispatch(connectionChange(connected)));

  const { storefront, language } = store.getState();
  setDateLocale({ storefront: storefront.storefront, language: language.language });
  MessageFormat.setStore(store);
  TranslateManager.getInstance().setStore(store, (text) =>
    MessageFormat.formatMeasures(rewriteAirlineUrls(text)),
  );
  Flow.setStore(store);
  setSessionRenewal(
    async (refusedToken) => {
      const { renewSession } = await import('./profile/renewSession');
      return store.dispatch(renewSession(refusedToken));
    },
    () => getMemberNumber(store.getState()),
  );
  if (isComplete(store.getState())) void mergeBuiltInTexts(store);
  if (__DEV__) {
    void import('./development/Preloader').then(({ Preloader }) => Preloader.setStore(store));
  }
  if (needsAllData) await completeStore(store);
  return store;
}
