/**
 * True while a form field has focus, including checkboxes and selects.
 */
export const isTyping = (): boolean =>
  document.activeElement?.matches('input, textarea, select') ?? false;
