import { now } from '#/platform/clock';

/** As people greet by it, on the device's clock. */
export const getPartOfDay = () => {
  const hour = now().getHours();
  if (hour >= 5 && hour < 12) return 'MORNING';
  return hour >= 12 && hour < 20 ? 'AFTERNOON' : 'EVENING';
};

const GREETINGS = {
  MORNING: 'NATIVE_SPLASH_PROFILE_GOOD_MORNING',
  AFTERNOON: 'NATIVE_SPLASH_PROFILE_GOOD_AFTERNOON',
  EVENING: 'NATIVE_SPLASH_PROFILE_GOOD_NIGHT',
} as const;

export const getGreetingKey = () => GREETINGS[getPartOfDay()];
