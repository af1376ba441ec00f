/** A copy of a plain model with some fields replaced; it keeps its operations. */
export const copyWith = <Model extends object>(model: Model, changes: Partial<Model>): Model =>
  Object.assign(Object.create(Object.getPrototypeOf(model)), model, changes);
