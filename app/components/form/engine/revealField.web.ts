const FOCUSABLE_SELECTOR = 'input, select, [tabindex="0"]';

/** Brings a field into view with the error below it, and the keyboard to it unless it is within already. */
export const revealField = (field: unknown, _scroller: unknown): void => {
  if (!(field instanceof HTMLElement)) return;
  const focused = field.contains(document.activeElement) ? document.activeElement : null;
  const target = focused ?? field.querySelector(FOCUSABLE_SELECTOR);
  if (!(target instanceof HTMLElement)) return;
  target.focus();
  target.scrollIntoView({ block: 'center' });
};
