import { pageSettings } from './pageSettings';

const DEFAULT_DELAYS_MS = {
  /** From the first root until the content refresh is set going, … */
  contentRefresh: 1000,
  /** … and from there until it asks for newer texts and promotions. */
  contentCheck: 2500,
  /** The longest that the start waits for the rating survey to register. */
  surveyRegistration: 2000,
  /** The longest that a sign-in or a subscription waits for a device token. */
  deviceToken: 2000,
};

type StartupDelays = typeof DEFAULT_DELAYS_MS;

/** The waits of the start-up, in milliseconds. */
export const startupDelays: StartupDelays =
  pageSettings.hasStartDelays === false
    ? { ...DEFAULT_DELAYS_MS, contentRefresh: 0, contentCheck: 0 }
    : { ...DEFAULT_DELAYS_MS };

export const setStartupDelays = (changes: Partial<StartupDelays>): void => {
  Object.assign(startupDelays, changes);
};
