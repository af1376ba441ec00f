import { setAnalyticsEntries } from '#/store/middlewares/analyticsMiddleware';

/** Until this has resolved, the store queues the actions to report. */
export const startTracking = async (): Promise<void> => {
  const { analyticsActionsMap } = await import('./analyticsActionsMap');
  setAnalyticsEntries(analyticsActionsMap);
};
