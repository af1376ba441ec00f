import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';

import HighlightBenefitDetail from './HighlightBenefitDetail';

const lounge = {
  tierId: 'AMXPLT',
  cardTitle: 'Altiva Lounge',
  description: ['A kitchen and a bar'],
  imageUrl: [],
  ctaLink: 'https://norvane.example/lounge',
};
const mockResponse = (body: unknown, status = 200) =>
  jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValueOnce(new Response(JSON.stringify(body), { status }));

test('shows an error instead of the benefits, and keeps the stored ones', async () => {
  mockResponse([lounge], 500);
  const { store } = await renderPage(HighlightBenefitDetail, { cardCode: 'AMXPLT' });
  expect(screen.getByText('A kitchen and a bar')).toBeTruthy();
  const getStoredBenefits = () => store.getState().profileBenefits.highlightBenefit.data;
  expect(getStoredBenefits()).toEqual([lounge]);
  screen.unmount();

  mockResponse({ code: 500 });
  const secondPage = await renderPage(
    HighlightBenefitDetail,
    { cardCode: 'AMXPLT' },
    store.getState(),
  );
  expect(screen.queryByText('A kitchen and a bar')).toBeNull();
  expect(secondPage.store.getState().profileBenefits.highlightBenefit.data).toEqual([lounge]);

  mockResponse([lounge]);
  await act(async () => fireEvent.press(screen.getByRole('button')));
  expect(screen.getByText('A kitchen and a bar')).toBeTruthy();
});

test('shows a benefit that has neither a description nor pictures', async () => {
  mockResponse([{ ...lounge, description: undefined, imageUrl: null }]);
  await renderPage(HighlightBenefitDetail, { cardCode: 'AMXPLT' });
  expect(screen.getByText('Altiva Lounge')).toBeTruthy();
});
