import { isCollection, isKeyed } from 'immutable';

export type PlainTree = { [name: string]: unknown };

/**
 * Base of the models that are composed of several classes. A model is frozen: every change returns
 * a new one. Its fields are plain properties, so that reading them is fast.
 */
export abstract class ComposableImmutable<Fields extends object> {
  constructor(fields: object) {
    Object.assign(this, fields);
    Object.freeze(this);
  }

  /** Derived fields are not calculated again. */
  set<Name extends keyof Fields>(name: Name, value: Fields[Name]): this {
    return rebuild(this, { [name]: value });
  }

  change(fields: Partial<Fields>): this {
    return rebuild(this, fields);
  }

  toJS(): PlainTree {
    return plainFields(this);
  }
}

function rebuild<Model extends object>(model: Model, changed: object): Model {
  // No other code has a reference to a model that is still being created, so its init steps need no
  // copies.
  if (!Object.isFrozen(model)) return Object.assign(model, changed);
  const ModelClass = model.constructor as new (fields: object) => Model;
  return new ModelClass({ ...model, ...changed });
}

function toPlain(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map(toPlain);
  if (Object.getPrototypeOf(value) === Object.prototype) return plainFields(value);
  if (value instanceof ComposableImmutable) return value.toJS();
  if (isCollection(value)) {
    return isKeyed(value)
      ? Object.fromEntries(value.entrySeq().map(([key, inner]) => [String(key), toPlain(inner)]))
      : value.toArray().map(toPlain);
  }
  return 'toJSON' in value && typeof value.toJSON === 'function'
    ? value.toJSON()
    : plainFields(value);
}

function plainFields(value: object): PlainTree {
  const plain: PlainTree = {};
  for (const name of Object.keys(value)) {
    const inner = (value as PlainTree)[name];
    if (inner !== undefined) plain[name] = toPlain(inner);
  }
  return plain;
}

type RecordClass<Fields extends object> = new (
  fields?: Partial<Fields>,
) => Readonly<Fields> & ComposableImmutable<Fields>;

/**
 * Creates the base class of an immutable record that is not composed. It ignores fields that
 * `defaults` does not have.
 */
export function createRecordClass<Fields extends object>(defaults: Fields): RecordClass<Fields> {
  const names = Object.keys(defaults) as (keyof Fields)[];
  class ImmutableRecord extends ComposableImmutable<Fields> {
    constructor(fields: Partial<Fields> = {}) {
      const values = { ...defaults };
      for (const name of names) {
        const value = fields[name];
        if (value !== undefined) values[name] = value as Fields[typeof name];
      }
      super(values);
    }
  }
  return ImmutableRecord as unknown as RecordClass<Fields>;
}

type ModelOf<Fields extends object> = Readonly<Fields> & ComposableImmutable<Fields>;

interface MixinClass<Model> {
  readonly props: object;
  readonly prototype: Model;
}
type AbstractMixin<Model> = MixinClass<Model> & (abstract new (fields: object) => Model);

/** `init` converts nested plain records to models, and calculates derived fields. */
interface WithInit {
  init(model: object, data: object): object;
}
type InitData<Part> = Part extends { init(model: never, data: infer Data): unknown }
  ? Data
  : object;

export function createModelBase<Fields extends object>(
  props: Fields,
): AbstractMixin<ModelOf<Fields>> {
  abstract class ModelBase extends ComposableImmutable<Fields> {
    static readonly props = props;
  }
  return ModelBase as unknown as AbstractMixin<ModelOf<Fields>>;
}

export function createModelMixin<Base, Fields extends object>(
  base: AbstractMixin<Base>,
  props: Fields,
): AbstractMixin<ModelOf<Fields> & Base> {
  abstract class ModelMixin extends (base as unknown as typeof ComposableImmutable<Fields>) {
    static readonly props = props;
  }
  return ModelMixin as unknown as AbstractMixin<ModelOf<Fields> & Base>;
}

interface ModelClass<Model, Data> {
  new (fields: object): Model;
  readonly prototype: Model;
  /** Builds a model from a plain record: a parsed API response, or the stored result of `toJS`. */
  create(data: Data): Model;
}

/**
 * Composes a base class and its mixins to one model class. `create` runs their `init` functions in
 * the order of the arguments.
 */
export function composeModel<
  Base extends MixinClass<object>,
  First extends MixinClass<object>,
  Second extends MixinClass<object> = First,
>(
  base: Base,
  first: First,
  second?: Second,
): ModelClass<
  First['prototype'] & Second['prototype'],
  InitData<Base> & InitData<First> & InitData<Second>
> {
  const parts = second ? [base, first, second] : [base, first];
  const defaults: PlainTree = Object.assign({}, ...parts.map((part) => part.props));
  const names = Object.keys(defaults);
  const steps = parts.filter((part) => Object.hasOwn(part, 'init')) as unknown as WithInit[];

  class Model extends (base as unknown as typeof ComposableImmutable<object>) {
    static create(data: PlainTree): object {
      const draft: PlainTree = Object.create(Model.prototype);
      for (const name of names)
        draft[name] = data[name] === undefined ? defaults[name] : data[name];
      return Object.freeze(steps.reduce<object>((model, step) => step.init(model, data), draft));
    }
  }
  for (const part of parts.slice(1)) {
    const { constructor: _, ...operations } = Object.getOwnPropertyDescriptors(part.prototype);
    Object.defineProperties(Model.prototype, operations);
  }
  return Model as unknown as ReturnType<typeof composeModel<Base, First, Second>>;
}
