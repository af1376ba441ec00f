/** Brings a field into view that takes no typing, and the keyboard's focus to it. */
export const showField = (field: unknown, _scroller: unknown): void => {
  if (field instanceof HTMLElement) {
    field.querySelector<HTMLElement>('input, select, [tabindex="0"]')?.focus();
  }
};
