import { recordNonFatalError } from '#/config/recordNonFatalError';
import { whenDrawn } from '#/platform/idle';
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
/** What has passed and is still to be reported, each with the state before it. */
let passed: Parameters<AnalyticsEntry>[] = [];

/** A fault in a report never keeps those after it from being made. */
const reportPassed = (known: Entries): void => {
  const reports = passed;
  passed = [];
  for (const [state, action] of reports) {
    try {
      if (Object.hasOwn(known, action.type)) known[action.type]?.(state, action);
    } catch (error) {
      recordNonFatalError('Analytics entry error', `${action.type}: ${String(error)}`);
    }
  }
};

/** Hands over what is to be reported, by action type. The actions of the start are reported now. */
export const setTracker = (analyticsActionsMap: Entries): void => {
  entries = analyticsActionsMap;
  reportPassed(analyticsActionsMap);
};

/** Remembers what is to be reported: nobody who presses waits for the report. */
export const analyticsMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) => {
    const known = entries;
    const report: (typeof passed)[number] = [getState(), action as PlainAction];
    if (!known) {
      if (passed.length < MOST_EARLY_ACTIONS) passed.push(report);
    } else if (Object.hasOwn(known, report[1].type)) {
      if (passed.push(report) === 1) void whenDrawn().then(() => reportPassed(known));
    }
    return next(action);
  };
