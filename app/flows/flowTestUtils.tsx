import { act, configure, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Button } from 'react-native';
import { Provider } from 'react-redux';

import { type ScreenName, ScreenNames } from '#/config/ScreenNames';
import { Navigation, NavigationRoot } from '#/platform/navigation';
import { connectToAirline } from '#/services/airlineTestUtils';
import { resetErrorHandling } from '#/store/errorActions';

import type { CallingScreen } from './engine/Page';

// The airline answers fast, but not on a machine that runs ten tests at once.
configure({ asyncUtilTimeout: 30_000 });

/** Stands for a page that a test is not about, and goes on with its flow. */
const PlaceholderPage = (props: CallingScreen['props']) => (
  <Button title="Continue" onPress={() => props.flowObject?.next({ props })} />
);

/**
 * Opens the app's own host and store before a test, with a local airline behind them. All pages but those that
 * the test is about only lead on.
 */
export async function createTestApp(...pages: ScreenName[]) {
  const airline = await connectToAirline();
  const { createAppStore } = await import('#/store/createAppStore');
  const { registerScreens } = await import('#/start/registerScreens');
  const store = await createAppStore(true);
  registerScreens(store, Provider);
  const { registerComponent } = await import('#/start/registerComponent');
  const realPages: readonly string[] = [ScreenNames.LOADING_PAGE, ...pages];
  for (const name of Object.values(ScreenNames).filter((page) => !realPages.includes(page))) {
    registerComponent(name, async () => ({ default: PlaceholderPage }), store, Provider);
  }
  // Its text comes from the airline, later than a test waits for.
  Navigation.registerScreen('ERROR_OVERLAY', { component: () => null });

  /** Names of the screens that came into view, by their ids. */
  const names = new Map<string, string>();
  Navigation.events().registerComponentDidAppearListener(({ componentId, componentName }) => {
    names.set(componentId, componentName);
  });

  const topId = (): string => Navigation.getTopScreenId()!;

  /** Answers every error that lies over the screens. */
  const closeErrors = async () => {
    const errors = [...names].filter(([, name]) => name === 'ERROR_OVERLAY');
    for (const [componentId] of errors) await act(() => Navigation.dismissOverlay(componentId));
    store.dispatch(resetErrorHandling());
  };

  return {
    airline,
    store,
    topId,
    /** Shows Home alone and forgets what came before. */
    reset: async () => {
      render(<NavigationRoot />);
      const home = { component: { name: 'HOME' } };
      await act(() => Navigation.setRoot({ root: { stack: { children: [home] } } }));
      await closeErrors();
      names.clear();
    },
    closeErrors,
    /** The screen that a flow is started from. */
    caller: () => ({ props: { componentId: topId() } }),
    /** The screens that have been shown, each opening by itself. */
    names: () => [...names.values()],
    reach: (name: string) => waitFor(() => expect(names.get(topId())).toBe(name), { interval: 5 }),
    /** Presses the way on of the page on top, with a finger that trembles. */
    goOn: () =>
      act(async () => {
        const button = screen.getAllByText('Continue').at(-1)!;
        fireEvent.press(button);
        fireEvent.press(button);
      }),
    goBack: () => act(async () => void Navigation.goBack()),
  };
}
