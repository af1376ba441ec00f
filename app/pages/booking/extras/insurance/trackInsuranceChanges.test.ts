import type { CoverCode, InsuredTraveler } from '#/models/rules/covers';
import type { AncillaryOfferCollectionUIModel } from '#/models/booking/bookingOffers';

import { trackInsuranceChanges } from './trackInsuranceChanges';

jest.mock('#/store/api/personalizationActions', () => ({
  retrieveISEvents: (event: unknown) => event,
}));
jest.useFakeTimers();

const offers = {
  getAncillaryByType: (type: string) => ({ ancillary: { type, currency: { base: 100 } } }),
} as unknown as AncillaryOfferCollectionUIModel;

const createTravelerWith = (...codes: CoverCode[]) =>
  ({ covers: codes.map((code) => ({ code, isSelected: true })) }) as unknown as InsuredTraveler;

test('reports only the covers that more or fewer travelers have than before', () => {
  const dispatch = jest.fn();
  trackInsuranceChanges(dispatch, {
    offers,
    before: [createTravelerWith('QVS', 'SXP'), createTravelerWith('SDE')],
    after: [createTravelerWith('QVS', 'SEP'), createTravelerWith('QVS', 'SEP')],
  });
  jest.runAllTimers();
  const createCartLine = (quantity: number) => ({
    cart: { singleLine: { Product: { _id: 'PI', quantity, price: 100 } } },
  });
  expect(dispatch.mock.calls.flat()).toMatchObject([
    { action: 'Actualizar el Carrito', extraBody: createCartLine(1) },
    { action: 'Remover del Carrito', extraBody: createCartLine(-1) },
    { action: 'Agregar al Carrito', extraBody: createCartLine(2) },
    { action: 'Remover del Carrito', extraBody: createCartLine(-1) },
  ]);
});
