import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { AppActionTypes } from '#/reducers/kx/actionTypes';

export const setLeg = (leg?: BookedLegUIModel | null) =>
  ({ type: AppActionTypes.SET_LEG, payload: leg }) as const;
