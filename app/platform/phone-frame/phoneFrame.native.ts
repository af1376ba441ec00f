export const showPhoneFrame = (): boolean => false;
