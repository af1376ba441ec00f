/*
 * Checks that a covered page stops rendering its content while its effects go on, and that it
 * catches up once uncovered. Each case opens a screen over the page, changes the store twice,
 * compares the recorded calls and then closes the screen again.
 */
import { act, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { Provider, useSelector } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import { Navigation, NavigationRoot } from '#/platform/navigation';

import { Page } from './Page';

/**
 * Every action raises the value, whatever its type. Both cases share this store, so expectations
 * are relative to the current value rather than fixed numbers.
 */
const store = createStore((state: { value: number } = { value: 0 }) => ({
  value: state.value + 1,
}));
type State = ReturnType<typeof store.getState>;
const increment = () => act(async () => void store.dispatch({ type: 'count' }));

const onRender = jest.fn();
const onEffect = jest.fn();

const ConnectedText = () => {
  const value = useSelector((state: State) => state.value);
  onRender(value);
  return <Text>{`part ${value}`}</Text>;
};

/**
 * Reads the store outside `Page`, so its selector and effect belong to the part that keeps
 * running. `ConnectedText` inside `Page` belongs to the part that pauses.
 */
const Covered = () => {
  const value = useSelector((state: State) => state.value);
  useEffect(() => onEffect(value), [value]);
  return (
    <Page>
      <Text>{`page ${value}`}</Text>
      <ConnectedText />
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
  'a page under %s runs its effects, but does not render its content until it is visible again',
  async (_name, open, close) => {
    Navigation.registerScreen('covered', { component: withStore(Covered) });
    // The cover uses `ConnectedText` too, so `onRender` would receive each value twice if the
    // covered copy also rendered.
    Navigation.registerScreen('cover', { component: withStore(ConnectedText) });
    const root = { stack: { children: [{ component: { name: 'covered', id: 'covered' } }] } };
    await Navigation.setRoot({ root });
    render(<NavigationRoot />);
    await act(open);
    // Drops the calls made while the screens opened. From a value of 1, the two increments then
    // leave exactly 2 and 3 in each mock.
    onRender.mockClear();
    onEffect.mockClear();
    await increment();
    await increment();
    const { value } = store.getState();
    // Only the screen on top renders its text. The effect of the covered screen runs, too.
    expect(onRender.mock.calls).toEqual([[value - 1], [value]]);
    expect(onEffect.mock.calls).toEqual([[value - 1], [value]]);

    // Closing the cover must bring both the page's own text and the connected text to the latest
    // value without another action.
    await act(async () => void close());
    expect(screen.getByText(`page ${value}`)).toBeOnTheScreen();
    expect(screen.getByText(`part ${value}`)).toBeOnTheScreen();
  },
);
