export const formatVisitDuration = (milliseconds: number): string =>
  new Date(milliseconds).toISOString().slice(11, 19);
