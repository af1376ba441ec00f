export const copyWith = <Model extends object>(model: Model, changes: Partial<Model>): Model =>
  Object.assign(Object.create(Object.getPrototypeOf(model)), model, changes);
