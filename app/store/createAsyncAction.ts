import { type AsyncActionType, createAsyncActionType } from '#/reducers/asyncActionTypes';

/**
 * Returns an action creator whose actions have the fields that `factory` returns. `factory` runs
 * when the creator is called, even if the action is never dispatched.
 */
export const createAsyncAction = <Arguments extends unknown[], Fields extends object>(
  typeOrName: AsyncActionType | string,
  factory: (...args: Arguments) => Fields,
): ((...args: Arguments) => { type: AsyncActionType } & Fields) => {
  const type = typeof typeOrName === 'string' ? createAsyncActionType(typeOrName) : typeOrName;
  return (...args) => ({ type, ...factory(...args) });
};
