/** Brings a field into view with the error below it, and the keyboard's focus to it. */
export const showField = (field: unknown, _scroller: unknown): void => {
  if (field instanceof HTMLElement) {
    const target = field.querySelector<HTMLElement>('input, select, [tabindex="0"]');
    target?.focus();
    target?.scrollIntoView({ block: 'center' });
  }
};
