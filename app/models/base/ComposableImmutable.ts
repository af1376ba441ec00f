import { isCollection, isKeyed } from 'immutable';

/** The plain tree of a model, as it is written to the device. */
export type PlainTree = { [name: string]: unknown };

/**
 * The base of the models that are assembled from parts. A model is frozen: every change answers a
 * new one. Its fields are plain properties, so that reading them costs nothing.
 */
export abstract class ComposableImmutable<Fields extends object> {
  constructor(fields: object) {
    Object.assign(this, fields);
    Object.freeze(this);
  }

  /** The same model with one field replaced. Derived fields are not computed again. */
  set<Name extends keyof Fields>(name: Name, value: Fields[Name]): this {
    return rebuild(this, { [name]: value });
  }

  /** The same model with several fields replaced. */
  change(fields: Partial<Fields>): this {
    return rebuild(this, fields);
  }

  toJS(): PlainTree {
    return plainFields(this);
  }
}

function rebuild<Model extends object>(model: Model, changed: object): Model {
  // Nobody else holds a model that is still being created, so its init steps need no copies.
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
  // Dates and durations know how they are written.
  return 'toJSON' in value && typeof value.toJSON === 'function'
    ? value.toJSON()
    : plainFields(value);
}

/** Fields without a value stay out, as they would not survive being written either. */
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

/** The base class of an immutable record that stands alone: it keeps its declared fields only. */
export function createRecordClass<Fields extends object>(defaults: Fields): RecordClass<Fields> {
  const names = Object.keys(defaults) as (keyof Fields)[];
  class ImmutableRecord extends ComposableImmutable<Fields> {
    constructor(fields: Partial<Fields> = {}) {
      const own = { ...defaults };
      for (const name of names) {
        const value = fields[name];
        if (value !== undefined) own[name] = value as Fields[typeof name];
      }
      super(own);
    }
  }
  return ImmutableRecord as unknown as RecordClass<Fields>;
}

/** What a part is to the others: its fields, readable by name, and the operations on them. */
type ModelOf<Fields extends object> = Readonly<Fields> & ComposableImmutable<Fields>;

interface MixinClass<Model> {
  /** The field table: every field of the part with its default. */
  readonly props: object;
  readonly prototype: Model;
}
type AbstractMixin<Model> = MixinClass<Model> & (abstract new (fields: object) => Model);

/** An init step turns nested plain records into models and computes what follows from them. */
interface WithInit {
  init(model: object, data: object): object;
}
type InitData<Part> = Part extends { init(model: never, data: infer Data): unknown }
  ? Data
  : object;

/** Begins a base part, from its field table. */
export function createModelBase<Fields extends object>(
  props: Fields,
): AbstractMixin<ModelOf<Fields>> {
  abstract class Part extends ComposableImmutable<Fields> {
    static readonly props = props;
  }
  return Part as unknown as AbstractMixin<ModelOf<Fields>>;
}

/** Begins a further part, which sees the fields and operations of the base part it stands on. */
export function createModelMixin<Base, Fields extends object>(
  base: AbstractMixin<Base>,
  props: Fields,
): AbstractMixin<ModelOf<Fields> & Base> {
  abstract class Part extends (base as unknown as typeof ComposableImmutable<Fields>) {
    static readonly props = props;
  }
  return Part as unknown as AbstractMixin<ModelOf<Fields> & Base>;
}

interface ModelClass<Model, Data> {
  new (fields: object): Model;
  readonly prototype: Model;
  /** Builds a model from a plain record: an API transformer's output or a stored `toJS`. */
  create(data: Data): Model;
}

/**
 * Joins a base part and its further parts into one model class with the fields and operations of
 * all. `create` runs their init steps in the order given, the base part's first.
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
