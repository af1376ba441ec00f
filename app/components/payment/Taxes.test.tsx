import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { BaseModel } from '#/models/base/BaseModel';
import { CartCurrencyValueTransformer } from '#/models/trips/transformers/CurrencyValueTransformer';

import { Taxes } from './Taxes';

test('does not say how much tax a total includes if the airline does not', async () => {
  const amount = CartCurrencyValueTransformer.fromAPIModel(new BaseModel({ total: 116 }));
  await renderPage(Taxes, { amount });
  expect(screen.getByText('Taxes included')).toBeOnTheScreen();
  expect(screen.queryByText(/\$/)).toBeNull();
});
