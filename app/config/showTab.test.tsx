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

const Sample = ({ hold }: PassProps & { hold?: 'begun' | 'paying' | 'due' }) => {
  usePreventDismiss(hold ?? false);
  return null;
};
Navigation.registerScreen('sample', { component: Sample });

const sample = (id: string, hold?: string) => ({
  component: { name: 'sample', id, passProps: { hold } },
});

/** Opens windows over the first tab, follows a link to the second one, and answers what is seen then. */
const follow = async (...holds: (string | undefined)[]) => {
  const children = ['home', 'trips'].map((id) => ({ stack: { children: [sample(id)] } }));
  await act(() => Navigation.setRoot({ root: { bottomTabs: { id: MAIN_STACK, children } } }));
  render(<NavigationRoot />);
  for (const [index, hold] of holds.entries()) {
    const opened = sample(`window ${index}`, hold);
    await act(() => Navigation.showModal({ stack: { children: [opened] } }));
  }
  await act(async () => showTab(1));
  return Navigation.getTopScreenId();
};

test('closes windows that are only there to be read, and what lies over them but for errors', async () => {
  Navigation.registerScreen('ERROR_OVERLAY', { component: Sample });
  for (const name of ['sample', 'ERROR_OVERLAY']) {
    await act(() => Navigation.showOverlay({ component: { name, id: name } }));
  }
  expect(await follow()).toBe('trips');
  expect(await follow(undefined, undefined)).toBe('trips');
  expect(['sample', 'ERROR_OVERLAY'].map(Navigation.isOverlay)).toEqual([false, true]);
  expect(showDialog).not.toHaveBeenCalled();
});

test('asks who has begun something, be it under another window, once, and follows the last link', async () => {
  expect(await follow('begun', undefined)).toBe('window 1');
  await act(async () => showTab(0));
  expect(showDialog).toHaveBeenCalledTimes(1);
  const [, leave] = jest.mocked(showDialog).mock.lastCall![0].buttons;
  await act(async () => leave!.onPress?.());
  expect(Navigation.getTopScreenId()).toBe('home');
});

test.each([
  ['leads away from a payment that goes on', false, 'trips'],
  ['leaves in front what became of a payment while they were asked', true, 'result'],
])('%s', async (_what, isAnswered, seen) => {
  await follow('paying');
  if (isAnswered) {
    await act(() => Navigation.showModal({ stack: { children: [sample('result')] } }));
    await act(() => Navigation.dismissModal('window 0'));
  }
  const [, leave] = jest.mocked(showDialog).mock.lastCall![0].buttons;
  await act(async () => leave!.onPress?.());
  expect(Navigation.getTopScreenId()).toBe(seen);
});

test('leaves in front what has to be answered first', async () => {
  expect(await follow('due', 'begun')).toBe('window 1');
  await act(() => Navigation.dismissAllModals());
  expect(Navigation.getTopScreenId()).toBe('trips');
});
