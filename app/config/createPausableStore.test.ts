import { createStore } from 'redux';

import { Navigation } from '#/platform/navigation';

import { createPausableStore } from './createPausableStore';

const count = (state = 0, { type }: { type: string }) => (type === 'more' ? state + 1 : state);

test('who is out of sight hears once of all that has changed: when seen again, or when there is time', async () => {
  let isQuiet = true;
  let rest = () => {};
  const catchUp = () => new Promise<void>((resolve) => (rest = resolve));
  const follow = jest.spyOn(Navigation, 'subscribe');
  const store = createStore(count);
  const heard: number[] = [];
  createPausableStore(store, () => isQuiet, catchUp).subscribe(() => heard.push(store.getState()));
  const show = follow.mock.lastCall![0];

  for (const type of ['more', 'more', 'other']) store.dispatch({ type });
  show();
  expect(heard).toEqual([]);
  rest();
  await Promise.resolve();
  expect(heard).toEqual([2]);

  store.dispatch({ type: 'more' });
  isQuiet = false;
  show();
  rest();
  await Promise.resolve();
  store.dispatch({ type: 'other' });
  expect(heard).toEqual([2, 3]);
});
