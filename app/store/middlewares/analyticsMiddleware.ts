import { recordNonFatalError } from '#/config/recordNonFatalError';
import type { PlainAction } from '#/reducers/createReducer';
import type { AppMiddleware, RootState } from '#/store/asyncActions';

/** Declared as a method, so that each entry may name the fields of the action it stands under. */
interface Reporter {
  report(state: RootState, action: PlainAction): void;
}

/** Reports one action, from the state before it. */
type AnalyticsEntry = Reporter['report'];

type Entries = Readonly<Record<string, AnalyticsEntry | undefined>>;

const MOST_EARLY_ACTIONS = 200;

let entries: Entries | undefined;
/** What has passed before it was known what is to be reported. */
let earlyActions: Parameters<AnalyticsEntry>[] = [];

/** A fault in a report never keeps the action from the reducers. */
const report = (known: Entries, state: RootState, action: PlainAction): void => {
  try {
    if (Object.hasOwn(known, action.type)) known[action.type]?.(state, action);
  } catch (error) {
    recordNonFatalError('Analytics entry error', `${action.type}: ${String(error)}`);
  }
};

/** Hands over what is to be reported, by action type. The actions of the start are reported now. */
export const setTracker = (analyticsActionsMap: Entries): void => {
  const passed = earlyActions;
  entries = analyticsActionsMap;
  earlyActions = [];
  for (const [state, action] of passed) report(analyticsActionsMap, state, action);
};

export const analyticsMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) => {
    if (entries) report(entries, getState(), action as PlainAction);
    else if (earlyActions.length < MOST_EARLY_ACTIONS) {
      earlyActions.push([getState(), action as PlainAction]);
    }
    return next(action);
  };
