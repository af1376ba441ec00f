import { now } from '#/platform/clock';

/** On the device's clock, as people greet each other by it. */
export const getPartOfDay = () => {
  const hour = now().getHours();
  if (hour >= 5 && hour < 12) return 'MORNING';
  return hour >= 12 && hour < 20 ? 'AFTERNOON' : 'EVENING';
};

const greetings = {
  MORNING: 'NATIVE_SPLASH_PROFILE_GOOD_MORNING',
  AFTERNOON: 'NATIVE_SPLASH_PROFILE_GOOD_AFTERNOON',
  EVENING: 'NATIVE_SPLASH_PROFILE_GOOD_NIGHT',
} as const;

export const getGreetingKey = () => greetings[getPartOfDay()];

/** What stands in the sky beside it. */
export const getGreetingGlyph = () => (getPartOfDay() === 'EVENING' ? 'MOON' : 'SUN');
