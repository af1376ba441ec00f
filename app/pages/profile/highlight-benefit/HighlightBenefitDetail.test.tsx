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
const answer = (body: unknown, status = 200) =>
  jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValueOnce(new Response(JSON.stringify(body), { status }));

test('an error in place of the benefits is told, and leaves those that are kept', async () => {
  answer([lounge], 500);
  const { store } = await renderPage(HighlightBenefitDetail, { cardCode: 'AMXPLT' });
  expect(screen.getByText('A kitchen and a bar')).toBeTruthy();
  const kept = () => store.getState().profileBenefits.highlightBenefit.data;
  expect(kept()).toEqual([lounge]);
  screen.unmount();

  answer({ code: 500 });
  const again = await renderPage(HighlightBenefitDetail, { cardCode: 'AMXPLT' }, store.getState());
  expect(screen.queryByText('A kitchen and a bar')).toBeNull();
  expect(again.store.getState().profileBenefits.highlightBenefit.data).toEqual([lounge]);

  answer([lounge]);
  await act(async () => fireEvent.press(screen.getByRole('button')));
  expect(screen.getByText('A kitchen and a bar')).toBeTruthy();
});
