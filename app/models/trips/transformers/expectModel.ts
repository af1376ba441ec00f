/** Throws if the value is no model of this class, so that no invalid request is sent. */
export function expectModel(
  model: unknown,
  ModelClass: abstract new (...args: never[]) => unknown,
  message: string,
): void {
  if (!(model instanceof ModelClass)) throw new Error(message);
}
