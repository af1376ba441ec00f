import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { AppActionTypes } from '#/reducers/kx/actionTypes';

/** Sets the leg of the current flow. */
export const setLeg = (leg?: BookedLegUIModel | null) =>
  ({ type: AppActionTypes.SET_LEG, payload: leg }) as const;
