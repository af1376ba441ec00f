/*
 * Checks how long a new root waits for the code of its screen. The order matters: the screen that
 * never loads has to come second, because only the first root may wait this long.
 */
import { Navigation } from './Navigation';

test('the first screen opens only when its code has loaded, a later one after a short wait', async () => {
  jest.useFakeTimers();
  let finishLoading = () => {};
  const loading = new Promise<void>((resolve) => (finishLoading = resolve));
  const screen = { component: () => null, isLoaded: () => false };
  Navigation.registerScreen('first', { ...screen, load: () => loading });
  Navigation.registerScreen('later', { ...screen, load: () => new Promise(() => {}) });
  const show = (name: string) =>
    void Navigation.setRoot({ root: { stack: { children: [{ component: { name, id: name } }] } } });

  // Ten seconds pass without opening it, so no short timeout applies here.
  show('first');
  await jest.advanceTimersByTimeAsync(10_000);
  expect(Navigation.isOpen('first')).toBe(false);
  finishLoading();
  // Advancing by 0 runs the pending promise callbacks without moving the clock.
  await jest.advanceTimersByTimeAsync(0);
  expect(Navigation.isOpen('first')).toBe(true);

  show('later');
  await jest.advanceTimersByTimeAsync(1000);
  expect(Navigation.isOpen('later')).toBe(true);
});
