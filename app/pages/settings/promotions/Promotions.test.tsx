import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { AppConfig, URLNames } from '#/config/appConfig';
import { NavigationService } from '#/config/NavigationService';
import { makeState } from '#/reducers/stateFixtures';

import Promotions from './Promotions';

const push = jest.spyOn(NavigationService, 'push').mockResolvedValue('');
const dismissModal = jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();
const switchToTab = jest.spyOn(NavigationService, 'switchToTab').mockReturnValue();

const promotions = {
  ...makeState().promotions,
  sliderPromotions: [
    {
      Title: 'Beach',
      CTA: 'Go',
      URL: 'http://norvane.example/sale?a=1#x',
      Price: '1,299',
      Currency: 'MXN',
    },
  ],
  listPromotions: [{ Title: 'Trips', URL: 'NATIVE_MY_TRIPS' }],
};

const renderPromotions = (state = makeState({ promotions })) =>
  renderPage(Promotions, { componentId: 'promotions' }, state);

beforeEach(() => jest.clearAllMocks());

const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));

test('opens a web page over the promotions, with the campaign in its URL', async () => {
  await renderPromotions();
  expect(screen.getByText('1,299', { includeHiddenElements: true })).toBeTruthy();
  jest.useFakeTimers();
  await press('Go');
  await press('Trips');
  jest.useRealTimers();
  expect(push).toHaveBeenCalledTimes(1);
  expect(push.mock.lastCall).toMatchObject([
    'promotions',
    {
      screen: 'PROMOTIONS_DETAILS',
      passProps: {
        url: 'https://norvane.example/sale?a=1&utm_source=app&utm_medium=promotions#x',
      },
    },
  ]);
  expect(dismissModal).not.toHaveBeenCalled();
});

test('closes the promotions when one opens a page of the app', async () => {
  await renderPromotions();
  await press('Trips');
  expect(dismissModal).toHaveBeenCalledWith('promotions');
  expect(switchToTab).toHaveBeenCalledWith('MainStack', { tabIndex: 1 });
});

test("opens the app's own search for a destination, not the one of the web site", async () => {
  const URL = `${AppConfig.getURL(URLNames.BASE_URL)}/reserva?destination=CUN`;
  const listPromotions = [{ Title: 'Beach', URL }];
  await renderPromotions(makeState({ promotions: { ...makeState().promotions, listPromotions } }));
  await press('Beach');
  expect(switchToTab).toHaveBeenCalledWith('MainStack', { tabIndex: 2 });
  expect(push).not.toHaveBeenCalled();
});

test('the user can load the promotions again after a failure', async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  const fetch = jest.fn().mockRejectedValue(new Error('offline'));
  global.fetch = fetch;
  await renderPromotions(makeState());
  await press('Try again');
  expect(fetch).toHaveBeenCalled();
});
