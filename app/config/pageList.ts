import { type ScreenName, ScreenNames } from './ScreenNames';

const toTitle = (name: string) => name.charAt(0) + name.slice(1).toLowerCase().replaceAll('_', ' ');

/** What the developer page list offers: every screen, by its name in plain words. */
export const pageList: readonly { url: ScreenName; title: string }[] = Object.values(
  ScreenNames,
).map((url) => ({ url, title: toTitle(url) }));
