/**
 * Connects a control with its error text for screen readers. Pass `errorId` only while the error is
 * visible. Phones do not support this connection, so they announce `errorText` with the control.
 */
export const getErrorAccessibilityProps = (errorId?: string, errorText?: string) => ({
  'aria-describedby': errorId,
  'aria-invalid': Boolean(errorId),
  accessibilityHint: errorId && errorText,
});
