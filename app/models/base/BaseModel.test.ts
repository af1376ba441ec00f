import { BaseModel } from './BaseModel';

const cart = {
  _meta: { class: 'Cart', total: { currency: { total: 0 } } },
  legs: { _meta: { class: 'Legs' }, _collection: [{ code: 'A' }, { code: 'B' }] },
  taxes: { _meta: { class: 'Taxes' }, TUA: 23.5 },
  names: ['x', { y: 1 }],
  note: null,
};

describe('BaseModel', () => {
  const record = new BaseModel(cart);

  it('reads fields by dotted paths, nested objects as records', () => {
    expect(record.get('_meta.total.currency.total')).toBe(0);
    expect(record.get('taxes')).toBeInstanceOf(BaseModel);
    expect(record.get('names')).toEqual(['x', { y: 1 }]);
    expect(record.get('note')).toBeNull();
    expect(record.get('note.deeper')).toBeUndefined();
    expect(record.get('toString')).toBeUndefined();
  });

  it('lists the elements of a collection only', () => {
    expect(record.items('legs').map((leg) => leg.get('code'))).toEqual(['A', 'B']);
    expect(record.collection()).toEqual([]);
    expect(record.items('taxes')).toEqual([]);
    expect(() => record.requireRecord('seats')).toThrow('"seats"');
  });

  it('returns its JSON as the API sent it, or as plain data', () => {
    expect(record.toRavlinJson()).toBe(cart);
    expect(record.requireRecord('taxes').toJson()).toEqual({ TUA: 23.5 });
  });
});
