/**
 * Checks that the camera API exists, without asking for permission.
 */
export const canRecognizeText = (): boolean => Boolean(navigator.mediaDevices?.getUserMedia);
