import { act, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';

import { MessageFormat } from '#/config/MessageFormat';
import { type GlobalAppState, withGlobalAppState } from '#/start/withGlobalAppState';
import TranslateManager from '#/config/TranslateManager';
import { ScreenIdContext } from '#/platform/navigation/hooks';
import type { PlainAction } from '#/reducers/createReducer';
import { rootReducer, type RootState } from '#/reducers/rootReducer';
import { makeState } from '#/reducers/stateFixtures';
import english from '#/static/texts/en';
import type { AppStore } from '#/store/asyncActions';
import { syncBuiltInBundles, toBundles } from '#/store/content/builtInBundles';
import { createInitialState } from '#/store/createInitialState';
import { asyncActionChainMiddleware } from '#/store/middlewares/asyncActionChainMiddleware';
import { asyncActionMiddleware } from '#/store/middlewares/asyncActionMiddleware';
import { thunkMiddleware } from '#/store/middlewares/thunkMiddleware';
import { multipleAsyncActionMiddleware } from '#/store/middlewares/multipleAsyncActionMiddleware';

export const createTestStore = (
  state: RootState = makeState(),
  sent: PlainAction[] = [],
): AppStore => {
  const market = { ...state.storefront, storefront: 'mx' };
  const language = { ...state.language, language: 'en' };
  return createStore(
    (current: RootState | undefined, action: PlainAction) => {
      sent.push(action);
      return rootReducer(current, action);
    },
    createInitialState(rootReducer, { ...state, storefront: market, language }),
    applyMiddleware(
      thunkMiddleware,
      asyncActionMiddleware,
      multipleAsyncActionMiddleware,
      asyncActionChainMiddleware,
    ),
  );
};

/**
 * Renders a page in English, with the app's reducers and the given state. The page gets the props
 * that every screen has, and `props`. `sent` collects the plain actions that reach the store from
 * then on.
 */
export async function renderPage<Props extends object>(
  Page: ComponentType<Props>,
  props: Partial<Props> = {},
  state: RootState = makeState(),
) {
  const sent: PlainAction[] = [];
  const store = createTestStore(state, sent);
  store.dispatch(syncBuiltInBundles(toBundles(english)));
  TranslateManager.getInstance().setStore(store);
  MessageFormat.setStore(store);
  sent.length = 0;

  const Screen = withGlobalAppState(Page as ComponentType<GlobalAppState>);
  const view = render(
    <Provider store={store}>
      <ScreenIdContext value="page">
        <Screen {...{ componentId: 'page', ...props }} />
      </ScreenIdContext>
    </Provider>,
  );
  await act(async () => {});
  return { ...view, store, sent };
}
