import { AppState, type NativeEventSubscription } from 'react-native';

import { storage } from '#/platform/storage';

const MINUTE = 60_000;

/** When the app has started, by the device's own clock, in milliseconds. */
export const appStartedAt = Date.now();

/** How far the device's clock is behind that of the airline; below 0 it is ahead. */
let clockOffset = 0;
const readDevice = (): Date => new Date(Date.now() + clockOffset);
let readClock = readDevice;
let resolveClockSynced = () => {};
/** Settles once the airline has told its time: until then a device's clock may be days off. */
export const clockSynced = new Promise<void>((resolve) => (resolveClockSynced = resolve));
let isSynced = false;
/** Nothing that is kept may be dropped as too old before. */
export const isClockSynced = (): boolean => isSynced || readClock !== readDevice;
let timer: ReturnType<typeof setTimeout> | undefined;
let appStateSubscription: NativeEventSubscription | undefined;
const watchers = new Set<() => void>();

/** The current moment. Everything that depends on time asks here, so that a test can set it. */
export const now = (): Date => readClock();

/** Which minute it is: the same number until the next one begins. */
export const getMinute = (): number => Math.floor(now().getTime() / MINUTE);

const notifyWatchers = () => watchers.forEach((watch) => watch());

function beginMinute(): void {
  clearTimeout(timer);
  timer = setTimeout(beginMinute, MINUTE - (now().getTime() % MINUTE));
  notifyWatchers();
}

/**
 * Calls the watcher when a minute begins, and when the app wakes up, until the answered function is called. All share
 * one timer.
 */
export const onMinute = (watch: () => void): (() => void) => {
  if (watchers.size === 0) {
    beginMinute();
    // A device that sleeps stops its timers too.
    appStateSubscription = AppState.addEventListener('change', beginMinute);
  }
  watchers.add(watch);
  return () => {
    watchers.delete(watch);
    if (watchers.size > 0) return;
    clearTimeout(timer);
    appStateSubscription?.remove();
  };
};

/**
 * Follows the airline's clock, by the date of an answer that has just come: a device's clock may be set by hand. What
 * it differs by less than a minute is the way of the answer. One that took longer tells nothing: the device has slept.
 */
export const syncClock = (date: string | null, askedAt: number): void => {
  if (getDeviceTime() - askedAt > MINUTE) return;
  const difference = Date.parse(date ?? '') - Date.now();
  if (Number.isNaN(difference)) return;
  isSynced = true;
  resolveClockSynced();
  if (!(Math.abs(difference - clockOffset) > MINUTE)) return;
  clockOffset = difference;
  const kept: StoredClockOffset = { lag: clockOffset, notedAt: Date.now() };
  void storage.setItem(CLOCK_OFFSET_KEY, JSON.stringify(kept)).catch(() => undefined);
  notifyWatchers();
};

const CLOCK_OFFSET_KEY = 'clock-lag';

interface StoredClockOffset {
  lag: number;
  /** By the device's clock. */
  notedAt: number;
}

/**
 * Begins with what the device's clock was last off by: at the gate there may be nobody to ask. A clock that was set back
 * since has been put right.
 */
export const restoreClockOffset = async (): Promise<void> => {
  try {
    const kept = JSON.parse(
      (await storage.getItem(CLOCK_OFFSET_KEY)) ?? 'null',
    ) as StoredClockOffset | null;
    if (kept && !isSynced && Date.now() >= kept.notedAt) clockOffset = kept.lag;
  } catch {
    // The airline will tell.
  }
};

/**
 * The current moment by the device's own clock, in milliseconds: for what the system does by itself, and for how long
 * ago something was that is kept. At the next start nobody knows the airline's time yet.
 */
export const getDeviceTime = (): number => now().getTime() - clockOffset;

/** Sets the clock for a test: a moment to stand still at, or nothing to run again. */
export const setClock = (moment?: Date | string): void => {
  readClock = moment === undefined ? readDevice : () => new Date(moment);
  notifyWatchers();
};
