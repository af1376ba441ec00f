import { getTotalBookingCartAndTaxes, getValueAddedTax } from './flightTotals';

const item = (paxType: string, quantity: number, base: number, taxes: Record<string, number>) => {
  const tax = Object.values(taxes).reduce((sum, amount) => sum + amount, 0);
  return {
    item: { paxType },
    quantity,
    totalBaseForPassengersType: base,
    totalFeesForPassengersType: { feeCombustible: 10.1 },
    totalFlightAndFeesForPassengersType: base + 10.1,
    totalTaxDetailsForPassengersType: taxes,
    totalTaxForPassengersType: tax,
    totalForPassengersType: base + 10.1 + tax,
  };
};
const leg = (...collection: ReturnType<typeof item>[]) => ({ legFare: { items: { collection } } });

test('adds up the prices of each passenger type over all legs', () => {
  const trip = [
    leg(item('ADULT', 2, 100.2, { TUA: 10, IVA: 5 }), item('INFANT', 1, 10, {})),
    leg(item('ADULT', 2, 200, { XT: 1, TUA: 10 }), item('INFANT', 1, 20, {})),
  ];
  const { passengers, ...totals } = getTotalBookingCartAndTaxes(trip);
  expect(totals).toEqual({ totalWithoutTaxes: 370.6, totalTax: 26 });
  expect(passengers).toMatchObject([
    {
      paxType: 'ADULT',
      quantity: 2,
      totalFeesForPassengersType: { feeCombustible: 20.2 },
      totalForPassengersType: 346.4,
    },
    { paxType: 'INFANT', quantity: 1, totalBaseForPassengersType: 30 },
  ]);
  expect(Object.entries(passengers[0]!.totalTaxDetailsForPassengersType)).toEqual([
    ['TUA', 20],
    ['IVA', 5],
    ['XT', 1],
  ]);
  expect(getTotalBookingCartAndTaxes([{ legFare: { estimate: null } }])).toEqual({
    passengers: [],
    totalWithoutTaxes: 0,
    totalTax: 0,
  });
});

test.each([
  ['the part of the total that is not itemized', { TUA: 10 }, 26, 16],
  ['0 if all taxes are itemized', { TUA: 10 }, 10, 0],
  ['the itemized IVA, even if that is 0', { TUA: 10, IVA: 0 }, 26, 0],
  ['0 if there is a VAT', { VAT: 12 }, 40, 0],
])('the value-added tax is %s', (_case, taxes, total, expected) => {
  const [passengerTotals] = getTotalBookingCartAndTaxes([
    leg(item('ADULT', 1, 100, taxes)),
  ]).passengers;
  expect(getValueAddedTax({ ...passengerTotals!, totalTaxForPassengersType: total })).toBe(
    expected,
  );
});
