import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { DeviceUtils } from '#/config/DeviceUtils';
import { NavigationService } from '#/config/NavigationService';
import { showDialog } from '#/platform/dialog';
import { type PermissionResult, position } from '#/platform/position';
import { ActionTypes, type AppStore } from '#/store/asyncActions';
import { getAvailableLanguages } from '#/store/content/storefronts';
import { createAppStore } from '#/store/createAppStore';

import { selectMarket } from './selectMarket';

import LanguageSelection from './LanguageSelection';

jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));
jest.mock('./selectMarket', () => ({
  selectMarket: jest.fn(
    jest.requireActual<typeof import('./selectMarket')>('./selectMarket').selectMarket,
  ),
}));
const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
let store: AppStore;

beforeEach(async () => {
  jest.clearAllMocks();
  // The content service is unavailable, so the built-in texts are used.
  jest.spyOn(console, 'warn').mockReturnValue();
  global.fetch = jest.fn().mockRejectedValue(new Error('offline'));
  store = await createAppStore({ reset: true });
});

const mockPosition = (countryCode: string, permission: PermissionResult = 'granted') => {
  jest.spyOn(position, 'checkPermission').mockResolvedValueOnce(false).mockResolvedValue(true);
  jest.spyOn(position, 'requestPermission').mockResolvedValue(permission);
  jest.spyOn(position, 'getPosition').mockResolvedValue({ latitude: 0, longitude: 0 });
  jest
    .spyOn(position, 'reverseGeocode')
    .mockResolvedValue([{ countryCode, locality: '', adminArea: '' }]);
};

const onComplete = jest.fn();

const renderSelection = async () => {
  render(
    <Provider store={store}>
      <LanguageSelection
        componentId="selection"
        dispatch={store.dispatch}
        onComplete={onComplete}
      />
    </Provider>,
  );
  await act(async () => {});
};

const getMarket = () => {
  const { storefront, language } = store.getState();
  return `${storefront.storefront}-${language.language}`;
};

test.each([
  ['CA', 'fr-CA', 'us-en'],
  ['US', 'es-US', 'us-es'],
  ['GB', 'en-GB', 'eu-en'],
  ['DE', 'de-DE', 'eu-en'],
  ['CL', 'es-CL', 'mx-es'],
])(
  'in %s, a phone with the locale %s selects %s and continues by itself',
  async (country, locale, market) => {
    mockPosition(country);
    jest.spyOn(DeviceUtils, 'getDeviceLocale').mockReturnValue(locale);
    await renderSelection();
    await waitFor(() => expect(showModal).toHaveBeenCalledTimes(1));
    expect(getMarket()).toBe(market);
    expect(showModal.mock.lastCall![0].screen).toBe('PRIVACY_POLICY');
  },
);

test.each([
  ['GP', 'granted'],
  ['CA', 'denied'],
] as const)(
  'selects nothing in %s with the position %s, and waits for the user',
  async (country, permission) => {
    mockPosition(country, permission);
    await renderSelection();
    const before = getMarket();
    await waitFor(() => expect(screen.queryByLabelText(/Cargando|Loading/)).toBeNull());
    expect(getMarket()).toBe(before);
    expect(screen.getAllByRole('radio').length).toBeGreaterThan(6);
    expect(showModal).not.toHaveBeenCalled();

    fireEvent.press(screen.getByRole('radio', { name: /Perú/ }));
    await waitFor(() => expect(getMarket()).toBe('pe-es'));
    await waitFor(() => expect(screen.queryByLabelText(/Cargando|Loading/)).toBeNull());
    fireEvent.press(screen.getByRole('button', { name: /Continuar|Continue/ }));
    await waitFor(() => expect(showModal).toHaveBeenCalledTimes(1));
  },
);

test('greets in the selected language', async () => {
  mockPosition('GP');
  await renderSelection();
  fireEvent.press(screen.getByRole('radio', { name: /Peru - English/ }));
  expect(await screen.findByText(/^Good /)).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('radio', { name: /Perú/ }));
  expect(await screen.findByText(/^Buen/)).toBeOnTheScreen();
});

test('continues once if the position is found after the user has pressed the button', async () => {
  mockPosition('CA');
  let respond = (_permission: PermissionResult) => {};
  jest
    .spyOn(position, 'requestPermission')
    .mockReturnValueOnce(new Promise((resolve) => (respond = resolve)));
  await renderSelection();
  fireEvent.press(screen.getByRole('button', { name: /Continuar|Continue/ }));
  await waitFor(() => expect(showModal).toHaveBeenCalledTimes(1));
  const market = getMarket();
  respond('granted');
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(showModal).toHaveBeenCalledTimes(1);
  expect(getMarket()).toBe(market);
});

test.each([
  ['before the notice opens', 'the introduction opens', 1],
  ['while it is being read', 'the introduction opens', 1],
  ['never', 'the start continues', 0],
])('with banners that load %s, %s', async (time, _outcome, introductions) => {
  mockPosition('GP');
  const resetTo = jest.spyOn(NavigationService, 'resetTo').mockResolvedValue();
  const loadBanners = () =>
    act(async () => {
      const result = { promos: [{ title: 'Hola' }] };
      const { storefront, language } = store.getState().banner;
      const type = ActionTypes.RETRIEVE_BANNERS_ONBOARDING.SUCCESS;
      store.dispatch({ type, result, storefront, language });
    });
  await renderSelection();
  if (time.startsWith('before')) await loadBanners();
  fireEvent.press(screen.getByRole('button', { name: /Continuar|Continue/ }));
  await waitFor(() => expect(showModal).toHaveBeenCalledTimes(1));
  await act(async () => {});
  if (time.startsWith('while')) await loadBanners();
  const { passProps } = showModal.mock.lastCall![0];
  (passProps as { onComplete: () => void }).onComplete();
  expect(resetTo).toHaveBeenCalledTimes(introductions);
  expect(onComplete).toHaveBeenCalledTimes(1 - introductions);
  // If the app ends now, the next start opens the privacy notice.
  expect(store.getState().kx.app.isFirstStart).toBe(false);
});

test('shows an error if a selection fails, and the next one works', async () => {
  mockPosition('GP');
  const fail = () => {
    throw new Error('The code did not load');
  };
  jest.mocked(selectMarket).mockImplementationOnce(fail).mockImplementationOnce(fail);
  await renderSelection();
  const select = (name: RegExp) => fireEvent.press(screen.getByRole('radio', { name }));
  const expectIdle = () => expect(screen.queryByLabelText(/Cargando|Loading/)).toBeNull();
  await waitFor(expectIdle);
  expect(showDialog).not.toHaveBeenCalled();

  select(/Perú/);
  await waitFor(() => expect(showDialog).toHaveBeenCalledTimes(1));
  await waitFor(expectIdle);
  select(/Perú/);
  await waitFor(() => expect(getMarket()).toBe('pe-es'));
});

test('loads promotions for another market, but not again for the current one', async () => {
  const { RETRIEVE_HOME_PROMOTIONS, RETRIEVE_LIST_PROMOTIONS, RETRIEVE_LOYALTY_CARDS } =
    ActionTypes;
  const queues = [RETRIEVE_HOME_PROMOTIONS, RETRIEVE_LIST_PROMOTIONS, RETRIEVE_LOYALTY_CARDS];
  const results = queues.map(({ SUCCESS }) => ({ type: SUCCESS, result: { promos: [] } }));
  const entries = getAvailableLanguages(store.getState());
  const current = entries.find((entry) => entry.isCurrentLanguage)!;
  const market = { storefront: current.code, language: current.languageCode };
  store.dispatch({ type: ActionTypes.RETRIEVE_PROMOTIONS.START, ...market });
  store.dispatch({ type: ActionTypes.RETRIEVE_PROMOTIONS.SUCCESS, ...market, results });

  const { promotions } = store.getState();
  await store.dispatch(selectMarket(current));
  expect(store.getState().promotions).toBe(promotions);
  await store.dispatch(selectMarket(entries.find((entry) => !entry.isCurrentLanguage)!));
  expect(store.getState().promotions).not.toBe(promotions);
});
