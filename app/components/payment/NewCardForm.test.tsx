import { screen } from '@testing-library/react-native';

import { openPage } from '#/components/page/pageForTest';
import { makeState } from '#/reducers/stateForTest';

import { NewCardForm } from './NewCardForm';

test('a guest who has told how to be reached is not asked again for the address of a card', async () => {
  const contact = {
    email: 'ana@example.com',
    phones: [{ country: 'MX', number: '5512345678' }],
  };
  const { country } = makeState();
  const countryContent = [{ code: '52', name: 'Mexico', value: 'MX' }];
  await openPage(
    NewCardForm,
    { hasBilling: true, contact, onEntry: jest.fn() },
    makeState({ country: { ...country, countryContent } }),
  );
  expect(screen.getByDisplayValue('ana@example.com')).toBeTruthy();
  expect(screen.getByDisplayValue('5512345678')).toBeTruthy();
});
