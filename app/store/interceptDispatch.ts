import type { AppDispatch, DispatchableAsyncAction } from '#/store/asyncActions';

type Action = DispatchableAsyncAction | { type: string };

/** Plain actions are of one type; a request has three. */
export const isRequest = (action: Action): action is DispatchableAsyncAction =>
  typeof action.type !== 'string';

/** The same dispatch, for whose actions `send` stands in, also for those of the thunks that go through it. */
export const interceptDispatch = (
  dispatch: AppDispatch,
  send: (action: Action) => unknown,
): AppDispatch => {
  const through = ((action: unknown) =>
    typeof action === 'function'
      ? dispatch((_dispatch, getState) => action(through, getState))
      : send(action as Action)) as AppDispatch;
  return through;
};
