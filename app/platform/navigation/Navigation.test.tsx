import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { memo, useEffect, useState } from 'react';
import { Text } from 'react-native';
import { ScreenStackItem } from 'react-native-screens';

import { waitForPaint } from '#/platform/idle';
import { addPendingEdit } from '#/platform/pending-edits';

import {
  ModalWindow,
  Navigation,
  NavigationRoot,
  type PassProps,
  useBackPress,
  useImpression,
  useVisibleEffect,
} from '.';

const onRender = jest.fn();
const getRenderedIds = () => onRender.mock.calls.map(([componentId]) => componentId);

const Sample = ({ componentId, text }: PassProps & { componentId: string }) => {
  onRender(componentId);
  return <Text>{`screen ${String(text)}`}</Text>;
};

for (const name of ['sample', 'menu']) {
  Navigation.registerScreen(name, {
    component: Sample,
    options: () => ({ topBar: { title: { text: 'Declared' } } }),
  });
}

const sample = (id: string) => ({ component: { name: 'sample', id, passProps: { text: id } } });

const showTabs = () =>
  Navigation.setRoot({
    root: {
      sideMenu: {
        right: { component: { name: 'menu', id: 'menu' } },
        center: {
          bottomTabs: {
            id: 'tabs',
            children: ['first', 'second'].map((id) => ({
              stack: {
                id: `${id}-stack`,
                children: [sample(id)],
                options: { bottomTab: { text: id } },
              },
            })),
          },
        },
      },
    },
  });

beforeEach(async () => {
  await showTabs();
  onRender.mockClear();
  render(<NavigationRoot />);
});

test('opens screens over others, which stay open and do not render again', async () => {
  await act(() => Navigation.push('first', sample('detail')));
  await act(() => Navigation.showModal({ stack: { children: [sample('modal')] } }));
  await act(() => Navigation.push('modal', sample('in-modal')));
  expect(Navigation.getTopScreenId()).toBe('in-modal');
  expect(getRenderedIds()).toEqual(['first', 'detail', 'modal', 'in-modal']);

  await act(() => Navigation.dismissModal('in-modal'));
  await act(() => Navigation.popToRoot('detail'));
  expect(Navigation.getTopScreenId()).toBe('first');
  expect(screen.queryByText('screen detail')).toBeNull();
  expect(getRenderedIds()).toHaveLength(4);
});

test('closes several screens of a stack at once', async () => {
  await act(() => Navigation.push('first', sample('detail')));
  await act(() => Navigation.push('detail', sample('further')));
  await act(() => Navigation.pop('further', 2));
  expect(Navigation.getTopScreenId()).toBe('first');
});

test('the swipe from the edge on iOS closes only screens with a back arrow', async () => {
  const getSwipable = () =>
    screen.UNSAFE_getAllByType(ScreenStackItem).filter(({ props }) => props.gestureEnabled);
  const detail = sample('detail').component;
  const options = { topBar: { leftButtons: [{ id: 'search' }] } };
  await act(() => Navigation.push('first', { component: { ...detail, id: 'own-arrow', options } }));
  await act(() => Navigation.showModal({ stack: { children: [sample('modal')] } }));
  expect(getSwipable()).toEqual([]);

  await act(() => Navigation.push('modal', { component: detail }));
  const [swipable] = getSwipable();
  await act(async () => swipable!.props.onDismissed());
  expect(Navigation.getTopScreenId()).toBe('modal');
});

test('a dismissal resolves when the screen is gone, and rejects for a screen that is not open', async () => {
  await act(() => Navigation.showOverlay(sample('overlay')));
  let isGone = false;
  await act(async () => {
    const dismissal = Navigation.dismissOverlay('overlay').then(() => {
      isGone = true;
    });
    await Promise.resolve();
    expect(isGone).toBe(false);
    expect(screen.getByText('screen overlay')).toBeOnTheScreen();
    return dismissal;
  });
  expect(isGone).toBe(true);
  expect(screen.queryByText('screen overlay')).toBeNull();
  await expect(Navigation.dismissModal('first')).rejects.toThrow('No modal');
  await expect(Navigation.push('nowhere', sample('x'))).rejects.toThrow('No stack');
});

test('goes back step by step, and leaves the app only from the first screen', async () => {
  await act(() => Navigation.push('first', sample('detail')));
  await act(() => Navigation.showModal({ stack: { children: [sample('modal')] } }));
  await act(() => Navigation.push('modal', sample('in-modal')));
  await act(async () =>
    Navigation.mergeOptions('first', { sideMenu: { right: { visible: true } } }),
  );
  expect(Navigation.getDepth()).toBe(4);

  const seen: (string | undefined)[] = [];
  for (let step = 0; step < 4; step++) {
    await act(async () => void expect(Navigation.goBack()).toBe(true));
    seen.push(Navigation.getTopScreenId());
  }
  expect(seen).toEqual(['in-modal', 'modal', 'detail', 'first']);
  expect(Navigation.goBack()).toBe(false);

  const close = jest.fn();
  const pressArrow = () =>
    act(() => fireEvent.press(screen.getAllByTestId('TOP_BAR_back').at(-1)!));
  await act(() => Navigation.push('first', sample('with-panel')));
  const hasClosed = await act(async () => Navigation.registerPanel(close));
  await act(() => Navigation.push('with-panel', sample('over-panel')));
  await act(async () => void Navigation.goBack());
  expect(close).not.toHaveBeenCalled();
  Navigation.goBack();
  await pressArrow();
  expect([close.mock.calls.length, Navigation.getTopScreenId()]).toEqual([2, 'with-panel']);
  await act(async () => hasClosed());
  await pressArrow();
  expect(Navigation.getTopScreenId()).toBe('first');

  const subscription = Navigation.events().registerBackPressListener(() => true);
  expect(Navigation.goBack()).toBe(true);
  subscription.remove();
  expect(Navigation.goBack()).toBe(false);
});

test('Back closes a screen before the window that has opened below it', async () => {
  const close = jest.fn();
  let open = () => {};
  const Waiting = () => {
    const [isOpen, setIsOpen] = useState(false);
    useEffect(() => {
      open = () => setIsOpen(true);
    }, []);
    return (
      <ModalWindow isOpen={isOpen} onBack={close}>
        <Text>waiting</Text>
      </ModalWindow>
    );
  };
  Navigation.registerScreen('waiting', { component: Waiting });
  await act(() => Navigation.push('first', { component: { name: 'waiting', id: 'waiting' } }));
  await act(() => Navigation.showModal({ stack: { children: [sample('terms')] } }));
  await act(async () => open());
  await act(async () => void Navigation.goBack());
  expect([close.mock.calls.length, Navigation.getTopScreenId()]).toEqual([0, 'waiting']);
  await act(async () => void Navigation.goBack());
  expect([close.mock.calls.length, Navigation.getTopScreenId()]).toEqual([1, 'waiting']);
});

test('a screen handles Back only while no other screen is above it', async () => {
  const onBack = jest.fn(() => true);
  const Asking = () => {
    useBackPress(onBack);
    return <Text>asking</Text>;
  };
  Navigation.registerScreen('asking', { component: Asking });
  await act(() => Navigation.push('first', { component: { name: 'asking', id: 'asking' } }));
  await act(() => Navigation.showModal({ stack: { children: [sample('terms')] } }));
  await act(async () => void Navigation.goBack());
  expect([onBack.mock.calls.length, Navigation.getTopScreenId()]).toEqual([0, 'asking']);
  expect(Navigation.goBack()).toBe(true);
  expect([onBack.mock.calls.length, Navigation.getTopScreenId()]).toEqual([1, 'asking']);
});

test('a visible effect restarts when its dependencies change, and pauses under another screen', async () => {
  const log = jest.fn();
  const Part = memo(({ reason }: { reason: number }) => {
    useVisibleEffect(() => {
      log(`begin ${reason}`);
      return () => log(`end ${reason}`);
    }, [reason]);
    return null;
  });
  const Watching = () => {
    const [reason, setReason] = useState(1);
    return (
      <>
        <Text onPress={() => setReason(2)}>next</Text>
        <Part reason={reason} />
      </>
    );
  };
  Navigation.registerScreen('watching', { component: Watching });
  const component = { name: 'watching', id: 'watching' };
  await act(() => Navigation.push('first', { component }));
  fireEvent.press(screen.getByText('next'));
  await act(() => Navigation.push('watching', sample('over')));
  await act(() => Navigation.pop('over'));
  expect(log.mock.calls.flat()).toEqual(['begin 1', 'end 1', 'begin 2', 'end 2', 'begin 2']);

  // A screen that closes together with the one above it never becomes visible.
  await act(() => Navigation.push('watching', sample('over')));
  log.mockClear();
  await act(() => Navigation.popToRoot('over'));
  expect(log).not.toHaveBeenCalled();
});

test('an impression in a hidden tab is reported once, when the user opens the tab', async () => {
  const onImpression = jest.fn();
  const Offer = () => {
    useImpression(onImpression);
    return <Text>offer</Text>;
  };
  Navigation.registerScreen('offer', { component: Offer });
  const press = (tab: string) => act(async () => fireEvent.press(screen.getByText(tab)));
  await press('second');
  await press('first');
  await act(() => Navigation.push('second', { component: { name: 'offer', id: 'offer' } }));
  expect(screen.getByText('offer', { includeHiddenElements: true })).toBeTruthy();
  await act(waitForPaint);
  expect(onImpression).not.toHaveBeenCalled();
  for (const tab of ['second', 'first', 'second']) {
    await press(tab);
    await act(waitForPaint);
    expect(onImpression).toHaveBeenCalledTimes(1);
  }
});

test('the second tap of a double tap does not select a tab that has just appeared under the finger', () => {
  const tapAt = (name: string, pageX: number, timestamp: number) =>
    fireEvent.press(screen.getByRole('tab', { name }), {
      nativeEvent: { pageX, pageY: 800, timestamp },
    });
  tapAt('first', 50, 1000);
  tapAt('second', 52, 1120);
  expect(Navigation.getTopScreenId()).toBe('first');
  tapAt('second', 200, 1240);
  expect(Navigation.getTopScreenId()).toBe('second');
});

test('each tab keeps its open screens, and a second press returns to its first one', async () => {
  const selected = jest.fn();
  const subscription = Navigation.events().registerBottomTabSelectedListener(selected);
  await act(() => Navigation.push('first', sample('detail')));
  fireEvent.press(screen.getByRole('tab', { name: 'second' }));
  expect(Navigation.getTopScreenId()).toBe('second');
  expect(selected).toHaveBeenCalledWith({ selectedTabIndex: 1, unselectedTabIndex: 0 });
  expect(['first', 'detail', 'second'].map(Navigation.isVisible)).toEqual([false, false, true]);
  expect(['first', 'detail', 'second'].map(Navigation.isScreenCovered)).toEqual([
    true,
    false,
    false,
  ]);

  await act(async () => Navigation.mergeOptions('tabs', { bottomTabs: { currentTabIndex: 0 } }));
  expect(Navigation.getTopScreenId()).toBe('detail');
  fireEvent.press(screen.getByRole('tab', { name: 'first' }));
  expect(Navigation.getTopScreenId()).toBe('first');
  expect(getRenderedIds()).toEqual(['first', 'detail', 'second']);
  await act(() => Navigation.showModal({ stack: { children: [sample('window')] } }));
  expect(Navigation.isVisible('first')).toBe(false);
  expect(Navigation.isScreenCovered('first')).toBe(false);
  subscription.remove();
});

test('a bound screen is notified when it appears or disappears, and when a button is pressed', async () => {
  const events: string[] = [];
  await act(() => Navigation.push('first', sample('detail')));
  // The screen binds itself after it has appeared, as if its code had loaded late.
  Navigation.events().bindComponent(
    {
      componentDidAppear: () => events.push('appear'),
      componentDidDisappear: () => events.push('disappear'),
      navigationButtonPressed: ({ buttonId }) => events.push(buttonId),
    },
    'detail',
  );
  await act(async () =>
    Navigation.mergeOptions('detail', {
      topBar: { rightButtons: [{ id: 'done', text: 'Done' }], title: { text: 'Merged' } },
    }),
  );
  expect(screen.getByRole('heading', { name: 'Merged' })).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'Done' }));
  await act(() => Navigation.showModal({ stack: { children: [sample('modal')] } }));
  await act(() => Navigation.dismissAllModals());
  expect(events).toEqual(['appear', 'done', 'disappear', 'appear']);
  expect(getRenderedIds()).toEqual(['first', 'detail', 'modal']);
});

test('opens a screen once if it is opened twice while its code loads', async () => {
  let finishLoading = () => {};
  const loading = new Promise<void>((resolve) => {
    finishLoading = resolve;
  });
  let isLoaded = false;
  Navigation.registerScreen('late', {
    component: Sample,
    load: () => loading,
    isLoaded: () => isLoaded,
  });
  const open = () => Navigation.push('first', { component: { name: 'late' } });
  const openings = [open(), open()];
  await act(async () => {
    isLoaded = true;
    finishLoading();
    const ids = await Promise.all(openings);
    expect(ids[0]).toBe(ids[1]);
  });
  expect(Navigation.getDepth()).toBe(1);
});

test('a modal can be closed while its code loads', async () => {
  const load = () => new Promise(() => {});
  Navigation.registerScreen('slow', { component: Sample, load, isLoaded: () => false });
  await act(() =>
    Navigation.showModal({ stack: { children: [{ component: { name: 'slow', id: 'slow' } }] } }),
  );
  expect(Navigation.getTopScreenId()).toBe('slow');
  await act(async () => fireEvent.press(screen.getByTestId('TOP_BAR_cross')));
  expect(Navigation.getTopScreenId()).toBe('first');
  expect(screen.queryByTestId('TOP_BAR_cross')).toBeNull();
});

test("a page's window is hidden while another screen covers the page", async () => {
  const Page = () => (
    <ModalWindow isOpen onBack={() => undefined}>
      <Text>window</Text>
    </ModalWindow>
  );
  Navigation.registerScreen('page', { component: Page });
  await act(() => Navigation.push('first', { component: { name: 'page', id: 'page' } }));
  const isShown = () => screen.queryByText('window') !== null;
  expect(isShown()).toBe(true);

  await act(() => Navigation.showModal({ stack: { children: [sample('modal')] } }));
  expect(isShown()).toBe(false);
  await act(() => Navigation.dismissModal('modal'));
  expect(isShown()).toBe(true);
});

test('a touch first makes text fields report their text, and still reaches its target', () => {
  const report = jest.fn();
  const unregister = addPendingEdit(report);
  const touch = { nativeEvent: { pageX: 195, pageY: 780 } };
  const element = screen.getByText('screen first');
  const isTouchTaken = fireEvent(element, 'startShouldSetResponderCapture', touch);
  expect(isTouchTaken).toBe(false);
  expect(report).toHaveBeenCalledTimes(1);
  unregister();
});
