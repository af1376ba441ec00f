import { now } from '#/platform/clock';
import { type LoadingViewsState, LoadingViewsActionTypes } from '#/reducers/loadingViews';

interface StateWithLoadingViews {
  loadingViews: LoadingViewsState;
}

type Dispatch = (action: { type: string }) => unknown;

export const addLoadingView = (view: string, isLoading = false) => {
  const moment = now().getTime();
  return {
    type: LoadingViewsActionTypes.ADD,
    payload: { view, isLoading, createdAt: moment, updatedAt: moment },
  };
};

export const updateLoadingView = (view: string, isLoading = false) => ({
  type: LoadingViewsActionTypes.UPDATE,
  payload: { view, isLoading, updatedAt: now().getTime() },
});

/** Tells the screen `view` whether it shows its loading state. */
export const setLoadingView =
  (view: string, isLoading: boolean) =>
  (dispatch: Dispatch, getState: () => StateWithLoadingViews): void => {
    const isKnown = view in getState().loadingViews;
    dispatch((isKnown ? updateLoadingView : addLoadingView)(view, isLoading));
  };

export const deleteAllLoadingViews = () => ({ type: LoadingViewsActionTypes.CLEAR });
