import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { makeState } from '#/reducers/stateFixtures';

import type { Banner } from './banners';
import OnboardingStart from './OnboardingStart';

const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
const onComplete = jest.fn();

beforeEach(() => jest.clearAllMocks());

const banner = (title: string, more: Banner = {}): Banner => ({
  backgroundcolor: '#17408B',
  onboardingtitle: title,
  calltoaction1: `${title} first`,
  calltoaction2: `${title} second`,
  ...more,
});

const open = (...banners: Banner[]) => {
  const { banner: slice } = makeState();
  const promos = banners.map((promo) => ({ promo }));
  return renderPage(OnboardingStart, { onComplete }, makeState({ banner: { ...slice, promos } }));
};

const press = (label: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name: label })));

test('the second button leads from page to page and ends on the last', async () => {
  await open(banner('One'), banner('Two'));
  await press('One second');
  expect(onComplete).not.toHaveBeenCalled();
  await press('Two second');
  expect(onComplete).toHaveBeenCalledWith();
});

test('a double tap leads on by one page only', async () => {
  await open(banner('One'), banner('Two'), banner('Three'));
  const tap = (label: string, timestamp: number) =>
    fireEvent.press(screen.getByRole('button', { name: label }), { nativeEvent: { timestamp } });
  tap('One second', 1000);
  tap('Two second', 1120);
  expect(screen.getByRole('button', { name: 'Two second' })).toBeOnTheScreen();
});

test('a button with a target leads there: a page ends the onboarding, a web page opens above it', async () => {
  await open(banner('One', { cat1_url: 'https://www.norvane.example/club', cat2_url: 'home' }));
  await press('One first');
  expect(showModal.mock.lastCall![0].passProps).toEqual({
    uri: 'https://www.norvane.example/club',
  });
  expect(onComplete).not.toHaveBeenCalled();
  await press('One second');
  expect(onComplete).toHaveBeenCalledWith('home');
});

test.each([
  ['no button has words', [{ calltoaction1: '', calltoaction2: '' }]],
  ['there is no banner', []],
])('there is a way on when %s', async (_case, banners) => {
  await open(...banners.map((texts) => banner('One', texts)));
  await act(async () => fireEvent.press(screen.getByRole('button')));
  expect(onComplete).toHaveBeenCalledWith();
});

test('a colour that is none does not break the page', async () => {
  await open(
    banner('One', { backgroundcolor: 'blau' }),
    banner('Two', { backgroundcolor: undefined }),
  );
  expect(screen.getByRole('heading', { name: 'One' })).toBeOnTheScreen();
});
