/** The window of the browser's tab. In a wide one the app runs in a frame, which begins anew with each page of the tab. */
export const tab = window.frameElement?.ownerDocument.defaultView ?? window;
