import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { AppActionTypes } from '#/reducers/kx/actionTypes';

/** Makes this the leg that the current flow works on. */
export const setLeg = (leg?: BookedLegUIModel | null) =>
  ({ type: AppActionTypes.SET_LEG, payload: leg }) as const;
