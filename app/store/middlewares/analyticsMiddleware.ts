import { recordNonFatalError } from '#/config/recordNonFatalError';
import { waitForPaint } from '#/platform/idle';
import type { PlainAction } from '#/reducers/createReducer';
import type { AppMiddleware, RootState } from '#/store/asyncActions';

/**
 * A method and not a property, because TypeScript lets each entry narrow the type of a method's
 * parameters.
 */
interface Reporter {
  report(state: RootState, action: PlainAction): void;
}

type AnalyticsEntry = Reporter['report'];

type Entries = Readonly<Record<string, AnalyticsEntry | undefined>>;

const MAX_QUEUED_ACTIONS = 200;

let entries: Entries | undefined;
let queuedActions: Parameters<AnalyticsEntry>[] = [];

/** Until the entries are loaded, any action may have one, so all are queued. */
const shouldReport = ({ type }: PlainAction): boolean =>
  entries ? Object.hasOwn(entries, type) : queuedActions.length < MAX_QUEUED_ACTIONS;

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

export const setAnalyticsEntries = (analyticsActionsMap: Entries): void => {
  entries = analyticsActionsMap;
  reportQueuedActions();
};

/**
 * Only queues the action. It is tracked after the next paint, so that analytics do not delay the
 * response to a press.
 */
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
