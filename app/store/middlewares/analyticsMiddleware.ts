import { recordNonFatalError } from '#/config/recordNonFatalError';
import { waitForPaint } from '#/platform/idle';
import type { PlainAction } from '#/reducers/createReducer';
import type { AppMiddleware, RootState } from '#/store/asyncActions';

/** Declared as a method, so that each entry may name the fields of the action it stands under. */
interface Reporter {
  report(state: RootState, action: PlainAction): void;
}

/** Reports one action, from the state before it. */
type AnalyticsEntry = Reporter['report'];

type Entries = Readonly<Record<string, AnalyticsEntry | undefined>>;

const MAX_QUEUED_ACTIONS = 200;

let entries: Entries | undefined;
/** What has passed and is still to be reported, each with the state before it. */
let queuedActions: Parameters<AnalyticsEntry>[] = [];

/** As long as nobody knows what is reported, all may be. */
const shouldReport = ({ type }: PlainAction): boolean =>
  entries ? Object.hasOwn(entries, type) : queuedActions.length < MAX_QUEUED_ACTIONS;

/** A fault in a report never keeps those after it from being made. */
const reportQueuedActions = (): void => {
  const reports = queuedActions;
  queuedActions = [];
  for (const [state, action] of reports) {
    try {
      if (shouldReport(action)) entries?.[action.type]?.(state, action);
    } catch (error) {
      recordNonFatalError('Analytics entry error', `${action.type}: ${String(error)}`);
    }
  }
};

/** Hands over what is to be reported, by action type. The actions of the start are reported now. */
export const setAnalyticsEntries = (analyticsActionsMap: Entries): void => {
  entries = analyticsActionsMap;
  reportQueuedActions();
};

/** Remembers what is to be reported: nobody who presses waits for the report. */
export const analyticsMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) => {
    if (shouldReport(action as PlainAction)) {
      queuedActions.push([getState(), action as PlainAction]);
      if (entries && queuedActions.length === 1) void waitForPaint().then(reportQueuedActions);
    }
    return next(action);
  };
