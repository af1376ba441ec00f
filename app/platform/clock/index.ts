import { AppState, type NativeEventSubscription } from 'react-native';

import { storage } from '#/platform/storage';

const MINUTE = 60_000;

/** When the app has started, by the device's own clock, in milliseconds. */
export const startedAt = Date.now();

/** How far the device's clock is behind that of the airline; below 0 it is ahead. */
let lag = 0;
const readDevice = (): Date => new Date(Date.now() + lag);
let readClock = readDevice;
let learnTime = () => {};
/** Settles once the airline has told its time: until then a device's clock may be days off. */
export const whenTimeIsKnown = new Promise<void>((resolve) => (learnTime = resolve));
let isTimeKnown = false;
/** Nothing that is kept may be dropped as too old before. */
export const checkIsTimeKnown = (): boolean => isTimeKnown || readClock !== readDevice;
let timer: ReturnType<typeof setTimeout> | undefined;
let waking: NativeEventSubscription | undefined;
const watchers = new Set<() => void>();

/** The current moment. Everything that depends on time asks here, so that a test can set it. */
export const now = (): Date => readClock();

/** Which minute it is: the same number until the next one begins. */
export const getMinute = (): number => Math.floor(now().getTime() / MINUTE);

const tellWatchers = () => watchers.forEach((watch) => watch());

function beginMinute(): void {
  clearTimeout(timer);
  timer = setTimeout(beginMinute, MINUTE - (now().getTime() % MINUTE));
  tellWatchers();
}

/**
 * Calls the watcher when a minute begins, and when the app wakes up, until the answered function is called. All share
 * one timer.
 */
export const onMinute = (watch: () => void): (() => void) => {
  if (watchers.size === 0) {
    beginMinute();
    // A device that sleeps stops its timers too.
    waking = AppState.addEventListener('change', beginMinute);
  }
  watchers.add(watch);
  return () => {
    watchers.delete(watch);
    if (watchers.size > 0) return;
    clearTimeout(timer);
    waking?.remove();
  };
};

/**
 * Follows the airline's clock, by the date of an answer that has just come: a device's clock may be set by hand. What
 * it differs by less than a minute is the way of the answer. One that took longer tells nothing: the device has slept.
 */
export const followClock = (date: string | null, askedAt: number): void => {
  if (getDeviceTime() - askedAt > MINUTE) return;
  const difference = Date.parse(date ?? '') - Date.now();
  if (Number.isNaN(difference)) return;
  isTimeKnown = true;
  learnTime();
  if (!(Math.abs(difference - lag) > MINUTE)) return;
  lag = difference;
  const kept: KeptLag = { lag, notedAt: Date.now() };
  void storage.setItem(KEPT_LAG, JSON.stringify(kept)).catch(() => undefined);
  tellWatchers();
};

const KEPT_LAG = 'clock-lag';

interface KeptLag {
  lag: number;
  /** By the device's clock. */
  notedAt: number;
}

/**
 * Begins with what the device's clock was last off by: at the gate there may be nobody to ask. A clock that was set back
 * since has been put right.
 */
export const restoreClock = async (): Promise<void> => {
  try {
    const kept = JSON.parse((await storage.getItem(KEPT_LAG)) ?? 'null') as KeptLag | null;
    if (kept && !isTimeKnown && Date.now() >= kept.notedAt) lag = kept.lag;
  } catch {
    // The airline will tell.
  }
};

/**
 * The current moment by the device's own clock, in milliseconds: for what the system does by itself, and for how long
 * ago something was that is kept. At the next start nobody knows the airline's time yet.
 */
export const getDeviceTime = (): number => now().getTime() - lag;

/** Sets the clock for a test: a moment to stand still at, or nothing to run again. */
export const setClock = (moment?: Date | string): void => {
  readClock = moment === undefined ? readDevice : () => new Date(moment);
  tellWatchers();
};
