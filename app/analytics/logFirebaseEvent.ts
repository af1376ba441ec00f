import { type Attributes, outside } from '#/platform/outside';

/** Sends one event to the analytics service. It never fails. */
export const logFirebaseEvent = async (name: string, parameters: Attributes): Promise<void> => {
  try {
    outside.analytics.logEvent(name, parameters);
  } catch (error) {
    console.warn(`Can not register firebase event, due: ${String(error)}`);
  }
};
