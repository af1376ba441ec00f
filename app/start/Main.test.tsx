import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Button } from 'react-native';

import { STORE_CREATION_FAILED } from '#/config/appConfig';
import { createTestStore } from '#/components/page/pageTestUtils';
import { setStartupDelays } from '#/config/startupDelays';
import { showMainRoot } from '#/config/showMainRoot';
import { ScreenNames } from '#/config/ScreenNames';
import TranslateManager from '#/config/TranslateManager';
import { Navigation, NavigationRoot } from '#/platform/navigation';
import { makeState } from '#/reducers/stateFixtures';
import { setAsGuest, setPrivacyPolicyVersion, setStartsForFirstTime } from '#/store/appActions';
import * as storeCreation from '#/store/createAppStore';
import type { AppStore } from '#/store/asyncActions';
import { PageNames } from '#/config/pageNames';

import { Main } from './Main';
import { registerComponent } from './registerComponent';
import * as screens from './registerScreens';
import { showSplash } from './Splash';

const Sample = ({ pageName, onComplete }: { pageName: string; onComplete?: () => void }) => (
  <Button title={pageName} onPress={() => onComplete?.()} />
);
jest.spyOn(screens, 'registerScreens').mockImplementation((...args) => {
  for (const name of [...Object.values(ScreenNames), PageNames.ERROR_HANDLER]) {
    registerComponent(name, async () => ({ default: Sample }), ...args);
  }
});

const { createAppStore } = storeCreation;
const create = jest.spyOn(storeCreation, 'createAppStore');

let store: AppStore;

const timers = jest.spyOn(global, 'setTimeout');
afterAll(() => timers.mock.results.forEach(({ value }) => clearTimeout(value)));

beforeAll(() => setStartupDelays({ contentRefresh: 0, contentCheck: 0 }));

beforeEach(async () => {
  global.fetch = jest.fn().mockRejectedValue(new Error('offline'));
  jest.spyOn(console, 'warn').mockReturnValue();
  store = await createAppStore({ reset: true });
  create.mockReset().mockResolvedValue(store);
});

const start = async () => {
  showSplash();
  render(<NavigationRoot />);
  const main = new Main();
  await act(() => main.start());
  return main;
};

const acceptPolicy = () =>
  store.dispatch(setPrivacyPolicyVersion(TranslateManager.get('NATIVE_PRIVACY_POLICY_VERSION')));

test('a fresh install begins with the language selection', async () => {
  await start();
  expect(await screen.findByText('LANGUAGE_SELECTION')).toBeOnTheScreen();
});

test.each([
  ['a changed privacy policy', () => store.dispatch(setStartsForFirstTime()), 'PRIVACY_POLICY'],
  [
    'a user who is neither guest nor member',
    () => {
      acceptPolicy();
      store.dispatch(setStartsForFirstTime());
    },
    'WELCOME_LOGIN',
  ],
])('%s opens its own screen first, and then the app', async (_case, prepare, name) => {
  prepare();
  await start();
  expect(await screen.findByText(name)).toBeOnTheScreen();
  expect(screen.queryByTestId('HOME_TAB_BAR')).toBeNull();

  acceptPolicy();
  store.dispatch(setAsGuest(true));
  await act(async () => fireEvent.press(screen.getByText(name)));
  expect(await screen.findByTestId('HOME_TAB_BAR')).toBeOnTheScreen();
});

test('Back closes the open screens of a tab, then opens Home, then leaves the app', async () => {
  acceptPolicy();
  store.dispatch(setAsGuest(true));
  await start();
  fireEvent.press(await screen.findByTestId('MY_TRIPS_TAB_BAR'));
  const trips = Navigation.getTopScreenId()!;
  await act(() => Navigation.push(trips, { component: { name: 'SETTINGS_LEGAL' } }));

  const press = () => act(async () => Navigation.goBack());
  await expect(press()).resolves.toBe(true);
  expect(Navigation.getTopScreenId()).toBe(trips);
  await expect(press()).resolves.toBe(true);
  expect(screen.getByTestId('HOME_TAB_BAR')).toBeSelected();
  await expect(press()).resolves.toBe(false);

  // After a change of market, the app starts again on the first tab.
  fireEvent.press(screen.getByTestId('MY_TRIPS_TAB_BAR'));
  await act(() => showMainRoot());
  await expect(press()).resolves.toBe(false);
});

const { profile } = makeState({ member: {} });
const rememberedMember = {
  ...profile,
  savedLogInData: { ...profile.savedLogInData, remember: true },
  lastSuccessfulProfileCall: Date.now(),
};

test.each([
  ['a guest', makeState(), 'Vista Login'],
  ['a member', makeState({ profile: rememberedMember }), 'Vista Página de Perfil'],
])('reports the first press of %s on the profile tab, too', async (_who, state, event) => {
  const sent: { type: string; nameEventError?: string }[] = [];
  store = createTestStore(state, sent);
  create.mockResolvedValue(store);
  acceptPolicy();
  store.dispatch(setAsGuest(true));
  await start();
  fireEvent.press(await screen.findByTestId('PROFILE_TAB_BAR'));
  const getReports = () => sent.flatMap(({ nameEventError }) => nameEventError ?? []);
  await waitFor(() => expect(getReports()).toEqual([event]));
});

test('a store that cannot be created shows an error, and a retry finds the stored data', async () => {
  const log = jest.spyOn(console, 'error').mockReturnValue();
  create.mockReset().mockRejectedValue(new Error('broken'));
  await start();
  expect(log).toHaveBeenCalledWith(STORE_CREATION_FAILED);
  create.mockResolvedValue(store);
  await act(async () => fireEvent.press(await screen.findByRole('button')));
  expect(await screen.findByText('LANGUAGE_SELECTION')).toBeOnTheScreen();
  // The arguments say that no stored data is deleted.
  expect(create.mock.calls).toEqual(Array(3).fill([{ needsAllData: false }]));
});
