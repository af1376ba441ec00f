/** Refuses anything but a model of this class, before a wrong request leaves. */
export function expectModel(
  model: unknown,
  ModelClass: abstract new (...args: never[]) => unknown,
  message: string,
): void {
  if (!(model instanceof ModelClass)) throw new Error(message);
}
