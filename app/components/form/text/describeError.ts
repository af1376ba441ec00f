/** Ties a control to the text that tells its error, for screen readers. `errorId` only while the error shows. */
export const describeError = (errorId?: string) => ({
  'aria-describedby': errorId,
  'aria-invalid': Boolean(errorId),
});
