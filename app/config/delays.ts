import { pageSettings } from './pageSettings';

const STANDARD = {
  /** From the first root until the content refresh is set going, … */
  contentRefresh: 1000,
  /** … and from there until it asks for newer texts and promotions. */
  contentCheck: 2500,
  /** The longest that the start waits for the rating survey to register. */
  surveyRegistration: 2000,
  /** The longest that a sign-in or a subscription waits for a device token. */
  deviceToken: 2000,
};

type Delays = typeof STANDARD;

/** The waits of the start-up, in milliseconds. */
export const delays: Delays =
  pageSettings.hasStartDelays === false
    ? { ...STANDARD, contentRefresh: 0, contentCheck: 0 }
    : { ...STANDARD };

export const setDelays = (changes: Partial<Delays>): void => {
  Object.assign(delays, changes);
};
