import { notifications } from './notifications.web';

test('a reminder appears through the service worker where the page cannot show it, as on phones', async () => {
  const showNotification = jest.fn();
  const Notification = Object.assign(
    () => {
      throw new TypeError('Illegal constructor');
    },
    { permission: 'granted' },
  );
  const serviceWorker = { getRegistration: async () => ({ showNotification }) };
  Object.assign(window, { Notification, navigator: { serviceWorker } });
  jest.useFakeTimers();

  await notifications.schedule({
    id: 'check-in',
    message: 'Check-in is open',
    date: new Date(Date.now() + 60_000),
    userInfo: {},
  });
  await jest.advanceTimersByTimeAsync(59_000);
  expect(showNotification).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  const reminder = { body: 'Check-in is open', tag: 'check-in' };
  expect(showNotification).toHaveBeenCalledWith('Norvane', reminder);
});
