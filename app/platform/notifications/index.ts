export interface LocalNotification {
  id: string;
  title?: string;
  message: string;
  date: Date;
  userInfo: Readonly<Record<string, string>>;
}

/** Reminders that the device shows by itself. No operation fails; without permission nothing shows. */
export interface Notifications {
  /** Whether the person has yet to decide about notifications. */
  isUndecided(): Promise<boolean>;
  requestPermission(): Promise<boolean>;
  schedule(notification: LocalNotification): Promise<void>;
  cancel(id: string): Promise<void>;
  cancelAll(): Promise<void>;
}

export { notifications } from './notifications';
