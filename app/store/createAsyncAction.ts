import { type AsyncActionType, createAsyncActionType } from '#/reducers/asyncActionTypes';

/**
 * Answers an action creator. What `factory` answers becomes the action's fields; work that it does beside that happens when
 * the creator is called, before any dispatch.
 */
export const createAsyncAction = <Arguments extends unknown[], Fields extends object>(
  typeOrName: AsyncActionType | string,
  factory: (...args: Arguments) => Fields,
): ((...args: Arguments) => { type: AsyncActionType } & Fields) => {
  const type = typeof typeOrName === 'string' ? createAsyncActionType(typeOrName) : typeOrName;
  return (...args) => ({ type, ...factory(...args) });
};
