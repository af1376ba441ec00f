import { renderPage } from '#/components/page/pageTestUtils';
import { AppConfig, URLNames } from '#/config/appConfig';
import type { WebPageProps } from '#/platform/web-page';
import { makeState } from '#/reducers/stateFixtures';

import LoyaltyDetails from '../loyalty-details/LoyaltyDetails';
import PromotionDetails from './PromotionDetails';

const mockPage = jest.fn((_props: WebPageProps) => null);
jest.mock('#/platform/web-page', () => ({
  canRefuseEmbedding: false,
  WebPage: (props: WebPageProps) => mockPage(props),
}));

const airlineUrl = `${AppConfig.getURL(URLNames.BASE_URL)}/reserva?destination=CUN`;

test.each([
  ['of the airline receives', airlineUrl, true],
  ['of another company does not receive', 'https://cars.example/reserva', false],
])('the site %s the session of the member', async (_who, url, hasSession) => {
  await renderPage(PromotionDetails, { url }, makeState({ member: {} }));
  expect(mockPage.mock.lastCall![0].uri.includes('userToken=token')).toBe(hasSession);
});

test.each([
  ['a rental car', PromotionDetails],
  ['a bank card', LoyaltyDetails],
])('the page of %s opens over https if its link has only http', async (_what, Page) => {
  mockPage.mockClear();
  await renderPage(Page, { url: 'http://partner.example/offer' });
  expect(mockPage.mock.lastCall?.[0].uri).toMatch(/^https:\/\/partner\.example\/offer/);
});
