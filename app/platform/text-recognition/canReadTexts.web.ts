/** Browsers open a camera for safe pages only. */
export const canReadTexts = (): boolean => Boolean(navigator.mediaDevices?.getUserMedia);
