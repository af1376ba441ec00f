import { shouldCloseCurrentScreen } from '#/reducers/kx/kx';
import { AppActionTypes } from '#/reducers/kx/actionTypes';
import { type ControlPanelResponse, isSurveyActive } from '#/reducers/kx/controlPanel';
import type { PlainAction } from '#/reducers/createReducer';
import { storage } from '#/platform/storage';
import { ActionTypes, type AppMiddleware } from '#/store/asyncActions';

/** Read by the analytics before they send survey events. */
const SURVEY_SWITCH = 'apptentiveIsActiveAndroid';

/** A failure is ignored: the state holds the switch as well. */
export const setFlagAppetentive = (isActive: boolean): void => {
  storage.setItem(SURVEY_SWITCH, String(isActive)).catch(() => undefined);
};

/** What two actions of the app's core do outside the state. */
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
