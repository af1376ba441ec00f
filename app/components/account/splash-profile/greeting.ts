import { now } from '#/platform/clock';

const isNight = () => now().getHours() >= 19;

export const getGreetingKey = () => {
  if (isNight()) return 'NATIVE_SPLASH_PROFILE_GOOD_NIGHT';
  return now().getHours() <= 12
    ? 'NATIVE_SPLASH_PROFILE_GOOD_MORNING'
    : 'NATIVE_SPLASH_PROFILE_GOOD_AFTERNOON';
};
