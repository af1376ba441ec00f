import { act, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { Provider, useSelector } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import { Navigation, NavigationRoot } from '#/platform/navigation';

import { Page } from './Page';

const store = createStore((state: { value: number } = { value: 0 }) => ({
  value: state.value + 1,
}));
type State = ReturnType<typeof store.getState>;
const count = () => act(async () => void store.dispatch({ type: 'count' }));

const drawn = jest.fn();
const heard = jest.fn();

const Part = () => {
  const value = useSelector((state: State) => state.value);
  drawn(value);
  return <Text>{`part ${value}`}</Text>;
};

const Covered = () => {
  const value = useSelector((state: State) => state.value);
  useEffect(() => heard(value), [value]);
  return (
    <Page>
      <Text>{`page ${value}`}</Text>
      <Part />
    </Page>
  );
};

const withStore = (Screen: () => React.JSX.Element) => () => (
  <Provider store={store}>
    <Screen />
  </Provider>
);

const cover = { component: { name: 'cover', id: 'cover' } };
const modal = { stack: { children: [cover] } };

test.each([
  ['a pushed screen', () => Navigation.push('covered', cover), () => Navigation.pop('cover')],
  ['a modal', () => Navigation.showModal(modal), () => Navigation.dismissModal('cover')],
])(
  'under %s a page hears but does not draw, and shows all when it is seen again',
  async (_name, open, close) => {
    Navigation.registerScreen('covered', { component: withStore(Covered) });
    Navigation.registerScreen('cover', { component: withStore(Part) });
    const root = { stack: { children: [{ component: { name: 'covered', id: 'covered' } }] } };
    await Navigation.setRoot({ root });
    render(<NavigationRoot />);
    await act(open);
    drawn.mockClear();
    heard.mockClear();
    await count();
    await count();
    const { value } = store.getState();
    // Once each by the screen on top.
    expect(drawn.mock.calls).toEqual([[value - 1], [value]]);
    expect(heard.mock.calls).toEqual([[value - 1], [value]]);

    await act(async () => void close());
    expect(screen.getByText(`page ${value}`)).toBeOnTheScreen();
    expect(screen.getByText(`part ${value}`)).toBeOnTheScreen();
  },
);
