export const maximizeBrightness = () => (): void => undefined;
