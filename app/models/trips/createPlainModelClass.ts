/**
 * The base of a plain model: its instances hold the fields that the constructor is given. Models in the store
 * are shared, so nobody writes to them; `change` answers a copy with some fields replaced.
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
