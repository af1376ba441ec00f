/** The on-screen keyboard makes only the visual viewport smaller, not the window. */
export const hasOnScreenKeyboard = (): boolean =>
  (visualViewport?.height ?? innerHeight) < 0.8 * innerHeight;
