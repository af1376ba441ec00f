/** A device names the app, not its screens. */
export const setPageTitle = (_title?: string): void => {};
