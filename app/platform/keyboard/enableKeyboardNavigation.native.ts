/**
 * Registers nothing, and returns a cleanup function that does nothing.
 */
export const enableKeyboardNavigation = (): (() => void) => () => undefined;
