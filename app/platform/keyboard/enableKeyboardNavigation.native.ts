/** A device's own keyboard support does it. */
export const enableKeyboardNavigation = (): (() => void) => () => undefined;
