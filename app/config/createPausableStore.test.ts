import { createStore } from 'redux';

import { Navigation } from '#/platform/navigation';

import { createPausableStore } from './createPausableStore';

const count = (state = 0, { type }: { type: string }) => (type === 'more' ? state + 1 : state);

test('a paused subscriber is notified once about all changes: after the pause, or when it catches up', async () => {
  let isQuiet = true;
  let resolveCatchUp = () => {};
  const catchUp = () => new Promise<void>((resolve) => (resolveCatchUp = resolve));
  const subscribeToNavigation = jest.spyOn(Navigation, 'subscribe');
  const store = createStore(count);
  const notifiedCounts: number[] = [];
  createPausableStore(store, () => isQuiet, catchUp).subscribe(() =>
    notifiedCounts.push(store.getState()),
  );
  const changeNavigation = subscribeToNavigation.mock.lastCall![0];

  for (const type of ['more', 'more', 'other']) store.dispatch({ type });
  changeNavigation();
  expect(notifiedCounts).toEqual([]);
  resolveCatchUp();
  await Promise.resolve();
  expect(notifiedCounts).toEqual([2]);

  store.dispatch({ type: 'more' });
  isQuiet = false;
  changeNavigation();
  resolveCatchUp();
  await Promise.resolve();
  store.dispatch({ type: 'other' });
  expect(notifiedCounts).toEqual([2, 3]);
});
