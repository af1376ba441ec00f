import { renderPage } from '#/components/page/pageTestUtils';
import { AppConfig, URLNames } from '#/config/appConfig';
import type { WebPageProps } from '#/platform/web-page';
import { makeState } from '#/reducers/stateFixtures';

import PromotionDetails from './PromotionDetails';

const mockPage = jest.fn((_props: WebPageProps) => null);
jest.mock('#/platform/web-page', () => ({
  canRefuseEmbedding: false,
  WebPage: (props: WebPageProps) => mockPage(props),
}));

const own = `${AppConfig.getURL(URLNames.BASE_URL)}/reserva?destination=CUN`;

test.each([
  ['the member who is signed in here', own, true],
  ['nobody, where it is not that of the airline', 'https://cars.example/reserva', false],
])('the site of an offer knows %s', async (_who, url, isKnown) => {
  await renderPage(PromotionDetails, { url }, makeState({ member: {} }));
  expect(mockPage.mock.lastCall![0].uri.includes('userToken=token')).toBe(isKnown);
});
