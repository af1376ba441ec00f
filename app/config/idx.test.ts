import { idx } from './idx';

interface Trip {
  legs?: ({ seat: { code: string } | null } | null)[] | null;
}

describe('idx', () => {
  it.each([
    ['a present value', { legs: [{ seat: { code: '12A' } }] }, '12A'],
    ['a link that is null', { legs: null }, null],
    ['a link that is null further down', { legs: [{ seat: null }] }, null],
    ['a missing link', {}, undefined],
    ['a position past the end', { legs: [] }, undefined],
    ['no root', undefined, undefined],
    ['a root that is null', null, null],
  ] as [string, Trip | null | undefined, unknown][])('answers for %s', (_, trip, expected) => {
    expect(idx(trip, (t) => t.legs[0].seat.code)).toBe(expected);
  });

  it('passes on an error that is no missing link', () => {
    const fail = () => {
      throw new RangeError('broken');
    };
    expect(() => idx({}, fail)).toThrow('broken');
  });
});
