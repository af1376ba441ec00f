const wish = window.matchMedia('(prefers-reduced-motion: reduce)');

export const isMotionReduced = (): boolean => wish.matches;
