import { combineReducers } from 'redux';

import { ScreenNames } from '#/config/ScreenNames';
import type { ScreenWithoutProps } from '#/config/ScreenProps';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';

import { OFFER_BUILT_IN_DATA } from '../builtInActionTypes';
import { type ActionWith, createReducer } from '../createReducer';
import { AppActionTypes, NATIVE_SET_LANGUAGE } from './actionTypes';
import app from './app';
import controlPanel from './controlPanel';
import storedForm from './storedForm';
import user from './user';

export interface AirportImage {
  airportCode: string;
  image: string;
  media: unknown;
  results: number;
}

export interface NavigationHandle {
  dismissModal?(): void;
  popToRoot?(): void;
}

interface NavigatorState {
  instance: NavigationHandle | null;
}

/**
 * True if the action closes the registered screen. `sideEffectsMiddleware` then dismisses its
 * modal.
 */
export const shouldCloseCurrentScreen = (
  { instance }: NavigatorState,
  action: { payload?: { index?: number } },
): boolean => action.payload?.index === 0 && !!instance?.popToRoot && !!instance.dismissModal;

const navigator = createReducer<NavigatorState>()(
  { instance: null },
  {
    [AppActionTypes.SET_RNN_NAVIGATOR]: (
      _state,
      { payload }: ActionWith<{ payload: NavigationHandle }>,
    ) => ({ instance: payload }),
    [AppActionTypes.CLEAR_RNN_NAVIGATOR]: (
      state,
      action: ActionWith<{ payload: { index: number } }>,
    ) => (shouldCloseCurrentScreen(state, action) ? { instance: null } : state),
    [AppActionTypes.REMOVE_RNN_NAVIGATOR]: () => ({ instance: null }),
  },
);

/** The screen of the last deep link, or of the developers' list of screens. */
const navigation = createReducer<{ selectedPath: string }>()(
  { selectedPath: ScreenNames.HOME },
  {
    [AppActionTypes.DEEPLINK]: (_state, { payload }: ActionWith<{ payload: string }>) => ({
      selectedPath: payload,
    }),
  },
);

export interface ListedPage {
  screen: ScreenWithoutProps;
  title: string;
}

const pageList = createReducer<{ page?: ListedPage }>()(
  {},
  {
    [AppActionTypes.PAGELIST_SETPAGE]: (
      _state,
      { payload: { screen, title } }: ActionWith<{ payload: ListedPage }>,
    ) => ({ page: { screen, title } }),
  },
);

/** `key1` is the setting for push notifications. */
const notifications = createReducer<{ key1: boolean; [key: string]: boolean }>()(
  { key1: true },
  {
    [AppActionTypes.NOTIFICATIONS_UPDATE]: (
      state,
      { payload }: ActionWith<{ payload: Record<string, boolean> }>,
    ) => ({ ...state, ...payload }),
  },
);

/** `version` is the accepted version, "-1" if there is none. */
const privacyPolicy = createReducer<{ version: string | number; onScene: boolean }>()(
  { version: '-1', onScene: false },
  {
    [AppActionTypes.SET_PRIVACY_POLICY_VERSION]: (
      state,
      { payload }: ActionWith<{ payload: string | number }>,
    ) => ({ ...state, version: payload }),
    [AppActionTypes.OPEN_PRIVACY_POLICY]: (
      state,
      { payload }: ActionWith<{ payload: boolean }>,
    ) => ({ ...state, onScene: payload }),
  },
);

const passengerDetails = createReducer<Record<string, unknown>>()(
  {},
  {
    [AppActionTypes.SAVE_PASSENGER_DETAILS]: (
      state,
      { payload }: ActionWith<{ payload: Record<string, unknown> }>,
    ) => ({ ...state, ...payload }),
  },
);

const leg = createReducer<BookedLegUIModel | null>()(null, {
  [AppActionTypes.SET_LEG]: (
    _state,
    { payload }: ActionWith<{ payload: BookedLegUIModel | null | undefined }>,
  ) => payload ?? null,
});

const language = createReducer<{ language: string; bundles: Record<string, unknown> }>()(
  { language: '', bundles: {} },
  {
    [NATIVE_SET_LANGUAGE.SUCCESS]: (
      _state,
      { result }: ActionWith<{ result: { languageCode: string; bundles: { NATIVE: unknown } } }>,
    ) => ({ language: result.languageCode, bundles: { NATIVE: result.bundles.NATIVE } }),
  },
);

const airportImages = createReducer<AirportImage[]>()([], {
  [OFFER_BUILT_IN_DATA]: (state, offer: ActionWith<{ airportImages: AirportImage[] }>) =>
    state.length ? state : offer.airportImages,
});

export const slices = {
  app,
  airportImages,
  user,
  navigation,
  navigator,
  pageList,
  notifications,
  privacyPolicy,
  passengerDetails,
  leg,
  storedForm,
  language,
  controlPanel,
};

export default combineReducers(slices);
