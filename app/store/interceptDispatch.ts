import type { AppDispatch, DispatchableAsyncAction } from '#/store/asyncActions';

export type Action = DispatchableAsyncAction | { type: string };

/** Returns a dispatch that passes all actions to `send`, including those that thunks dispatch. */
export const interceptDispatch = (
  dispatch: AppDispatch,
  send: (action: Action) => unknown,
): AppDispatch => {
  const interceptedDispatch = ((action: unknown) =>
    typeof action === 'function'
      ? dispatch((_dispatch, getState) => action(interceptedDispatch, getState))
      : send(action as Action)) as AppDispatch;
  return interceptedDispatch;
};
