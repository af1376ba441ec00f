const pending = new Set<() => void>();

/**
 * Text fields hand on what was typed after a short rest. A field that holds something back says here how to hand
 * it on now; the answer takes the offer back.
 */
export const addPendingEdit = (handOn: () => void): (() => void) => {
  pending.add(handOn);
  return () => pending.delete(handOn);
};

/** Call it before anything reads a form: when a press begins, and before a form is submitted. */
export const flushPendingEdits = (): void => [...pending].forEach((handOn) => handOn());
