const pending = new Set<() => void>();

/**
 * Text fields report their text only after a short pause. A field with unreported text registers
 * here a function that reports it at once. Returns a function that unregisters it.
 */
export const addPendingEdit = (report: () => void): (() => void) => {
  pending.add(report);
  return () => pending.delete(report);
};

/**
 * Call this when a touch begins and before a form is submitted, so that the form has the latest
 * text.
 */
export const flushPendingEdits = (): void => [...pending].forEach((report) => report());
