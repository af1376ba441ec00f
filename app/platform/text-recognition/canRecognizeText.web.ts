/** Browsers provide the camera only to https pages. */
export const canRecognizeText = (): boolean => Boolean(navigator.mediaDevices?.getUserMedia);
