/** Returns a copy of a model with some fields replaced. The copy keeps the model's methods. */
export const copyWith = <Model extends object>(model: Model, changes: Partial<Model>): Model =>
  Object.assign(Object.create(Object.getPrototypeOf(model)), model, changes);
