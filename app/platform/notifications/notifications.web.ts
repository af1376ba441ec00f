import type { LocalNotification, Notifications } from '.';

/** A browser's timers hold at most this long; a page seldom stays open longer. */
const LONGEST_TIMER = 2 ** 31 - 1;

const timers = new Map<string, ReturnType<typeof setTimeout>>();

const show = ({ id, title, message }: LocalNotification) => {
  timers.delete(id);
  if (Notification.permission === 'granted') {
    new Notification(title ?? 'Norvane', { body: message, tag: id });
  }
};

export const notifications: Notifications = {
  isUndecided: async () => 'Notification' in window && Notification.permission === 'default',

  requestPermission: async () =>
    'Notification' in window && (await Notification.requestPermission()) === 'granted',

  schedule: async (notification) => {
    const wait = notification.date.getTime() - Date.now();
    if (!('Notification' in window) || wait <= 0 || wait > LONGEST_TIMER) return;
    await notifications.cancel(notification.id);
    timers.set(
      notification.id,
      setTimeout(() => show(notification), wait),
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
