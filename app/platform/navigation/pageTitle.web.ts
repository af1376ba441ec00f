import { onFirstHeading } from '#/platform/focus/onFirstHeading.web';

const siteName = document.title;

const show = (title: string) => {
  document.title = `${title} · ${siteName}`;
};

/** Not one of a window that lies over the screen for a while. */
const isScreenHeading = (heading: HTMLElement): boolean =>
  heading.closest('.nv-layer:not([data-key])') === null;

/**
 * Names the shown screen in the browser's tab and history: by its title or, where it has none, by its first heading.
 * Answers how to stop waiting for that.
 */
export const setPageTitle = (title?: string): (() => void) | undefined => {
  if (title) return void show(title);
  document.title = siteName;
  return onFirstHeading(document.body, show, isScreenHeading);
};
