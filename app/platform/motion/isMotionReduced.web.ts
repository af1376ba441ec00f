const reducedMotionQuery = window.matchMedia('(prefers-reduced-motion: reduce)');

export const isMotionReduced = (): boolean => reducedMotionQuery.matches;
