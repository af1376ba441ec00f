/** A device's own keyboard support does it. */
export const followKeys = (): (() => void) => () => undefined;
