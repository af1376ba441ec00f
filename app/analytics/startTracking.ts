import { setAnalyticsEntries } from '#/store/middlewares/analyticsMiddleware';

/** Loads what is to be reported. Until then the store keeps the actions that pass. */
export const startTracking = async (): Promise<void> => {
  const { analyticsActionsMap } = await import('./analyticsActionsMap');
  setAnalyticsEntries(analyticsActionsMap);
};
