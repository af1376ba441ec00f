/**
 * Throws an Error with the given message unless the model is an instance of the class, so null and
 * undefined throw too.
 */
export function expectModel(
  model: unknown,
  ModelClass: abstract new (...args: never[]) => unknown,
  message: string,
): void {
  if (!(model instanceof ModelClass)) throw new Error(message);
}
