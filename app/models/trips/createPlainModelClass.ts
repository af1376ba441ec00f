/**
 * Creates a base class whose instances contain the fields that the constructor gets. The store
 * shares the instances, so never change them directly: `change` returns a copy.
 */
export function createPlainModelClass<Fields extends object>() {
  class Model {
    constructor(fields: Fields) {
      Object.assign(this, fields);
    }

    change(changes: Partial<Fields>): this {
      return Object.assign(Object.create(Object.getPrototypeOf(this)), this, changes);
    }
  }
  return Model as new (fields: Fields) => Model & Readonly<Fields>;
}
