import { getFareTaxes } from './holdFares';

test('a fare without taxes adds nothing to those of the others', () => {
  const currencyValues = [
    { base: 500, totalTax: 0, taxDetails: null },
    { base: 100, totalTax: 16, taxDetails: { IVA: 16 } },
  ];
  expect(getFareTaxes({ ADT: { currencyValues } })).toEqual({
    taxDetails: { IVA: 16 },
    totalTax: 16,
  });
});
