import { onFirstHeading } from '#/platform/focus/onFirstHeading.web';

const siteName = document.title;

const show = (title: string) => {
  document.title = `${title} · ${siteName}`;
};

const isScreenHeading = (heading: HTMLElement): boolean =>
  heading.closest('.nv-layer:not([data-key])') === null;

/**
 * Shows the name of the screen in the browser's tab and history. Without a title, uses the first
 * heading as soon as there is one. Returns a function that stops waiting for it.
 */
export const setPageTitle = (title?: string): (() => void) | undefined => {
  if (title) return void show(title);
  document.title = siteName;
  return onFirstHeading(document.body, show, isScreenHeading);
};
