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
  sliderPromotions: [{ Title: 'Beach', CTA: 'Go', URL: 'https://norvane.example/sale?a=1#x' }],
  listPromotions: [{ Title: 'Trips', URL: 'NATIVE_MY_TRIPS' }],
};

const open = (state = makeState({ promotions })) =>
  renderPage(Promotions, { componentId: 'promotions' }, state);

beforeEach(() => jest.clearAllMocks());

const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));

test('a web page opens over the promotions, and says where it was found', async () => {
  await open();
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
  // The second tap came too soon after the first.
  expect(dismissModal).not.toHaveBeenCalled();
});

test('a page of the app takes the place of the promotions', async () => {
  await open();
  await press('Trips');
  expect(dismissModal).toHaveBeenCalledWith('promotions');
  expect(switchToTab).toHaveBeenCalledWith('MainStack', { tabIndex: 1 });
});

test('a destination leads to the search of the app, not to that of the site', async () => {
  const URL = `${AppConfig.getURL(URLNames.BASE_URL)}/reserva?destination=CUN`;
  const listPromotions = [{ Title: 'Beach', URL }];
  await open(makeState({ promotions: { ...makeState().promotions, listPromotions } }));
  await press('Beach');
  expect(switchToTab).toHaveBeenCalledWith('MainStack', { tabIndex: 2 });
  expect(push).not.toHaveBeenCalled();
});

test('promotions that did not come can be asked for again', async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  const fetch = jest.fn().mockRejectedValue(new Error('offline'));
  global.fetch = fetch;
  await open(makeState());
  await press('Try again');
  expect(fetch).toHaveBeenCalled();
});
