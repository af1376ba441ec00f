import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { makeState } from '#/reducers/stateFixtures';

import type { Banner } from './banners';
import OnboardingStart from './OnboardingStart';

const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
const onComplete = jest.fn();

beforeEach(() => jest.clearAllMocks());

const createBanner = (title: string, overrides: Banner = {}): Banner => ({
  backgroundcolor: '#17408B',
  onboardingtitle: title,
  calltoaction1: `${title} first`,
  calltoaction2: `${title} second`,
  ...overrides,
});

const renderOnboarding = (...banners: Banner[]) => {
  const { banner: slice } = makeState();
  const promos = banners.map((promo) => ({ promo }));
  return renderPage(OnboardingStart, { onComplete }, makeState({ banner: { ...slice, promos } }));
};

const press = (label: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name: label })));

test('the second button opens the next page, and ends the onboarding on the last one', async () => {
  await renderOnboarding(createBanner('One'), createBanner('Two'));
  await press('One second');
  expect(onComplete).not.toHaveBeenCalled();
  await press('Two second');
  expect(onComplete).toHaveBeenCalledWith();
});

test('a double tap opens only one page', async () => {
  await renderOnboarding(createBanner('One'), createBanner('Two'), createBanner('Three'));
  const tap = (label: string, timestamp: number) =>
    fireEvent.press(screen.getByRole('button', { name: label }), { nativeEvent: { timestamp } });
  tap('One second', 1000);
  tap('Two second', 1120);
  expect(screen.getByRole('button', { name: 'Two second' })).toBeOnTheScreen();
});

test('a button opens its target: a web page on top of the onboarding, an app page after it', async () => {
  await renderOnboarding(
    createBanner('One', { cat1_url: 'https://www.norvane.example/club', cat2_url: 'home' }),
  );
  await press('One first');
  expect(showModal.mock.lastCall![0].passProps).toEqual({
    uri: 'https://www.norvane.example/club',
  });
  expect(onComplete).not.toHaveBeenCalled();
  await press('One second');
  expect(onComplete).toHaveBeenCalledWith('home');
});

test.each([
  ['no button has a text', [{ calltoaction1: '', calltoaction2: '' }]],
  ['there is no banner', []],
])('the user can continue when %s', async (_case, banners) => {
  await renderOnboarding(...banners.map((texts) => createBanner('One', texts)));
  await act(async () => fireEvent.press(screen.getByRole('button')));
  expect(onComplete).toHaveBeenCalledWith();
});

test('an invalid color does not break the page', async () => {
  await renderOnboarding(
    createBanner('One', { backgroundcolor: 'blau' }),
    createBanner('Two', { backgroundcolor: undefined }),
  );
  expect(screen.getByRole('heading', { name: 'One' })).toBeOnTheScreen();
});

test('a web page whose link has only http opens over https', async () => {
  const url = 'http://www.norvane.example/club';
  await renderOnboarding(createBanner('One', { cat1_url: url, cat2_url: url }));
  await press('One first');
  expect(showModal.mock.lastCall?.[0].passProps).toEqual({
    uri: 'https://www.norvane.example/club',
  });
  await press('One second');
  expect(onComplete.mock.calls).toEqual([['https://www.norvane.example/club']]);
});
