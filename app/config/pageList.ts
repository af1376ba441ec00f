import { ScreenNames } from './ScreenNames';
import type { ScreenWithoutProps } from './ScreenProps';

const toTitle = (name: string) => name.charAt(0) + name.slice(1).toLowerCase().replaceAll('_', ' ');

/**
 * Every screen, for the developer page list. They open without props, even those that need some.
 */
export const pageList = Object.values(ScreenNames).map((name) => ({
  url: name as ScreenWithoutProps,
  title: toTitle(name),
}));
