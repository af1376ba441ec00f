import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider, useSelector } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import { colors } from '#/config/theme';
import { Navigation, NavigationRoot } from '#/platform/navigation';

import { type LoadScreen, registerComponent } from './registerComponent';

interface State {
  count: number;
  language: { language: string };
  storefront: { storefront: string; storefrontConfig: Record<string, Record<string, object>> };
}

const initialState: State = {
  count: 0,
  language: { language: 'es' },
  storefront: { storefront: 'mx', storefrontConfig: { mx: { es: { currency: 'MXN' } } } },
};

const createTestStore = () =>
  createStore((state: State = initialState, action: { type: string; language?: string }): State => {
    if (action.type === 'count') return { ...state, count: state.count + 1 };
    if (action.type === 'speak') return { ...state, language: { language: action.language ?? '' } };
    return state;
  });

const onRender = jest.fn();

interface Props {
  pageName: string;
  language: string;
  storefrontData?: { currency: string };
}

const Screen = ({ pageName, language, storefrontData }: Props) => {
  const count = useSelector((state: State) => state.count);
  onRender(count);
  return <Text>{`${pageName} ${language} ${storefrontData?.currency} ${count}`}</Text>;
};
Screen.navigatorOptions = { title: 'Title' };
Screen.navigatorButtons = { rightButtons: [{ id: 'own', text: 'Own' }] };

const tab = (name: string) => ({
  stack: { id: `${name}Tab`, children: [{ component: { name, id: name } }] },
});

const start = async (load: LoadScreen) => {
  const store = createTestStore();
  registerComponent('first', load, store, Provider);
  registerComponent('second', load, store, Provider);
  await Navigation.setRoot({
    root: { bottomTabs: { id: 'tabs', children: [tab('first'), tab('second')] } },
  });
  render(<NavigationRoot />);
  await act(async () => {});
  return store;
};

const selectTab = (currentTabIndex: number) =>
  act(async () => Navigation.mergeOptions('tabs', { bottomTabs: { currentTabIndex } }));

test('a screen gets its name, the market and its top bar, and renders nothing without a language', async () => {
  const store = await start(async () => ({ default: Screen }));
  expect(screen.getByText('first es MXN 0')).toBeOnTheScreen();
  expect(screen.getByRole('heading', { name: 'Title' })).toBeOnTheScreen();

  const buttons = { rightButtons: [{ id: 'openers', text: 'Opener’s' }] };
  await act(() =>
    Navigation.push('first', {
      component: { name: 'second', passProps: { navigatorButtons: buttons } },
    }),
  );
  expect(screen.getByRole('button', { name: 'Opener’s' })).toBeOnTheScreen();

  act(() => void store.dispatch({ type: 'speak', language: 'en' }));
  expect(screen.getByText('second en undefined 0')).toBeOnTheScreen();
  act(() => void store.dispatch({ type: 'speak' }));
  expect(screen.queryByText(/second/)).toBeNull();
});

test('a hidden tab renders again only when the user opens it', async () => {
  const store = await start(async () => ({ default: Screen }));
  await selectTab(1);
  onRender.mockClear();
  act(() => void store.dispatch({ type: 'count' }));
  act(() => void store.dispatch({ type: 'count' }));
  expect(onRender.mock.calls).toEqual([[1], [2]]);
  await selectTab(0);
  expect(onRender).toHaveBeenCalledTimes(3);
  expect(screen.getByText('first es MXN 2')).toBeOnTheScreen();
});

test('a prerendered tab renders again while the device is idle if the state has changed', async () => {
  const store = await start(async () => ({ default: Screen }));
  await act(() => Navigation.preloadScreens(['second']));
  await act(async () => Navigation.prerenderTab('secondTab'));
  onRender.mockClear();
  act(() => void store.dispatch({ type: 'count' }));
  expect(onRender.mock.calls).toEqual([[1]]);
  await waitFor(() => expect(onRender.mock.calls).toEqual([[1], [1]]));
  await selectTab(1);
  expect(onRender).toHaveBeenCalledTimes(2);
});

test('a tab gets its top bar even if its code has loaded after the tab was created', async () => {
  await start(async () => ({ default: Screen }));
  await act(() => Navigation.preloadScreens(['second']));
  await selectTab(1);
  expect(screen.getAllByRole('heading', { name: 'Title' })).toHaveLength(2);
});

test('shows a retry button if the code of a screen does not load', async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  const load = jest.fn<ReturnType<LoadScreen>, []>().mockRejectedValue(new Error('offline'));
  await start(load);
  load.mockResolvedValue({ default: Screen });
  await act(async () => fireEvent.press(screen.getAllByRole('button')[0]!));
  expect(screen.getByText('first es MXN 0')).toBeOnTheScreen();
});

test('a transparent top bar has a color while the screen cannot be rendered', async () => {
  jest.spyOn(console, 'error').mockReturnValue();
  jest.spyOn(console, 'warn').mockReturnValue();
  let isBroken = true;
  const Photo = (props: Props) => {
    if (isBroken) throw new Error('broken');
    return <Screen {...props} />;
  };
  Photo.navigatorStyle = { navBarTransparent: true };
  await start(async () => ({ default: Photo }));
  expect(Navigation.getTopBarColor('first')).toBe(colors.QV_LIGHT_BLUE);
  isBroken = false;
  await act(async () => fireEvent.press(screen.getAllByRole('button')[0]!));
  expect(Navigation.getTopBarColor('first')).toBe(colors.TRANSPARENT);
});
