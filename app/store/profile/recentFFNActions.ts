import type { RecentFFN } from '#/reducers/recentFFN';
import { ADD_RECENT_FFN, REMOVE_RECENT_FFN } from '#/reducers/actionTypes';

export const addRecentFFN = (entry: RecentFFN) =>
  ({ type: ADD_RECENT_FFN, payload: entry }) as const;

export const removeRecentFFN = (entry: RecentFFN) =>
  ({ type: REMOVE_RECENT_FFN, payload: entry }) as const;
