/** Milliseconds between two pictures: a document that is being moved about is not worth a look more often. */
const FRAME_INTERVAL_MS = 200;

export const pause = (): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, FRAME_INTERVAL_MS));
