/** More images per second would be useless while the document is moving. */
const FRAME_INTERVAL_MS = 200;

export const pause = (): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, FRAME_INTERVAL_MS));
