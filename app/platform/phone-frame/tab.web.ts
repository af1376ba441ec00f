/**
 * The window of the browser's tab. In a wide window the app itself runs in a frame, whose own
 * window is replaced each time the page loads.
 */
export const tab = window.frameElement?.ownerDocument.defaultView ?? window;
