/** A page has no say in how bright the screen is. */
export const maximizeBrightness = () => (): void => undefined;
