import { ScreenNames } from './ScreenNames';
import type { ScreenWithoutProps } from './ScreenProps';

const toTitle = (name: string) => name.charAt(0) + name.slice(1).toLowerCase().replaceAll('_', ' ');

/**
 * What the developer page list offers: every screen, by its name in plain words. It opens them all by
 * their name alone; one that needs more shows how it fares without.
 */
export const pageList = Object.values(ScreenNames).map((name) => ({
  url: name as ScreenWithoutProps,
  title: toTitle(name),
}));
