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

const holding = (...codes: CoverCode[]) =>
  ({ covers: codes.map((code) => ({ code, isChosen: true })) }) as unknown as InsuredTraveler;

test('only the covers that more or fewer travellers have now are told', () => {
  const dispatch = jest.fn();
  trackInsuranceChanges(dispatch, {
    offers,
    before: [holding('QVS', 'SXP'), holding('SDE')],
    after: [holding('QVS', 'SEP'), holding('QVS', 'SEP')],
  });
  jest.runAllTimers();
  const line = (quantity: number) => ({
    cart: { singleLine: { Product: { _id: 'PI', quantity, price: 100 } } },
  });
  expect(dispatch.mock.calls.flat()).toMatchObject([
    { action: 'Actualizar el Carrito', extraBody: line(1) },
    { action: 'Remover del Carrito', extraBody: line(-1) },
    { action: 'Agregar al Carrito', extraBody: line(2) },
    { action: 'Remover del Carrito', extraBody: line(-1) },
  ]);
});
