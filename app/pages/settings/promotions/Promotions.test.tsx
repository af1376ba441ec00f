import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';

import { NavigationService } from '#/config/NavigationService';

import { createAppStore } from '#/store/createAppStore';

import Promotions from '.';

const push = jest.spyOn(NavigationService, 'push').mockResolvedValue('');
const dismissModal = jest.spyOn(NavigationService, 'dismissModal').mockResolvedValue();
const switchToTab = jest.spyOn(NavigationService, 'switchToTab').mockReturnValue();

const store = legacy_createStore(() => ({
  promotions: {
    sliderPromotions: [{ Title: 'Beach', CTA: 'Go', URL: 'https://norvane.example/sale?a=1#x' }],
    listPromotions: [{ Title: 'Trips', URL: 'NATIVE_MY_TRIPS' }],
    loading: false,
  },
  user: { geoInfo: null },
}));
const dispatch = jest.fn();

const open = () =>
  render(
    <Provider store={store}>
      <Promotions componentId="promotions" dispatch={dispatch} language="en" storefront="us" />
    </Provider>,
  );

beforeEach(() => jest.clearAllMocks());

const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));

test('a web page opens over the promotions, and says where it was found', async () => {
  open();
  await press('Go');
  await press('Trips');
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
  open();
  await press('Trips');
  expect(dismissModal).toHaveBeenCalledWith('promotions');
  expect(switchToTab).toHaveBeenCalledWith('MainStack', { tabIndex: 1 });
});

test('promotions that did not come can be asked for again', async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  const fetch = jest.fn().mockRejectedValue(new Error('offline'));
  global.fetch = fetch;
  const appStore = await createAppStore(true);
  render(
    <Provider store={appStore}>
      <Promotions
        componentId="promotions"
        dispatch={appStore.dispatch}
        language="en"
        storefront="us"
      />
    </Provider>,
  );
  await press('Try again');
  expect(fetch).toHaveBeenCalled();
});
