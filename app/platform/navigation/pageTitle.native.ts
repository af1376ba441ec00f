export const setPageTitle = (_title?: string): void => {};
