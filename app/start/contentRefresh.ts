import { type AppThunk, isFailure } from '#/store/asyncActions';
import {
  isRequired,
  newVersionApp,
  setLastUpdatedTranslationsVersion,
  showModal,
} from '#/store/appActions';
import { retrieveControlPanelSettings } from '#/store/api/contentActions';
import { retrieveUpdateVersionsAppModalInfo } from '#/store/api/promotionActions';

import { compareVersions, getVersions } from '#/config/appVersion';
import { reloadLanguageContent } from '#/store/content/languageActions';
import { refreshPromotions } from '#/store/content/refreshPromotions';

/**
 * The published version that was already handled. If the user dismisses the update, it is offered
 * again at the next start.
 */
let knownVersion: string | undefined;

const checkForUpdate = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const versions = await getVersions();
  if (!versions.versionStore || versions.versionStore === knownVersion) return;
  knownVersion = versions.versionStore;
  dispatch(newVersionApp(versions.versionStore));
  const updateStatus = compareVersions(versions);
  if (updateStatus.showModal) {
    const { language, storefront } = getState();
    await dispatch(retrieveUpdateVersionsAppModalInfo(language.language, storefront));
  }
  // Set these last, so that the texts of the update notice have loaded when it appears.
  dispatch(isRequired(updateStatus.isRequired));
  dispatch(showModal(updateStatus.showModal));
};

export const loadControlPanel = (): AppThunk<Promise<void>> => async (dispatch) => {
  const response = await dispatch(retrieveControlPanelSettings());
  if (!isFailure(response)) void dispatch(checkForUpdate());
};

export const refreshContent = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  void dispatch(refreshPromotions());
  const { translationsVersion, lastUpdatedTranslationsVersion } = getState().kx.controlPanel;
  if (translationsVersion === lastUpdatedTranslationsVersion) return;
  const isDone = await dispatch(reloadLanguageContent());
  if (isDone) dispatch(setLastUpdatedTranslationsVersion(translationsVersion));
};
