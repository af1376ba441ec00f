import { now } from '#/platform/clock';

export const getPartOfDay = () => {
  const hour = now().getHours();
  if (hour < 5 || hour >= 19) return 'EVENING';
  return hour < 12 ? 'MORNING' : 'AFTERNOON';
};

const KEYS = {
  MORNING: 'NATIVE_SPLASH_PROFILE_GOOD_MORNING',
  AFTERNOON: 'NATIVE_SPLASH_PROFILE_GOOD_AFTERNOON',
  EVENING: 'NATIVE_SPLASH_PROFILE_GOOD_NIGHT',
} as const;

export const getGreetingKey = () => KEYS[getPartOfDay()];
