import type { Page } from '@playwright/test';

/**
 * Allows notifications on the open page. The tests' browser denies them, whatever permissions it
 * has.
 */
export const allowNotifications = (page: Page): Promise<void> =>
  page.evaluate(() => {
    Object.defineProperty(Notification, 'permission', { value: 'granted' });
    Notification.requestPermission = async () => 'granted';
  });
