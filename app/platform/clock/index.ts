import { AppState, type NativeEventSubscription } from 'react-native';

import { storage } from '#/platform/storage';

const MINUTE = 60_000;

export const appStartedAt = Date.now();

/** Milliseconds by which the device's clock is behind the server's. Negative if it is ahead. */
let clockOffset = 0;
const readDevice = (): Date => new Date(Date.now() + clockOffset);
let readClock = readDevice;
let resolveClockSynced = () => {};
/** Resolves when the server's time is known. Until then, the device's clock may be days off. */
export const clockSynced = new Promise<void>((resolve) => (resolveClockSynced = resolve));
let isSynced = false;
/** While this is false, no stored data may be removed because of its age. */
export const isClockSynced = (): boolean => isSynced || readClock !== readDevice;
let timer: ReturnType<typeof setTimeout> | undefined;
let appStateSubscription: NativeEventSubscription | undefined;
const listeners = new Set<() => void>();

/** Use this in place of `new Date()`: it corrects the device's clock, and tests can set it. */
export const now = (): Date => readClock();

export const getMinute = (): number => Math.floor(now().getTime() / MINUTE);

const notifyListeners = () => listeners.forEach((listener) => listener());

function beginMinute(): void {
  clearTimeout(timer);
  timer = setTimeout(beginMinute, MINUTE - (now().getTime() % MINUTE));
  notifyListeners();
}

export const onMinute = (listener: () => void): (() => void) => {
  if (listeners.size === 0) {
    beginMinute();
    // Timers stop while the device sleeps.
    appStateSubscription = AppState.addEventListener('change', beginMinute);
  }
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    clearTimeout(timer);
    appStateSubscription?.remove();
  };
};

/**
 * Sets the clock offset from the `Date` header of a response, as the device's clock may be wrong.
 * Changes below a minute are ignored: they are network delay. So are responses that took over a
 * minute: the device may have slept.
 */
export const syncClock = (date: string | null, requestedAt: number): void => {
  if (getDeviceTime() - requestedAt > MINUTE) return;
  const difference = Date.parse(date ?? '') - Date.now();
  if (Number.isNaN(difference)) return;
  isSynced = true;
  resolveClockSynced();
  if (!(Math.abs(difference - clockOffset) > MINUTE)) return;
  clockOffset = difference;
  const stored: StoredClockOffset = { lag: clockOffset, notedAt: Date.now() };
  void storage.setItem(CLOCK_OFFSET_KEY, JSON.stringify(stored)).catch(() => undefined);
  notifyListeners();
};

const CLOCK_OFFSET_KEY = 'clock-lag';

interface StoredClockOffset {
  lag: number;
  notedAt: number;
}

/**
 * Restores the offset of the last run, as the device may be offline at the gate. Ignores it if the
 * device's clock was set back since: then the user has corrected it.
 */
export const restoreClockOffset = async (): Promise<void> => {
  try {
    const stored = JSON.parse(
      (await storage.getItem(CLOCK_OFFSET_KEY)) ?? 'null',
    ) as StoredClockOffset | null;
    if (stored && !isSynced && Date.now() >= stored.notedAt) clockOffset = stored.lag;
  } catch {}
};

/**
 * Returns the time by the device's own clock, in milliseconds. Use it for what the system
 * schedules, and for timestamps in stored data: at the next start, the server's time is not known
 * yet.
 */
export const getDeviceTime = (): number => now().getTime() - clockOffset;

export const setClock = (moment?: Date | string): void => {
  readClock = moment === undefined ? readDevice : () => new Date(moment);
  notifyListeners();
};
