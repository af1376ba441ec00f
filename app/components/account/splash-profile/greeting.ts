import TranslateManager from '#/config/TranslateManager';
import { now } from '#/platform/clock';

/** Each greeting holds up to its last hour, that hour included. */
const GREETINGS = [
  { lastHour: 12, key: 'NATIVE_SPLASH_PROFILE_GOOD_MORNING' },
  { lastHour: 18, key: 'NATIVE_SPLASH_PROFILE_GOOD_AFTERNOON' },
] as const;

const findGreeting = () => {
  const hour = now().getHours();
  return GREETINGS.find(({ lastHour }) => hour <= lastHour);
};

/** The greeting for the time of day on the device. */
export const getGreeting = (): string =>
  TranslateManager.get(findGreeting()?.key ?? 'NATIVE_SPLASH_PROFILE_GOOD_NIGHT');

/** What stands in the sky beside it. */
export const getGreetingGlyph = () => (findGreeting() ? 'SUN' : 'MOON');
