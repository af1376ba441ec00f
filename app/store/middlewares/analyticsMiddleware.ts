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

/** As long as nobody knows what is reported, all may be. */
const isToBeReported = ({ type }: PlainAction): boolean =>
  entries ? Object.hasOwn(entries, type) : passed.length < MOST_EARLY_ACTIONS;

/** A fault in a report never keeps those after it from being made. */
const reportPassed = (): void => {
  const reports = passed;
  passed = [];
  for (const [state, action] of reports) {
    try {
      if (isToBeReported(action)) entries?.[action.type]?.(state, action);
    } catch (error) {
      recordNonFatalError('Analytics entry error', `${action.type}: ${String(error)}`);
    }
  }
};

/** Hands over what is to be reported, by action type. The actions of the start are reported now. */
export const setTracker = (analyticsActionsMap: Entries): void => {
  entries = analyticsActionsMap;
  reportPassed();
};

/** Remembers what is to be reported: nobody who presses waits for the report. */
export const analyticsMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) => {
    if (isToBeReported(action as PlainAction)) {
      passed.push([getState(), action as PlainAction]);
      if (entries && passed.length === 1) void whenDrawn().then(reportPassed);
    }
    return next(action);
  };
