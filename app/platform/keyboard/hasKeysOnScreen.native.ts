export const hasKeysOnScreen = (): boolean => true;
