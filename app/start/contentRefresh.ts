import { type AppThunk, isFailure } from '#/store/asyncActions';
import {
  isRequired,
  newVersionApp,
  setLastUpdatedTranslationsVersion,
  showModal,
} from '#/store/appActions';
import { retrieveControlPanelSettings } from '#/store/api/contentActions';
import { retrieveUpdateVersionsAppModalInfo } from '#/store/api/promotionActions';
import { reloadLanguageContent } from '#/store/languageActions';
import { refreshPromotions } from '#/store/refreshPromotions';

import { compareVersions, getVersions } from '#/config/appVersion';

/** The store's version that this run has dealt with: whoever puts an update off hears of it at the next start. */
let knownVersion: string | undefined;

/** Looks for a newer version of the app, and loads the words with which it is offered. */
const checkForUpdate = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const versions = await getVersions();
  if (!versions.versionStore || versions.versionStore === knownVersion) return;
  knownVersion = versions.versionStore;
  dispatch(newVersionApp(versions.versionStore));
  const verdict = compareVersions(versions);
  if (verdict.showModal) {
    const { language, storefront } = getState();
    await dispatch(retrieveUpdateVersionsAppModalInfo(language.language, storefront));
  }
  // The words are there when a screen sees the offer.
  dispatch(isRequired(verdict.isRequired));
  dispatch(showModal(verdict.showModal));
};

/**
 * Reads the switches and versions of the content, and settles when they are there or could not be had.
 * Without them there is no look for an update either.
 */
export const loadControlPanel = (): AppThunk<Promise<void>> => async (dispatch) => {
  const answer = await dispatch(retrieveControlPanelSettings());
  if (!isFailure(answer)) void dispatch(checkForUpdate());
};

/** Loads texts and promotions anew where the content service has newer ones. */
export const refreshContent = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  void dispatch(refreshPromotions());
  const { translationsVersion, lastUpdatedTranslationsVersion } = getState().kx.controlPanel;
  if (translationsVersion === lastUpdatedTranslationsVersion) return;
  const isDone = await dispatch(reloadLanguageContent());
  if (isDone) dispatch(setLastUpdatedTranslationsVersion(translationsVersion));
};
