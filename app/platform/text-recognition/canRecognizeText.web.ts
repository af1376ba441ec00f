/** Browsers open a camera for safe pages only. */
export const canRecognizeText = (): boolean => Boolean(navigator.mediaDevices?.getUserMedia);
