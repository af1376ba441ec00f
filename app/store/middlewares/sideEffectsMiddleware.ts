import { shouldCloseCurrentScreen } from '#/reducers/kx/kx';
import { AppActionTypes } from '#/reducers/kx/actionTypes';
import { type ControlPanelResponse, isSurveyActive } from '#/reducers/kx/controlPanel';
import type { PlainAction } from '#/reducers/createReducer';
import { storage } from '#/platform/storage';
import { ActionTypes, type AppMiddleware } from '#/store/asyncActions';

/** Analytics read this key before they send survey events. */
const SURVEY_FLAG_KEY = 'apptentiveIsActiveAndroid';

/** Ignores a failed write, because the state has the flag, too. */
export const setFlagAppetentive = (isActive: boolean): void => {
  storage.setItem(SURVEY_FLAG_KEY, String(isActive)).catch(() => undefined);
};

export const sideEffectsMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) => {
    const { type, result, payload } = action as PlainAction;
    if (type === ActionTypes.RETRIEVE_CMS_CONTROL_PANEL_SETTINGS.SUCCESS) {
      setFlagAppetentive(isSurveyActive(result as ControlPanelResponse | undefined));
    }
    if (type === AppActionTypes.CLEAR_RNN_NAVIGATOR) {
      const { navigator } = getState().kx;
      const screen = { payload: payload as { index?: number } | undefined };
      if (shouldCloseCurrentScreen(navigator, screen)) navigator.instance?.dismissModal?.();
    }
    return next(action);
  };
