import type { Notifications } from '.';

// Loaded on first use, because the module is large and the first screen does not need it.
const load = async () => {
  const service = await import('expo-notifications');
  // Without a handler, phones show no notifications while the app is open.
  service.setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: false,
      shouldSetBadge: false,
    }),
  });
  return service;
};

const ignoreErrors = async (work: () => Promise<unknown>): Promise<void> => {
  try {
    await work();
  } catch {}
};

export const notifications: Notifications = {
  getPermission: async () => {
    try {
      const { granted, canAskAgain } = await (await load()).getPermissionsAsync();
      if (granted) return 'granted';
      return canAskAgain ? 'undecided' : 'denied';
    } catch {
      return 'denied';
    }
  },
  requestPermission: async () => {
    try {
      return (await (await load()).requestPermissionsAsync()).granted;
    } catch {
      return false;
    }
  },
  schedule: ({ id, title, message, date, userInfo }) =>
    ignoreErrors(async () => {
      const { scheduleNotificationAsync, SchedulableTriggerInputTypes } = await load();
      await scheduleNotificationAsync({
        identifier: id,
        content: { title: title ?? null, body: message, data: { ...userInfo } },
        trigger: { type: SchedulableTriggerInputTypes.DATE, date },
      });
    }),
  cancel: (id) => ignoreErrors(async () => (await load()).cancelScheduledNotificationAsync(id)),
  cancelAll: () => ignoreErrors(async () => (await load()).cancelAllScheduledNotificationsAsync()),
};
