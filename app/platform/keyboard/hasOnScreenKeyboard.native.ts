export const hasOnScreenKeyboard = (): boolean => true;
