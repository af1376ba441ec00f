import type { LocalNotification, Notifications } from '.';

/** Longest delay of a browser's timer, about 24 days. */
const MAX_TIMER_MS = 2 ** 31 - 1;

const timers = new Map<string, ReturnType<typeof setTimeout>>();

const show = async ({ id, title = 'Norvane', message }: LocalNotification): Promise<void> => {
  timers.delete(id);
  if (Notification.permission !== 'granted') return;
  const options = { body: message, tag: id };
  try {
    new Notification(title, options);
  } catch {
    // Browsers on phones show notifications only through a service worker, here
    // `public/offline.js`.
    const worker = await navigator.serviceWorker?.getRegistration();
    await worker?.showNotification(title, options);
  }
};

export const notifications: Notifications = {
  getPermission: async () => {
    if (!('Notification' in window)) return 'denied';
    return Notification.permission === 'default' ? 'undecided' : Notification.permission;
  },

  requestPermission: async () =>
    'Notification' in window && (await Notification.requestPermission()) === 'granted',

  schedule: async (notification) => {
    const delay = notification.date.getTime() - Date.now();
    if (!('Notification' in window) || delay <= 0 || delay > MAX_TIMER_MS) return;
    await notifications.cancel(notification.id);
    timers.set(
      notification.id,
      setTimeout(() => void show(notification), delay),
    );
  },

  cancel: async (id) => {
    clearTimeout(timers.get(id));
    timers.delete(id);
  },

  cancelAll: async () => {
    timers.forEach((timer) => clearTimeout(timer));
    timers.clear();
  },
};
