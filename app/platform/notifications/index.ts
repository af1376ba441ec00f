export interface LocalNotification {
  id: string;
  title?: string;
  message: string;
  date: Date;
  userInfo: Readonly<Record<string, string>>;
}

export type NotificationPermission = 'granted' | 'denied' | 'undecided';

/** Reminders that the device shows by itself. No operation fails; without permission nothing shows. */
export interface Notifications {
  getPermission(): Promise<NotificationPermission>;
  requestPermission(): Promise<boolean>;
  schedule(notification: LocalNotification): Promise<void>;
  cancel(id: string): Promise<void>;
  cancelAll(): Promise<void>;
}

export { notifications } from './notifications';
