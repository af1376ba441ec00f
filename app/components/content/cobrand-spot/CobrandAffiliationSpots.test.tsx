import { act, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';

import { CobrandAffiliationSpots } from './CobrandAffiliationSpots';

const card = {
  Imagen: { src: '' },
  TitleCard: 'Titanium card',
  Description: '',
  TextButton: 'Find out more',
  Url: 'https://norvane.example/card',
  Flujo: 'cki',
};

test.each([
  [{}, true],
  [{ Description: null }, false],
  [{ Imagen: null }, false],
])('shows the offer of a card unless a field is null: %j', async (fields, isShown) => {
  jest
    .spyOn(global, 'fetch')
    .mockImplementation(async () => new Response(JSON.stringify([{ ...card, ...fields }])));
  await renderPage(CobrandAffiliationSpots, { flow: 'cki' });
  await act(async () => {});
  expect(screen.queryByText('Titanium card') !== null).toBe(isShown);
});
