/** Formats a duration as "HH:mm:ss". Starts again at 0 after 24 hours. */
export const formatVisitDuration = (milliseconds: number): string =>
  new Date(milliseconds).toISOString().slice(11, 19);
