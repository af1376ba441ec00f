export const focusOn = (view: unknown): void => {
  if (view instanceof HTMLElement) view.focus({ preventScroll: true });
};
