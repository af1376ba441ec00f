import { List, OrderedMap } from 'immutable';
import { composeModel, createModelBase, createModelMixin } from './ComposableImmutable';

interface BoxFields {
  label: string | null;
  sizes: List<number>;
  byName: OrderedMap<string, { size: number }>;
  steps: string[];
}

abstract class Box extends createModelBase<BoxFields>({
  label: null,
  sizes: List(),
  byName: OrderedMap(),
  steps: [],
}) {
  abstract describe(): string;

  labelled(): this {
    return this.set('label', this.describe());
  }

  static init<Model extends Box>(model: Model, data: { sizes?: number[] }): Model {
    return model.change({ sizes: List(data.sizes), steps: ['box'] });
  }
}

abstract class Crate extends createModelMixin<Box, { weight: number }>(Box, { weight: 7 }) {
  override describe() {
    return `crate of ${this.weight} with ${this.sizes.size}`;
  }

  static init<Model extends Crate>(model: Model, data: { weight?: number }): Model {
    return model.set('steps', [...model.steps, `crate ${data.weight}`]);
  }
}

abstract class Lid extends createModelMixin<Box, { isOpen: boolean }>(Box, { isOpen: false }) {
  open(): this {
    return this.set('isOpen', true).labelled();
  }
}

const LidCrate = composeModel(Box, Crate, Lid);

describe('composeModel', () => {
  it('combines fields, methods and init steps, starting with the base class', () => {
    const crate = LidCrate.create({ sizes: [1, 2], weight: 3 });
    expect(crate.steps).toEqual(['box', 'crate 3']);
    expect(crate.open()).toMatchObject({ isOpen: true, label: 'crate of 3 with 2' });
    expect(LidCrate.create({})).toMatchObject({ weight: 7, label: null, isOpen: false });
  });

  it('returns a new model of the same class for a change, and does not change the old one', () => {
    const crate = LidCrate.create({ weight: 3 });
    const changed = crate.set('weight', 4);
    expect([crate.weight, changed.weight]).toEqual([3, 4]);
    expect(changed).toBeInstanceOf(LidCrate);
    expect(composeModel(Box, Crate).create({})).not.toBeInstanceOf(LidCrate);
    expect(() => Object.assign(crate, { weight: 5 })).toThrow(TypeError);
  });

  it('converts itself and nested models to plain data', () => {
    const inner = LidCrate.create({ weight: 1 });
    const day = new Date(0);
    const outer = inner.change({
      byName: OrderedMap({ b: { size: 1, inner, day }, a: { size: 2 } }),
    });
    const plain = outer.toJS();
    expect(JSON.parse(JSON.stringify(plain))).toEqual({
      label: null,
      sizes: [],
      byName: {
        b: { size: 1, inner: { ...inner.toJS() }, day: day.toJSON() },
        a: { size: 2 },
      },
      steps: ['box', 'crate 1'],
      weight: 1,
      isOpen: false,
    });
  });
});
