/** Only the part of the window that can be seen makes room for them. */
export const hasOnScreenKeyboard = (): boolean =>
  (visualViewport?.height ?? innerHeight) < 0.8 * innerHeight;
