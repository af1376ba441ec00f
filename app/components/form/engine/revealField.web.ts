/**
 * Focuses a control of the field and centers it vertically.
 */
const FOCUSABLE_SELECTOR = 'input, select, [tabindex="0"]';

export const revealField = (field: unknown, _scrollView: unknown): void => {
  if (!(field instanceof HTMLElement)) return;
  // If the focus is already inside the field, it stays on that control instead of jumping to the
  // first.
  const focused = field.contains(document.activeElement) ? document.activeElement : null;
  const target = focused ?? field.querySelector(FOCUSABLE_SELECTOR);
  if (!(target instanceof HTMLElement)) return;
  target.focus();
  target.scrollIntoView({ block: 'center' });
};
