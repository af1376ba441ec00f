/**
 * Ties a control to the text that tells its error, for screen readers. `errorId` only while the error shows. The phones
 * know no such tie, and say `words` with the control.
 */
export const getErrorAccessibilityProps = (errorId?: string, words?: string) => ({
  'aria-describedby': errorId,
  'aria-invalid': Boolean(errorId),
  accessibilityHint: errorId && words,
});
