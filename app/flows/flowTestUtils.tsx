import { act, configure, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Button } from 'react-native';
import { Provider } from 'react-redux';

import { type ScreenName, ScreenNames } from '#/config/ScreenNames';
import { Navigation, NavigationRoot } from '#/platform/navigation';
import { connectToAirline } from '#/services/airlineTestUtils';
import { resetErrorHandling } from '#/store/errors/errorActions';

import type { CallingScreen } from './engine/Page';

// Requests take longer on a machine that runs ten tests at once.
configure({ asyncUtilTimeout: 30_000 });

const PlaceholderPage = (props: CallingScreen['props']) => (
  <Button title="Continue" onPress={() => props.flowObject?.next({ props })} />
);

export async function createTestApp(...pages: ScreenName[]) {
  const airline = await connectToAirline();
  const { createAppStore } = await import('#/store/createAppStore');
  const { registerScreens } = await import('#/start/registerScreens');
  const store = await createAppStore({ reset: true });
  registerScreens(store, Provider);
  const { registerComponent } = await import('#/start/registerComponent');
  const realPages: readonly string[] = [ScreenNames.LOADING_PAGE, ...pages];
  for (const name of Object.values(ScreenNames).filter((page) => !realPages.includes(page))) {
    registerComponent(name, async () => ({ default: PlaceholderPage }), store, Provider);
  }
  // The text of the real overlay comes from the server, later than a test waits for it.
  Navigation.registerScreen('ERROR_OVERLAY', { component: () => null });

  const names = new Map<string, string>();
  Navigation.events().registerComponentDidAppearListener(({ componentId, componentName }) => {
    names.set(componentId, componentName);
  });

  const getTopScreenId = (): string => Navigation.getTopScreenId()!;

  const closeErrors = async () => {
    const errors = [...names].filter(([, name]) => name === 'ERROR_OVERLAY');
    for (const [componentId] of errors) await act(() => Navigation.dismissOverlay(componentId));
    store.dispatch(resetErrorHandling());
  };

  return {
    airline,
    store,
    getTopScreenId,
    reset: async () => {
      render(<NavigationRoot />);
      const home = { component: { name: 'HOME' } };
      await act(() => Navigation.setRoot({ root: { stack: { children: [home] } } }));
      await closeErrors();
      names.clear();
    },
    closeErrors,
    getCallingScreen: () => ({ props: { componentId: getTopScreenId() } }),
    getScreenNames: () => [...names.values()],
    waitForScreen: (name: string) =>
      waitFor(() => expect(names.get(getTopScreenId())).toBe(name), { interval: 5 }),
    /** Presses the Continue button of the top page twice, as a user may do by accident. */
    pressContinue: () =>
      act(async () => {
        const button = screen.getAllByText('Continue').at(-1)!;
        fireEvent.press(button);
        fireEvent.press(button);
      }),
    goBack: () => act(async () => void Navigation.goBack()),
  };
}
