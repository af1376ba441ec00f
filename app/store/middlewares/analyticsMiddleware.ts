import { recordNonFatalError } from '#/config/recordNonFatalError';
import type { PlainAction } from '#/reducers/createReducer';
import type { AppMiddleware, RootState } from '#/store/asyncActions';

/** Reports one action, from the state before it. */
export type AnalyticsEntry = (state: RootState, action: PlainAction) => void;

let entries: Readonly<Record<string, AnalyticsEntry | undefined>> = {};

/** Hands over what is to be reported, by action type. Nothing is reported before. */
export const setTracker = (analyticsActionsMap: typeof entries): void => {
  entries = analyticsActionsMap;
};

/** A fault in a report never keeps the action from the reducers. */
export const analyticsMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) => {
    const { type } = action as PlainAction;
    try {
      if (Object.hasOwn(entries, type)) entries[type]?.(getState(), action as PlainAction);
    } catch (error) {
      recordNonFatalError('Analytics entry error', `${type}: ${String(error)}`);
    }
    return next(action);
  };
