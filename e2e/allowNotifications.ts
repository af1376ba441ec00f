import type { Page } from '@playwright/test';

/** Lets the open page show notifications: the browser of the journeys refuses them, whatever it is told. */
export const allowNotifications = (page: Page): Promise<void> =>
  page.evaluate(() => {
    Object.defineProperty(Notification, 'permission', { value: 'granted' });
    Notification.requestPermission = async () => 'granted';
  });
