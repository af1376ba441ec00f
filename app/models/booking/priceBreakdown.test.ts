import { BaseModel } from '../base/BaseModel';
import { getPriceBreakdown } from './priceBreakdown';
import { ShoppingCartTransformer } from './ShoppingCartTransformer';

test('insurance costs what the insurer asks of each traveler', () => {
  const prices = { 1: 20, 2: 35 };
  const insurance = {
    type: 'SVI',
    currency: { total: 20 },
    currencyPerPassengerArray: Object.entries(prices).map(([passengerId, total]) => ({
      passengerId,
      currency: { total },
    })),
  };
  const ancillaries = { _collection: [{ ancillary: insurance, quantity: 1 }] };
  const cart = ShoppingCartTransformer.fromAPIModel(
    new BaseModel({
      _meta: { total: { currency: { total: 55 } } },
      travelerInfo: { _collection: Object.keys(prices).map((id) => ({ id, ancillaries })) },
    }),
  );
  expect(getPriceBreakdown(cart)).toEqual([{ kind: 'insurance', amount: 55 }]);
});
