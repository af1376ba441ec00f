export interface LocalNotification {
  id: string;
  title?: string;
  message: string;
  date: Date;
  userInfo: Readonly<Record<string, string>>;
}

export type NotificationPermission = 'granted' | 'denied' | 'undecided';

/**
 * Notifications that the device shows by itself, without a server. No function rejects; without
 * permission, nothing appears.
 */
export interface Notifications {
  getPermission(): Promise<NotificationPermission>;
  requestPermission(): Promise<boolean>;
  schedule(notification: LocalNotification): Promise<void>;
  cancel(id: string): Promise<void>;
  cancelAll(): Promise<void>;
}

export { notifications } from './notifications';
