/*
 * Runs showTab against the real navigation module, with only the dialog mocked. One sample screen
 * serves as tab, modal and overlay, and can block its own dismissal for a given reason. The tests
 * open modals above two tabs, ask for a tab and look at which screen is on top, pressing the
 * dialog's button through the mock's last call.
 */
import { act, render } from '@testing-library/react-native';

import { showDialog } from '#/platform/dialog';
import {
  Navigation,
  NavigationRoot,
  type PassProps,
  usePreventDismiss,
} from '#/platform/navigation';

import { showTab } from './showTab';
import { MAIN_STACK } from './tabs';

jest.mock('#/platform/dialog', () => ({ showDialog: jest.fn() }));

const Sample = ({
  hold: blocker,
}: PassProps & { hold?: 'unsaved-changes' | 'payment-running' | 'response-required' }) => {
  usePreventDismiss(blocker ?? false);
  return null;
};
Navigation.registerScreen('sample', { component: Sample });

const sample = (id: string, blocker?: string) => ({
  component: { name: 'sample', id, passProps: { hold: blocker } },
});

/**
 * Opens one modal per argument, the last on top, with the ids `window 0`, `window 1` and so on;
 * undefined gives a modal without a blocker. Returns the id on top after showTab(1), which is
 * `trips` if nothing covers the second tab.
 */
const openSecondTab = async (...blockers: (string | undefined)[]) => {
  const children = ['home', 'trips'].map((id) => ({ stack: { children: [sample(id)] } }));
  await act(() => Navigation.setRoot({ root: { bottomTabs: { id: MAIN_STACK, children } } }));
  render(<NavigationRoot />);
  for (const [index, blocker] of blockers.entries()) {
    const modal = sample(`window ${index}`, blocker);
    await act(() => Navigation.showModal({ stack: { children: [modal] } }));
  }
  await act(async () => showTab(1));
  return Navigation.getTopScreenId();
};

test('closes modals and overlays, except for errors', async () => {
  Navigation.registerScreen('ERROR_OVERLAY', { component: Sample });
  for (const name of ['sample', 'ERROR_OVERLAY']) {
    await act(() => Navigation.showOverlay({ component: { name, id: name } }));
  }
  expect(await openSecondTab()).toBe('trips');
  expect(await openSecondTab(undefined, undefined)).toBe('trips');
  expect(['sample', 'ERROR_OVERLAY'].map(Navigation.isOverlay)).toEqual([false, true]);
  expect(showDialog).not.toHaveBeenCalled();
});

test('prompts once if there are unsaved changes, even below another modal, and opens the last link', async () => {
  // The blocker is in `window 0`, and the free modal above it doesn't hide it.
  expect(await openSecondTab('unsaved-changes', undefined)).toBe('window 1');
  await act(async () => showTab(0));
  expect(showDialog).toHaveBeenCalledTimes(1);
  // Two requests made one dialog. Its second button carries out the later request, tab 0, so
  // `home` appears.
  const [, leave] = jest.mocked(showDialog).mock.lastCall![0].buttons;
  await act(async () => leave!.onPress?.());
  expect(Navigation.getTopScreenId()).toBe('home');
});

test.each([
  ['leaves a payment that is still running', false, 'trips'],
  ['keeps the result of a payment that has ended while the dialog was open', true, 'result'],
])('%s', async (_effect, hasEnded, visibleScreen) => {
  await openSecondTab('payment-running');
  if (hasEnded) {
    // The result opens before the payment's modal closes. With that modal its blocker goes, so the
    // button pressed later finds no running payment and leaves the result open.
    await act(() => Navigation.showModal({ stack: { children: [sample('result')] } }));
    await act(() => Navigation.dismissModal('window 0'));
  }
  const [, leave] = jest.mocked(showDialog).mock.lastCall![0].buttons;
  await act(async () => leave!.onPress?.());
  expect(Navigation.getTopScreenId()).toBe(visibleScreen);
});

test('keeps a modal to which the user has to respond first', async () => {
  expect(await openSecondTab('response-required', 'unsaved-changes')).toBe('window 1');
  // The tab was selected below the modals, which becomes visible once they are gone.
  await act(() => Navigation.dismissAllModals());
  expect(Navigation.getTopScreenId()).toBe('trips');
});
