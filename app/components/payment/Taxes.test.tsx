import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { BaseModel } from '#/models/base/BaseModel';
import { CartCurrencyValueTransformer } from '#/models/trips/transformers/CurrencyValueTransformer';

import { Taxes } from './Taxes';

test('a total without taxes includes none', async () => {
  const amount = CartCurrencyValueTransformer.fromAPIModel(new BaseModel({ total: 116 }));
  await renderPage(Taxes, { amount });
  expect(screen.getByText('$0.00')).toBeOnTheScreen();
});
