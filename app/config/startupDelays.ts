import { pageSettings } from './pageSettings';

const DEFAULT_DELAYS_MS = {
  contentRefresh: 1000,
  contentCheck: 2500,
  /** The longest time that startup waits for the rating survey to register. */
  surveyRegistration: 2000,
  /** The longest time that a sign-in or a subscription waits for the device token. */
  deviceToken: 2000,
};

type StartupDelays = typeof DEFAULT_DELAYS_MS;

export const startupDelays: StartupDelays =
  pageSettings.hasStartDelays === false
    ? { ...DEFAULT_DELAYS_MS, contentRefresh: 0, contentCheck: 0 }
    : { ...DEFAULT_DELAYS_MS };

export const setStartupDelays = (changes: Partial<StartupDelays>): void => {
  Object.assign(startupDelays, changes);
};
