const siteName = document.title;

/** Names the shown screen in the browser's tab and history. */
export const setPageTitle = (title?: string): void => {
  document.title = title ? `${title} · ${siteName}` : siteName;
};
