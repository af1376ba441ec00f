/** A browser shares its cookies among all pages, and lets none clear those of others. */
export const clearCookies = (): void => undefined;
