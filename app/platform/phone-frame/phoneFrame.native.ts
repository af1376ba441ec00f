/** A device is the phone itself. */
export const showPhoneFrame = (): boolean => false;
