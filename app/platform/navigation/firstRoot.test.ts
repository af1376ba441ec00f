import { Navigation } from './Navigation';

test('the first screen comes with its code, be that slow; a later one shows sooner that something comes', async () => {
  jest.useFakeTimers();
  let deliver = () => {};
  const code = new Promise<void>((resolve) => (deliver = resolve));
  const screen = { component: () => null, isLoaded: () => false };
  Navigation.registerScreen('first', { ...screen, load: () => code });
  Navigation.registerScreen('later', { ...screen, load: () => new Promise(() => {}) });
  const show = (name: string) =>
    void Navigation.setRoot({ root: { stack: { children: [{ component: { name, id: name } }] } } });

  show('first');
  await jest.advanceTimersByTimeAsync(10_000);
  expect(Navigation.isOpen('first')).toBe(false);
  deliver();
  await jest.advanceTimersByTimeAsync(0);
  expect(Navigation.isOpen('first')).toBe(true);

  show('later');
  await jest.advanceTimersByTimeAsync(1000);
  expect(Navigation.isOpen('later')).toBe(true);
});
