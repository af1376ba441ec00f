/** The time spent on a screen, as "HH:mm:ss". It begins anew after a day. */
export const formatVisitDuration = (milliseconds: number): string =>
  new Date(milliseconds).toISOString().slice(11, 19);
